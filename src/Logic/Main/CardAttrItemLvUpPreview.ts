import { Component, type Label } from "@/engine";

/** What a card learns at a level; it lights up once that is reached. */
export class CardAttrItemLvUpPreview extends Component {
  level_1!: Label;
  title!: Label;
  desctxt!: Label;

  setActive(reached: boolean, level: string, description: string): void {
    this.level_1.text = `等级${level}`;
    this.desctxt.text = description;
    this.title.node.color = reached ? "#ffe56e" : "#ffffff";
    this.desctxt.node.color = reached ? "#00ff2a" : "#ffffff";
  }
}
