/*
 * Builds the popup of records and the template of its rows. The objects that both builders return
 * carry the names of the parts that the two classes declare, and clicks in a row go to that row's
 * own methods.
 */
import { fontSizes } from "@/art/style";
import { Button, prefab } from "@/engine";
import { button, label, list, popup, remark } from "@/kit";
import { ROW_WIDTH, rankingPlace, rankingPlayer, score } from "@/Logic/Ranking/rankingRow.part";
import { ChapterPvePassRankLayer } from "./ChapterPvePassRankLayer";
import { ChapterPvePassRankTime } from "./ChapterPvePassRankTime";

const HEIGHT = 196;

const row = prefab(ChapterPvePassRankTime, { width: ROW_WIDTH, height: HEIGHT }, (it, root) => {
  const place = rankingPlace(root, 42);
  // The last of the six places stands 10 further off, for the lord: card 4 lies at x 292, card 5
  // at 394 instead of 384.
  const player = rankingPlayer(root, {
    x: -158,
    y: 42,
    cards: { count: 6, size: 74, at: (i) => [-76 + i * 92 + (i === 5 ? 10 : 0), -90] },
  });
  root.add(Button).onClick = () => it.onClickPlayer();
  button(root, "天赋", {
    name: "btnTalents",
    x: 212,
    y: 24,
    width: 110,
    height: 56,
    color: "blue",
    fontSize: fontSizes.text,
    click: () => it.onClickDec(),
  });
  return {
    place,
    player,
    lbl_ranking_time: label(root, { ...score, x: 212, y: 72 }),
  };
});

const options = { title: "通关记录", size: [604, 960] } as const;

/**
 * The note starts hidden, so it does not show before an answer has come.
 */
export default popup(ChapterPvePassRankLayer, options, (_, body) => ({
  list: list(body, { y: -22, width: ROW_WIDTH, height: 850, spacing: 8 }),
  prefabTemp: row,
  noplayerPassed: label(body, { ...remark, text: "还没有人通关，来当第一个吧！", active: false })
    .node,
}));
