/*
 * Works out the names of the effects and sounds that a fight needs, so that BattleResources can
 * hold them. Fighters become keys or ids, these lead to table rows, and the names in the rows are
 * gathered into one set. The attackers, and the defending generals for the sounds, are read from
 * GamePto at the time of the call, so the fight's data must have been received by then.
 */
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow, wholeTable } from "@/foundation/service/tables";
import { WALL_ID } from "@/military/MilitaryConst";
import { GamePto } from "../GamePto";
import type { CreateRecord } from "../map/commands";
import { FightType, OuterBuildingMinTid } from "../map/GameObjConst";
import { type BuildingResRow, characterRow, generalResRow, generalRow } from "../map/rows";
import type { FightGeneralRecord } from "../protocol";

/** A row of `info_eff_config`: the effects of a general ("wj…"), a kind of soldiers ("bz…") or a tower ("jz…"). */
interface EffectsRow {
  atkPerformEff?: string;
  skPerformEff?: string;
  atkEff?: string[];
  atkHurtEff?: string[];
  skEff?: string[];
  skHurtEff?: string[];
  extEff?: string[];
}

const commAudioPaths = [
  AudioConfig.BATTLE_BGM,
  AudioConfig.BATTLE_VICTORY,
  AudioConfig.BATTLE_FAIL,
  AudioConfig.BATTLE_FULL_VICTORY,
  AudioConfig.BATTLE_DROP_ALL,
];

/**
 * An empty array vanishes in flatMap, so missing and empty names drop out; the set keeps one of
 * each name that several fighters share.
 */
const named = (names: (string | undefined)[]) => new Set(names.flatMap((name) => name || []));

function effectsOf(key: string) {
  const row = tableRow<EffectsRow>(TableConfig.INFO_EFFECT_CONFIG, key) ?? {};
  const { atkPerformEff, skPerformEff, atkEff, atkHurtEff, skEff, skHurtEff, extEff } = row;
  // Single names and lists end up in one flat array; a key without a row gives only undefined
  // entries, which `named` removes.
  return [atkPerformEff, skPerformEff, atkEff, atkHurtEff, skEff, skHurtEff, extEff].flat();
}

function soundsOf({ gid }: FightGeneralRecord) {
  if (!gid) return [];
  const { bornSound, atkSound, dieSound } = generalResRow(gid) ?? {};
  const skill = tableRow<{ hitSound?: string }>(TableConfig.INFO_SKILL, generalRow(gid)?.skill ?? "");
  return [bornSound, atkSound, dieSound, skill?.hitSound];
}

/** The effects of the attackers, and of the defenders in this first scene. */
export function fightEffects(scene: Partial<CreateRecord>[]): Set<string> {
  // A building without a tmpId counts as the wall and adds no key, just like those from
  // OuterBuildingMinTid upwards.
  const defenders = scene.flatMap(({ type, gid, tmpId = WALL_ID }) => {
    if (type === FightType.General) return `wj${gid}`;
    return type === FightType.Building && tmpId !== WALL_ID && tmpId < OuterBuildingMinTid
      ? `jz${tmpId}`
      : [];
  });
  const generals = GamePto.getAttackGeneralDatas().map(({ gid }) => `wj${gid}`);
  const soldiers = GamePto.getAttackSoldierDatas().map(({ sid }) => `bz${sid}`);
  const atkEffPaths = [...generals, ...soldiers].flatMap(effectsOf);
  const defEffPaths = defenders.flatMap(effectsOf);
  return named([...atkEffPaths, ...defEffPaths]);
}

/** The sounds of every fight, and those of both sides. */
export function fightSounds(): Set<string> {
  const soldiers = GamePto.getAttackSoldierDatas().map(({ sid }) => characterRow(sid));
  // The attack sounds of all buildings in the table are taken, whichever stand in the fight, as no
  // scene is passed in here.
  const buildings = wholeTable<BuildingResRow>(TableConfig.INFO_BUILDING_RES);
  const atkAudioPaths = [
    ...GamePto.getAttackGeneralDatas().flatMap(soundsOf),
    ...soldiers.flatMap((row) => [row?.bornSound, row?.atkSound]),
  ];
  const defAudioPaths = [
    ...GamePto.getDefenceGeneralDatas().flatMap(soundsOf),
    ...Object.values(buildings).map(({ atkSound }) => atkSound),
  ];
  return named([...commAudioPaths, ...atkAudioPaths, ...defAudioPaths]);
}
