/*
 * Presses the lobby's fight buttons and checks where they lead, depending on the player's cups,
 * the server's counts and the step of the tutorial. The test plays the server: receive delivers an
 * answer, and sent takes a request that the client has made. Most checks go through press, which
 * names the launcher that is open afterwards.
 */
import { afterEach, beforeAll, beforeEach, expect, test } from "vitest";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { COOPERATION_BOX } from "@/Logic/Fight/cooperationReward.rules";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { find, run, tap, textOf } from "@/testing/stage";

const { Succeed, Failed } = proto.CommonErrorCode;
const { RookiePvP } = proto.FightType;

/** With so many cups even what isn't built yet is open. */
const everythingOpen = { rankData: { historyMaxScore: 99999 } };

const RANKED = "prefab/PvpLauncher";
const TO_FIGHT = "prefab/PveLauncherNew";
const TO_HELP = "prefab/PveLauncherZhuZhanRoom";

beforeAll(prepareClient);
beforeEach(connect);

/** Presses a button, and answers which of the screens behind the entries is open then. */
async function press(button: string): Promise<string | undefined> {
  tap(button);
  await run(0.3);
  // Undefined if none of the three is open, which is how the tests say that a press has led to no
  // launcher.
  return [RANKED, TO_FIGHT, TO_HELP].find((path) => GetPopLayer(path));
}

// --- Fights for two ---

test.each([
  { used: 2, adverts: 0, shows: "合作\n5\n/\n3", opens: TO_FIGHT },
  { used: 5, adverts: 3, shows: "合作", opens: TO_HELP },
])("with $used fights for two used and no advert left, $opens opens", async (example) => {
  await openLobby(everythingOpen);
  // The counts haven't arrived yet, so the entry stands at Offer.unknown.
  expect(await press("btnMode")).toBeUndefined();
  receive(Ptl.GetPveStatusRsp, { pveCount: example.used, pveAdCount: example.adverts });
  // The texts come in the order in which the labels were added, the total before the slash and the
  // fights left. With 2 of 5 used that reads 5, /, 3; with all 5 used the numbers are hidden and
  // only the title is left.
  expect(textOf("btnMode")).toBe(example.shows);
  expect(await press("btnMode")).toBe(example.opens);
});

/** Whoever has it needn't watch adverts. */
function giveAdvertCard(): void {
  const advertCardData = new proto.MonthAndWeekCardData({ overTimes: 2e9 });
  const cardData = new proto.MonthAndWeekCardDataGroup({ advertCardData });
  const ID = tab.LimitActivityID.LimitActivityID_MonthAndWeekCard;
  const card = new proto.ActivityInfo({ ID, cardData });
  ActivityController.getInstance().Data.setValue(ID, card);
}

// The card is kept in a singleton that outlives the test. Left there, it could turn the offer of a
// later test into an advert.
afterEach(() => ActivityController.getInstance().Data.clear());

test("once all fights for two are used, an advert brings another", async () => {
  await openLobby(everythingOpen);
  giveAdvertCard();
  receive(Ptl.GetPveStatusRsp, { pveCount: 5, pveAdCount: 1 });
  // Thanks to the card the purchase is requested at once, and no launcher opens.
  expect(await press("btnMode")).toBeUndefined();
  expect(sent(Ptl.BuyPveCountReq).byAd).toBe(true);
  receive(Ptl.BuyPveCountRsp, { result: Succeed, pveCount: 4 });
  // The press has raised the advert count from 1 to 2, hence the total of 5 + 2 = 7. Of the limit
  // of 5 the server now counts 4 as used, which leaves 1.
  expect(textOf("btnMode")).toBe("合作\n7\n/\n1");
  expect(await press("btnMode")).toBe(TO_FIGHT);
});

test("boxes won stand at the entry until the last is opened", async () => {
  const box = (count: number) =>
    new proto.ItemData({ id: "box", staticId: COOPERATION_BOX, count });
  await openLobby({ items: [box(1)] });
  // Takes the place of the outer press within this test. The box was given no name, so it is
  // reached as the first child of its part.
  const press = () => {
    tap(find("cooperationBoxes").children[0]!);
    sent(Ptl.GetCooperateBoxRewardReq);
  };
  press();
  // An answer without rewards mustn't open the window for them.
  receive(Ptl.GetCooperateBoxRewardRsp, { result: 1 });
  await run(0.3);
  expect(GetPopLayer("prefab/getItem")).toBeNull();
  press();
  // The count falls to 0 before the rewards arrive, and they have to be shown all the same.
  receive(Ptl.UpdateItemData, { updateItems: [box(0)] });
  const rewards = [new proto.CooperateBoxReward({ itemId: 11010, itemCount: 2 })];
  receive(Ptl.GetCooperateBoxRewardRsp, { rewards });
  await run(0.3);
  expect(GetPopLayer("prefab/getItem")).not.toBeNull();
  expect(textOf("cooperationBoxes")).toBe("");
});

test("a closed entry says so", async () => {
  const { node } = await openLobby();
  // The player has no cups here, so the entry is closed although not a single fight is used.
  receive(Ptl.GetPveStatusRsp, { pveCount: 0 });
  expect(await press("btnMode")).toBeUndefined();
  expect(textOf("BlackTips")).toContain("达到竞技场2后开放");
  expect(node.find("btnMode_lock", true)).not.toBeNull();
});

// --- The tutorial ---

test.each([
  { guideTrunk: 150, button: "btnGuideFight" },
  { guideTrunk: 200, button: "btnFight" },
])(
  "at step $guideTrunk, $button begins the next scripted fight",
  async ({ guideTrunk, button }) => {
    await openLobby({ guideTrunk });
    // Both buttons end in StartPvPGuide: btnGuideFight through the callback given to
    // addGuideBlock, btnFight because enterFight finds the tutorial unfinished.
    tap(button);
    await run(1);
    expect(sent(Ptl.StartMatchFightReq).type).toBe(RookiePvP);
  },
);

test("after the tutorial the button leads to ranked fights", async () => {
  await openLobby({ guideTrunk: 301 });
  expect(await press("btnFight")).toBe(RANKED);
  expect(unread()).not.toContain("StartMatchFightReq");
});

test("the reward for the tutorial stays until it is taken", async () => {
  await openLobby({ guideTrunk: 400 });
  // Presses the reward button, answers with the given result and tells whether the reward window
  // has opened.
  const take = async (result: proto.CommonErrorCode) => {
    await press("btnGuideReward");
    sent(Ptl.GuideTakeRewardReq);
    const reward = {
      rewardType: tab.RewardType.RewardType_ItemType,
      rewardId: 2,
      rewardCount: 100,
    };
    receive(Ptl.GuideTakeRewardRsp, { result, rewards: [new proto.RewardSimpleInfo(reward)] });
    await run(0.3);
    return GetPopLayer("prefab/GetOneItem") !== null;
  };
  // The refusal comes first on purpose: the second call can press the button only if it is still
  // there.
  expect(await take(Failed)).toBe(false);
  expect(await take(Succeed)).toBe(true);
  // A missing node makes find throw, which shows here that the button is gone.
  expect(() => find("btnGuideReward")).toThrow();
});
