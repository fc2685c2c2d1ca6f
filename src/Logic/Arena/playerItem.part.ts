/*
 * Builds the row of one arena player: place, head and six cards on the left, and the attack
 * button, points and reward on the right. Clicks go to `ArenaContestPlayerItem`, which also
 * receives the parts returned here.
 */
import { fontSizes, palette } from "@/art/style";
import { Button, prefab } from "@/engine";
import { amount, button, headline, inset, label, remark, row } from "@/kit";
import { rankingPlayer } from "@/Logic/Ranking/rankingRow.part";
import { ArenaContestPlayerItem } from "./ArenaContestPlayerItem";
import { rewardFormat } from "./rewardFormat.part";

const SIZE = { width: 564, height: 204 } as const;
const CARD = 66;

export const playerItem = prefab(ArenaContestPlayerItem, SIZE, (it, root) => {
  inset(root, SIZE);
  const player = rankingPlayer(root, {
    x: -176,
    y: 52,
    cards: {
      count: 6,
      size: CARD,
      // Cards stand 70 apart, which gives -66, 4, 74, 144 and 214; the sixth gets 6 more and
      // stands at 290 instead of 284, a little apart from the rest.
      at: (i) => [i * (CARD + 4) - 66 + (i === 5 ? 6 : 0), -86],
    },
  });
  player.card_head.node.add(Button).onClick = () => it.onClickOpenRoleSys();
  const side = { x: 216 };
  button(root, "挑 战", {
    name: "btnAttack",
    ...side,
    y: 56,
    width: 118,
    height: 68,
    fontSize: fontSizes.text,
    click: () => it.onBtnFight(),
  });
  const points = row(root, { ...side, y: 4, spacing: 6 });
  label(points, { ...remark, text: "积分" });
  label(root, { ...remark, ...side, text: "获胜奖励：", y: -32 });
  return {
    lbrank: label(root, { ...headline, x: -246, y: 52, width: 60, height: 44, fontSize: 34 }),
    player,
    lbtitle: label(root, { x: 82, y: 34 }),
    lbscore: label(points, { ...amount, color: palette.highlight }),
    reward: rewardFormat(root, { ...side, y: -66 }),
  };
});
