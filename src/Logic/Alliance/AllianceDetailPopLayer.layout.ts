/*
 * Builds the window for one alliance: a header with badge, facts and one button place on top, and
 * the member list beneath. The header is a part of its own, so AllianceDetailTop gets its labels
 * and buttons here and fills them itself. AllianceDetailPopLayer receives only the header, the
 * list and the row to fill it with.
 */
import { fontSizes } from "@/art/style";
import { addNode, addPart, type Node, Sprite } from "@/engine";
import {
  button,
  headline,
  inset,
  label,
  list,
  picture,
  popup,
  redDot,
  remark,
  row,
  strong,
} from "@/kit";
import { AllianceDetailPopLayer } from "./AllianceDetailPopLayer";
import { AllianceDetailTop } from "./AllianceDetailTop";
import { ROW_WIDTH } from "./allianceRow.part";
import { memberRow } from "./memberRow.part";

const HEIGHT = 960;
/**
 * Header and list are both placed from this height. With centred nodes the header spans 436 down
 * to 196 and the list 186 down to -458, which leaves a gap of 10 between them.
 */
const TOP = 240;

export default popup(AllianceDetailPopLayer, { title: "公会", size: [612, HEIGHT] }, (_, body) => ({
  top: detailTop(body),
  list: list(body, { y: -TOP / 2 - 16, width: ROW_WIDTH, height: HEIGHT - TOP - 76, spacing: 8 }),
  memberRow,
}));

function detailTop(body: Node): AllianceDetailTop {
  const place = { y: (HEIGHT - TOP) / 2 - 44, width: ROW_WIDTH, height: TOP };
  return addPart(body, AllianceDetailTop, place, (it, root) => {
    const emblem = inset(root, { x: -210, y: 33, width: 148, height: 152 });
    const lines = [-31, -79].map((y) => row(root, { x: -116, y, anchor: [0, 0.5], spacing: 10 }));
    const [first, second] = lines as [Node, Node];
    // Adds a fixed caption and hands back only the label after it, the one whose text changes.
    const fact = (line: Node, text: string) => {
      label(line, { ...remark, text });
      return label(line, { ...strong, fontSize: fontSizes.small });
    };
    picture(first, "ItemIcon/season_score", { width: 30, height: 30 });
    // Both buttons take the same place. They don't collide because joining is offered only without
    // an alliance, and applications only to officers of the alliance shown.
    const action = { x: -210, y: -82, width: 152, height: 66, fontSize: fontSizes.text } as const;
    const btn_join = button(root, "", {
      ...action,
      name: "btn_join",
      click: () => it.onClickJoin(),
    });
    // The two captions of the join button lie on top of each other; showButtons turns on one of
    // them.
    const text = { ...strong, y: 5 } as const;
    const btn_apply = button(root, "入会申请", {
      ...action,
      name: "btn_apply",
      color: "green",
      click: () => it.onClickApplications(),
    });
    return {
      spr_badge: addNode(emblem, { width: 112, height: 112 }).add(Sprite),
      lbl_name: label(root, { ...headline, x: -116, y: 83, align: "left" }),
      lbl_instruction: label(root, {
        x: -116,
        y: 29,
        width: 390,
        height: 62,
        align: "left",
        fontSize: fontSizes.small,
      }),
      lbl_score: label(first, strong),
      lbl_member_count: fact(first, "成员"),
      lbl_support: fact(first, "支援"),
      lbl_join_type: fact(second, "加入方式"),
      lbl_min_score: fact(second, "最低奖杯"),
      btn_join,
      lbl_join: label(btn_join.node, { ...text, text: "加入" }).node,
      lbl_waiting: label(btn_join.node, { ...text, text: "等待回复" }).node,
      btn_apply,
      spr_apply: btn_apply.node.get(Sprite)!,
      spr_apply_reddot: redDot(btn_apply.node, { x: 70, y: 28 }).node,
    };
  });
}
