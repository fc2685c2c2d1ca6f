/*
 * Shows a battle music in a popup, plays all of it or a short preview, and offers the button that
 * fits its status. setView fills in the texts and starts loading the clip; until that is there,
 * the play toggle springs back. Then the toggle plays and pauses, a timer looks once a second
 * whether the end is reached, and the slider seeks in music that isn't a preview. The background
 * music is stopped for the record and started again on pause, at the end and on closing.
 */
import type { Sprite, Toggle } from "@/engine";
import {
  type Button,
  type Label,
  type Node,
  type Slider,
  SoundClip,
  type SoundPlayer,
} from "@/engine";
import { getNumberText } from "@/Logic/Common/CardAttrClass/numberText.rules";
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { ShopToggle } from "@/Logic/shop/ShopToggle";
import { LoadResAsync, setTexture } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Sound } from "@/Logic/Utils/Sound";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { BattleMusicViewName } from "./BattleMusicViewName";
import { musicMessage, QV_BattleMusicStatus } from "./MusicMessage";

/** Of the progress bar. */
export const BAR = 400;

/** Degrees that a playing record turns in a second. */
const TURN = 30;

/** A battle music to listen to, choose or go and buy. */
export class BattleMusicInfoViewNode extends PopLayer {
  player!: SoundPlayer;
  tog!: Toggle;
  slider!: Slider;
  jindutiao!: Node;
  sliderGroup!: Node;
  lbstart!: Label;
  lbend!: Label;
  tipNode!: Node;
  lbTip!: Label;
  /** Lies over the record unless all of it plays. */
  qv_mask!: Node;
  musicIcon!: Sprite;
  lbName!: Label;
  desNode!: Node;
  attrvalue!: Label;
  btnConfirm!: Button;
  btnUse!: Button;
  btnBuy!: Button;

  private MusicID = 0;
  /** Only a part of it plays. */
  private isShiTing = false;
  /**
   * Set once the player has its clip. The toggle, seeking, the timer and the turning record all
   * depend on it.
   */
  private isloadSource = false;
  /**
   * True from the first slide until the finger is lifted, so that the timer doesn't pull the
   * handle away meanwhile.
   */
  private inTouching = false;
  /**
   * Playing stays between these two, in seconds: the table's Time for a preview, otherwise 0 and
   * music_duration.
   */
  private startTime = 0;
  private endTime = 0;
  private music_duration = 0;
  /**
   * No progress is -1, so the first update sets the width of the bar.
   */
  private lastProgress = -1;

  override onLoad(): void {
    // Sliding changes just the time shown; the music itself jumps in seek, when the finger is
    // lifted.
    this.slider.onSlide = (progress) => {
      this.inTouching = true;
      this.lbstart.text = timeText(progress * this.music_duration);
    };
    this.slider.node.on("touch-end", this.seek, this);
    // A cancelled touch has to end the sliding too, or timeFun would go on returning early.
    this.slider.node.on("touch-cancel", this.seek, this);
    this.schedule(() => this.timeFun(), 1);
  }

  setView(music: tab.MusicTable, isPreview: boolean, from: BattleMusicViewName): void {
    this.MusicID = music.MusicID;
    this.isShiTing = isPreview;
    this.showStopped();
    this.slider.enabled = !isPreview;
    const [start = 0, end = 0] = music.Time;
    this.tipNode.active = isPreview;
    this.lbTip.text = `试听${end - start}秒`;
    // Not awaited: the rest of the popup is filled while the clip loads. isShiTing has to be set
    // before, as it decides the start and the end.
    this.loadClip(music);
    setTexture(this.musicIcon, music.Icon);
    this.lbName.text = music.Name;
    const status = musicMessage.getMusicStatus(music.MusicID);
    const isAtHome = from === BattleMusicViewName.hero;
    // One button is active in each case. From the shop it is confirm; among the player's own it is
    // confirm for the music in use, use for an owned one and buy for a missing one.
    this.btnConfirm.node.active = !isAtHome || status === QV_BattleMusicStatus.using;
    this.btnUse.node.active = isAtHome && status === QV_BattleMusicStatus.own;
    this.btnBuy.node.active = isAtHome && status === QV_BattleMusicStatus.unown;
    this.desNode.active = music.CriticalAtkUp > 0;
    this.attrvalue.text = `+${getNumberText(music.CriticalAtkUp)}%`;
  }

  private async loadClip({ Key, Duration, Time }: tab.MusicTable): Promise<void> {
    this.sliderGroup.active = false;
    const file = tab.Data.SoundTableByKey.getValue(Key)?.File;
    // Without a file the bar stays hidden and the toggle can't be switched on.
    if (!file) return;
    this.qv_loadMp3(file);
    const clip = await LoadResAsync(file, SoundClip);
    // Loading may have failed, or the popup may have begun to close in the meantime.
    if (!clip || this.isClosing) return;
    this.sliderGroup.active = true;
    this.player.clip = clip;
    this.isloadSource = true;
    // Shorter than the table says: a Duration of 120 gives 118.5, shown as 01:58.
    this.music_duration = Duration - 1.5;
    this.lbend.text = timeText(this.music_duration);
    const [start = 0, end = 0] = Time;
    this.startTime = this.isShiTing ? start : 0;
    this.endTime = this.isShiTing ? end : this.music_duration;
    this.player.position = this.startTime;
    this.showPosition();
  }

  // --- Playing ---

  onTogEvent(): void {
    if (!this.isloadSource) {
      this.tog.checked = false;
    } else if (this.tog.checked) {
      Sound.Instance.StopBGM();
      this.playSound();
      this.qv_mask.active = this.isShiTing;
    } else {
      this.player.pause();
      this.showStopped();
      Sound.Instance.replayMusic();
    }
  }

  private playSound(): void {
    // Within the first second it starts over, later it goes on from where it was paused. With a
    // start at 30, a position of 30.6 goes back to 30, while 35 stays.
    if (this.player.position < this.startTime + 1) this.player.position = this.startTime;
    this.player.resume();
  }

  private showStopped(): void {
    this.tog.checked = false;
    this.qv_mask.active = true;
  }

  private seek(): void {
    if (this.isShiTing) return;
    if (this.isloadSource) this.player.position = this.slider.progress * this.music_duration;
    this.inTouching = false;
    // It may have come to its end under the finger.
    if (this.tog.checked) this.player.resume();
  }

  private timeFun(): void {
    if (!this.isloadSource || this.inTouching) return;
    const { position } = this.player;
    this.showPosition();
    if (this.isShiTing) this.lbTip.text = `试听${Math.trunc(this.endTime - position)}秒`;
    // The timer ticks once a second, so it stops up to a second early and doesn't run past the
    // end. With an end at 45, a tick at 43.9 lets it play on and the next, at about 44.9, stops
    // it.
    if (position < this.endTime - 1) return;
    this.player.stop();
    // Back at the start, so that the next press plays it again.
    this.player.position = this.startTime;
    this.showStopped();
    Sound.Instance.replayMusic();
  }

  private showPosition(): void {
    this.lbstart.text = timeText(this.player.position);
    // Measured against the whole music even in a preview, so the handle begins where the preview
    // lies in the piece.
    this.slider.progress = this.player.position / this.music_duration;
  }

  override update(dt: number): void {
    const { progress } = this.slider;
    if (progress !== this.lastProgress) this.jindutiao.width = BAR * progress;
    this.lastProgress = progress;
    // Scaled by the frame's time, so the speed doesn't depend on the frame rate: a full turn takes
    // 12 seconds.
    if (this.isloadSource && this.tog.checked) this.musicIcon.node.angle -= TURN * dt;
  }

  override onEnable(): void {
    // onDisable pauses the sound but leaves the toggle checked, which tells here whether to go on.
    if (this.tog.checked) this.playSound();
  }

  override onDisable(): void {
    this.player.pause();
  }

  override hide(): void {
    // A second call while closing must not start the background music once more.
    if (this.isClosing) return;
    this.player.pause();
    super.hide();
    Sound.Instance.replayMusic();
  }

  // --- Buttons ---

  onBtnUse(): void {
    musicMessage.req_Msg_ChangeMusicReq(this.MusicID);
    this.hide();
  }

  onBtnBuy(): void {
    lobby()?.showNodeLayer(NodeLayerName.ShopLayer);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Select_ShopToggle, ShopToggle.tog3);
    // The page fills itself first.
    this.scheduleOnce(() => {
      const target = { nodename: "ShopBattleMusicNode", offsetY: 0 };
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Shop_ScrollToContentNode, target);
      // Closed last, because the timer that leads here belongs to this popup.
      this.hide();
    }, 0.2);
  }
}

/**
 * Rounds down, and minutes don't turn into hours: 118.5 becomes 01:58 and 3600 becomes 60:00.
 */
function timeText(seconds: number): string {
  const whole = Math.floor(seconds);
  const part = (value: number) => String(value).padStart(2, "0");
  return `${part(Math.floor(whole / 60))}:${part(whole % 60)}`;
}
