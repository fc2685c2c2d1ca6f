/*
 * Runs the page of the new hero, whose content comes from two managers: `summonCardManager` for
 * the deadline and pictures, `cardlvManager` for the hero's id. `init` brings all of it up to date
 * whenever the page is enabled or new pool data arrives. A press goes through `summon` to the
 * server, and the answer comes back in `onSummoned`, which can lead to `summon` again.
 */
import { Component, type Label, type Sprite } from "@/engine";
import { cardlvManager } from "@/Logic/CardLvGift/CardLvGiftManager";
import { Role } from "@/Logic/Common/account/Role";
import { Countdown } from "@/Logic/Utils/Countdown";
import { openPopup, ShowTipsOfCustomString, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { PressGuard } from "@/Logic/Utils/PressGuard";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { HeroStand } from "./HeroStand";
import { SummonPageTog, summonCardManager } from "./SummonCardManager";
import { showBanner } from "./showBanner";
import { showSummoned } from "./showSummoned";
import { priceOf } from "./summonCosts.rules";

/** For a week a new hero is sure to come sooner or later. */
export class SummonCardLayer_NewCard extends Component {
  bg!: Sprite;
  bgDetail!: Sprite;
  hero!: HeroStand;
  heroName!: Label;
  timeleft!: Label;

  /**
   * At the end the red dot is worked out anew, and since the deadline has passed it goes out.
   */
  private readonly countdown = new Countdown(
    this,
    (left) => setTimeTXT(this.timeleft, left),
    () => summonCardManager.checkNewCardRed(),
  );
  private readonly guard = new PressGuard();

  override onLoad(): void {
    Net.listen(Ptl.NewCardSummonRsp, this.onSummoned, this);
    // The next hero may come while the page is open.
    Net.listen(Ptl.NewCardSummonInfoRsp, this.init, this);
    // The hero's id arrives apart from the pool's data, so figure and name need their own update.
    Net.listen(Ptl.CardLvGiftInfoRsp, this.showHero, this);
  }

  override onEnable(): void {
    this.init();
  }

  init(): void {
    // Price buttons and the stone counter listen for this and refresh their numbers.
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_Enter_NewCardSummon);
    this.countdown.start(summonCardManager.getEndTime());
    this.showHero();
    showBanner(this.bg, summonCardManager.getNewCardSummonPath());
    showBanner(this.bgDetail, summonCardManager.getNewCardSummonDetailPath());
  }

  private showHero(): void {
    const cardId = cardlvManager.getCardID();
    this.hero.show(cardId);
    this.heroName.text = tab.Data.CardTableByID.getValue(cardId)?.Name ?? "";
  }

  showDetail(): void {
    openPopup("prefab/NewCardSummonRateDetail", { showAction: false });
  }

  checkCardDetail(): void {
    const cardId = cardlvManager.getCardID();
    if (cardId > 0) summonCardManager.showCardDetail(cardId);
  }

  /** For stones, or for diamonds where they don't suffice. */
  summon(type: proto.SummonCardType): void {
    // The guard comes first, so a press it refuses causes neither a tip nor a request.
    if (!this.guard.accepts()) return;
    if (!summonCardManager.checkIsValidity()) return;
    const { stones, diamonds } = priceOf(type);
    const owned = Role.Instance.RoleItemAtrr.getItemCount(proto.ConstItemID.CTI_SummonXingshi);
    // The currencies are never mixed. At a price of 10 stones, 10 owned send `true` for stones; 9
    // owned with enough diamonds send `false`; with neither, the popup opens and nothing is sent.
    if (owned >= stones || Role.Instance.Diamond >= diamonds)
      summonCardManager.req_Msg_NewCardSummonReq(type, owned >= stones);
    else openPopup("prefab/SummonDiamondConfirmTip", { showAction: false });
  }

  /**
   * A success without cards shows nothing. The callback runs the whole of `summon`, so another
   * draw is checked for time and price like the first.
   */
  private onSummoned({ result, cards, summonType }: proto.Msg_NewCardSummonRsp): void {
    if (result !== proto.Msg_NewCardSummonRsp.ErrorCode.Succeed) ShowTipsOfCustomString("抽卡失败");
    else if (cards.length > 0)
      showSummoned(cards, summonType, SummonPageTog.DiamondSummonCard, (type) => this.summon(type));
  }
}
