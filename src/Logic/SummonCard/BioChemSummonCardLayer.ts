/*
 * Lets the player spend crystals on one or ten technologies. A press goes through summon, which
 * checks the crystals and sends the request; the answer arrives separately as a message and opens
 * the result pop-up. The total and the red dots follow the client's item count, which is read anew
 * whenever items change or the page is enabled.
 */
import { Component, type Label, type Node, type Skeleton, type Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import { openPopup, ShowTips, ShowTipsOfCustomString, setTexture } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { SummonCardDiamondResult } from "./SummonCardDiamondResult";
import { SummonPageTog, summonCardManager } from "./SummonCardManager";
import { showWeeklyGoods } from "./showWeeklyGoods";

const { SummonOne, SummonTen } = proto.SummonCardType;
const { CTI_SummonBiochemical } = proto.ConstItemID;
const { Succeed, NoMoney } = proto.Msg_BiochemicalSummonRsp.ErrorCode;

/** Summons technologies for crystals. */
export class BioChemSummonCardLayer extends Component {
  summonSpine!: Skeleton;
  costOneIcon!: Sprite;
  costTenIcon!: Sprite;
  costTotalIcon!: Sprite;
  /** How many crystals the player has. */
  lblTotal!: Label;
  red_one!: Node;
  red_ten!: Node;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ItemAttr, this.init, this);
    Net.listen(Ptl.BiochemicalSummonRsp, this.onSummoned, this);
    this.summonSpine.play("idle", true);
    const { Icon = "" } = tab.Data.ItemTableByID.getValue(CTI_SummonBiochemical) ?? {};
    for (const icon of [this.costOneIcon, this.costTenIcon, this.costTotalIcon])
      setTexture(icon, Icon);
  }

  override onEnable(): void {
    this.init();
  }

  private get crystals(): number {
    return Role.Instance.RoleItemAtrr.getItemCount(CTI_SummonBiochemical);
  }

  /**
   * Has two callers, onEnable and the message about changed items, so it must stay repeatable.
   * With 9 crystals the dot for one is on and the dot for ten is off.
   */
  init(): void {
    const { crystals } = this;
    this.lblTotal.text = crystals;
    this.red_one.active = crystals >= 1;
    this.red_ten.active = crystals >= 10;
  }

  onSummonOne(): void {
    this.summon(1);
  }

  onSummonTen(): void {
    this.summon(10);
  }

  /**
   * A summon costs one crystal, so count is both the number of draws and the price. Too few
   * crystals lead to a dialog that can go on to the weekly goods.
   */
  private summon(count: number): void {
    if (this.crystals >= count) summonCardManager.req_Msg_StarBiochemSummonCardReq(count);
    else ConfirmTips.show("BiochemCallNotEnough", showWeeklyGoods);
  }

  private async onSummoned(answer: proto.Msg_BiochemicalSummonRsp): Promise<void> {
    const { result, rewards, summonCount } = answer;
    if (result === NoMoney) ShowTipsOfCustomString("能源晶石道具不足");
    else if (result !== Succeed) ShowTips("Msg_StarVipSummonCardRsp_error");
    // Failures end here after their message, and so does a success without rewards, since there
    // would be nothing to show.
    if (result !== Succeed || rewards.length === 0) return;
    // Emptied before the pop-up shows its result, because it presents whatever heroes are in this
    // list and some may be left from another summon.
    SummonCardDiamondResult.newCardId = [];
    const popup = await openPopup("prefab/SummonCardDiamondResult", { showAction: false });
    if (!popup) return;
    // The pop-up works with cards, so id and count of a reward are carried over into that form.
    const cards = rewards.map(
      ({ rewardId: cardid, rewardCount: count }) => new proto.CardInfo({ cardid, count }),
    );
    popup.initCardData(cards, summonCount === 1 ? SummonOne : SummonTen, SummonPageTog.BiochemCard);
    // Summoning again comes back through the page, so the crystals are checked again before a
    // request leaves.
    popup.oneSunmonCardContinue = () => this.onSummonOne();
    popup.tenSunmonCardContinue = () => this.onSummonTen();
  }
}
