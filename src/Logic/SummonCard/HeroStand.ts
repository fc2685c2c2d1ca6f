import { Component } from "@/engine";
import { heroFigure } from "./heroFigure";

/** A place that presents a hero, the last one asked for. */
export class HeroStand extends Component {
  size: "small" | "large" = "small";

  private cardId = 0;

  /** 0 clears the place. */
  async show(cardId: number): Promise<void> {
    if (cardId === this.cardId) return;
    this.cardId = cardId;
    this.node.destroyAllChildren();
    const figure = await heroFigure(cardId, { size: this.size });
    if (figure && this.valid && this.cardId === cardId) this.node.addChild(figure.node);
  }
}
