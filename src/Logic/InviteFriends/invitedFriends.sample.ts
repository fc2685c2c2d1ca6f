/*
 * Shows the invitation windows in chosen states with made-up data. An entry logs in, opens a popup
 * and, where the window needs data, passes it straight to setView, so nothing here waits for a
 * server reply. The stage entries share one helper and differ only in the counts put into Role's
 * sharedData.
 */
import type { Samples } from "@/dev/samples";
import { Role } from "@/Logic/Common/account/Role";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";

const DIAMOND = 2;
const friend = (indexCard: number, rankScore: number) =>
  new proto.SharedFriends({ indexCard, rankScore });

/**
 * TotalCnt falls back to SharedFriendsCnt, so the two differ only where a third count is passed:
 * stage(4, 1, 10) has 1 friend for the stage and 10 in total.
 */
async function stage(CurIndex: number, SharedFriendsCnt: number, TotalCnt = SharedFriendsCnt) {
  logIn();
  Role.Instance.sharedData = new proto.Msg_SharedGameRsp({ CurIndex, SharedFriendsCnt, TotalCnt });
  const window = await openPopup("prefab/InviteFriends");
  window?.setView([friend(11020, 760), friend(11004, 520), friend(12041, 130)]);
  return window;
}

/**
 * Makes one identical friend per count: today(0) hands over an empty list, today(1) a single card.
 */
async function today(friends: number, todayFinish = false): Promise<void> {
  logIn();
  const popup = await openPopup("prefab/InviteFriendsEveryDay");
  const { RewardType_ItemType: rewardType } = tab.RewardType;
  popup?.setView(
    new proto.Msg_DailyShareInviteRsp({
      reward: new proto.RewardSimpleInfo({ rewardId: DIAMOND, rewardType, rewardCount: 30 }),
      sharedFriends: Array.from({ length: friends }, () => friend(11010, 0)),
      todayFinish,
    }),
  );
}

const invited = (name: string, indexCard: number, aleadyGetAward: boolean) =>
  new proto.AleadySharedFriends({
    player: new proto.SharedPlayer({ playerUid: name, name, indexCard }),
    aleadyGetAward,
  });

export default {
  "two friends missing": async () => void (await stage(4, 2)),
  "a stage is reached": async () => void (await stage(3, 3)),
  "enough for this season": async () => void (await stage(4, 1, 10)),
  // stage returns its window so that help can be called on it; without a window the call is
  // skipped.
  help: async () => (await stage(1, 0))?.help(),
  rules: async () => {
    logIn();
    await openPopup("prefab/InviteFriendsDoc");
  },
  "invited friends": async () => {
    logIn();
    const list = await openPopup("prefab/InviteFriendsList");
    list?.setView([
      invited("小红", 11020, true),
      invited("积木大师", 11004, false),
      invited("塔尖上的猫", 12041, false),
      invited("阿强", 11010, true),
    ]);
  },
  "nobody came today": () => today(0),
  "a friend came today": () => today(1),
  "today's reward is taken": () => today(1, true),
} satisfies Samples;
