/*
 * Sets up three sample scenes for lists: a ranking that mixes headings with two sorts of player
 * rows, texts of differing length, and badges that run sideways. The data is built once when the
 * module loads, and the scenes hand it over through functions together with a prefab or a picker.
 * Player prefabs share one component class and differ in layout, while both text prefabs share
 * another.
 */
import { fontSizes, palette, qualityColors } from "@/art/style";
import type { Samples } from "@/dev/samples";
import { type Button, type Label, type Node, prefab } from "@/engine";
import { button, inset, label, list, panel } from "@/kit";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { InfiniteCell } from "./InfiniteCell";

interface Player {
  readonly rank: number;
  readonly name: string;
}

class PlayerRow extends InfiniteCell<Player> {
  lblRank!: Label;
  lblName!: Label;
  btnVisit!: Button;

  UpdateContent({ rank, name }: Player): void {
    this.lblRank.text = rank;
    this.lblName.text = name;
  }

  visit(): void {
    ShowTipsOfCustomString(`拜访${this.lblName.text}`);
  }
}

class TextRow extends InfiniteCell<string> {
  lblText!: Label;

  UpdateContent(text: string): void {
    this.lblText.text = text;
  }

  /**
   * A row is as tall as its text plus 30. The paragraph prefab starts its label at y -15, so the
   * 30 is twice that offset. The scene with bDynamicSize uses paragraph, which is given no height
   * of its own.
   */
  override GetCellSize(): number {
    return this.lblText.node.height + 30;
  }
}

/**
 * The label positions are fixed and fit the width of 540; only height, font size and color vary
 * between winners and the others.
 */
const playerRow = (height: number, fontSize: number, color: string) =>
  prefab(PlayerRow, { width: 540, height }, (row, root) => {
    inset(root, { width: 540, height });
    const style = { fontSize, color, bold: true };
    return {
      lblRank: label(root, { ...style, x: -220 }),
      lblName: label(root, { ...style, x: -160, align: "left" }),
      btnVisit: button(root, "拜访", { x: 190, width: 120, height: 64, click: () => row.visit() }),
    };
  });

const winner = playerRow(140, fontSizes.title, qualityColors.golden);
const player = playerRow(90, fontSizes.text, palette.text);
const badge = prefab(PlayerRow, { width: 160, height: 200 }, (row, root) => {
  inset(root, { width: 160, height: 200 });
  return {
    lblRank: label(root, { y: 60, fontSize: fontSizes.title, color: palette.highlight }),
    lblName: label(root, { y: 10 }),
    btnVisit: button(root, "拜访", { y: -50, width: 120, height: 64, click: () => row.visit() }),
  };
});
const heading = prefab(TextRow, { width: 540, height: 40 }, (_, root) => ({
  lblText: label(root, { color: palette.softText }),
}));
const paragraph = prefab(TextRow, { width: 540 }, (_, root) => ({
  lblText: label(root, { x: -270, y: -15, width: 540, align: "left", valign: "top" }),
}));

/**
 * The names look shuffled but are the same on each run: i = 0 gives 1000, i = 1 gives 8919 and i =
 * 2 gives 1000 + 15838 % 9000 = 7838. As 7919 and 9000 share no factor, the 1000 numbers are all
 * different.
 */
const players: readonly Player[] = Array.from({ length: 1000 }, (_, i) => ({
  rank: i + 1,
  name: `玩家${1000 + ((i * 7919) % 9000)}`,
}));

/** A heading before every twenty. */
const ranking = players.flatMap((player) =>
  player.rank % 20 === 1 ? [`第${player.rank}名起`, player] : [player],
);

const story = "城门在黎明前打开，守塔人点起了第一盏灯。";
/**
 * The text is repeated one to five times by rank: rank 1 gives 1 + 7 % 5 = 3, rank 2 gives 5 and
 * rank 5 gives 1.
 */
const stories = players.map(({ rank }) => `${rank}. ${story.repeat(1 + ((rank * 7) % 5))}`);

const ground = (scene: Node) => panel(scene, { x: 320, y: 568, width: 600, height: 1000 });

export default {
  "three kinds of rows": (scene) =>
    list(ground(scene), { width: 540, height: 940 }).InitRows(
      () => ranking,
      (row) => (typeof row === "string" ? heading : row.rank <= 3 ? winner : player),
    ),
  "rows as long as their texts": (scene) =>
    list(ground(scene), { width: 540, height: 940, bDynamicSize: true }).InitRows(
      () => stories,
      paragraph,
    ),
  sideways: (scene) =>
    list(ground(scene), { width: 540, height: 200, horizontal: true }).InitRows(
      () => players,
      badge,
    ),
} satisfies Samples;
