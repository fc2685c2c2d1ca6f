import { ClipPlayer, Component, type Node, type Skeleton, type Sprite } from "@/engine";
import type { ProgressBarOfCard } from "@/Logic/Common/items/ProgressBarOfCard";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { PlaySound } from "@/Logic/Utils/Sound";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { isCard, qualityOf } from "./awards";

/** From when a box shakes until it is open. */
const OPENING = 1;

const FLASH = "idle11_1";

/**
 * Opens a box, out of which the cards fly one by one, face down first. A tap brings the next one;
 * one that comes too early shortens the wait.
 */
export class CardPreview extends Component {
  node_box_spine!: Skeleton;
  /** Bursts out behind a card that turns over. */
  node_box_card_spine!: Skeleton;
  card!: Node;
  /** Around the back of the card: its color tells how rare it is. */
  glow!: Sprite;
  simpleItem_node!: SimpleItem;
  simpleItem_progress_node!: ProgressBarOfCard;
  hint!: Node;

  whenTurned: ((cardId: number) => void) | null = null;
  whenEmpty: (() => void) | null = null;

  private box = "";
  private awards: readonly proto.RewardSimpleInfo[] = [];
  private quality = tab.ItemQuality.ItemQuality_White;
  private isOpening = false;
  private canTouch = false;

  override onLoad(): void {
    this.node.on("touch-start", this.onCardPreviewTouchStart, this);
    this.node_box_card_spine.whenEnded = (animation) => {
      if (animation === FLASH) this.endTurn();
    };
  }

  open(box: string, awards: readonly proto.RewardSimpleInfo[]): void {
    this.node.active = true;
    this.box = box;
    this.awards = awards;
    this.isOpening = true;
    this.node_box_spine.play(`${box}_2`);
    this.node_box_spine.queue(`${box}_4`, true);
    PlaySound("BoxOpen");
    this.scheduleOnce(this.throwFirst, OPENING);
  }

  private onCardPreviewTouchStart(): void {
    if (this.isOpening) {
      this.unschedule(this.throwFirst);
      this.throwFirst();
    } else if (this.canTouch) {
      this.node_box_spine.play(`${this.box}_3`);
      this.node_box_spine.queue(`${this.box}_4`, true);
      this.throwNext();
    } else this.turnNow();
  }

  private readonly throwFirst = (): void => {
    this.isOpening = false;
    this.throwNext();
  };

  private throwNext(): void {
    const [award] = this.awards;
    this.canTouch = false;
    this.hint.active = false;
    if (!award) {
      this.whenEmpty?.();
      return;
    }
    this.quality = qualityOf(award);
    this.simpleItem_node.setView(award);
    this.simpleItem_progress_node.node.active = isCard(award.rewardId);
    // The server has added the copies already.
    this.simpleItem_progress_node.setData(award.rewardId);
    const look = tab.Data.QualityTableByQuality.getValue(this.quality);
    setTexture(this.glow, look?.CardQualityEffectLighting);
    this.node_box_card_spine.node.active = false;
    this.card.active = true;
    this.node.get(ClipPlayer)?.play(this.flight);
    PlaySound("CardThrow");
  }

  private get flight(): string {
    return this.quality === tab.ItemQuality.ItemQuality_Golden ? "throwGolden" : "throw";
  }

  private turnNow(): void {
    const player = this.node.get(ClipPlayer);
    const turnsAt = player?.clips[this.flight]?.options.events?.turn ?? 0;
    if (player && player.time < turnsAt) player.time = turnsAt;
  }

  /** The flight's clip calls it, when the card turns over. */
  turn(): void {
    const flash = this.node_box_card_spine;
    flash.node.active = true;
    flash.setData(`spine/box/card/${this.quality}`);
    flash.play(FLASH);
    flash.queue("idle11_2", true);
    PlaySound(`CardTurn${this.quality}`);
  }

  private endTurn(): void {
    const [award, ...others] = this.awards;
    this.awards = others;
    this.canTouch = true;
    this.hint.active = true;
    if (award) this.whenTurned?.(award.rewardId);
  }
}
