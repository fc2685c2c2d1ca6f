/*
 * Lays out the notice before an arena fight: the opponent's name, the number and list of those
 * attacking them, the choice of deck and the button to go on. The list's cell wraps the shared
 * ranking row at a smaller scale, and the returned nodes fill the fields of
 * ArenaContestFightListNode.
 */
import { palette } from "@/art/style";
import { prefab } from "@/engine";
import { amount, button, heading, inset, label, list, popup, remark, row } from "@/kit";
import { commonRankItem } from "@/Logic/Common/portraits/CommonRankItem.part";
import { fightCardGroup } from "@/Logic/FightLaunch/fightCardGroup.part";
import { ArenaContestFightItem } from "./ArenaContestFightItem";
import { ArenaContestFightListNode } from "./ArenaContestFightListNode";

const WIDTH = 560;

const player = commonRankItem();
/** Smaller than in a ranking of its own, to fit in the pop-up. */
const SCALE = 0.94;

const cell = prefab(ArenaContestFightItem, {}, (_, root) => {
  const row = player.instantiate();
  row.node.setScale(SCALE);
  // The root takes the scaled size, so that the list spaces the cells by what is seen: a row 100
  // high gives a cell 94 high.
  root.setSize(SCALE * row.node.width, SCALE * row.node.height);
  root.addChild(row.node);
  return { player: row };
});

const options = { title: "挑战提示", size: [600, 980] } as const;

export default popup(ArenaContestFightListNode, options, (it, body) => {
  const lbname = label(body, { ...heading, color: palette.highlight, y: 404, maxWidth: 400 });
  const line = row(body, { y: 362, spacing: 4 });
  label(line, { text: "正在被" });
  const lbCnt = label(line, amount);
  label(line, { text: "玩家挑战：" });
  label(body, {
    ...remark,
    text: "注意，如果对手正被多人挑战，排名随时会发生变化，你可能不能获得预期中的排名提升。",
    y: -36,
    width: WIDTH - 20,
  });
  // Has the place and size of the list below, so the note stands where the rows would be.
  const lbNone = inset(body, { y: 168, width: WIDTH, height: 344 });
  label(lbNone, { ...remark, text: "此刻还没有玩家挑战他" });
  fightCardGroup(body, { y: -218 });
  button(body, "继续挑战", {
    name: "btnGoOn",
    y: -424,
    width: 260,
    click: () => it.onClickFight(),
  });
  return {
    lbname,
    lbCnt,
    lbNone,
    list: list(body, { y: 168, width: WIDTH, height: 344, spacing: 8 }),
    cell,
  };
});
