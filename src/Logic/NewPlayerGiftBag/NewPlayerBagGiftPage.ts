/*
 * Runs the popup with the newcomers' offers. On loading it subscribes to the server's answers,
 * shows what newplayerGift already holds and requests fresh data for the offers that still run.
 * Each answer passes through setView, onSetFirstCardInfo or the stage pane, which redraw their
 * part completely enough to be called again. Payments go through SdkManager and claims through
 * Net; the view changes when the answers arrive, not at the click.
 */
import type { Button, Label, Node, Prefab, Toggle } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import type { HeroStand } from "@/Logic/SummonCard/HeroStand";
import { getFormatPrice } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import type { NewPlayerBagGiftRewardInfo } from "./NewPlayerBagGiftRewardInfo";
import { newplayerGift } from "./NewPlayerGiftDataManager";
import type { NewPlayerStageNode } from "./NewPlayerStageNode";

/**
 * A function, so that the table is read when it is needed and not while the module loads.
 */
const config = () => tab.Data.GetKeyValue_ConfigTable();

function priceOf(rechargeID: number): string {
  const goods = tab.Data.RechargeTableByID.getValue(rechargeID);
  return goods ? `${getFormatPrice(goods.Price)}元` : "";
}

/** What new players are offered first, and what comes once they have bought something. */
export class NewPlayerBagGiftPage extends PopLayer {
  toggleContainer!: Node;
  toggleRecharge!: Toggle;
  toggleNewPlayerStage!: Toggle;
  reddotToggle!: Node;
  red_newPlayer!: Node;
  /** Below the tabs; without them in their place, too. */
  pages!: Node;
  heroes!: readonly HeroStand[];
  RechargeNode!: Node;
  stage!: NewPlayerStageNode;

  days!: readonly NewPlayerBagGiftRewardInfo[];
  priceTxt!: Label;
  rechargeBtnNode!: Button;
  getAwardBtnNode!: Button;
  tommorrCome!: Node;
  aleadyBuy!: Node;

  CardAwardLayout!: Node;
  CardAwardLayout_template!: Prefab<SimpleItem>;
  CardAwardBuyBtn!: Button;
  CardAwardAleadyBuy!: Node;
  priceTxtDouble!: Label;

  private _recharge_id = 0;
  /** The first day that can be claimed; 0 for none. */
  private _canReceiveDay = 0;

  override onLoad(): void {
    this.red_newPlayer.active = false;
    this.reddotToggle.active = false;
    // The capture phase comes before the children's own handlers, so a press anywhere in the popup
    // closes open tips, even one on a button.
    this.node.on("capture:touch-start", () => {
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedBoxTips);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedItemTips);
    });
    Net.listen(Ptl.GetFirstRechargeLoginRewardInfoRsp, this.setView, this);
    Net.listen(Ptl.FirstRechargeBuyCardInfoRsp, this.onSetFirstCardInfo, this);
    // Wrapped in an arrow function because the context given here is the page, while setView must
    // run on the stage pane.
    Net.listen(Ptl.RookieBoxStagePackInfoRsp, (info) => this.stage.setView(info), this);
    // Until the news is there, a second tap would ask for the same day.
    Net.listenProtocol(
      Ptl.GetFirstRechargeLoginRewardRsp,
      () => {
        this.getAwardBtnNode.node.active = false;
      },
      this,
    );
    // The first purchase can make the boxes available, so the tab bar is worked out again after
    // either one.
    for (const id of [Ptl.BuyFirstRechargeLoginRewardRsp, Ptl.FirstRechargeBuyCardRsp] as const)
      Net.listenProtocol(id, () => this.setTogShow(), this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_NewPlayerStageNode_Red,
      ({ bVisible }) => {
        this.red_newPlayer.active = bVisible;
      },
      this,
    );
    // Comes last, so that the listeners are in place before any request goes out.
    this.open();
  }

  private get isStageOver(): boolean {
    // Also true before the first purchase, when the boxes are not for sale yet. It means that
    // there is nothing to show on that tab now.
    return newplayerGift.newplayerStageEnd || !newplayerGift.hasBuyGift;
  }

  private open(): void {
    const { isStageOver } = this;
    const { chargeEnd: isChargeOver, recharge, heroes, stageGiftInfo } = newplayerGift;
    this.setTogShow();
    // Until the answers are there, what the lobby was told last.
    if (recharge) this.setView(recharge);
    if (heroes) this.onSetFirstCardInfo(heroes);
    if (stageGiftInfo) this.stage.setView(stageGiftInfo);
    if (!isChargeOver) newplayerGift.getGiftInfo();
    if (!isStageOver) newplayerGift.getNewPlayerStage();
    // When only the boxes are left the tab bar is hidden, so the player could not switch to them
    // by hand.
    if (isChargeOver && !isStageOver) this.toggleNewPlayerStage.checked = true;
    // Called directly because the panes must match the toggles even if no toggle has changed.
    this.onToggleEvent();
  }

  /** With the first purchase the second tab opens. */
  private setTogShow(): void {
    // A choice needs both offers to be running. With one left the bar goes, and the pages move up
    // by 44 into its space.
    const isChoice = !this.isStageOver && !newplayerGift.chargeEnd;
    this.toggleContainer.active = isChoice;
    this.pages.y = isChoice ? 0 : 44;
  }

  onToggleEvent(): void {
    this.RechargeNode.active = this.toggleRecharge.checked;
    this.stage.node.active = this.toggleNewPlayerStage.checked;
    // Opening the boxes counts as having seen them today and puts out their red dot.
    if (this.stage.node.active) newplayerGift.setNewPlayerHasShow();
    // The dot calls the player back from the second tab; on the first the claim button itself is
    // in view.
    this.reddotToggle.active = this._canReceiveDay > 0 && this.toggleNewPlayerStage.checked;
  }

  // --- The first recharge ---

  setView({ rechargeID, isBuy, rewardsInfo }: proto.Msg_GetFirstRechargeLoginRewardInfoRsp): void {
    this._recharge_id = rechargeID;
    this.priceTxt.text = priceOf(rechargeID);
    // findIndex gives -1 when no day fits, which becomes 0. If day one is received and day two can
    // be claimed, the index is 1 and the result 2, the number the server is sent.
    this._canReceiveDay =
      1 + rewardsInfo.findIndex(({ canReceive, received }) => canReceive && !received);
    for (const [i, cell] of this.days.entries()) {
      const day = rewardsInfo[i];
      if (day) cell.setView(day, i + 1);
    }
    const canClaim = this._canReceiveDay > 0;
    // `every` is true for an empty list, so a purchase without any days listed counts as done.
    const isDone = isBuy && rewardsInfo.every(({ received }) => received);
    this.rechargeBtnNode.node.active = !isBuy;
    this.getAwardBtnNode.node.active = canClaim;
    // For the days in between: after day one is claimed and before day two is ready, canClaim and
    // isDone are both false, so the player is told to come back tomorrow.
    this.tommorrCome.active = isBuy && !canClaim && !isDone;
    this.aleadyBuy.active = isDone;
    // The heroes' price is set here and not in onSetFirstCardInfo, so it appears with the answer
    // about the first recharge.
    this.priceTxtDouble.text = priceOf(config().FirstBuyCardRechargeID);
    // The red dot depends on _canReceiveDay, which has just changed.
    this.onToggleEvent();
  }

  onRechargeClick(): void {
    Analytics.Instance.EventStart(CAEvtID.EventTracking, CAEvtName.firstrechargeBigGift);
    SdkManager.Instance.sendPayStartMsg(this._recharge_id);
  }

  onGetAwardClick(): void {
    Net.requestOnce(Ptl.GetFirstRechargeLoginRewardReq, { day: this._canReceiveDay });
  }

  // --- The heroes beside it ---

  onSetFirstCardInfo({ bBuyed, cardIDs }: proto.Msg_FirstRechargeBuyCardInfoRsp): void {
    this.CardAwardBuyBtn.node.active = !bBuyed;
    this.CardAwardAleadyBuy.active = bBuyed;
    // This runs for the stored answer and again for each new one; without clearing, the cards
    // would pile up.
    this.CardAwardLayout.destroyAllChildren();
    // There are two stands: a missing card is shown as 0, and a third would appear only in the row
    // below.
    for (const [i, hero] of this.heroes.entries()) hero.show(cardIDs[i] ?? 0);
    const { FirstBuyCard, FirstBuyCardNum } = config();
    for (const rewardId of cardIDs) {
      const item = this.CardAwardLayout_template.instantiate();
      this.CardAwardLayout.addChild(item.node);
      // The two lists belong together by position: the card at index 1 of FirstBuyCard takes the
      // number at index 1 of FirstBuyCardNum. A card that is not listed gives index -1, finds
      // nothing and counts as 1.
      const rewardCount = FirstBuyCardNum[FirstBuyCard.indexOf(rewardId)] ?? 1;
      item.setView(new proto.RewardSimpleInfo({ rewardId, rewardCount }));
    }
  }

  onclickBuyCard(): void {
    SdkManager.Instance.sendPayStartMsg(config().FirstBuyCardRechargeID);
  }
}
