import { ManagerNewBattleMap } from "@/Logic/BattleMapStore/ManagerNewBattleMap";
import { checkFunctionIsOpen, checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { Role } from "@/Logic/Common/Role";
import { popRewardLayer_Vec_Recycle } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { LongLifeCardPfb } from "../offers/LongLifeCardPfb";
import { ShopSection } from "./ShopSection";

const { RewardType_BattleMap } = tab.RewardType;

/** A card that is bought once for good. */
export class LifelongCard extends ShopSection {
  card!: LongLifeCardPfb;

  override listen(): void {
    Net.listen(Ptl.BuyLifeLongCardRsp, this.onBought, this);
    // Spending may open it.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_TotalRecharge, this.render, this);
  }

  override render(): void {
    const goods = Role.Instance.shopData?.lifeLongGoods;
    const isOpen = checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_LongLifeCard);
    this.node.active = Boolean(goods) && isOpen && checkRechargeInterfaceIsOpen();
    if (goods) this.card.setView(goods);
  }

  private onBought({ result, Awards }: proto.Msg_BuyLifeLongCardRsp): void {
    if (result !== proto.Msg_BuyLifeLongCardRsp.ErrorCode.Succeed) return;
    const { RoleData, shopData } = Role.Instance;
    if (shopData?.lifeLongGoods) shopData.lifeLongGoods.bBought = true;
    this.card.callAleadyBuyed();
    RoleData.isLifelongPrivilegePass = true;
    // It brings more fights a day.
    Net.request(Ptl.GetPveStatusReq);
    popRewardLayer_Vec_Recycle(Awards, () =>
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success),
    );
    for (const { awards } of Awards) {
      const map = awards.find(
        ({ rewardType, rewardId }) =>
          rewardType === RewardType_BattleMap && tab.Data.BattleMapTableByID.containsKey(rewardId),
      );
      if (map && ManagerNewBattleMap.getInstance().checkIsNewMap(map.rewardId)) {
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_GetNewBattleMap, {
          bVisible: true,
          extraParam: map.rewardId,
        });
      }
    }
  }
}
