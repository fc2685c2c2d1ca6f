import { addNode, Sprite } from "@/engine";
import { caption, headline, iconButton, inset, label, list, popup, simpleItem } from "@/kit";
import { NewAllianceStudyStage } from "./NewAllianceStudyStage";
import { ITEMS_WIDTH, studyItems } from "./studyItems.part";

export default popup(NewAllianceStudyStage, { title: "阶段奖励", size: [600, 800] }, (it, body) => {
  const turn = (by: 1 | -1, name: string) =>
    iconButton(body, "UI/arrow", {
      ...{ name, x: 200 * by, y: 230, scaleX: by, click: () => it.turn(by) },
    }).node;
  const base = inset(body, { y: 26, width: 552, height: 150 });
  label(base, { ...caption, text: "每人都能获得", y: 56 });
  const pool = inset(body, { y: -212, width: 552, height: 310 });
  label(pool, { ...caption, text: "卡牌中可能有", y: 134 });
  return {
    spr_stage: addNode(body, { y: 240, width: 170, height: 170 }).add(Sprite),
    lb_stage: label(body, { ...headline, y: 130 }),
    btn_last: turn(-1, "btn_last"),
    btn_next: turn(1, "btn_next"),
    base: [-1, 0, 1].map((i) => simpleItem(base, { x: 110 * i, y: -14, size: 92, named: false })),
    list: list(pool, { y: -16, width: ITEMS_WIDTH, height: 260, spacing: 4 }),
    cell: studyItems,
  };
});
