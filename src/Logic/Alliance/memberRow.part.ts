/*
 * Builds the row of one member and, within it, the box with the two buttons for officers'
 * decisions. The builders return their parts under the names of the components' fields, and
 * presses go to the components' own methods.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, addPart, Button, type Node, prefab, Sprite } from "@/engine";
import { button, label, picture, playerCard, remark, row, strong } from "@/kit";
import { rankingPlace } from "@/Logic/Ranking/rankingRow.part";
import { AllianceMemberInfoBarPfb } from "./AllianceMemberInfoBarPfb";
import { ROW_WIDTH } from "./allianceRow.part";
import { PlayerAlliancePersonel } from "./PlayerAlliancePersonel";

const HEIGHT = 116;

export const memberRow = prefab(
  AllianceMemberInfoBarPfb,
  { width: ROW_WIDTH, height: HEIGHT },
  (it, root) => {
    root.add(Button).onClick = () => it.onClickMember();
    // On gold, silver and bronze, too.
    const left = { ...strong, x: -104, align: "left", fontSize: 18 } as const;
    const place = rankingPlace(root);
    // The number is a child of the badge, so both move together.
    const grade = addNode(root, { x: 72, y: 16, width: 56, height: 56 });
    // Anchored on the left, so a longer score grows to the right.
    const cups = row(root, { x: 36, y: -30, anchor: [0, 0.5], spacing: 4 });
    picture(cups, "ItemIcon/season_score", { width: 24, height: 24 });
    // Anchored on the right, 18 from the edge, so a longer number pushes the medal to the left.
    const node_medal = row(root, { x: ROW_WIDTH / 2 - 18, anchor: [1, 0.5], spacing: 6 });
    picture(node_medal, "ItemIcon/alliance_medal", { width: 40, height: 40 });
    // The name starts at -104 and is 138 wide, so it ends at 34, just before the cups at 36. Its
    // own font size comes after the spread of left and replaces the 18 there.
    return {
      place,
      card_head: playerCard(root, { x: -156, size: 80 }),
      lbl_name: label(root, { ...left, y: 30, width: 138, height: 32, fontSize: fontSizes.text }),
      lbl_position: label(root, { ...left, y: -2 }),
      lbl_online: label(root, { ...left, y: -32, width: 134, height: 26 }),
      spr_grade: grade.add(Sprite),
      spr_grade_number: addNode(grade, { y: -18, width: 22, height: 22 }).add(Sprite),
      lbl_score: label(cups, { ...strong, color: palette.highlight, fontSize: 19 }),
      node_medal,
      lbl_medal: label(node_medal, remark),
      personel: personel(root),
    };
  },
);

function personel(root: Node): PlayerAlliancePersonel {
  // Hidden at first; the row itself stays usable without it.
  return addPart(root, PlayerAlliancePersonel, { x: 198, active: false }, (it, box) => {
    const size = { width: 74, height: 62 } as const;
    // Built without a text, because the component gets a label of its own to fill. With a width of
    // 74 and centres at -40 and 40, the buttons leave a gap of 6.
    const appoint = button(box, "", {
      ...size,
      name: "btn_appoint",
      x: -40,
      color: "green",
      click: () => it.onClickAppoint(),
    });
    const cancel = button(box, "", {
      ...size,
      name: "btn_cancel",
      x: 40,
      color: "red",
      click: () => it.onClickCancel(),
    });
    // One style for both labels, so that the two buttons look alike.
    const text = { ...strong, y: 4, fontSize: fontSizes.small } as const;
    return {
      btn_appoint: appoint,
      lbl_appoint: label(appoint.node, text),
      btn_cancel: cancel,
      lbl_cancel: label(cancel.node, text),
    };
  });
}
