/*
 * Shows one good in the shop, with its price or the lock over it, and passes a tap on to the
 * section that sells it. Filling begins by storing the goods and setting the lock; a locked cell
 * stops there, an open one goes on to the picture and the price. Later calls change the purchases
 * left, the limit or the lock, and local messages refresh the colour of the price and the progress
 * of a card. Cells can be filled again, so each filling has to undo what the one before left on
 * show.
 */
import { palette } from "@/art/style";
import { Component, type Label, type Node, rectContains, type Sprite, type Touch } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { SetItemNameColor } from "@/Logic/Common/CommonInterface";
import { drawCardFace } from "@/Logic/Common/portraits/cardFace";
import type { CardCopies } from "@/Logic/Main/CardCopies";
import {
  getCountById,
  getCountText,
  getFormatPrice,
  getItemQualityName,
  getTip,
  ShowTips,
  setTexture,
  showItemTips,
} from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import { goodsFace } from "./goodsFace";

const { RewardType_BoxType } = tab.RewardType;

/** A section of the shop sells what was tapped; the cell itself never does. */
type SellGoods = (
  index: number,
  left: number,
  cell: Node,
  cash: number,
  count: number,
  isFirstRecharge: boolean,
  name: string,
) => void;

export interface Offer {
  /** In gold or diamonds. */
  cost?: proto.ItemSimpleInfo | null;
  /** In yuan; 0 for packs of gold, -1 for what no table of the shop lists. */
  cash?: number;
  /**
   * Counts only with `cash` above 0, where it picks the table of diamond packs for the face.
   */
  isDiamondPack?: boolean;
  /** What is free every day. */
  isFreeSlot?: boolean;
  /**
   * When set, price and face aren't filled in, and a tap only shows a tip.
   */
  locked?: boolean;
  /** The grade that unlocks it. */
  unlockGrade?: number;
  click?: SellGoods;
}

/** One good for sale anywhere in the shop: a card, or any other thing. */
export class SP_cardNode extends Component {
  // A slot that is still to open
  lockbg!: Node;
  beishu_lock!: Label;

  // A card
  cardnode!: Node;
  spr_portrait!: Sprite;
  /** The frame. */
  spr_bg!: Sprite;
  /** The ground. */
  spr_card_bg!: Sprite;
  /**
   * How many copies are sold here, not how many the player owns.
   */
  canget_cardnumber!: Label;
  cardNameLable!: Label;
  cardQualityLable!: Label;
  newcardFlag!: Node;
  progressnode!: CardCopies;

  // Anything else
  itembg!: Node;
  itemNode!: Node;
  itemforbuy!: Sprite;
  itemitembg!: Node;
  nameLable!: Label;
  itemcount!: Label;

  // What it costs
  buyNode!: Node;
  price_jinbi_or_zuanshi!: Node;
  price_icon_qb!: Sprite;
  price_num!: Label;
  yuannode!: Node;
  yuannumber!: Label;
  freeNode!: Node;
  freetxt!: Node;
  yilingqu!: Node;
  /**
   * Besides being shown, its active flag is what a sale gets as `isFirstRecharge`.
   */
  spr_first_double!: Node;
  spr_reddot!: Node;
  avdrefrelefttimes!: Label;

  /** For a tap on the picture, in place of a purchase. */
  newCallBack: ((icon: Node) => void) | null = null;

  /**
   * 0 while the cell shows no card, which keeps `refreshProgress` from touching it.
   */
  private static_id = 0;
  /**
   * Counts from 0, while places in the tables count from 1.
   */
  private index = 0;
  /**
   * `initCard` sets it, but `initItem` doesn't reset it, so for a free slot it has to be set
   * beforehand.
   */
  private lefttimes = 0;
  private islocked = false;
  private clickcallback: SellGoods | null = null;
  private _buyItem: proto.RewardSimpleInfo | null = null;
  /**
   * Comes from `setDiamondPrice` alone; the `cash` of an offer is shown but not stored here.
   */
  private _price = 0;
  private _itemcount = 0;
  /**
   * Null when sold out or without a price in items; then there is nothing to colour.
   */
  private cost: proto.ItemSimpleInfo | null = null;
  /** Whether the lobby's shop button hears of what is free here. */
  private checkRed = false;

  override onLoad(): void {
    this.itembg.on("touch-end", this.showContents, this);
    for (const change of [LOCAL_MESSAGE.LocalMsg_UpdateGold, LOCAL_MESSAGE.LocalMsg_updateDiamond])
      Net.listenLoaclMessage(change, this.colorPrice, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateItemData, this.refreshProgress, this);
  }

  // --- What is for sale ---

  initItem(index: number, goods: proto.RewardSimpleInfo, offer: Offer): void {
    // Comes first because it sets `islocked`, on which the lines below depend.
    this.fill(index, goods, offer);
    this.static_id = 0;
    this.cardnode.active = false;
    // The tap area hangs on the root, not under `itemNode`, so it has to be switched by itself.
    this.itembg.active = !this.islocked;
    this.itemNode.active = !this.islocked;
    if (this.islocked) return;
    const { cost, cash = 0, isDiamondPack = false, isFreeSlot } = offer;
    this._itemcount = goods.rewardCount;
    this.itemcount.text = getCountText(goods.rewardCount);
    const face = goodsFace(goods, index, cash, isDiamondPack);
    if (!face) {
      console.log("超出商品表配置范围了");
      return;
    }
    setTexture(this.itemforbuy, face.icon);
    // Falls back to 1, or a cell that showed a box before would keep the box's smaller scale.
    this.itemforbuy.node.setScale(face.scale ?? 1);
    this.itemitembg.active = !face.alone;
    this.itemcount.node.active = !face.alone;
    this.nameLable.text = face.name;
    this.setCostInfo(cost, false, false, cash, isFreeSlot);
  }

  initCard(index: number, goods: proto.RewardSimpleInfo, left: number, offer: Offer): void {
    this.fill(index, goods, offer);
    this.static_id = goods.rewardId;
    this.lefttimes = left;
    this.itembg.active = false;
    this.itemNode.active = false;
    this.cardnode.active = !this.islocked;
    if (this.islocked) return;
    const { cost, cash = 0, isFreeSlot } = offer;
    // The config counts places from 1, so index 3 is free if the list holds 4.
    const isFree = tab.Data.GetKeyValue_ConfigTable().ShopSpecialFreePos.includes(index + 1);
    // Has to run before `refreshCard`: the progress is refreshed only if the card isn't marked as
    // sold, and this call sets that mark.
    this.setCostInfo(cost, left <= 0, isFree, cash, isFreeSlot);
    this.refreshCard(goods.rewardCount);
  }

  private fill(
    index: number,
    goods: proto.RewardSimpleInfo,
    { locked = false, unlockGrade = 0, click }: Offer,
  ): void {
    this.index = index;
    this._buyItem = goods;
    this.clickcallback = click ?? null;
    this.setLocked(locked, unlockGrade);
  }

  private setLocked(locked: boolean, grade: number): void {
    this.islocked = locked;
    this.lockbg.active = locked;
    this.buyNode.active = !locked;
    this.freeNode.active = !locked;
    // Clears the mark of earlier goods; the price or a limit sets it anew.
    this.yilingqu.active = false;
    if (!locked) return;
    this.beishu_lock.text = `${getTip("Arenatxt")}${getTip("Leveltxt")}${grade}`;
    this.spr_reddot.active = false;
    this.avdrefrelefttimes.node.active = false;
  }

  /** A place for which there is nothing until a grade. */
  unlockView(unlockGrade: number): void {
    this.setLocked(true, unlockGrade);
    this.cardnode.active = false;
    this.itembg.active = false;
    this.itemNode.active = false;
  }

  refreshCard(count: number): void {
    // The names shift here: the cell's `spr_bg` is the frame, while the face drawer takes the
    // ground by that name.
    const { static_id: id, spr_portrait, spr_bg: spr_frame, spr_card_bg: spr_bg } = this;
    drawCardFace({ spr_portrait, spr_frame, spr_bg }, id, null);
    this.canget_cardnumber.text = getCountText(count);
    const item = tab.Data.ItemTableByID.getValue(id);
    this.cardNameLable.text = item?.Name ?? "";
    this.cardQualityLable.text = item ? getItemQualityName(item.Quality) : "";
    for (const text of [this.cardNameLable, this.cardQualityLable]) SetItemNameColor(text, id);
    this.refreshProgress();
  }

  /** The player may have got copies of the card. */
  refreshProgress(): void {
    // Called on every change of items too, so it skips cells without a card and leaves a sold one
    // as it is.
    if (this.static_id === 0 || this.yilingqu.active) return;
    this.newcardFlag.active = Role.Instance.RoleItemAtrr.getItemCount(this.static_id) === 0;
    this.progressnode.showCard(this.static_id);
  }

  // --- What it costs ---

  setCostInfo(
    cost: proto.ItemSimpleInfo | null | undefined,
    soldOut: boolean,
    isFree: boolean,
    cash: number,
    isFreeSlot = false,
  ): void {
    // A cost with item id 0 counts as no cost, just like null.
    this.cost = soldOut || !cost?.itemId ? null : cost;
    this.price_jinbi_or_zuanshi.active = this.cost !== null;
    if (this.cost) {
      this.price_num.text = this.cost.itemCount;
      const currency = tab.Data.ItemTableByID.getValue(this.cost.itemId);
      setTexture(this.price_icon_qb, currency?.Icon);
      this.colorPrice();
    }
    // Both 0 and -1 hide the price in yuan; only a positive amount shows.
    this.yuannode.active = cash > 0;
    this.yuannumber.text = getFormatPrice(cash);

    // A free slot goes by the purchases left, anything else by the caller's word. With 1 left a
    // free slot is free and has its dot; with 0 it is marked as sold and the dot is off.
    const isGone = isFreeSlot ? this.lefttimes <= 0 : soldOut;
    this.yilingqu.active = isGone;
    this.progressnode.node.active = !soldOut;
    this.setFree((isFree || isFreeSlot) && !isGone);
    // Only after `setFree`, because the message reads what that has just set.
    if (isFreeSlot) this.tellRed();
  }

  private colorPrice(): void {
    const { cost } = this;
    if (!cost) return;
    // Having exactly the price is enough: 50 of 50 keeps the normal colour, 49 turns it to the bad
    // one.
    const isEnough = getCountById(cost.itemId) >= cost.itemCount;
    this.price_num.node.color = isEnough ? palette.text : palette.bad;
  }

  private setFree(free: boolean): void {
    this.freetxt.active = free;
    this.spr_reddot.active = free;
  }

  private tellRed(): void {
    // Most be switched on before the cell is filled, or the first message isn't sent.
    if (!this.checkRed) return;
    const bshow = this.freetxt.active;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_SetShopReddotVisible, { bshow, name: "spcard" });
  }

  setCheckRed(on: boolean): void {
    this.checkRed = on;
  }

  /**
   * Any number but 0 is only stored. At 0 the price, progress and free mark give way to the mark
   * for sold goods, and a later 1 doesn't bring them back; that takes another filling.
   */
  setLeftTimes(left: number): void {
    this.lefttimes = left;
    if (left !== 0) return;
    this.yilingqu.active = true;
    this.price_jinbi_or_zuanshi.active = false;
    this.yuannode.active = false;
    this.progressnode.node.active = false;
    this.newcardFlag.active = false;
    this.setFree(false);
    this.tellRed();
  }

  /** Comes before `initItem`, which shows a free slot by it. */
  setLeftTimesSimple(left: number): void {
    this.lefttimes = left;
  }

  setDiamondIsFirstRecharge(first: boolean): void {
    this.spr_first_double.active = first;
  }

  setDiamondPrice(cash: number): void {
    this._price = cash;
  }

  /**
   * With 2 of 3 left the line shows, unless the good is free; with none left it is hidden.
   */
  showBuyTimes(left: number, most: number, free: boolean): void {
    this.avdrefrelefttimes.text = `购买次数${left}/${most}`;
    this.avdrefrelefttimes.node.active = left > 0 && !free;
  }

  /**
   * Call it after the filling, which sets the mark for sold goods by its own rules. Having bought
   * 3 of 100 leaves the good on sale, 100 of 100 marks it as sold.
   */
  showLimitBuyTimes(bought: number, limit: number): void {
    this.avdrefrelefttimes.text = `限购：${bought}/${limit}`;
    this.avdrefrelefttimes.node.active = true;
    this.yilingqu.active = bought >= limit;
  }

  /** The picture alone, in the middle. */
  setPos(): void {
    this.itemforbuy.node.setPosition(0, 30);
  }

  // --- Taps ---

  onTouch(touch: Touch): void {
    if (this.islocked) {
      ShowTips("IsLocked");
      return;
    }
    const icon = this.itemforbuy.node;
    // The picture keeps its box while a card hides it, so it must be active in the tree to take
    // the tap. What counts is where the touch began.
    if (this.newCallBack && icon.activeInTree && rectContains(icon.worldBox(), touch.start)) {
      this.newCallBack(icon);
      return;
    }
    // Read before the callback, which may lead to `setLeftTimes` and turn the mark off.
    const isFree = this.freetxt.active;
    this.clickcallback?.(
      this.index,
      this.lefttimes,
      this.node,
      this._price,
      this._itemcount,
      this.spr_first_double.active,
      this.nameLable.text,
    );
    if (isFree) Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.ClickFreeGoods);
  }

  /** A tap on a box tells what is in it, and buys nothing. */
  private showContents(touch: Touch): void {
    // For other goods the touch isn't stopped and goes on to the button of the cell, as a
    // purchase.
    if (this._buyItem?.rewardType !== RewardType_BoxType) return;
    touch.stop();
    showItemTips(this._buyItem, this.itemNode, false);
  }
}
