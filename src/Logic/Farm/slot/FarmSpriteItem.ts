import { Component, type Label, random, type Skeleton } from "@/engine";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { FarmSpriteSkinType, farmManager } from "../FarmManager";

/** Sprites as those of the shown farm look, and how many they stand for. */
export class FarmSpriteItem extends Component {
  figure!: Skeleton;
  lbCount!: Label;

  kind = FarmSpriteSkinType.dan_ge;

  private path = "";

  override onLoad(): void {
    // No two of them hop in step.
    this.figure.timeScale = 0.85 + 0.3 * random();
    this.figure.whenEnded = () => this.figure.play("idle", true);
    this.wear();
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_ChangeSpriteSkin, this.wear, this);
  }

  setCount(count: number | string): void {
    this.lbCount.text = count;
  }

  /** Each look at a farm asks for it; they mustn't begin anew each time. */
  private wear(): void {
    const path = farmManager.getSpritePath(this.kind);
    if (path === this.path) return;
    this.path = path;
    this.figure.setData(path);
    this.figure.play("idle", true);
  }

  onTouched(): void {
    this.figure.play("idle2");
    farmManager.showPickTip();
  }
}
