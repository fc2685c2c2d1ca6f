/*
 * Builds the page out of the kit's parts and returns the nodes and templates that become the
 * fields of `HaveAlliancePagePfb`. From top to bottom stand a head with the alliance's card, the
 * list and a foot with the button. The button has two faces, one for asking and one with the
 * countdown, and the component decides which of them shows. Clicks go straight to the component's
 * handlers.
 */
import { fontSizes } from "@/art/style";
import { Align, addNode, addPart, Button, type Node, type NodeOptions, Sprite } from "@/engine";
import {
  amount,
  button,
  caption,
  column,
  headline,
  inset,
  label,
  list,
  panel,
  picture,
  redDot,
  remark,
  ribbon,
  row,
  strong,
} from "@/kit";
import { messageCells } from "@/Logic/Chat/cells/messageCells.part";
import { HaveAlliancePagePfb } from "./HaveAlliancePagePfb";
import { supportCells, WIDTH } from "./supportCells.part";

/** Above the list, for the title and the alliance's own card; and beneath it, for the button. */
const HEAD = 220;
const CARD = 140;
const FOOT = 124;

/** `edges`: of the sheet that it stands on. */
export function haveAlliancePage(parent: Node, edges: NodeOptions["edges"]): HaveAlliancePagePfb {
  return addPart(parent, HaveAlliancePagePfb, { edges }, (it, root) => {
    const sheet = panel(root, { edges: { left: 0, right: 0, top: 0, bottom: 0 } });
    // `z: 1` puts the head above the list, though the list is added later.
    const head = addNode(sheet, { edges: { top: 0 }, z: 1 });
    ribbon(head, "我的公会", -4);
    // The middle lies at 8 - 220 + 70 = -142, so the card reaches from 72 to 212 beneath the top
    // and ends 8 above the list.
    const card = inset(head, { y: 8 - HEAD + CARD / 2, width: WIDTH, height: CARD });
    card.add(Button).onClick = () => it.onClickDetail();
    // 150 from the card's left edge. The badge, 100 wide around 76, ends at 126, which leaves a
    // gap of 24.
    const left = { x: 150 - WIDTH / 2, anchor: [0, 0.5] } as const;
    const counts = row(card, { ...left, y: -32, spacing: 10 });
    // Adds a caption and its number to the row and returns the number. The order of the calls is
    // therefore the order on the screen: members, then those online.
    const count = (text: string) => {
      label(counts, { ...remark, text });
      return label(counts, { ...strong, fontSize: fontSizes.small });
    };
    const cups = row(card, { x: WIDTH / 2 - 24, y: 28, anchor: [1, 0.5], spacing: 6 });
    picture(cups, "ItemIcon/season_score", { width: 34, height: 34 });

    const list_view = list(sheet, { width: WIDTH, height: 100, spacing: 8 });
    // The edges stretch the list over what head and foot leave free; the height of 100 given above
    // is only a start.
    list_view.node.add(Align).edges = { centerX: 0, top: HEAD, bottom: FOOT };
    const foot = addNode(sheet, { edges: { bottom: FOOT / 2 } });
    // Without a text of its own, as its two faces are nodes that are switched separately.
    const ask = button(foot, "", {
      name: "btn_request",
      width: 300,
      height: 92,
      click: () => it.onClickRequest(),
    });
    const wait = column(ask.node, { y: 5, active: false });
    label(wait, { ...caption, text: "请求冷却中" });
    return {
      spr_badge: addNode(card, { x: 76 - WIDTH / 2, width: 100, height: 100 }).add(Sprite),
      lbl_name: label(card, { ...headline, x: left.x, y: 28, align: "left" }),
      lbl_score: label(cups, amount),
      lbl_member_count: count("成员"),
      lbl_online_count: count("在线"),
      spr_apply_reddot: redDot(card, { x: WIDTH / 2 - 8, y: CARD / 2 - 8 }),
      list_view,
      lbl_loading: label(sheet, { ...remark, text: "加载中…", active: false }).node,
      spr_support: ask.node.get(Sprite)!,
      spr_support_reddot: redDot(ask.node, { x: 142, y: 38 }),
      node_can_request: label(ask.node, { ...strong, y: 5, text: "请求支援", fontSize: 30 }).node,
      node_cannot_request: wait,
      lbl_countdown: label(wait, strong),
      pfb_inner_msg: messageCells.pfb_alliance_inner_msg,
      ...supportCells,
    };
  });
}
