/*
 * Holds the server's latest answer about the advert calendar and answers questions from it. One is
 * whether a day's reward can be claimed, the other is which places offer adverts at the moment.
 */
import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { HeroLoadManager } from "@/Logic/DayTasks/HeroLoad/HeroLoadManager";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { AdvertPosType } = tab;

/** The calendar whose days are earned by watching adverts, wherever in the game. */
export class SevenADData {
  static readonly getInstance = ofAccount(() => new SevenADData());

  /** `curDay` and all days here count from 0. */
  info = new proto.Msg_SevenDayAdvertDataRsp();

  /**
   * True for the current day alone, so a missed day can't be claimed later. With a goal of 5, a
   * progress of 4 isn't enough.
   */
  isCurDayReward(day: number): boolean {
    const { curDay, curProgress, actDataList } = this.info;
    const { SevenDayAdvertProgress } = tab.Data.GetKeyValue_ConfigTable();
    const isEarned = curProgress >= SevenDayAdvertProgress;
    // Comparing with false keeps a day without a record from being claimable.
    return isEarned && curDay === day && actDataList[day]?.bReceived === false;
  }

  /** Where the player can watch adverts now. */
  getADPos2Times(): proto.SevenDayAdvertPos2Times[] {
    return this.info.advPos2Times.filter(({ advPos }) => {
      const row = tab.Data.AdvertPosTableByAdvertPos.getValue(advPos);
      // A place without a table row is dropped, and one without OpenFName needs no function to be
      // open.
      return row && (!row.OpenFName || checkFunctionIsOpen(row.OpenFName)) && isRunning(advPos);
    });
  }
}

function isRunning(place: tab.AdvertPosType): boolean {
  const now = getServerUtcTime();
  if (place === AdvertPosType.AdvertPosType_Alliance_Support) return Role.Instance.isInAlliance;
  if (place === AdvertPosType.AdvertPosType_HeroLoadADGetAward) {
    // A negative end means no end. With no data the end is 0, which counts as over.
    const { endUTC = 0 } = HeroLoadManager.getInstance().data ?? {};
    return endUTC < 0 || endUTC > now;
  }
  if (place !== AdvertPosType.AdvertPosType_WuYiActivity) return true;
  const { WuyiActivityStartTimestamp, WuyiActivityEndTimestamp } =
    tab.Data.GetKeyValue_ConfigTable();
  return WuyiActivityStartTimestamp <= now && now <= WuyiActivityEndTimestamp;
}
