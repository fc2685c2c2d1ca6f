/*
 * Keeps one small state for each player, a step and the heroes drawn, and moves it along with
 * three requests: looking, reporting the deed and claiming. The heroes are drawn when first needed
 * and kept, so that the look and the claim name the same ones.
 */
import { cardsOfSeason } from "@/Logic/cardpool/cardsOfSeason.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { draw } from "../draw";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { itemReward } from "../players/rewards";

/*
 * Two heroes for players of mobile QQ who put the game among their apps. Only the client knows
 * whether they did.
 */

const { Succeed, Failed } = proto.CommonErrorCode;
const { ItemQuality_Violet } = tab.ItemQuality;

/**
 * These numbers are both stored with the player and sent to the client as they are, so their
 * values have to stay. A player moves through them only forwards.
 */
enum Step {
  ToDo = 0,
  RewardWaits = 1,
  Claimed = 2,
}

const desktopOf = keep<{ qqDesktop: { step: Step; heroes: number[] } }>({
  qqDesktop: { step: Step.ToDo, heroes: [] },
});

/** Drawn before the player looks: they see whom they would get. */
function heroesFor(player: Player): proto.RewardSimpleInfo[] {
  const { qqDesktop } = desktopOf(player);
  // An empty list means that nothing was drawn yet. Once it is filled it stays, even if `fightId`
  // changes before the claim.
  if (qqDesktop.heroes.length === 0)
    qqDesktop.heroes = draw(cardsOfSeason(player.role.rankData.fightId, ItemQuality_Violet), 2);
  return qqDesktop.heroes.map((hero) => itemReward(hero, 1));
}

answer(Ptl.GetDoQQSaveAppReq, (_message, player) => {
  player.send(Ptl.GetDoQQSaveAppRsp, {
    awards: heroesFor(player),
    aleadyGetQQSaveAward: desktopOf(player).qqDesktop.step,
  });
});

answer(Ptl.DoQQSaveAppReq, (_message, player) => {
  const { qqDesktop } = desktopOf(player);
  // Only the first report counts. Without this check, a report after the claim would set the step
  // back and open the reward a second time.
  if (qqDesktop.step === Step.ToDo) qqDesktop.step = Step.RewardWaits;
  player.send(Ptl.DoQQSaveAppRsp);
});

answer(Ptl.ReceiveQQSaveAppReq, (_message, player) => {
  const { qqDesktop } = desktopOf(player);
  if (qqDesktop.step !== Step.RewardWaits) {
    player.send(Ptl.ReceiveQQSaveAppRsp, { result: Failed });
    return;
  }
  // Set before the heroes are given, so that a failure in giving them can't leave the claim open
  // for a repeat.
  qqDesktop.step = Step.Claimed;
  const awards = player.give(heroesFor(player));
  player.send(Ptl.ReceiveQQSaveAppRsp, { result: Succeed, awards });
});
