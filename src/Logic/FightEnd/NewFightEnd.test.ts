/*
 * Plays whole endings through the real popup, with made-up server messages and a small advert
 * table. The helper end does the setup and returns the screen once the delayed part has been
 * filled in; the tests then read labels, tap buttons and answer requests. What the lobby is to add
 * is checked through Role.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent } from "@/testing/client";
import { fighter, opponent } from "@/testing/fight";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { FightRewardCell } from "./FightRewardCell";
import type { NewFightEnd } from "./NewFightEnd";

const { RewardType_ItemType, RewardType_BoxType } = tab.RewardType;

beforeAll(prepareClient);

/**
 * Opens the screen as after a fight. The fighters have to be in FightMsgManager before the delayed
 * part reads them, and Clear comes first so that nothing of an earlier test stays there.
 */
async function end(changes: Partial<proto.Msg_FightEnd>): Promise<NewFightEnd> {
  const AdvertPos = tab.AdvertPosType.AdvertPosType_ResumeSeasonScore;
  // Three adverts a day is the limit that the cases below count against.
  useRows({ AdvertPosTable: [{ AdvertPos, EveryDayAdvertCount: 3 }] });
  logIn();
  emptyScene();
  FightMsgManager.Clear();
  FightMsgManager.Instance.myFightData = fighter();
  FightMsgManager.Instance.otherFightData = opponent();
  const screen = await openPopup("prefab/NewFightEnd");
  screen?.setFightEndData(new proto.Msg_FightEnd(changes), () => {});
  // Outlasts the second of suspense, after which plates, cups and rewards are there.
  await run(1.1);
  return screen!;
}

test("a win shows the score first, then the rewards that there are", async () => {
  const screen = await end({
    isWin: true,
    changeCup: 20,
    addPeakMatchScore: 40,
    rewards: [
      new proto.RewardSimpleInfo({ rewardType: RewardType_ItemType, rewardId: 1, rewardCount: 99 }),
      new proto.RewardSimpleInfo({ rewardType: RewardType_ItemType, rewardId: -5, rewardCount: 1 }),
      new proto.RewardSimpleInfo({ rewardType: RewardType_BoxType, rewardId: 3, rewardCount: 1 }),
    ],
  });
  const cells = screen.rewardLayout.getAllBelow(FightRewardCell);
  // The tournament score leads with x40. The item with id -5 isn't in the table and gets no cell,
  // and the box has its label switched off, as its count is 0.
  expect(cells.map(({ label }) => label.node.active && label.text)).toEqual(["x40", "x99", false]);
  expect([textOf(screen.nodeCup), Role.Instance.AddCup]).toEqual(["+\n20", 20]);
  expect(screen.btn_watch_ad_resume_score.node.active).toBe(false);
});

test("lost cups come back for an advert, once", async () => {
  const screen = await end({ changeCup: 12, watchAdCount: 1 });
  connect();
  // The server sends the loss as a positive 12; the sign is a label of its own. The lobby gets 0
  // to add.
  expect([textOf(screen.nodeCup), Role.Instance.AddCup]).toEqual(["-\n12", 0]);
  const button = screen.btn_watch_ad_resume_score;
  tap(button.node);
  await run(0.3);
  // No video here: diamonds do.
  tap("btnOk");
  receive(Ptl.CostSomeThingToGetAvdRewardRsp);
  sent(Ptl.WatchAdResumeSeasonScoreReq);
  receive(Ptl.WatchAdResumeSeasonScoreRsp);
  // Covers the wait of 0.1 seconds and the full second of counting that follows.
  await run(1.5);
  expect(screen.lab_cup_count.text).toBe("0");
  // One advert was watched before and one now, so the label reads 2 of 3.
  expect([button.interactable, screen.lbl_watch_ad_left_time.text]).toEqual([false, "2/3"]);
});

// Each case breaks one condition of the offer: there must be lost cups, and an advert left for the
// day.
test.each([
  ["no cups were lost", { changeCup: 0 }],
  ["all adverts of the day are watched", { changeCup: 12, watchAdCount: 3 }],
])("no advert is offered when %s", async (_when, changes) => {
  const screen = await end(changes);
  expect(screen.btn_watch_ad_resume_score.node.active).toBe(false);
});
