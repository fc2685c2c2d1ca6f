import { Button, ClipPlayer, Component, type Label, type Node, type Sprite } from "@/engine";
import { SetItemNameColor } from "@/Logic/Common/CommonInterface";
import { checkIconPathIsValid, ItemState } from "@/Logic/Common/SeasonRankCommonFunc";
import {
  getCountText,
  getItemIconURL,
  isItem,
  setTexture,
  showCardDetail,
} from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { showSpeedUp } from "./showSpeedUp";

const { RewardType } = tab;

/** The boss's box has a look of its own. */
const BOSS_BOX = "ItemIcon/xz10";

/**
 * A reward that waits to be earned or taken, or that has just been won. `initWithStaticId` fills
 * it anew but for the new mark, the quality's light, a quality that was set, and what a tap does.
 */
export class CommonItem extends Component {
  spr_bg!: Sprite;
  spr_frame!: Sprite;
  spr_item_icon!: Sprite;
  lbl_item_count!: Label;
  lbl_item_name!: Label;

  spr_already_received!: Sprite;
  spr_lock!: Sprite;
  spr_can_receive!: Sprite;
  /** Takes the place of the other mark where a screen wants it. */
  node_can_receive_ex!: Node;
  spr_new_flag!: Sprite;
  tip_zixuan!: Node;

  /** Turns behind what was won. */
  node_quality_spine!: Node;
  spr_quality_bg!: Sprite;
  spr_quality_lighting!: Sprite;

  bossboxnode!: Node;
  bossboxLightNode!: Node;
  goldframe!: Sprite;
  /** Behind all but the boss's box. */
  bossbox_specialbulebg!: Sprite;

  /** How long boxes open faster. */
  buffnode!: Node;
  bufftime!: Label;

  private staticId = 0;
  private count = 0;
  private type = RewardType.RewardType_ItemType;
  private state = ItemState.NONE;
  private showsMarks = true;
  private forcedQuality = -1;
  private clickCallback: (() => void) | null = null;

  override onLoad(): void {
    this.spr_item_icon.node.add(Button).onClick = () => this.clickCallback?.();
  }

  /** `firstLook` picks one of the two marks for what can be taken. */
  initWithStaticId(
    id: number,
    type = RewardType.RewardType_ItemType,
    count = 1,
    state = ItemState.NONE,
    opensCardDetail = false,
    showsMarks = true,
    firstLook = true,
  ): void {
    this.staticId = id;
    this.type = type;
    this.showsMarks = showsMarks;
    if (opensCardDetail) this.clickCallback = () => showCardDetail(id);
    this.setCount(count);
    const { icon, scale, quality } = getItemIconURL(id, type);
    this.showAsBossBox(icon === BOSS_BOX);
    if (icon !== "") this.setItemIcon(icon, scale);
    this.setState(state, firstLook);
    this.showQuality(quality);

    showSpeedUp(this.buffnode, this.bufftime, id, type);
    this.tip_zixuan.active = type === RewardType.RewardType_SelectCardBySelf;
  }

  /** No more than a card's picture and the bare number. */
  initCardDataById(cardId: number, count = 1): void {
    this.count = count;
    this.lbl_item_count.text = count;
    this.lbl_item_count.node.active = count > 1;
    this.setItemIcon(tab.Data.ItemTableByID.getValue(cardId)?.Icon ?? "", 1);
  }

  private showAsBossBox(isBossBox: boolean): void {
    this.setBossBoxNode(isBossBox);
    this.setBossBoxPassLight(isBossBox);
    this.setBossBoxGoldFrame(isBossBox);
    this.setBuleBackground(!isBossBox);
    this.setQualityFrameVisible(!isBossBox);
  }

  /** What has no quality keeps the frame that is there, as boxes do; white can't be set for it. */
  private showQuality(other?: number): void {
    const item = isItem(this.type) ? tab.Data.ItemTableByID.getValue(this.staticId) : undefined;
    const own = item?.Quality ?? other;
    const forced = this.forcedQuality;
    const isForced = forced > 0 || (forced === 0 && own !== undefined);
    const row = tab.Data.QualityTableByQuality.getValue(isForced ? forced : (own ?? -1));
    if (!row) return;
    setTexture(this.spr_frame, row.QualityFrame);
    setTexture(this.spr_bg, row.QualityBG);
    if (!this.node_quality_spine.active) return;
    setTexture(this.spr_quality_lighting, row.CardQualityEffectLighting);
    setTexture(this.spr_quality_bg, row.CardQualityEffectBg);
    this.node.get(ClipPlayer)?.play("rotation_light");
  }

  // --- Single parts ---

  setState(state: ItemState, firstLook = true): void {
    this.state = state;
    const shown = this.showsMarks ? state : ItemState.NONE;
    const canReceive = shown === ItemState.CAN_RECEIVE;
    this.spr_already_received.node.active = shown === ItemState.ALREADY_RECEIVE;
    this.spr_lock.node.active = shown === ItemState.LOCK;
    this.spr_can_receive.node.active = canReceive && firstLook;
    this.node_can_receive_ex.active = canReceive && !firstLook;
  }

  setCount(count = 1): void {
    this.count = count;
    this.lbl_item_count.text = getCountText(count);
    this.lbl_item_count.node.active = count > 1;
  }

  hideCount(): void {
    this.lbl_item_count.node.active = false;
  }

  hideLock(): void {
    this.spr_lock.node.active = false;
  }

  setItemIcon(path: string, scale: number): void {
    if (!checkIconPathIsValid(path)) return;
    setTexture(this.spr_item_icon, path);
    this.spr_item_icon.node.setScale(scale);
  }

  /** Shows the name; only items have one. */
  setItemNameVisible(): void {
    const item = tab.Data.ItemTableByID.getValue(this.staticId);
    if (!item) return;
    this.setNameNodeVisible(true);
    this.lbl_item_name.text = item.Name;
    SetItemNameColor(this.lbl_item_name, this.staticId);
  }

  setNameNodeVisible(visible: boolean): void {
    this.lbl_item_name.node.active = visible;
  }

  setNewCardFlagDisplay(): void {
    this.spr_new_flag.node.active = true;
  }

  getIsNewCard(): boolean {
    return this.spr_new_flag.node.active;
  }

  /** To be called before the item is filled. */
  showQualityEffect(): void {
    this.node_quality_spine.active = true;
  }

  /** Of frame and ground, from the next filling on. White leaves a box as it is. */
  setQualityFrame(quality: tab.ItemQuality): void {
    this.forcedQuality = quality;
  }

  setQualityFrameVisible(visible: boolean): void {
    this.spr_frame.node.active = visible;
  }

  setBossBoxNode(visible: boolean): void {
    this.bossboxnode.active = visible;
  }

  setBossBoxGoldFrame(visible: boolean): void {
    this.goldframe.node.active = visible;
  }

  setBossBoxPassLight(visible: boolean): void {
    this.bossboxLightNode.active = visible;
  }

  setBuleBackground(visible: boolean): void {
    this.bossbox_specialbulebg.node.active = visible;
  }

  /** Without a callback a tap does nothing. */
  setClickCallback(callback: () => void): void {
    this.clickCallback = callback;
  }

  getItemStaticId(): number {
    return this.staticId;
  }

  getItemCount(): number {
    return this.count;
  }

  getItemType(): tab.RewardType {
    return this.type;
  }

  getItemState(): ItemState {
    return this.state;
  }
}
