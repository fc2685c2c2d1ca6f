/*
 * Rewards a share with diamonds, once a day for each kind in the share table. The kinds rewarded
 * today are kept per player; the handler adds to them, and `tell` pushes the table with a flag for
 * each kind on login and on a new day.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings } from "../economy";
import { login, newDay } from "../occasions";
import type { Player } from "../players/Player";
import { keepToday } from "../players/PlayerData";
import { itemReward } from "../players/rewards";

const { Succeed, Failed, AlreadyReceivedReward } = proto.Msg_AfterSharedRewardRsp.ErrorCode;
const { CTI_Diamond } = proto.ConstItemID;

/** Each of them is rewarded once a day. */
const sharedToday = keepToday<{ sharedKinds: number[] }>({ sharedKinds: [] });

// Many share once a day, if at all.
brings("sharing", "profile", () => tab.Data.ShareTypeTable[0]?.DiamondCount ?? 0);

function tell(player: Player): void {
  const { sharedKinds } = sharedToday(player);
  player.send(Ptl.PushSharedOfToday, {
    sharedList: tab.Data.ShareTypeTable.map(
      ({ Type: type }) =>
        new proto.SharedOfTodayObj({ type, bSharedOfToday: sharedKinds.includes(type) }),
    ),
  });
}

login.on(tell);
newDay.on(tell);

answer(Ptl.AfterSharedRewardReq, ({ shareType }, player) => {
  const row = tab.Data.ShareTypeTableByType.getValue(shareType);
  const { sharedKinds } = sharedToday(player);
  // An unknown kind fails, while a known one that is already on today's list gets its own result,
  // so the client can tell them apart.
  if (!row || sharedKinds.includes(shareType)) {
    const result = row ? AlreadyReceivedReward : Failed;
    player.send(Ptl.AfterSharedRewardRsp, { result });
    return;
  }
  // Noted in the kept list, so a second request on the same day finds it and pays nothing.
  sharedKinds.push(shareType);
  const reward = player.give([itemReward(CTI_Diamond, row.DiamondCount)]);
  player.send(Ptl.AfterSharedRewardRsp, { result: Succeed, reward });
});
