import { fontSizes, qualityColors } from "@/art/style";
import { prefab } from "@/engine";
import {
  amount,
  button,
  caption,
  heading,
  headline,
  iconButton,
  label,
  list,
  picture,
  popup,
  progressBar,
  remark,
  richText,
  row,
  strong,
} from "@/kit";
import { HeroIllustrateGiftNode } from "./HeroIllustrateGiftNode";
import { signCell } from "./HeroIllustrateGiftNode_itemSign.part";
import { HeroIllustrateGiftNode_items } from "./HeroIllustrateGiftNode_items";

const WIDTH = 550;

const days = prefab(HeroIllustrateGiftNode_items, { width: WIDTH, height: 140 }, (_, root) => {
  const line = row(root, { x: -WIDTH / 2, anchor: [0, 0.5], spacing: 10 });
  return { cells: Array.from({ length: 5 }, () => signCell(line)) };
});

const options = { title: "英雄签到", size: [610, 1040] } as const;

export default popup(HeroIllustrateGiftNode, options, (it, body) => {
  const yxtj_qd_tupian = picture(body, "", { y: 382, width: WIDTH, height: 190 });
  const left = { x: 20 - WIDTH / 2, align: "left" } as const;
  label(body, { ...heading, ...left, y: 438, text: "每天可领取一个奖励" });
  label(body, { ...caption, ...left, y: 402, text: "（购买后限时获得全部奖励）" });
  const count = (text: string, x: number, color: string) => {
    const line = row(body, { x, y: 322, anchor: [0, 0.5], spacing: 4 });
    label(line, { ...strong, text, color });
    return label(line, { ...strong, color });
  };

  label(body, { ...strong, ...left, y: -206, text: "英雄签到领取进度" });
  const bar = progressBar(body, { x: -82, y: -248, width: 350, height: 34 });
  const last = row(body, { ...left, y: -296, anchor: [0, 0.5], spacing: 8 });
  label(last, { ...remark, text: "你能在领取所有英雄奖励后获得" });

  const place = { y: -452, width: 240 } as const;
  const buy = button(body, "", { ...place, click: () => it.toCharge() });
  iconButton(body, "UI/help", { x: 240, y: -452, click: () => it.onBtnHelp() });
  return {
    yxtj_qd_tupian,
    goldnumber: count("传说 x", 20 - WIDTH / 2, qualityColors.golden),
    violetnumber: count("史诗 x", 150 - WIDTH / 2, qualityColors.violet),
    scrollView: list(body, { y: 50, width: WIDTH, height: 444 }),
    m_cell_prefab: days,
    progressBar: bar,
    lbprogress: label(bar.node, strong),
    RewardNode: signCell(body, { x: 200, y: -250 }),
    lbRewardCount: label(last, amount),
    lb0: label(body, { active: false }),
    lbcd: richText(body, { y: -372, width: WIDTH, fontSize: fontSizes.small }),
    btnCharge: buy.node,
    price: label(buy.node, { ...heading, y: 5 }),
    czjj_yijiesuo: label(body, { ...headline, ...place, text: "已解锁", active: false }).node,
  };
});
