import type { Node, Prefab, Toggle } from "@/engine";
import { unpackType } from "@/Logic/Activity/UnpackRebate/unpackType";
import { Role } from "@/Logic/Common/Role";
import { cardpool } from "@/Logic/cardpool/CardPoolTables";
import { popRewardLayer_Ex, ShowTips, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { dealIntoRows } from "./cardRows";
import { SMALL_BOX } from "./timesBoxes";
import type { UnpackRebateCardGroup } from "./UnpackRebateCardGroup";

/** A box that enough summons have led to: the player chooses the card in it. */
export class SummonCardTimesBox extends PopLayer {
  layout_content!: Node;
  pfb_card_group!: Prefab<UnpackRebateCardGroup>;
  tentoggle!: Toggle;
  /** With its text. */
  ten!: Node;

  private boxId = 0;
  private progress = 0;
  private canClaim = false;
  private chosen = -1;

  override onLoad(): void {
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_NotifyUnpackRebateSelectCard,
      (cardId) => {
        if (this.node.activeInTree) this.chosen = cardId;
      },
      this,
    );
    Net.listen(Ptl.OpenSummonCardTimesBoxRsp, this.onOpened, this);
  }

  /** Cards that the player has come first: only those can be chosen. */
  initData(boxId: number, progress: number, canClaim: boolean): void {
    Object.assign(this, { boxId, progress, canClaim });
    this.ten.active = boxId !== SMALL_BOX;
    const count = tab.Data.SummonTimesBoxTableByID.getValue(boxId)?.CardCount ?? 0;
    const cards = cardpool.getCardPoolByID(boxId);
    const isOwned = (id: number) => Role.Instance.RoleItemAtrr.getItemCount(id) > 0;
    const sorted = [...cards.filter(isOwned), ...cards.filter((id) => !isOwned(id))];
    dealIntoRows(this.layout_content, this.pfb_card_group, sorted, (row, hand) =>
      row.initData(hand, true, false, unpackType.Rebate, true, count),
    );
  }

  onTenToggle(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyItemCnt, this.tentoggle.checked);
  }

  onClickConfirm(): void {
    const { chosen: cardId, boxId } = this;
    const openCount = boxId !== SMALL_BOX && this.tentoggle.checked ? 10 : 1;
    if (cardId < 0) ShowTips("UnSelectCard");
    else if (!this.isEarned(openCount)) ShowTipsOfCustomString(`你的兑换次数不足${openCount}次`);
    else Net.requestOnce(Ptl.OpenSummonCardTimesBoxReq, { cardId, boxId, openCount });
  }

  private isEarned(openCount: number): boolean {
    if (this.boxId === SMALL_BOX) return this.canClaim;
    const box = tab.Data.SummonTimesBoxTableByID.getValue(this.boxId);
    return box !== undefined && this.progress >= openCount * box.SummonTimes;
  }

  private onOpened({ result, Awards }: proto.Msg_OpenSummonCardTimesBoxRsp): void {
    if (Awards.length > 0) popRewardLayer_Ex(Awards, () => this.hide());
    if (result === proto.CommonErrorCode.Succeed) Net.request(Ptl.GetSummonCardInfoReq);
  }
}
