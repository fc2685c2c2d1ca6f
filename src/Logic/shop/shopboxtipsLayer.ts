import type { Label, Node, Sprite } from "@/engine";
import { type AnyBox, fillQualityRows, rangeText } from "@/Logic/Common/boxContents";
import {
  getBoxIDAndCfg,
  getCountText,
  getRoleGradeLvStr,
  setTexture,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";

/** What may be in a box. */
export class shopboxtipsLayer extends PopLayer {
  box!: Sprite;
  fromname!: Label;
  boxname!: Label;
  goldNode!: Node;
  goldnumber!: Label;
  demondNode!: Node;
  demondnumber!: Label;
  /** By quality. */
  quecardnode!: readonly Node[];
  quecardnode_number!: readonly Label[];

  /** The box that the group stands for at the player's grade. */
  setViewbyGroupID(groupId: number): void {
    this.setViewByBoxInfo(getBoxIDAndCfg(groupId).boxCfg);
  }

  justPreviewBoxInfoById(boxId: number, type = tab.RewardType.RewardType_BoxType): void {
    const isCoreBox = type === tab.RewardType.RewardType_CoreBoxType;
    const boxes = isCoreBox ? tab.Data.CoreBoxTableByBoxID : tab.Data.BoxTableByBoxID;
    this.setViewByBoxInfo(boxes.getValue(boxId));
  }

  private setViewByBoxInfo(box: AnyBox | undefined): void {
    if (!box) return;
    const { BoxName, ItemBigIcon, GoldCount, GoldMaxCount, MinDiamond, MaxDiamond } = box;
    setTexture(this.box, ItemBigIcon);
    this.fromname.text = getRoleGradeLvStr();
    this.boxname.text = BoxName;
    this.goldNode.active = GoldCount > 0;
    this.goldnumber.text = getCountText(rangeText(GoldCount, GoldMaxCount));
    this.demondNode.active = MinDiamond > 0 && MaxDiamond > 0;
    this.demondnumber.text = getCountText(rangeText(MinDiamond, MaxDiamond));
    fillQualityRows(this.quecardnode, this.quecardnode_number, box);
  }
}
