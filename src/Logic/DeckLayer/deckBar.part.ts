/*
 * Builds the two controls for the player's decks: a bar of numbered tabs and a menu of actions. A
 * tab passes its index to the caller's `choose`, while the menu's buttons call the methods of
 * `DeckActions`.
 */
import { fontSizes } from "@/art/style";
import { addNode, addPart, LayoutBox, type Node, type NodeOptions } from "@/engine";
import { bubble } from "@/kit/bubble";
import { button } from "@/kit/button";
import { tab, tabBar } from "@/kit/tabBar";
import { lockedDeck } from "@/Logic/SummonCard/lockedDeck.part";
import { summonCardManager } from "@/Logic/SummonCard/SummonCardManager";
import { DeckActions } from "./DeckActions";
import { DeckBar } from "./DeckBar";

const HEIGHT = 56;
const WIDTH = 60;

/** The player's decks side by side, to the right of its place. */
export function deckBar(
  parent: Node,
  place: NodeOptions,
  choose: (index: number) => void,
): DeckBar {
  return addPart(parent, DeckBar, place, (_, root) => {
    const bar = tabBar(root, { anchor: [0, 0.5] });
    // Indexes count from 0, labels and node names from 1: the first tab shows "1", is named
    // `toggle_team_1` and calls `choose(0)`.
    const toggle_team = [0, 1, 2, 3, 4, 5].map((i) => {
      const size = { width: WIDTH, height: HEIGHT };
      const toggle = tab(bar, String(i + 1), { ...size, click: () => choose(i) });
      toggle.node.name = `toggle_team_${i + 1}`;
      toggle.greysOut = true;
      return toggle;
    });
    // Has the size of a tab, but a click goes to `summonCardManager` and not to `choose`.
    const btnLockSix = lockedDeck(bar, WIDTH, HEIGHT, () =>
      summonCardManager.onReleaseSixCardGroup(),
    );
    return { toggle_team, btnLockSix };
  });
}

/** The menu beside them. */
export function deckActions(parent: Node, place: NodeOptions): DeckActions {
  // Here the size and `z` come after `place` and win over whatever it holds.
  const box = { ...place, width: 120, height: HEIGHT, z: 1 };
  return addPart(parent, DeckActions, box, (it, root) => {
    const style = { fontSize: fontSizes.text, height: HEIGHT } as const;
    const toggle = () => it.onMenu();
    button(root, "操作", { ...style, name: "btn_menu", width: 120, color: "blue", click: toggle });
    // Parent of both the touch area and the menu, so hiding it takes both away.
    const buttonsTip = addNode(root);
    // A touch beside the menu closes it.
    addNode(buttonsTip, { width: 2000, height: 4000 }).on("touch-start", toggle);
    const menu = bubble(buttonsTip, { x: -36, y: -36, width: 192 });
    menu.add(LayoutBox).setStyle({ kind: "column", spacing: 10, padding: 16 });
    const action = (text: string, click: () => void) =>
      button(menu, text, { ...style, width: 160, height: 68, click });
    // This button isn't among the returned parts; it gets only a node name.
    action("分享卡组", () => it.onShare()).node.name = "btn_share";
    return {
      buttonsTip,
      btn_copy_card: action("复制卡组", () => it.onCopy()),
      trainingBtn: action("训练", () => it.onTraining()),
    };
  });
}
