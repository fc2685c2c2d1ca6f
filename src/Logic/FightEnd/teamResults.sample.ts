/*
 * Opens the results of fights that two players fought together, with waves or with a boss. `end`
 * prepares the login, the session and the record; `boss` adds the state of the boss before it
 * hands the record over.
 */
import type { Samples } from "@/dev/samples";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { fighter, opponent } from "@/testing/fight";
import { logIn } from "@/testing/player";

const { RewardType_ItemType, RewardType_BoxType } = tab.RewardType;

const reward = (rewardType: tab.RewardType, rewardId: number, rewardCount: number) =>
  new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });

/** Two have fought side by side. */
function end(changes: Partial<proto.Msg_FightEnd> = {}): proto.Msg_FightEnd {
  logIn();
  FightMsgManager.Clear();
  const session = FightMsgManager.Instance;
  session.myFightData = fighter({ headId: 11010, avatarFrame: 302, allianceName: "星火" });
  // The opponent's data serves for the partner here; the later keys replace only the portrait and
  // its frame.
  session.otherFightData = fighter({ ...opponent(), headId: 14010, avatarFrame: 301 });
  // Damages of 300 and 100 make shares of 75% and 25%.
  return new proto.Msg_FightEnd({
    waveNum: 47,
    myDamage: new proto.PlayerFightDamageRecord({ damageRecord: new Map([[11020, 300]]) }),
    otherDamage: new proto.PlayerFightDamageRecord({ damageRecord: new Map([[11020, 100]]) }),
    rewards: [
      reward(RewardType_ItemType, 1, 370),
      reward(RewardType_ItemType, 3, 12),
      reward(RewardType_BoxType, 3, 2),
    ],
    ...changes,
  });
}

async function boss(grade: number, health: number, changes?: Partial<proto.Msg_FightEnd>) {
  // A boss fight counts no waves, so 0 replaces the default of 47, and `changes` could still
  // replace that.
  const record = end({ waveNum: 0, ...changes });
  const result = await openPopup("prefab/PvEBossFightEnd");
  // The boss is set before the record, the same order as in the tests.
  result?.setBoss(109, grade, health);
  result?.setFightEndData(record);
}

export default {
  waves: async () => {
    const record = end();
    const result = await openPopup("prefab/PvEFightEnd");
    result?.setFightEndData(record);
  },
  "too few waves": () => openPopup("prefab/PvEFightEndFail"),
  "boss defeated": () => boss(2, 0),
  "boss given up": () => boss(0, 0.8, { rewards: [] }),
  "boss held out": () => boss(1, 0.4, { raidSupporter: true }),
} satisfies Samples;
