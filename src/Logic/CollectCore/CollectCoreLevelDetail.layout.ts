/*
 * Lays out the popup with the chest's level, the bar towards the next one, and a small table of
 * chances. The body callback builds the labels and returns those that CollectCoreLevelDetail
 * writes to, under its field names.
 */
import { qualityColors } from "@/art/style";
import { caption, heading, inset, label, popup, progressBar, remark, row, strong } from "@/kit";
import { CollectCoreLevelDetail } from "./CollectCoreLevelDetail";

/**
 * The order counts: setLabel pairs the label at each index with the chance at that index.
 */
const qualities = [
  ["普通", qualityColors.white],
  ["稀有", qualityColors.blue],
  ["史诗", qualityColors.violet],
  ["传说", qualityColors.golden],
] as const;

const options = { title: "概率信息", size: [580, 660] } as const;

export default popup(CollectCoreLevelDetail, options, (_, body) => {
  label(body, { ...remark, text: "开启一定数量宝箱之后，宝箱等级提高", y: 240 });
  const level = row(body, { y: 190, spacing: 10 });
  label(level, { ...heading, text: "宝箱等级" });
  const lblv = label(level, heading);
  const bar = progressBar(body, { y: 142, width: 420, height: 34 });

  label(body, { ...strong, text: "核心获取概率", x: -240, y: 82, align: "left" });
  label(body, { ...caption, text: "当前等级", x: 60, y: 82 });
  label(body, { ...caption, text: "下一等级", x: 190, y: 82 });
  // Four lines, at y 28, -46, -120 and -194. Each gives a pair of labels, under the captions at x
  // 60 and 190.
  const rates = qualities.map(([text, color], i) => {
    const line = inset(body, { y: 28 - 74 * i, width: 500, height: 64 });
    label(line, { ...strong, text, color, x: -220, align: "left" });
    return [60, 190].map((x) => label(line, { ...strong, x, width: 124, height: 40 }));
  });
  return {
    lblv,
    lb0: rates.map(([now]) => now!),
    lb1: rates.map(([, next]) => next!),
    progressBar: bar,
    lbprogress: label(bar.node, strong),
  };
});
