/*
 * Builds the deck chooser: a bar of tabs, a row of cards for the chosen deck and a label above
 * them. It decides nothing itself. Taps go to `FightCardGroupNode` with an index, and the returned
 * nodes are what that component fills in.
 */
import { palette, textOutline } from "@/art/style";
import { addPart, type Node, type NodeOptions } from "@/engine";
import { label } from "@/kit/label";
import { inset } from "@/kit/panel";
import { playerCard } from "@/kit/playerCard";
import { tab, tabBar } from "@/kit/tabBar";
import { lockedDeck } from "@/Logic/SummonCard/lockedDeck.part";
import { FightCardGroupNode } from "./FightCardGroupNode";

const TEAMS = 6;
const WIDTH = 550;

/** Lets the player choose the deck for a fight. */
export function fightCardGroup(parent: Node, place: NodeOptions = {}): FightCardGroupNode {
  // `place` is spread after this, so a caller may override the size as well as the position.
  const size = { width: WIDTH, height: 290 };
  return addPart(parent, FightCardGroupNode, { ...size, ...place }, (it, root) => {
    inset(root, { y: -34, width: WIDTH, height: 222 });
    const bar = tabBar(root, { y: 106 });
    const teams = Array.from({ length: TEAMS }, (_, i) =>
      tab(bar, String(i + 1), {
        name: `team0${i + 1}`,
        width: 82,
        // The index counts from 0, the name and the caption from 1: "team03" selects 2.
        click: () => it.onSelectTeamClick(i),
      }),
    );
    const btnLockSix = lockedDeck(bar, 82, 64, () => it.onBtnLockSix());
    // The five cards stand 88 apart, from (0 - 2.5) * 88 - 6 = -226 to (4 - 2.5) * 88 - 6 = 126.
    // The sixth is given 226 instead of the 214 the formula would yield, which sets it off from
    // the others.
    const card = (i: number, x = (i - 2.5) * 88 - 6) => playerCard(root, { x, y: -40, size: 82 });
    return {
      teams,
      btnLockSix,
      cards: Array.from({ length: 5 }, (_, i) => card(i)),
      node_devil_card: card(5, 226),
      lbl_team_idx: label(root, {
        y: 48,
        bold: true,
        color: palette.highlight,
        outline: textOutline,
      }),
    };
  });
}
