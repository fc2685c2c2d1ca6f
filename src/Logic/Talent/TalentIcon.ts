/*
 * Pairs a talent's picture with one of two frames, special or status, and can grey the frame.
 */
import { Component, type Sprite } from "@/engine";
import { setGray } from "@/Logic/Utils/GameUtils/looks";
import { setTexture } from "@/Logic/Utils/GameUtils/resources";
import { tab } from "@/Table/table_gen";

/** A talent's picture, in a frame that tells its kind. */
export class TalentIcon extends Component {
  frame!: Sprite;
  icon!: Sprite;

  show({ Icon, Type }: tab.TalentTable): void {
    const isSpecial = Type === tab.TalentType.TalentType_Special;
    setTexture(this.frame, isSpecial ? "talent/special" : "talent/status");
    setTexture(this.icon, Icon);
  }

  /**
   * The inner call is the imported helper, not this method. The picture itself isn't passed to it.
   */
  setGray(gray: boolean): void {
    setGray(this.frame, gray);
  }
}
