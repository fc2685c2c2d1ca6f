/*
 * Makes the row for one ready-made deck: six cards and a button. The cell component receives the
 * parts as its fields and handles the tap.
 */
import { prefab } from "@/engine";
import { button, heading, inset, label, playerCard } from "@/kit";
import { FightPveTuoGuanCell } from "./FightPveTuoGuanCell";

const ROW = { width: 572, height: 112 } as const;
const CARD = 72;

/** A ready-made deck with the button that takes it. */
export const readyMadeDeck = prefab(FightPveTuoGuanCell, ROW, (it, root) => {
  inset(root, ROW);
  const place = { x: 232, width: 94, height: 64, color: "green" } as const;
  // Gets no caption of its own; the text is a separate label, which the cell holds as `lbDeploy`.
  const btnDeploy = button(root, "", {
    ...place,
    name: "New Button",
    click: () => it.onClickToFight(),
  });
  // Cards are 72 wide with gaps of 2, so they stand at -240, -166 and so on up to 56. The sixth
  // gets 6 more and stands at 5 * 74 - 240 + 6 = 136.
  return {
    decknode: [0, 1, 2, 3, 4, 5].map((i) =>
      playerCard(root, { x: i * (CARD + 2) - 240 + (i === 5 ? 6 : 0), size: CARD }),
    ),
    btnDeploy,
    lbDeploy: label(btnDeploy.node, {
      ...heading,
      text: "上阵",
      fontSize: 24,
      y: 5,
      width: 76,
      height: 36,
    }),
  };
});
