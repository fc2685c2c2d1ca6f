/*
 * Lays out the ranking of alliances: a list that uses the row shared with the other alliance
 * boards, a remark for an empty ranking and a button that leads to onRewards. The remark's
 * visibility is left to NewAllianceStudyRank.
 */
import { fontSizes } from "@/art/style";
import { button, label, list, popup, remark } from "@/kit";
import { allianceRow } from "@/Logic/Ranking/allianceBoard.part";
import { ROW_WIDTH } from "../allianceRow.part";
import { NewAllianceStudyRank } from "./NewAllianceStudyRank";

export default popup(NewAllianceStudyRank, { title: "研究排行", size: [610, 900] }, (it, body) => {
  button(body, "排行奖励", {
    y: -388,
    width: 220,
    height: 80,
    fontSize: fontSizes.text,
    color: "blue",
    click: () => it.onRewards(),
  });
  return {
    list: list(body, { y: 26, width: ROW_WIDTH, height: 730, spacing: 8 }),
    cell: allianceRow,
    node_empty: label(body, { ...remark, text: "还没有公会上榜" }).node,
  };
});
