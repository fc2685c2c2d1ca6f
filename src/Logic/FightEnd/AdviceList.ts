/*
 * Fills prepared pairs of icon and text with advice after a lost fight.
 */
import { palette } from "@/art/style";
import { Component, type Label, type Sprite } from "@/engine";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { adviceAfter } from "./advice";

/** What to do better after a defeat. */
export class AdviceList extends Component {
  icons!: readonly Sprite[];
  texts!: readonly Label[];

  show(isSurrender: boolean): void {
    this.node.active = true;
    // After a surrender no fight is passed on, so the advice cannot draw on it.
    for (const [i, line] of adviceAfter(isSurrender ? null : FightInstance).entries()) {
      const [icon, text] = [this.icons[i], this.texts[i]];
      // Advice beyond the prepared places is dropped.
      if (!icon || !text) break;
      setTexture(icon, line.icon);
      text.text = line.text;
      if (line.fits) text.node.color = palette.highlight;
    }
  }
}
