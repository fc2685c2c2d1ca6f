import type { Label } from "@/engine";
import type { TipKey } from "@/generated/tips";
import { getServerUtcTime, popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { HeroGiftWindow } from "./HeroGiftWindow";
import { heroIllustrateManager } from "./HeroIllustrateManager";

/** What the server has drawn. */
type Draw = Pick<proto.Msg_HeroGiftEnergyBoxRewardRsp, "rewardId" | "awards">;

/** The gifts that draw: a light runs over all that is left, and stops at what the player gets. */
export abstract class HeroDrawWindow extends HeroGiftWindow {
  /** How often the player can draw. */
  lbcount!: Label;

  protected abstract readonly tips: { unbought: TipKey; noDraw: TipKey; tooQuick: TipKey };
  protected abstract request(): void;
  /** Once the light has stopped, the draw counts. */
  protected abstract record(rewardId: number): void;

  protected draws = 0;
  private requestTime = 0;
  /** Until its rewards are shown. */
  private draw: Draw | null = null;
  private isPlaying = false;

  override onDestroy(): void {
    heroIllustrateManager.inGiftView = false;
    // Closed before the light has stopped.
    popRewardLayer_Ex(this.takeDraw());
  }

  protected setDraws(count: number): void {
    this.draws = Math.max(0, count);
    this.lbcount.text = `可激活次数：${this.draws}`;
  }

  onClick(): void {
    const now = getServerUtcTime();
    if (!this.isBought) ShowTips(this.tips.unbought);
    else if (this.draws < 1) ShowTips(this.tips.noDraw);
    else if (this.isPlaying || now - this.requestTime < 1) ShowTips(this.tips.tooQuick);
    else {
      this.requestTime = now;
      this.request();
    }
  }

  /** Calls `show` for each place that the light passes. */
  protected play<T>(draw: Draw, places: T[], interval: number, show: (place: T) => void): void {
    this.draw = draw;
    this.isPlaying = true;
    const step = () => {
      const place = places.shift();
      if (place !== undefined) return show(place);
      this.unschedule(step);
      this.stopAt(draw.rewardId);
    };
    this.schedule(step, interval);
    step();
  }

  /** The light has come to what was drawn; `showDraw` goes on. */
  protected abstract stopAt(rewardId: number): void;

  protected showDraw(): void {
    heroIllustrateManager.inGiftView = false;
    const awards = this.takeDraw();
    // By the time that the reward closes, a gift that has ended may be for sale again.
    const gift = heroIllustrateManager.getGiftInfo(this.type);
    const isOpen = gift !== undefined && heroIllustrateManager.giftIsOpen(gift);
    popRewardLayer_Ex(awards, () => {
      this.isPlaying = false;
      if (!this.valid) return;
      if (isOpen) return this.setList();
      heroIllustrateManager.resetGiftList();
      this.hide();
    });
  }

  private takeDraw(): proto.RewardSimpleInfo[] {
    const { draw } = this;
    if (!draw) return [];
    this.draw = null;
    this.record(draw.rewardId);
    return draw.awards;
  }
}
