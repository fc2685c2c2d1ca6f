/*
 * Shows one chain of gifts at a time and lets the player turn between the chains that GiftChains
 * lists. Each change of page goes through setPage, which clamps the index, sets arrows, marks and
 * labels, fills the rows and starts the countdown to the end of the chain. Server replies lead
 * back to setPage as well, so the view is redrawn from the list as it then stands. Both the page
 * and the chain itself are remembered, because a chain can move to another index when the list
 * changes.
 */
import type { Label, Node, Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { Countdown } from "@/Logic/Utils/Countdown";
import { getServerUtcTime, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { GiftChains, hasFreeGift } from "./GiftChains";
import { GiftState, giftsOf } from "./giftState.rules";
import type { GiftRow, LimitBagGiftItem } from "./LimitBagGiftItem";

/** The chains of gifts that run now, a page each. */
export class LimitBagGift extends PopLayer {
  list!: InfiniteList;
  item_prefab!: Prefab<LimitBagGiftItem>;
  timeleft!: Label;
  left!: Node;
  right!: Node;
  red1!: Node;
  red2!: Node;
  /** For as many chains as ever run at once. */
  dots!: readonly Node[];
  limitNum!: Label;
  lblName!: Label;

  /**
   * An index into chains; setPage leaves it at -1 when there are none.
   */
  private page = 0;
  /** The chain on that page. */
  private shown: proto.LimitedTimeGiftInfo | null = null;
  private rows: readonly GiftRow[] = [];
  private readonly countdown = new Countdown(
    this,
    (seconds) => setTimeTXT(this.timeleft, seconds),
    () => {
      this.timeleft.text = "已结束";
      this.hide();
    },
  );

  override onLoad(): void {
    this.timeleft.text = "";
    // The list gets a function and not the array, because showGifts puts a new array in rows each
    // time.
    this.list.InitRows(() => this.rows, this.item_prefab);
    const { Successed } = proto.Msg_GetLimitedTimeGiftRewardRsp.ErrorCode;
    Net.listen(
      Ptl.GetLimitedTimeGiftRewardRsp,
      ({ result, giftId }) => {
        if (result !== Successed) return;
        // A Next of 0 marks the end of a chain. An unknown gift gives undefined, which is not 0,
        // so the player stays with the chain.
        const isLast = tab.Data.LimitedTimeGiftTableByID.getValue(giftId)?.Next === 0;
        if (isLast) this.setPage(0);
        else this.stayWithChain();
      },
      this,
    );
    // After a lost connection, at midnight, and when a chain has ended.
    Net.listen(Ptl.GetLimitedTimeGiftDataRsp, this.stayWithChain, this);
  }

  private stayWithChain(): void {
    // Before a chain is shown the end counts as infinitely far, so the missing page of -1 goes to
    // setPage and becomes 0. A shown chain that has left the list closes the popup if its time is
    // up, and otherwise gives way to the first page.
    const { giftType, endTimeUtc = Number.POSITIVE_INFINITY } = this.shown ?? {};
    const page = this.chains.findIndex((chain) => chain.giftType === giftType);
    if (page < 0 && endTimeUtc <= getServerUtcTime()) this.hide();
    else this.setPage(page);
  }

  setView(): void {
    this.setPage(0);
  }

  private get chains(): readonly proto.LimitedTimeGiftInfo[] {
    return GiftChains.getInstance().list;
  }

  private setPage(page: number): void {
    const { chains } = this;
    // With 3 chains, 5 becomes 2 and -1 becomes 0. With none the result is -1, no chain is found
    // and the popup hides.
    this.page = Math.min(Math.max(0, page), chains.length - 1);
    const chain = chains[this.page];
    if (!chain) {
      this.hide();
      return;
    }
    this.shown = chain;
    this.left.active = this.page > 0;
    this.right.active = this.page < chains.length - 1;
    this.red1.active = chains.slice(0, this.page).some(hasFreeGift);
    this.red2.active = chains.slice(this.page + 1).some(hasFreeGift);
    for (const [i, dot] of this.dots.entries()) {
      dot.active = chains.length > 1 && i < chains.length;
      dot.opacity = i === this.page ? 255 : 90;
    }
    const condition = tab.Data.LimitedTimeGiftConditionTableByID.getValue(chain.giftType);
    this.limitNum.text = condition?.LTDiscount ?? "";
    this.lblName.text = condition?.Name ?? "";
    this.showGifts(chain);
    this.countdown.start(chain.endTimeUtc);
  }

  private showGifts(chain: proto.LimitedTimeGiftInfo): void {
    const gifts = giftsOf(chain.giftType);
    // Five gifts make three rows of 2, 2 and 1. The index goes along because LimitBagGiftItem
    // swaps sides by it.
    this.rows = Array.from({ length: Math.ceil(gifts.length / 2) }, (_, index) => ({
      index,
      gifts: gifts.slice(2 * index, 2 * index + 2),
      chain,
    }));
    this.list.Reload();
    // Of 7 gifts this is index 3. While it is locked the player is still in the first half, so the
    // list goes to the top, otherwise to the bottom.
    const middle = gifts[Math.floor(gifts.length / 2)];
    const isEarly = middle && chain.giftStatus.get(middle.ID) === GiftState.Locked;
    if (isEarly) this.list.scrollToTop(0.1);
    else this.list.scrollToBottom(0.1);
  }

  onLeft(): void {
    this.setPage(this.page - 1);
  }

  onRight(): void {
    this.setPage(this.page + 1);
  }

  onPage(page: number): void {
    if (page !== this.page) this.setPage(page);
  }
}
