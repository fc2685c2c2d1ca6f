import { forEachAccount } from "@/Logic/Common/account";
import {
  checkFunctionIsOpen,
  checkRechargeInterfaceIsOpen,
} from "@/Logic/Common/CommonInterface/gates";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Knows the new hero of these days. */
class CardLvGiftManager {
  msg: proto.Msg_CardLvGiftInfoRsp | null = null;

  isOpen(): boolean {
    const { OpenFunctionName_CardLvGift } = tab.OpenFunctionName;
    return checkRechargeInterfaceIsOpen() && checkFunctionIsOpen(OpenFunctionName_CardLvGift);
  }

  req_Msg_CardLvGiftInfoReq(): void {
    if (this.isOpen()) Net.request(Ptl.CardLvGiftInfoReq);
  }

  /** 0 for none. */
  getCardID(): number {
    const term = this.msg?.TermId ?? 0;
    return tab.Data.NewHeroSummonTermTableByTermID.getValue(term)?.CardId ?? 0;
  }
}

export let cardlvManager: CardLvGiftManager;
forEachAccount(() => (cardlvManager = new CardLvGiftManager()));
