/*
 * Builds the pop-up for a single mail: the letter in a scrolling inset, the sender below it, a row
 * of rewards and the button to claim them. What it returns carries the field names of
 * `MailBoxContentPopLayer`, which fills them in `initData`.
 */
import { addNode } from "@/engine";
import {
  button,
  heading,
  inset,
  label,
  picture,
  popup,
  remark,
  simpleItemPrefab,
  strong,
} from "@/kit";
import { scrollArea } from "@/kit/scrollArea";
import { MailBoxContentPopLayer } from "./MailBoxContentPopLayer";

const WIDTH = 530;

export default popup(MailBoxContentPopLayer, { title: "邮件", size: [584, 800] }, (it, body) => {
  const letter = inset(body, { y: 80, width: WIDTH, height: 400 });
  // The text below has the same width, 530 - 40 = 490, so that it wraps and scrolls only up and
  // down.
  const { content } = scrollArea(letter, { width: WIDTH - 40, height: 376, padding: 8 });
  const btn_receive_reward = button(body, "", {
    name: "btn_receive_reward",
    y: -334,
    width: 260,
    click: () => it.onClickReceive(),
  });
  const { node } = btn_receive_reward;
  // Lies on the button in the same place as `Getawardtxt`. It starts hidden, and `initData` shows
  // one of the two.
  const aleadyGetaward = addNode(node, { active: false });
  picture(aleadyGetaward, "UI/item_tick", { x: -52, y: 5 });
  label(aleadyGetaward, { ...strong, text: "已领取", x: 14, y: 5 });
  return {
    lbl_title: label(body, { ...heading, y: 316, width: WIDTH, height: 44 }),
    lbl_content: label(content, { width: WIDTH - 40, align: "left" }),
    lbl_sender_name: label(body, { ...remark, x: WIDTH / 2, y: -142, align: "right" }),
    award_item: scrollArea(body, { kind: "row", y: -222, width: WIDTH, height: 100, spacing: 14 })
      .content,
    awardtemp: simpleItemPrefab({ size: 92, named: false }),
    btn_receive_reward,
    Getawardtxt: label(node, { ...heading, text: "领取", y: 5 }).node,
    aleadyGetaward,
  };
});
