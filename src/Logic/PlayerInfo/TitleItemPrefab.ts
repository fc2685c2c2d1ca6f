import { Component, type Label, type Sprite } from "@/engine";
import { setNodeAllGray, setTexture } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";

/** The badge of a player's title. */
export class TitleItemPrefab extends Component {
  qv_bg!: Sprite;
  lbtitle!: Label;

  setInfo({ Title, Quality }: tab.TitleTable): void {
    this.lbtitle.text = Title;
    setTexture(this.qv_bg, tab.Data.QualityTableByQuality.getValue(Quality)?.LevelBG);
  }

  setGrayState(gray: boolean): void {
    setNodeAllGray(this.node, gray);
  }
}
