/*
 * Shows a title's badge either as pictures, with words over them unless it is a season's title, or
 * as a looping skeleton. setInfo chooses the form and switches the nodes to match; for the
 * skeleton, Qv_bg is the path of its data instead of a picture.
 */
import { Component, type Label, type Skeleton, type Sprite } from "@/engine";
import { setGray, setSpineGray, setTexture } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";

const { RoleTitleType_SeasonTypeTitle } = tab.RoleTitleType;

/** Seconds before an animated badge loads, so that lists scroll past without it. */
const PAUSE = 0.1;

/** The badge of a player's title. */
export class TitleItemPrefab extends Component {
  qv_bg!: Sprite;
  qv_icon!: Sprite;
  lbtitle!: Label;
  anim!: Skeleton;

  override onEnable(): void {
    // Without data there is nothing to play yet; animate starts the loop once it has loaded.
    if (this.anim.node.active && this.anim.data) this.anim.play("idle", true);
  }

  setInfo({ ID, Title, TitleType, Qv_bg, Qv_icon }: tab.TitleTable): void {
    const isAnimated = Qv_icon === "";
    this.qv_bg.node.active = !isAnimated;
    this.qv_icon.node.active = !isAnimated;
    // The pictures of the season's best have the words.
    this.lbtitle.node.active = !isAnimated && TitleType !== RoleTitleType_SeasonTypeTitle;
    this.anim.node.active = isAnimated;
    if (isAnimated) {
      this.scheduleOnce(() => this.animate(Qv_bg), PAUSE);
      return;
    }
    this.lbtitle.text = Title;
    setTexture(this.qv_bg, Qv_bg);
    setTexture(this.qv_icon, Qv_icon);
    // IDs 101 to 199 get 2; 100 and 200 get 0. Writing it each time clears an earlier title's
    // offset.
    this.qv_icon.node.y = ID > 100 && ID < 200 ? 2 : 0;
  }

  private async animate(path: string): Promise<void> {
    await this.anim.setData(path);
    // The badge may be destroyed while its data loads.
    if (this.valid) this.anim.play("idle", true);
  }

  setGrayState(gray: boolean): void {
    for (const sprite of [this.qv_bg, this.qv_icon]) setGray(sprite, gray);
    setSpineGray(this.anim, gray);
    this.lbtitle.node.color = gray ? "#9aa0bd" : "#ffffff";
  }
}
