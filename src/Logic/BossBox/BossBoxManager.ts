import { storage } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { openInTurn } from "@/Logic/Main/openInTurn";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { passSeason } from "./seasonPass";

/** Whoever once had so many cups needs no offer. */
const EXPERT = 4000;

/** The pass is offered by itself, each season once on its own screen and once after a victory. */
class BossBoxManager {
  getKey(): string {
    return `${Role.Instance.ID}_BossBoxLayer_autoShowBuy`;
  }

  autoShow(): boolean {
    return Number(storage.get(this.getKey())) !== passSeason();
  }

  setCache(): void {
    storage.set(this.getKey(), String(passSeason()));
  }

  getAutoPopEvilPassKey(): string {
    return `${Role.Instance.ID}_AutoPopEvilPassKey`;
  }

  hasAutoPopEvilPass(): boolean {
    return storage.get(this.getAutoPopEvilPassKey()) === String(passSeason());
  }

  setAutoPopEvilPass(): void {
    storage.set(this.getAutoPopEvilPassKey(), String(passSeason()));
  }

  /** After a victory. Without an offer, the lobby goes on with what it has to show. */
  async checkAutoPopEvilPass(): Promise<void> {
    const isDue = () => this.isOfferDue();
    if (isDue() && (await openInTurn("prefab/BossBox_EvilPassBuyPop", { isDue })))
      this.setAutoPopEvilPass();
    else Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TodayAD_Check_ADTicket);
  }

  private isOfferDue(): boolean {
    const { score, historyMaxScore } = Role.Instance.RoleData.rankData;
    return (
      checkRechargeInterfaceIsOpen() &&
      !this.hasAutoPopEvilPass() &&
      !Role.Instance.evilData &&
      score >= tab.Data.GetKeyValue_ConfigTable().AutoPopEvilPassKey &&
      historyMaxScore < EXPERT
    );
  }
}

export const bossboxmanager = new BossBoxManager();
