import { addNode, Component, type Node, type Skeleton, Sprite } from "@/engine";

/** Announces the skill of a lord, over one half of the board. */
export class LordSkillTip extends Component {
  spineBg!: Skeleton;
  spineText!: Skeleton;
  /** Where the lord's portrait goes: on the player's side, and on the opponent's. */
  attachBottom!: Node;
  attachTop!: Node;

  /** `texts`: the animation of the skill's name for either side. */
  setTip(texts: readonly string[], portrait: string, isOwn: boolean, done: () => void): void {
    this.clear();
    const lord = addNode(isOwn ? this.attachBottom : this.attachTop, { anchor: [0.5, 0] });
    lord.add(Sprite).setTexture(portrait);
    this.spineText.play(texts[isOwn ? 0 : 1] ?? "");
    this.spineBg.whenCompleted = () => {
      this.clear();
      done();
    };
    this.spineBg.play(isOwn ? "idle1" : "idle2");
  }

  private clear(): void {
    this.attachBottom.destroyAllChildren();
    this.attachTop.destroyAllChildren();
  }
}
