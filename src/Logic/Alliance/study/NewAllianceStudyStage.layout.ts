/*
 * Lays out the popup with a stage's rewards: the stage's picture and name between two arrows,
 * three items that everybody gets, and the list of what the cards may hold. The arrows call turn,
 * and NewAllianceStudyStage fills the rest.
 */
import { addNode, Sprite } from "@/engine";
import { caption, headline, iconButton, inset, label, list, popup, row, simpleItem } from "@/kit";
import { NewAllianceStudyStage } from "./NewAllianceStudyStage";
import { ITEMS_WIDTH, studyItems } from "./studyItems.part";

export default popup(NewAllianceStudyStage, { title: "阶段奖励", size: [600, 700] }, (it, body) => {
  // One number sets side, mirroring and step: -1 puts the arrow at x -200, flips it and goes one
  // stage back.
  const turn = (way: 1 | -1, name: string) =>
    iconButton(body, "UI/arrow", {
      name,
      x: way * 200,
      y: 190,
      scale: [way, 1],
      click: () => it.turn(way),
    }).node;
  const base = inset(body, { y: -24, width: 552, height: 150 });
  label(base, { ...caption, text: "每人都能获得", y: 56 });
  // The row places the three items, so they are given no x of their own.
  const items = row(base, { y: -14, spacing: 18 });
  const pool = inset(body, { y: -216, width: 552, height: 218 });
  label(pool, { ...caption, text: "卡牌中可能有", y: 88 });
  return {
    spr_stage: addNode(body, { y: 190, width: 170, height: 170 }).add(Sprite),
    lb_stage: label(body, { ...headline, y: 82 }),
    btn_last: turn(-1, "btn_last"),
    btn_next: turn(1, "btn_next"),
    base: [1, 2, 3].map(() => simpleItem(items, { size: 92, named: false })),
    list: list(pool, { y: -14, width: ITEMS_WIDTH, height: 176, spacing: 4 }),
    cell: studyItems,
  };
});
