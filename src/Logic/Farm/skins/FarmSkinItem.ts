import { type Button, Component, type Label, type Toggle } from "@/engine";
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { setNodeAllGray } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { farmManager } from "../FarmManager";

const { LocalMsg_FarmSkin_ChangeSelect, LocalMsg_FarmSkin_ChangeProduct_Select } = LOCAL_MESSAGE;

/** A look from which the player may choose, also one that they don't have: to see how it would be. */
export abstract class SkinItem extends Component {
  item!: SimpleItem;
  toggle!: Toggle;
  btnGet!: Button;

  /** Tells which one of its kind is chosen. */
  protected abstract readonly choice:
    | typeof LocalMsg_FarmSkin_ChangeSelect
    | typeof LocalMsg_FarmSkin_ChangeProduct_Select;

  private skinID = 0;

  override onLoad(): void {
    const mark = (chosen: number) => {
      const isChosen = chosen === this.skinID;
      this.toggle.checked = isChosen;
      // Another touch would take the mark away.
      this.toggle.interactable = !isChosen;
    };
    Net.listenLoaclMessage(this.choice, mark, this);
  }

  protected show(skinID: number, RewardType: tab.RewardType, isMissing: boolean): void {
    this.skinID = skinID;
    this.item.setView(rewardOf({ RewardType, RewardID: skinID, RewardCount: 1 }));
    setNodeAllGray(this.item.node, isMissing);
    this.btnGet.node.active = isMissing;
  }

  onToggle(): void {
    Net.pushLoaclMessage(this.choice, this.skinID);
  }

  onGet(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FarmSkin_ToGetSkin);
  }
}

/** For the farm. All that the player has bring more sprites, worn or not. */
export class FarmSkinItem extends SkinItem {
  lbBonus!: Label;

  protected override readonly choice = LocalMsg_FarmSkin_ChangeSelect;

  setInfo(id: number, { ProductionAddition }: tab.FarmSkinTable): void {
    this.show(id, tab.RewardType.RewardType_Farm_Skin, farmManager.lacksSkin(id));
    this.lbBonus.text = ProductionAddition > 0 ? `产量提升${ProductionAddition}%` : "无";
  }
}

/** A skin for the farm's sprites. */
export class FarmSkinItem_Sprite extends SkinItem {
  protected override readonly choice = LocalMsg_FarmSkin_ChangeProduct_Select;

  setInfo(id: number): void {
    this.show(id, tab.RewardType.RewardType_FarmProductSkin, farmManager.lacksProductSkin(id));
  }
}
