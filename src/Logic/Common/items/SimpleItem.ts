import { type Color, Component, type Label, type Node, type Prefab, type Sprite } from "@/engine";
import {
  getColorByQuality,
  getCountText,
  getItemIconURL,
  openPopup,
  setCore,
  setGray,
  setNodeAllGray,
  setTexture,
  setTitle,
  showItemTips,
} from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { RewardType } = tab;

/** Of enemies and opposing cards, whose pictures come in any size. */
const PORTRAIT_SIZE = 100;

/**
 * Shows one reward or item; a tap tells more about it. Screens get it from the kit. Filled anew,
 * it keeps its marks and the name's visibility as the screen has set them.
 */
export class SimpleItem extends Component {
  ItemsBG!: Sprite;
  ItemsIcon!: Sprite;
  ItemsFrame!: Sprite;
  /** Takes the frame's place around cards that the player may choose. */
  ItemsFrameGold?: Sprite;
  ItemsCn!: Label;
  ItemName!: Label;
  LockNode!: Node;
  CanReceiveNode!: Node;
  AleadyGet!: Node;
  /** What the player has selected. */
  canGet!: Node;
  spr_new!: Sprite;
  rightMarkIcon!: Prefab;
  tip_zixuan!: Sprite;
  lbtitle!: Label;
  skinFlag!: Node;
  CoreItem!: Node;

  /** Of every icon; 0 leaves it to the kind of reward. */
  IconScale = 0;
  /** A tap on an emote plays it in a pop-up. */
  isEmotionPop = false;

  private reward: proto.RewardSimpleInfo | null = null;
  private clickCallback: ((rewardId: number) => void) | null = null;
  private uniqueId = 0;

  override onLoad(): void {
    this.ItemsIcon.node.on("touch-end", () => this.click(), this);
    this.CoreItem.on("touch-end", () => this.showCoreInfo(), this);
  }

  // --- What it shows ---

  /** `quality` counts for boxes and for cards that the player may choose. */
  setView(
    reward: proto.RewardSimpleInfo | null | undefined,
    whiteBox = false,
    quality?: tab.ItemQuality,
  ): void {
    if (!reward) return;
    this.reward = reward;
    const { rewardId, rewardType, rewardCount } = reward;
    const isCore = rewardType === RewardType.RewardType_Core;
    const isTitle = rewardType === RewardType.RewardType_Title;
    this.ItemsBG.node.active = !isCore;
    this.ItemsIcon.node.active = !isCore && !isTitle;
    this.ItemsFrame.node.active = false;
    if (this.ItemsFrameGold) this.ItemsFrameGold.node.active = false;
    this.CoreItem.active = false;
    this.lbtitle.node.active = false;
    this.tip_zixuan.node.active = false;
    this.skinFlag.active = rewardType === RewardType.RewardType_CardSkinType;

    if (isCore) this.showCore(rewardId);
    else this.showReward(reward, whiteBox, quality);
    if (isTitle) setTitle(this.lbtitle, rewardId);
    this.setCount(rewardCount);
    this.ItemsCn.node.active = rewardCount > 1;
  }

  setViewByID(itemId: number, count: number): void {
    this.setView(rewardOf(itemId, RewardType.RewardType_ItemType, count));
    this.setNameVisible(false);
  }

  setView_ex(item: { id: number; itemtype: tab.RewardType; count: number; isNew: boolean }): void {
    this.setView(rewardOf(item.id, item.itemtype, item.count));
    this.setNewFlagVisible(item.isNew);
  }

  /** An opponent: a card with its level, or an enemy. */
  setEnemyView(id: number, level = 0): void {
    const card = tab.Data.CardTableByID.getValue(id);
    const item = card && tab.Data.ItemTableByID.getValue(id);
    const enemy = card ? undefined : tab.Data.EnemyTableByID.getValue(id);
    if (!card && !enemy) return;
    this.showPortrait(item?.Icon ?? enemy?.Portrait ?? "");
    this.ItemName.text = card?.Name ?? enemy?.Name ?? "";
    this.showQuality(item?.Quality);
    if (enemy) this.ItemsCn.node.active = false;
    else if (level > 0) this.ItemsCn.text = `等级${level}`;
  }

  private async showPortrait(path: string): Promise<void> {
    const { ItemsIcon: icon } = this;
    await setTexture(icon, path);
    // Another one may have been asked for since.
    if (icon.picture?.path === path) icon.node.setScale(PORTRAIT_SIZE / icon.picture.width);
  }

  private showCore(id: number): void {
    this.ItemName.text = tab.Data.CoreTableByID.getValue(id)?.Name ?? "";
    this.colorName(setCore(this.CoreItem, id));
  }

  private showReward(
    { rewardId, rewardType }: proto.RewardSimpleInfo,
    whiteBox: boolean,
    given?: tab.ItemQuality,
  ): void {
    const { icon, name, scale, quality: own } = getItemIconURL(rewardId, rewardType, 0, given);
    setTexture(this.ItemsIcon, icon);
    this.ItemsIcon.node.setScale(this.IconScale || scale);
    this.ItemName.text = name;
    const quality = qualityShown(rewardType, own, whiteBox, given);
    this.showQuality(quality);
    if (rewardType === RewardType.RewardType_SelectCardBySelf) this.markChoice(quality);
    else this.colorName(quality);
  }

  private markChoice(quality?: number): void {
    this.tip_zixuan.node.active = true;
    setTexture(this.tip_zixuan, `ItemIcon/tip_zixuan_${quality}`);
    if (!this.ItemsFrameGold) return;
    this.ItemsFrameGold.node.active = true;
    this.ItemsFrame.node.active = false;
  }

  /** Only what has a quality gets a frame. */
  private showQuality(quality = -1): void {
    const row = tab.Data.QualityTableByQuality.getValue(quality);
    if (!row) return;
    setTexture(this.ItemsBG, row.QualityBG);
    setTexture(this.ItemsFrame, row.QualityFrame);
    this.ItemsFrame.node.active = true;
  }

  private colorName(quality = -1): void {
    if (quality >= 0) this.ItemName.node.color = getColorByQuality(quality);
  }

  // --- Single parts ---

  setCount(count: number): void {
    this.ItemsCn.text = getCountText(count);
  }

  setSpecialName(text: string, color?: Color): void {
    this.ItemName.text = text;
    if (color) this.ItemName.node.color = color;
  }

  getItemName(): string {
    return this.ItemName.text;
  }

  /** 0 as long as it shows nothing. */
  getItemId(): number {
    return this.reward?.rewardId ?? 0;
  }

  /** A number of the screen's own. */
  setUniqueID(id: number): void {
    this.uniqueId = id;
  }

  getUniqueID(): number {
    return this.uniqueId;
  }

  setLockVisible(visible: boolean): void {
    this.LockNode.active = visible;
  }

  setCanReceiveVisible(visible: boolean): void {
    this.CanReceiveNode.active = visible;
  }

  setAleadyGetVisible(visible: boolean): void {
    this.AleadyGet.active = visible;
  }

  setNameVisible(visible: boolean): void {
    this.ItemName.node.active = visible;
  }

  setCanSelect(selected: boolean): void {
    this.canGet.active = selected;
  }

  setNewFlagVisible(visible: boolean): void {
    this.spr_new.node.active = visible;
  }

  setExGrowFund(canReceive = false, received = false, locked = false, named = false): void {
    this.setCanReceiveVisible(canReceive);
    this.setAleadyGetVisible(received);
    this.setLockVisible(locked);
    this.setNameVisible(named);
  }

  setGray(gray: boolean): void {
    for (const part of [this.ItemsIcon, this.ItemsFrame, this.ItemsBG]) setGray(part, gray);
    setNodeAllGray(this.CoreItem, gray);
  }

  /** Each call adds another tick. */
  addRightMarkVisible(): void {
    this.node.addChild(this.rightMarkIcon.instantiate().node);
  }

  // --- Touches and messages ---

  /** Takes the place of the details that a tap opens otherwise. */
  setClickCallback(callback: ((rewardId: number) => void) | null): void {
    this.clickCallback = callback;
  }

  /** Hears an answer of the server for as long as the widget lives. */
  setListenProtocol(id: number, handler: (body: Uint8Array) => void): void {
    Net.listenProtocol(id, handler, this);
  }

  private click(): void {
    if (!this.reward) return;
    if (this.clickCallback) this.clickCallback(this.reward.rewardId);
    else this.showDetails(this.reward);
  }

  private async showDetails(reward: proto.RewardSimpleInfo): Promise<void> {
    if (reward.rewardType !== RewardType.RewardType_Emotion || !this.isEmotionPop) {
      await showItemTips(reward, this.node);
      return;
    }
    const pop = await openPopup("prefab/EmotionPop");
    pop?.setView(reward, this.node);
  }

  private async showCoreInfo(): Promise<void> {
    const id = this.getItemId();
    const info = await openPopup("prefab/CoreInfoViewNode");
    info?.setView(id);
  }
}

const rewardOf = (rewardId: number, rewardType: tab.RewardType, rewardCount: number) =>
  new proto.RewardSimpleInfo({ rewardId, rewardType, rewardCount });

/** Of frame and ground, from what the kind of reward brings along (`own`) or the screen has given. */
function qualityShown(
  type: tab.RewardType,
  own: number | undefined,
  whiteBox: boolean,
  given?: tab.ItemQuality,
): number | undefined {
  const { ItemQuality_White, ItemQuality_Golden } = tab.ItemQuality;
  switch (type) {
    case RewardType.RewardType_SelectCardBySelf:
      return given ?? ItemQuality_White;
    case RewardType.RewardType_BoxType:
    case RewardType.RewardType_BoxGroupType:
      // White counts as none given.
      return given || (whiteBox ? ItemQuality_White : ItemQuality_Golden);
    default:
      return own;
  }
}
