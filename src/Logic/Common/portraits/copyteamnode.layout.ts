/*
 * Lays out the bubble in which the player picks one of six decks, and passes the tap on to
 * CopyTeamSelect.
 */
import { addNode, LayoutBox, prefab } from "@/engine";
import { bubble, button, everywhere, label } from "@/kit";
import { CopyTeamSelect } from "./CopyTeamSelect";

const DECKS = 6;

export default prefab(CopyTeamSelect, { edges: everywhere }, (picker, root) => {
  const bg = bubble(root, { width: 330, height: 290 });
  label(bg, { text: "请选择要上阵到的卡组", y: -44, bold: true });
  const decks = addNode(bg, { y: -170, width: 300 });
  decks.add(LayoutBox).setStyle({ kind: "grid", columns: 3, spacing: 12 });
  // Names and texts count from 1 but choose gets the index from 0: the button "3" is bt_team03 and
  // calls choose(2).
  const buttons = Array.from({ length: DECKS }, (_, i) =>
    button(decks, String(i + 1), {
      name: `bt_team0${i + 1}`,
      width: 88,
      color: "blue",
      click: () => picker.choose(i),
    }),
  );
  return { bg, toggle_team_6: buttons[DECKS - 1]! };
});
