/*
 * Lays out the pop-up for the arena's defence: the present deck on top, the choice of the player's
 * decks below it, and the buttons for ready-made decks and for using the chosen one.
 */
import { button, inset, label, playerCard, popup, strong } from "@/kit";
import { fightCardGroup } from "@/Logic/FightLaunch/fightCardGroup.part";
import { ArenaContestSetDefencePop } from "./ArenaContestSetDefencePop";

const options = { title: "设置防守阵容", size: [600, 760] } as const;

export default popup(ArenaContestSetDefencePop, options, (it, body) => {
  label(body, { ...strong, text: "当前阵容", y: 284 });
  const deck = inset(body, { name: "node_self_team", y: 194, width: 550, height: 140 });
  fightCardGroup(body, { y: -52 });
  const choice = { y: -300, width: 230 };
  button(body, "高级托管", {
    ...choice,
    name: "btnAI",
    x: -134,
    color: "blue",
    click: () => it.onBtnAI(),
  });
  button(body, "上 阵", { ...choice, name: "btnUse", x: 134, click: () => it.onBtnUse() });
  // The cards stand 88 apart, the heroes from -226 to 126. The lord at 226 is 100 from the last
  // hero, which sets it off.
  return {
    playerCards: [0, 1, 2, 3, 4, 5].map((i) =>
      playerCard(deck, { x: (i - 2.5) * 88 + (i === 5 ? 6 : -6), y: 12, size: 82 }),
    ),
  };
});
