/*
 * Lays out the arena's ranking pop-up, with the list and the player's own row made from the same
 * template.
 */
import { list, popup } from "@/kit";
import { commonRankItem } from "@/Logic/Common/portraits/CommonRankItem.part";
import { ArenaContestRankViewNodScript } from "./ArenaContestRankViewNodScript";

const player = commonRankItem();
const HEIGHT = 1040;
const ROW = 116;

const options = { title: "擂台赛排行", size: [608, HEIGHT] } as const;

export default popup(ArenaContestRankViewNodScript, options, (_, body) => {
  const selfItem = player.instantiate();
  // 58 + 20 - 520 = -442, which leaves 20 free below the row.
  selfItem.node.y = ROW / 2 + 20 - HEIGHT / 2;
  body.addChild(selfItem.node);
  return {
    list: list(body, { y: 46, width: 590, height: HEIGHT - ROW - 124, spacing: 8 }),
    cell: player,
    selfItem,
  };
});
