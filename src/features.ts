// Senders and handlers exist once their class is imported: this file brings those of all features, and their `register.ts`.
import.meta.glob(
  [
    "./{startup,home,battle,generals,pve,military,pvp,legion,horses,forge,equipment,activities,shop}/**/{*Pto,register}.ts",
  ],
  { eager: true },
);
