/*
 * Reveals rewards in a popup, one reveal at a time for an account. The static entry points split a
 * leading box from its contents and append a callback to a promise chain; each link opens the
 * popup, lets the callback fill it and waits until it is closed. From there the way leads straight
 * to the results, through the opening in `node_card_preview`, or through the choice in
 * `open_node`. Each way ends in `showCards`, which draws `cards` as a grid. `newHeroes` shrinks as
 * heroes are presented, so skipping the opening presents just the rest.
 */
import {
  type Button,
  delay,
  isValid,
  LayoutBox,
  type Node,
  type Prefab,
  reportError,
  runAction,
  type ScrollView,
  scaleTo,
  sequence,
} from "@/engine";
import { ofAccount } from "@/Logic/Common/account/account";
import { GetNewCard } from "@/Logic/Common/items/GetNewCard";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import type { ShareBtnModel } from "@/Logic/Common/sharing/ShareBtnModel";
import { getBoxIDAndCfg } from "@/Logic/Utils/GameUtils/items";
import { openPopup, untilNewsSeen } from "@/Logic/Utils/GameUtils/popups";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { PlaySound } from "@/Logic/Utils/Sound";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { type ICardInfo, markNew, merge, qualityOf } from "./awards";
import type { CardChoices } from "./CardChoices";
import type { CardPreview } from "./CardPreview";

const { RewardType_BoxGroupType, RewardType_BoxType } = tab.RewardType;
const { ItemQuality_Blue, ItemQuality_Golden } = tab.ItemQuality;

type Rewards = readonly proto.RewardSimpleInfo[];

const COLUMNS = 4;

/** Shows several rewards at once, or lets them out of their box one by one. */
export class PullCardResult extends PopLayer {
  /** `last` ends when the last reveal asked for is closed: one never takes the place of another. */
  private static readonly queue = ofAccount(() => ({ last: Promise.resolve() }));

  /** A box at the head of the list is the one that is opened. */
  static showAward_EX2(
    rewards: Rewards,
    closed?: () => void,
    skipAnimation = false,
    isScroll = false,
  ): void {
    const [first] = rewards;
    if (!first) return;
    const { rewardType, rewardId, rewardCount } = first;
    const isGroup = rewardType === RewardType_BoxGroupType;
    const hasHead = isGroup || rewardType === RewardType_BoxType;
    const contents = hasHead ? rewards.slice(1) : rewards;
    // A group has to be turned into a box id before the table can be asked. Without a head the id
    // goes unused, and `box` stays undefined.
    const boxId = isGroup ? getBoxIDAndCfg(rewardId).boxId : rewardId;
    const box = hasHead ? tab.Data.BoxTableByBoxID.getValue(boxId) : undefined;

    if (box?.BoxRewardType === tab.BoxRewardType.BoxRewardType_DoubleChoose) {
      // The count of the head goes on to `choose` as `sure`. Nothing is marked as new here,
      // because the cells are made later from what `open_node` has received.
      PullCardResult.enqueue((reveal) => reveal.boxSelectCardInit(contents, rewardCount), closed);
      return;
    }
    // Marking happens at the call and not when the popup opens, since it records the ids. If two
    // waiting reveals hold the same card, it is new in the one that was asked for first.
    const awards = contents.map(markNew);
    PullCardResult.enqueue((reveal) => {
      // This has to come before `initData`, which may draw the results at once and reads the flag
      // while doing so.
      reveal.isScroll = isScroll;
      reveal.initData(contents, awards, skipAnimation ? undefined : box);
    }, closed);
  }

  /** The same for what comes in no box and is known to the player's other screens. */
  static showAward_withoutFlag(rewards: Rewards, closed?: () => void): void {
    if (rewards.length === 0) return;
    const awards = rewards.map(markNew);
    PullCardResult.enqueue((reveal) => reveal.initData(rewards, awards), closed);
  }

  private static enqueue(fill: (reveal: PullCardResult) => void, closed?: () => void): void {
    // Kept from the time of the call, so that the comparison after the wait can tell whether the
    // account has changed.
    const queue = PullCardResult.queue();
    // The `catch` at the end keeps `last` from rejecting: a reveal that fails is reported, and
    // those behind it still get their turn.
    queue.last = queue.last
      .then(async () => {
        await untilNewsSeen();
        // What another account won is no news to this one.
        if (queue !== PullCardResult.queue()) return;
        await PullCardResult.present(fill);
        // This also runs if no popup could be opened, because `present` then simply returns. After
        // an error or a change of account it doesn't.
        closed?.();
      })
      .catch((error) => reportError(error, "reveal of rewards"));
  }

  /** Until it is closed. */
  private static async present(fill: (reveal: PullCardResult) => void): Promise<void> {
    const reveal = await openPopup("prefab/PullCardResult", { zIndex: 1100 });
    if (!reveal) return;
    await new Promise<void>((closed) => {
      // Set before filling, so that a close during `fill` is noticed too. If `fill` throws, the
      // promise rejects and the error ends in the `catch` of `enqueue`.
      reveal.setCloseCallBack(closed);
      fill(reveal);
    });
  }

  /** There are only buttons, so that no hasty tap closes the results unseen. */
  override notCloseWhenClickEmpty = 1;

  node_card_preview!: CardPreview;
  open_node!: CardChoices;
  node_skip!: Node;

  spr_gongxi!: Node;
  scrollview!: ScrollView;
  content!: Node;
  pre_groupCard!: Prefab<LayoutBox>;
  pre_card!: Prefab<SimpleItem>;
  btn_closed!: Button;
  node_sure!: Node;
  node_share_btn!: ShareBtnModel;

  private isScroll = false;
  private cards: readonly ICardInfo[] = [];
  /** New heroes that are still to be presented. */
  private newHeroes: readonly number[] = [];

  override onLoad(): void {
    this.node_share_btn.initData(tab.SharedType.SharedType_PullCard);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, () => this.hide(), this);
    // A turned card has its hero presented at once; when none are left, the results follow with
    // the heroes still due.
    this.node_card_preview.whenTurned = (id) => this.presentHeroes([id]);
    this.node_card_preview.whenEmpty = () => this.showResult();
  }

  /** Without a box to open, the results come at once. */
  initData(rewards: Rewards, awards: readonly ICardInfo[], box?: tab.BoxTable): void {
    // `merge` keeps the order of first appearance, so sorting first puts the best cells on top.
    // Equal cards stay in their order, and the merged cell keeps the `isNew` of the first.
    this.cards = merge(awards.toSorted((a, b) => b.quality - a.quality));
    this.newHeroes = this.cards
      .filter(({ isNew, quality }) => isNew && quality >= ItemQuality_Blue)
      .map(({ id }) => id);
    // A box whose `BoxOpenAnimType` is above 0 skips the opening here, just like no box at all.
    if (!box || box.BoxOpenAnimType > 0) {
      this.showResult();
      return;
    }
    const preview = rewards.toSorted((a, b) => qualityOf(b) - qualityOf(a));
    this.node_skip.active = true;
    this.node_card_preview.open(box.BoxSpineActionName, preview);
  }

  /**
   * The popup may be gone after either wait, so `isValid` is asked each time before its nodes are
   * touched. The close button appears only once the choice is over.
   */
  async boxSelectCardInit(rewards: Rewards, sure: number): Promise<void> {
    this.node_skip.active = true;
    await this.open_node.playOpening(rewards);
    if (!isValid(this)) return;
    this.node_skip.active = false;
    await this.open_node.choose(rewards, sure);
    if (!isValid(this)) return;
    // A refusal draws the results again, from what `received` holds by then.
    this.open_node.whenRefused = () => this.showReceived();
    this.showReceived();
    this.btn_closed.node.active = true;
  }

  private showReceived(): void {
    this.cards = merge(this.open_node.received);
    this.showCards();
  }

  // --- The results ---

  private showResult(): void {
    this.node_card_preview.node.active = false;
    this.node_skip.active = false;
    this.btn_closed.node.active = true;
    this.node_sure.active = true;
    this.showCards();
    // Heroes presented while cards were turned have already left the list, so none is presented
    // twice.
    this.presentHeroes(this.newHeroes);
  }

  private showCards(): void {
    const { cards, content, scrollview } = this;
    this.spr_gongxi.active = true;
    this.node_share_btn.offer(
      cards.some(({ isNew, quality }) => isNew && quality === ItemQuality_Golden),
    );
    // The results can be drawn more than once, so the old rows have to go first.
    content.destroyAllChildren();
    for (let i = 0; i < cards.length; i += COLUMNS) {
      const row = this.pre_groupCard.instantiate().node;
      content.addChild(row);
      // Six cards make a row of four and a row of two; the last has `i` 4 and `column` 1, which
      // gives place 5.
      for (const [column, card] of cards.slice(i, i + COLUMNS).entries())
        this.addCell(row, card, i + column);
    }
    this.centerRows();
    // Whatever the caller says, all of it can be seen.
    scrollview.draggable = this.isScroll || scrollview.maxOffset.y > 0;
    PlaySound("Reward");
  }

  /**
   * The plain padding is put back and laid out before measuring, or the top padding of an earlier
   * call would count as content. A view of 600 with content of 400 has 200 to spare and gets 100
   * on top.
   */
  private centerRows(): void {
    const box = this.content.get(LayoutBox);
    box?.setStyle({ padding: 14 });
    box?.layOut();
    const spare = this.scrollview.node.height - this.content.height;
    if (spare > 0) box?.setStyle({ padding: { top: spare / 2 } });
  }

  /** They pop up one after the other. */
  private addCell(row: Node, card: ICardInfo, place: number): void {
    const cell = this.pre_card.instantiate();
    row.addChild(cell.node);
    cell.setView_ex(card);
    // Cells start invisible and wait by their place: the one at place 5 waits 0.25, grows a little
    // too large and settles at full size.
    cell.node.setScale(0);
    runAction(cell.node, sequence(delay(0.05 * place), scaleTo(0.12, 1.15), scaleTo(0.08, 1)));
  }

  private presentHeroes(ids: readonly number[]): void {
    // What is due must be read before the list is cut. Ids that aren't in the list, such as those
    // of known cards, are dropped.
    const due = this.newHeroes.filter((id) => ids.includes(id));
    this.newHeroes = this.newHeroes.filter((id) => !ids.includes(id));
    GetNewCard.showVec(due);
  }

  // --- Buttons ---

  onClickSkipButton(): void {
    // The preview is active only while a box is being opened that way; otherwise the button
    // belongs to the opening of a box of choice.
    if (this.node_card_preview.node.active) this.showResult();
    else this.open_node.skip();
  }

  onClickDisableBt(): void {
    this.onClickClosed();
  }
}
