import { Component, type Label, type RichText, type Sprite } from "@/engine";
import { getColorByQuality, setTexture } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";

/** Who a card is: its name, face, quality, level, and what it does. */
export class CardInfo extends Component {
  lbl_name!: Label;
  lbl_quality!: Label;
  lbl_attr_type!: Label;
  lbl_lv!: Label;
  rich_describe!: RichText;
  spr_frame!: Sprite;
  spr_portrait_bg!: Sprite;
  spr_portrait!: Sprite;
  /** The light behind the figure. */
  spr_light!: Sprite;

  /** `level`: as players see it. A worn skin brings a face of its own. */
  show({ ID, Describe, AttrTypeDes }: tab.CardTable, level: string, skinId: number): void {
    const item = tab.Data.ItemTableByID.getValue(ID);
    const quality = item && tab.Data.QualityTableByQuality.getValue(item.Quality);
    if (!item || !quality) return;
    this.rich_describe.text = Describe;
    this.lbl_name.text = item.Name;
    this.lbl_quality.text = quality.QualityDescrible;
    this.lbl_attr_type.text = AttrTypeDes;
    this.lbl_lv.text = `等级 ${level}`;
    const color = getColorByQuality(item.Quality);
    for (const { node } of [this.lbl_name, this.lbl_quality]) node.color = color;
    setTexture(this.spr_frame, quality.QualityFrame);
    setTexture(this.spr_portrait_bg, quality.QualityBG);
    setTexture(this.spr_portrait, tab.Data.ItemTableByID.getValue(skinId)?.Icon ?? item.Icon);
    setTexture(this.spr_light, quality.CardQualityEffectLighting);
  }
}
