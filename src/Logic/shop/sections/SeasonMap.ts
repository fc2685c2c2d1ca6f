import { ManagerNewBattleMap } from "@/Logic/BattleMapStore/ManagerNewBattleMap";
import { checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { textRule } from "@/Logic/Utils/TextRule";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { SP_cardNode_shopMap } from "../goods/SP_cardNode_shopMap";
import { ShopSection } from "./ShopSection";

const { Succeed } = proto.Msg_BuyBattleMapRsp.ErrorCode;

/** The battle map of the season, for those who don't have it. */
export class SeasonMap extends ShopSection {
  cell!: SP_cardNode_shopMap;

  /** 0 for none. */
  private mapId = 0;

  override listen(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_ShopBattleMapShop, this.offer, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_NewSeasonJustBeginning,
      () => this.offer(0),
      this,
    );
    Net.listen(Ptl.BuyBattleMapRsp, this.onBought, this);
    // The deck page, which tells of it, is there before the shop.
    ManagerNewBattleMap.getInstance().refreshNewBattleMapInfo();
  }

  /** Payments may have opened since the offer. */
  override render(): void {
    this.offer(this.mapId);
  }

  private offer(mapId: number): void {
    this.mapId = mapId;
    this.node.active = mapId > 0 && checkRechargeInterfaceIsOpen();
    if (this.node.active) this.cell.setView(mapId);
  }

  onClickBattleMapHelp(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_BattleMap);
  }

  private onBought({ result, mapId }: proto.Msg_BuyBattleMapRsp): void {
    if (result === Succeed && mapId === this.mapId) this.offer(0);
  }
}
