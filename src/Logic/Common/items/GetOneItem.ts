import {
  ClipPlayer,
  changedByTap,
  type Label,
  type Node,
  type Skeleton,
  type Sprite,
} from "@/engine";
import {
  getColorByQuality,
  getItemIconURL,
  getQualityIconPath,
} from "@/Logic/Utils/GameUtils/items";
import { setCore, setTitle } from "@/Logic/Utils/GameUtils/looks";
import { setTexture } from "@/Logic/Utils/GameUtils/resources";
import { getCountText } from "@/Logic/Utils/GameUtils/texts";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { PlaySound } from "@/Logic/Utils/Sound";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { GetNewCard } from "./GetNewCard";
import { shine } from "./light";

const { RewardType } = tab;
const { ItemQuality_White, ItemQuality_Blue } = tab.ItemQuality;

/** Other than in lists, where the icons share their cell with a name. */
const iconScales: Readonly<Partial<Record<tab.RewardType, number>>> = {
  [RewardType.RewardType_Music]: 0.6,
  [RewardType.RewardType_BattleMap]: 1,
  [RewardType.RewardType_DoubleScoreBuff]: 1,
};
const CARD_SCALE = 0.87;

/** Shows one reward. A run of single rewards goes through one pop-up. */
export class GetOneItem extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  itemname!: Label;
  count!: Label;
  node_normal_item!: Node;
  icon!: Sprite;
  ItemsBG!: Sprite;
  ItemsFrame!: Sprite;
  lbtitle!: Label;
  /** Emotes and battle maps show without a frame. */
  node_emotion_item!: Node;
  spr_emotion!: Sprite;
  CoreItem!: Node;
  light!: Skeleton;

  private nothide = false;
  private closecalls: (() => void)[] = [];

  showAward_Ex(reward?: proto.RewardSimpleInfo | null): void {
    if (!reward) return;
    const { rewardId, rewardType, rewardCount } = reward;
    this.node.opacity = 255;
    const quality =
      rewardType === RewardType.RewardType_Core
        ? this.showCore(rewardId)
        : this.showItem(rewardId, rewardType);
    this.count.text = getCountText(rewardCount);
    this.count.node.active = rewardCount > 1;

    const clips = this.node.get(ClipPlayer);
    clips?.play("get_item_anim");
    clips?.play("get_item_anim_1", { together: true });
    shine(this.light, quality);
    PlaySound("Reward");
    presentIfNew(rewardId);
  }

  private showCore(id: number): number | undefined {
    this.node_normal_item.active = false;
    this.node_emotion_item.active = false;
    this.itemname.text = "";
    return setCore(this.CoreItem, id);
  }

  private showItem(id: number, type: tab.RewardType): number {
    const { icon, name, scale, quality = ItemQuality_White } = getItemIconURL(id, type);
    const hasFrame = type !== RewardType.RewardType_AvatarFrame;
    const isTitle = type === RewardType.RewardType_Title;
    const isEmotion =
      type === RewardType.RewardType_Emotion || type === RewardType.RewardType_BattleMap;
    this.CoreItem.active = false;
    this.setEmotionNodeVisible(isEmotion);

    const picture = isEmotion ? this.spr_emotion : this.icon;
    setTexture(picture, icon);
    const isCard = tab.Data.CardTableByID.containsKey(id);
    picture.node.setScale(isCard ? CARD_SCALE : (iconScales[type] ?? scale));
    this.icon.node.active = !isTitle;
    setTitle(this.lbtitle, isTitle ? id : 0);

    setTexture(this.ItemsBG, getQualityIconPath(id, type, true));
    setTexture(this.ItemsFrame, getQualityIconPath(id, type, false));
    this.ItemsFrame.node.active = hasFrame;
    this.itemname.text = name;
    this.itemname.node.color = getColorByQuality(quality);
    return quality;
  }

  setEmotionNodeVisible(visible: boolean): void {
    this.node_emotion_item.active = visible;
    this.node_normal_item.active = !visible;
  }

  /** Keeps the pop-up open after its button. */
  setNotHide(stays: boolean): void {
    this.nothide = stays;
  }

  /** Whoever showed a reward that another one has replaced is told as well. */
  setOneCloseBack(callback: () => void): void {
    this.closecalls.push(callback);
  }

  /** The button. What it calls may show the next reward right here. */
  onclose(): void {
    // Pressed already.
    if (this.node.opacity === 0) return;
    this.node.opacity = 0;
    // A hasty second tap must not close the next reward unseen.
    changedByTap();
    const callbacks = this.closecalls;
    this.closecalls = [];
    for (const callback of callbacks) callback();
    this.scheduleOnce(this.hideUnlessKept, 0.5);
  }

  private hideUnlessKept(): void {
    if (!this.nothide) this.hide();
  }
}

/** The first card of a hero is more than an item. */
function presentIfNew(cardId: number): void {
  const { hasCardIds } = GetNewCard;
  if (!tab.Data.CardTableByID.containsKey(cardId) || hasCardIds.has(cardId)) return;
  hasCardIds.set(cardId, cardId);
  const quality = tab.Data.ItemTableByID.getValue(cardId)?.Quality ?? ItemQuality_White;
  if (quality >= ItemQuality_Blue) GetNewCard.showVec([cardId]);
}
