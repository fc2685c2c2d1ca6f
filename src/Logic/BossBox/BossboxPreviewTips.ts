/*
 * Shows the icon and name of one level's reward, and on a click sends that level out as a local
 * message. The remembered level both prevents repeated drawing and is what the click sends. A
 * level without a row changes nothing, so the last one stays.
 */
import { type ClipPlayer, Component, type Label, type Sprite } from "@/engine";
import { getItemIconURL, setTexture } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { passLevels } from "./seasonPass";

/**
 * The PreviewFlag for which the pass reward is previewed; with other values it is the free one.
 */
const PASS = 1;

/** Floats over the list: the best reward that comes further down. */
export class BossboxPreviewTips extends Component {
  level!: Label;
  rewardName!: Label;
  icon!: Sprite;
  clip!: ClipPlayer;

  /**
   * Matches no row, so that even level 0 is drawn the first time.
   */
  private curLevel = -1;

  setView(level: number): void {
    // While the list scrolls it is asked for again and again.
    if (level === this.curLevel) return;
    const row = passLevels()[level];
    if (!row) return;
    this.curLevel = level;
    this.level.text = `等级${level}`;
    const { icon, name } =
      row.PreviewFlag === PASS
        ? getItemIconURL(row.PassItemId, row.PassItemType)
        : getItemIconURL(row.ItemId, row.ItemType);
    this.rewardName.text = name;
    setTexture(this.icon, icon);
    this.clip.play("BossboxPreviewTips");
  }

  setCurLevel(level: number): void {
    // Sets the memory without drawing: setView then skips this level and draws another one.
    this.curLevel = level;
  }

  onClick(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_BossboxPreviewtips, this.curLevel);
  }
}
