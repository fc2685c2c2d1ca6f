import { Component, type Label, type RichText } from "@/engine";

/** What a card learns at a level; it lights up once that is reached. */
export class CardAttrItemLvUpPreview extends Component {
  level_1!: Label;
  title!: Label;
  desctxt!: Label;
  /** Stands beside a short description, where there is more to read. */
  richText?: RichText;

  private fun: (() => void) | null = null;

  override onLoad(): void {
    if (this.richText) this.richText.node.active = false;
  }

  setActive(
    reached: boolean,
    level: string,
    description: string,
    withRichText = false,
    tapped: (() => void) | null = null,
  ): void {
    this.level_1.text = `等级${level}`;
    this.desctxt.text = description;
    this.title.node.color = reached ? "#ffe56e" : "#ffffff";
    this.desctxt.node.color = reached ? "#00ff2a" : "#ffffff";
    if (this.richText) this.richText.node.active = withRichText;
    this.fun = tapped;
  }

  onClick(): void {
    this.fun?.();
  }
}
