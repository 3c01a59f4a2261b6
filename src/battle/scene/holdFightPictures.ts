/*
 * Gathers the picture paths of everything that the fight's data names, asks for a frame of each,
 * and waits until all are ready and the battle factory is set up. Names and number labels are put
 * into the scene, unseen, in the meantime. Frames and letters stay held until the caller runs the
 * function that it gets back, so that must be kept for as long as the fight is shown.
 */
import { freeFrame, useFrame } from "@/engine/assets/frames";
import { engine } from "@/engine/Engine";
import { build, node } from "@/engine/layout";
import { getQualityColor } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { WALL_ID } from "@/military/MilitaryConst";
import { BattleType } from "../BattleType";
import { GamePto } from "../GamePto";
import type { CreateRecord } from "../map/commands";
import { FightType } from "../map/GameObjConst";
import { nameLabel } from "../map/layouts";
import * as pictures from "../map/pictures";
import { buildingResRow, characterRow, generalResRow, generalRow } from "../map/rows";
import type { FightGeneralRecord } from "../protocol";
import { BattleFactory } from "./BattleFactory";
import { BLANK_CREATE } from "./commands/BattleCommands";
import { readRecord } from "./commands/readRecord";
import { SPRITES, spritePicture } from "./effects/recipe";
import { FLOAT_LOOKS } from "./floats/floats";

const SIDES = [true, false];

const always = () => [
  ...SPRITES.map(spritePicture),
  ...[
    "shadow",
    "bar_energy",
    "bar_bg_energy",
    "bar_bg_grunt",
    "bar_bg_hero",
    "bar_bg_building",
    "name_plate",
  ].map(pictures.commonPicture),
  ...SIDES.map(pictures.largeBar),
  ...pictures.TOWER_RUINS,
  UrlConfig.WALL_DESTROY_PATH,
  UrlConfig.BASECAMP_DESTROY_PATH,
];

/**
 * Pictures for both sides, whichever the soldier fights on; a kind without a row adds none.
 */
function ofSoldier(sid: number): string[] {
  const row = characterRow(sid);
  return row ? SIDES.flatMap((isOwn) => Object.values(pictures.soldierPictures(row.head, isOwn))) : [];
}

function ofGeneral({ gid, headSkinId, bodyRadius }: FightGeneralRecord, isOwn: boolean): string[] {
  const [row, res] = [generalRow(gid), generalResRow(gid)];
  return row && res
    ? Object.values(pictures.generalPictures(res.head, row.quality, headSkinId, isOwn, bodyRadius / 10))
    : [];
}

function ofRecord({ type, sid, tmpId, grade, extra }: CreateRecord): string[] {
  // Whatever is not a building is looked up by its `sid`, and adds nothing if that has no row.
  if (type !== FightType.Building) return ofSoldier(sid);
  // A wall's picture depends on four flags, so all 16 combinations are held: `near` 10, for
  // example, gives [1, 0, 1, 0].
  if (tmpId === WALL_ID)
    return Array.from({ length: 16 }, (_, near) =>
      pictures.wallPicture(
        grade,
        [8, 4, 2, 1].map((bit) => (near & bit ? 1 : 0)),
      ),
    );
  const row = buildingResRow(tmpId);
  // Without an outer look this is an empty path, which is filtered out before any frame is asked
  // for.
  return [
    pictures.outerLook(extra)?.picture ?? "",
    ...[row?.basic, row?.res].map((name) => pictures.buildingPicture(name, grade)),
  ];
}

/** Letters become textures only when they are drawn, so the names and the numbers are, where nobody sees them. */
function showLetters(generals: FightGeneralRecord[]) {
  const names = generals.flatMap(({ gid, name }) => {
    const row = generalRow(gid);
    return row ? nameLabel({}, name || row.name, getQualityColor(row.quality)) : [];
  });
  // Some kinds share a label, such as Crit and StrikeBack; the set keeps its root from being added
  // twice.
  const numbers = new Set(Object.values(FLOAT_LOOKS).map(({ label }) => label.root));
  return engine.scene.addChild(
    build(node("fightLetters", { opacity: 0, y: -4000 }, ...names, ...numbers)),
    0,
  );
}

/**
 * Draws all that the map of this fight can show, behind the loading screen, so that nothing is drawn in the middle of
 * it. Takes the scene's creation records; answers the function that lets it all go.
 */
export async function holdFightPictures(scene: readonly object[]): Promise<() => void> {
  // In this battle type the defenders are the player's own side, in the others the attackers; the
  // flag picks the pictures accordingly.
  const defends = GamePto.battleType === BattleType.DefensePavilion;
  const [attackers, defenders] = [GamePto.getAttackGeneralDatas(), GamePto.getDefenceGeneralDatas()];
  // A set, since fighters share pictures: each path gets one frame, to be freed once.
  const paths = new Set([
    ...always(),
    ...scene.flatMap((raw) => ofRecord(readRecord(raw, BLANK_CREATE, []))),
    ...GamePto.getAttackSoldierDatas().flatMap(({ sid }) => ofSoldier(sid)),
    ...attackers.flatMap((general) => ofGeneral(general, !defends)),
    ...defenders.flatMap((general) => ofGeneral(general, defends)),
  ]);
  const frames = [...paths].filter(Boolean).map((path) => useFrame(path));
  const letters = showLetters([...attackers, ...defenders]);
  await Promise.all([
    BattleFactory.ins.init(),
    ...frames.map((frame) => new Promise<void>((drawn) => frame.whenReady(drawn))),
  ]);
  // `splice` empties the list, so no frame is freed a second time.
  return () => {
    letters.destroy();
    frames.splice(0).forEach(freeFrame);
  };
}
