/*
 * Lets members donate to their alliance, for diamonds or for a watched advert, and shows how far
 * they are with it today. A donation is checked, then paid, then counted; after that the player
 * gets points and medals and the alliance gets experience. The day's count per type limits further
 * donations and also feeds the progress shown to the client. The same table rows tell the economy
 * what an average day of donating is worth.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { gain } from "../alliances/growth";
import { answer } from "../answer";
import { brings, POINT, worthOf } from "../economy";
import { takeWatchedAdvert } from "../players/adverts";
import { countDeed } from "../players/deeds";
import { addPoints, donationsToday, FIGHT_MEDALS, medalsByFights } from "../players/medals";
import type { Player } from "../players/Player";
import { itemReward } from "../players/rewards";

const { Succeed, Failed } = proto.Msg_AllianceDonateContributeRsp.ErrorCode;
const { CTI_Diamond, CTI_AllianceMedal } = proto.ConstItemID;
const { AllianceDonateType_DiamondDonate, AllianceDonateType_AdvDonate } = tab.AllianceDonateType;
const {
  AllianceMedalSource_PvePvpWin,
  AllianceMedalSource_AdvSource,
  AllianceMedalSource_DiamondSource,
} = tab.AllianceMedalSource;

const sources = {
  [AllianceDonateType_DiamondDonate]: AllianceMedalSource_DiamondSource,
  [AllianceDonateType_AdvDonate]: AllianceMedalSource_AdvSource,
} as const;

// An average day has the adverts' donations, and two fights for two.
brings("donations", "alliance", () => {
  const {
    AllianceMedal = 0,
    AllianceContribute = 0,
    MaxTimes = 0,
  } = tab.Data.AllianceDonateContributeTableByDonateType.getValue(AllianceDonateType_AdvDonate) ??
  {};
  const medals = MaxTimes * AllianceMedal + 2 * FIGHT_MEDALS.each;
  return MaxTimes * AllianceContribute * POINT + worthOf(itemReward(CTI_AllianceMedal, medals));
});

const timesOf = (player: Player, type: number): number =>
  donationsToday(player).donations[type] ?? 0;

answer(Ptl.SyncRoleAllianceContributeInfoReq, (_message, player, { alliances }) => {
  // Outside an alliance this list is empty, and its emptiness below also keeps the medal progress
  // empty.
  const kinds = alliances.of(player.role.id) ? tab.Data.AllianceDonateContributeTable : [];
  const contributeInfo = kinds.map(
    ({ DonateType: type, MaxTimes: maxTimes }) =>
      new proto.AllianceContributeCell({ type, curTimes: timesOf(player, type), maxTimes }),
  );
  player.send(Ptl.SyncRoleAllianceContributeInfoRsp, {
    contributeInfo,
    medalProgress: contributeInfo.length > 0 ? progressOf(player) : [],
  });
});

function progressOf(player: Player): proto.AllianceMedalProgressInfo[] {
  const progress = tab.Data.AllianceDonateContributeTable.flatMap(
    ({ DonateType, AllianceMedal, MaxTimes }) => {
      // Gives undefined for a donation type that `sources` doesn't list, where a plain index
      // wouldn't pass the type check.
      const type = Reflect.get(sources, DonateType);
      // Medals are derived from the count, not stored: 2 donations of 20 medals each, out of 3
      // allowed, show as 40 of 60.
      return new proto.AllianceMedalProgressInfo({
        type,
        progress: timesOf(player, DonateType) * AllianceMedal,
        topLimit: MaxTimes * AllianceMedal,
      });
    },
  );
  const byFights = new proto.AllianceMedalProgressInfo({
    type: AllianceMedalSource_PvePvpWin,
    progress: medalsByFights(player),
    topLimit: FIGHT_MEDALS.each * FIGHT_MEDALS.times,
  });
  return [...progress, byFights];
}

answer(Ptl.AllianceDonateContributeReq, ({ type }, player, { alliances }) => {
  const row = tab.Data.AllianceDonateContributeTableByDonateType.getValue(type);
  const alliance = alliances.of(player.role.id);
  const isLeft = row !== undefined && timesOf(player, type) < row.MaxTimes;
  // `pay` has to stay last, because it really takes the diamonds or the watched advert. An unknown
  // type, a missing alliance or a used-up limit ends the check before that.
  if (!alliance || !isLeft || !pay(player, row)) {
    player.send(Ptl.AllianceDonateContributeRsp, { result: Failed, type });
    return;
  }
  donationsToday(player).donations[type] = timesOf(player, type) + 1;
  addPoints(player, row.AllianceContribute);
  const rewardList = player.give([itemReward(CTI_AllianceMedal, row.AllianceMedal)]);
  gain(alliances, alliance, row.AllianceExp);
  countDeed(player, tab.TaskFinishType.TaskFinishType_AllianceDonateTimes);
  player.send(Ptl.AllianceDonateContributeRsp, { result: Succeed, type, rewardList });
});

/**
 * Returns whether the price was taken. An advert donation uses up one watched advert of the
 * alliance's place and ignores Cost.
 */
const pay = (player: Player, { DonateType, Cost }: tab.AllianceDonateContributeTable): boolean =>
  DonateType === AllianceDonateType_AdvDonate
    ? takeWatchedAdvert(player, tab.AdvertPosType.AdvertPosType_Alliance_Support)
    : player.pay({ [CTI_Diamond]: Cost });
