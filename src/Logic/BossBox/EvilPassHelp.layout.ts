/*
 * Lays out the preview of the pass: two rows of four places for rewards with a number, and below
 * them a list of privileges. The privileges are fixed text, while the reward entries start hidden
 * and are handed to EvilPassHelp, which turns on those that have something to show. The icons of
 * emote and map are handed over too, as they depend on the reward.
 */
import { palette } from "@/art/style";
import type { Node } from "@/engine";
import { amount, heading, inset, label, picture, popup } from "@/kit";
import { EvilPassHelp } from "./EvilPassHelp";

const PRIVILEGES = [
  "可领取首领宝箱通行证奖励",
  "解锁宝箱时，可以预约解锁其他宝箱",
  "增加合作模式最大挑战次数",
  "购买通行证后会向公会其他玩家发送金币奖励",
  "开启首领宝箱金币宝箱功能",
];

/**
 * The order counts: EvilPassHelp uses the quality number as the index into these cards.
 */
const QUALITIES = [
  ["普通", "white"],
  ["稀有", "blue"],
  ["史诗", "violet"],
  ["传说", "golden"],
] as const;

/** A thing of which there is a number, in one of four columns. */
function entry(body: Node, place: number, icon: string, name: string) {
  // Places 0 to 3 lie at -195, -65, 65 and 195, and place 4 starts again at -195 in the lower row.
  const x = (place % 4) * 130 - 195;
  const node = inset(body, { x, y: place < 4 ? 218 : 64, width: 122, height: 146, active: false });
  label(node, { text: name, y: -22, width: 110, height: 28 });
  return {
    node,
    icon: picture(node, icon, { y: 28, width: 68, height: 68 }),
    number: label(node, { ...amount, y: -52, width: 112, height: 32 }),
  };
}

export default popup(EvilPassHelp, { title: "通行证奖励预览", size: [580, 780] }, (_, body) => {
  label(body, { ...heading, text: "首领宝箱通行证必包含：", y: 318 });
  const cards = QUALITIES.map(([name, quality], i) =>
    entry(body, i, `quality/${quality}/ground`, name),
  );
  const cardBack = { y: 28, width: 44, height: 44 };
  for (const { node } of cards) picture(node, "UI/card_back", cardBack);
  const gold = entry(body, 4, "ItemIcon/gold", "金币");
  const diamonds = entry(body, 5, "ItemIcon/diamond", "钻石");
  const emote = entry(body, 6, "emote/charged", "表情");
  const buff = entry(body, 7, "ItemIcon/box_speed_up", "Buff");
  const map = entry(body, 7, "ItemIcon/gold", "地图");
  for (const [i, text] of PRIVILEGES.entries()) {
    // The lines are 58 apart: the first is at -74 and the fifth at -306.
    const y = -74 - 58 * i;
    picture(body, "UI/check_mark", { x: -238, y, width: 34, height: 34 });
    label(body, {
      text,
      x: -210,
      y,
      align: "left",
      width: 460,
      height: 50,
      color: palette.softText,
    });
  }
  return {
    quecardnode: cards.map(({ node }) => node),
    quecardnode_number: cards.map(({ number }) => number),
    goldndoe: gold.node,
    goldnum: gold.number,
    demondoe: diamonds.node,
    demonum: diamonds.number,
    buffnode: buff.node,
    bufftime: buff.number,
    emojnode: emote.node,
    emojIcon: emote.icon,
    mapnode: map.node,
    mapIcon: map.icon,
  };
});
