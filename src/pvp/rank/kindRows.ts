/*
 * Builds the rows for boards that show more than the common row does. `kindRow` lays out what they
 * share, and each prefab adds its own parts and names the component class that fills them. The
 * names given to the parts match the fields bound in those classes, so renaming one side alone
 * breaks the binding.
 */
import type { ComponentClass } from "@/engine/Component";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { image, levelLabel, pictureButton, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import type { ListItem } from "@/foundation/widget/list/ListItem";
import { rankChange, rankRowStart } from "../cells/layouts";
import { RankManeuverItem } from "./RankManeuverItem";
import { RankMatchItem } from "./RankMatchItem";
import { RankPavilionScoreItem } from "./RankPavilionScoreItem";
import { RankPowerItem } from "./RankPowerItem";
import { RankPveItem } from "./RankPveItem";
import { RankPvpItem } from "./RankPvpItem";
import { RankTrialItem } from "./RankTrialItem";

// Layouts of the rows that serve one kind of board each.

const WIDTH = 646;
/**
 * Positions count from the middle of the row: 646 / 2 - 100 = 223, a hundred short of the right
 * edge.
 */
const VALUE_X = WIDTH / 2 - 100;

/**
 * The class must be a list item, as the list creates these rows. Parts of the kind come last,
 * after the shared start and the level.
 */
const kindRow = (type: ComponentClass<ListItem>, ...parts: NodeSpec[]) =>
  node(
    "rank_item",
    { width: WIDTH, height: 96 },
    use(type),
    ...rankRowStart(WIDTH, 190),
    levelLabel("lblLv", { x: 218 - WIDTH / 2, y: -17, anchorX: 0, size: 23, color: onPaper.minor }),
    ...parts,
  );

/**
 * The label starts empty and is filled by `showValue`. The `= {}` lets a row pass the name alone
 * and take every default.
 */
const value = (name: string, { x = VALUE_X, y = 0, fit = 172 } = {}) =>
  text(name, "", { x, y, fit, size: 28, bold: true, color: onPaper.title });

/**
 * Smaller and paler than a value, for a line that stands above or below one.
 */
const note = (name: string, words: string, y: number) =>
  text(name, words, { x: VALUE_X, y, size: 22, color: onPaper.minor });

/**
 * The value moves left to 175 and may take 130 instead of 172, which makes room for the button at
 * 277.
 */
export const powerRow = prefab(() =>
  kindRow(
    RankPowerItem,
    value("lblPower", { x: VALUE_X - 48, fit: 130 }),
    pictureButton("btnWechat", "res/ui/main/atlas/main/btn_friend", {
      x: WIDTH / 2 - 46,
      width: 56,
      height: 56,
    }),
  ),
);

/**
 * The fixed words stand at 18 and the progress below them at -15, so the two share one column.
 */
export const pveRow = prefab(() =>
  kindRow(RankPveItem, note("lblWhat", "通关章节：", 18), value("lblProgress", { y: -15 })),
);

/**
 * The icon stands at 157 and the score at 231, with the narrower fit of 100.
 */
export const pvpRow = prefab(() =>
  kindRow(
    RankPvpItem,
    image("img", "", { x: VALUE_X - 66, width: 40, height: 40 }),
    value("lblScore", { x: VALUE_X + 8, fit: 100 }),
  ),
);

/**
 * Here the value is the upper line, and the note below starts empty, to be filled by the row's
 * class.
 */
export const trialRow = prefab(() =>
  kindRow(RankTrialItem, value("lblChapter", { y: 15 }), note("lblPower", "", -18)),
);

export const maneuverRow = prefab(() => kindRow(RankManeuverItem, value("lblPower")));

/** A row for points won in the pavilion, which no board shows yet. */
export const pavilionScoreRow = prefab(() => kindRow(RankPavilionScoreItem, value("fightNum")));

/** The row of the ladder, for `RankMatchItem` or a class derived from it. */
export const matchRow = (type: ComponentClass<RankMatchItem> = RankMatchItem) =>
  kindRow(
    type,
    value("lblPower", { x: VALUE_X - 76, fit: 116 }),
    rankChange("change", { x: WIDTH / 2 - 64 }),
  );
