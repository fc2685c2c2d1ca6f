import type { ClipPlayer, Label } from "@/engine";
import { FightScene, FightStatus } from "@/Logic/Fight/FightScene";
import type { HalfCover } from "@/Logic/Fight/fightTypes";
import type { proto } from "@/Protocol/client_protocol";

/** A boss stays for so many waves, and is announced with the first of them. */
const BOSS_EVERY = 10;

/** A fight against waves, in which nobody is the player's rival. */
export class DefenceScene extends FightScene {
  /** On the banner of a new wave. */
  lblWaveTip!: Label;
  waveAnim!: readonly ClipPlayer[];

  override halfCover: HalfCover = {
    flames: 20072,
    roar: 1,
    roarCloser: 40,
    wave: "idle1",
    aside: -25,
    scaleX: 1,
  };

  /** Any tower hits any enemy. */
  override checkIsMyEnemy(): boolean {
    return true;
  }

  /** What anybody earns, all get. */
  override addManaByTag(_playerTag: number, amount: number): void {
    this.addMana(amount);
  }

  override updateNewWave({ newWave }: proto.FightEvtData): void {
    if (!newWave) return;
    const { waveNum } = newWave;
    this.lblRoundNum.text = waveNum;
    this.bossTipsNode.active = false;
    this.preCountdown = 0;
    this.currentWave = waveNum;
    this.enablePrecompound = true;
    if (waveNum % BOSS_EVERY === 1) {
      this.scheduleOnce(() => {
        if (this.status === FightStatus.Running) this.showBossForecast(newWave);
      }, this.bannerDelay());
    }
    this.showWaveTips(waveNum);
  }

  showWaveTips(wave: number): void {
    const banner = this.lblWaveTip.node.parent;
    // The first waves announce their boss.
    if (!this.uiNodeArray[0]?.active || !banner) return;
    banner.active = true;
    this.lblWaveTip.text = wave;
    for (const player of this.waveAnim) player.play();
  }
}
