import { Component, type Node, type Sprite } from "@/engine";
import { setTexture } from "@/Logic/Utils/GameUtils";

/** The emblem of a grade, its number, and the stars that were won there. */
export class StarsNode extends Component {
  spine_back!: Node;
  spine_front!: Node;
  rankGrad_icon!: Sprite;
  rankGrad_lv!: Sprite;
  stars_node!: readonly Node[];
  /** What lights up in each of them. */
  stars_node_child!: readonly Sprite[];

  /** `offset`: how many places stay empty at either end. `gray`: the player isn't there yet. */
  setView(
    offset: number,
    lit: number,
    gradeIcon: string,
    gradeNumberIcon: string,
    starIcon: string,
    gray: boolean,
  ): void {
    const end = this.stars_node.length - offset;
    for (const [i, star] of this.stars_node.entries()) star.active = i >= offset && i < end;
    for (const [i, light] of this.stars_node_child.entries()) {
      light.node.active = i >= offset && i < offset + lit;
      if (light.node.active) setTexture(light, starIcon);
    }
    setTexture(this.rankGrad_icon, gradeIcon);
    setTexture(this.rankGrad_lv, gradeNumberIcon);
    this.spine_back.active = !gray;
    this.spine_front.active = !gray;
  }
}
