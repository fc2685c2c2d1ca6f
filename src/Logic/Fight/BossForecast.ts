/*
 * Shows a wave number with the boss's name, picture and text, and plays a sound at the start. When
 * the node's clip finishes, `done` is called first and the node is destroyed after it.
 */
import { ClipPlayer, Component, type Label, type Sprite } from "@/engine";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { PlaySound } from "@/Logic/Utils/Sound";

/** Announces a wave and its boss, and goes. */
export class BossForecast extends Component {
  lblWave!: Label;
  lblName!: Label;
  spBoss!: Sprite;
  lblDesc!: Label;

  override start(): void {
    PlaySound("BossInfo");
  }

  setData(wave: number, name: string, picture: string, text: string, done?: () => void): void {
    this.lblWave.text = wave;
    this.lblName.text = name;
    this.lblDesc.text = text;
    setTexture(this.spBoss, picture);
    const player = this.node.get(ClipPlayer);
    // Without a player nothing ends the announcement.
    if (!player) return;
    player.whenFinished = () => {
      done?.();
      this.node.destroy();
    };
  }
}
