import { Component, type Label, type Node, type Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getItemIconURL, setTexture } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";

/** One of a card's looks, in the row from which the player chooses. */
export class CardSkinItem extends Component {
  ItemsBG!: Sprite;
  ItemsIcon!: Sprite;
  ItemsFrame!: Sprite;
  ItemName!: Label;
  select!: Node;
  tipEquip!: Node;
  red!: Node;

  private _skinId = 0;
  private _isSelf = false;
  private _callbac: (skinId: number) => void = () => {};

  /** `id`: of a skin or, for the card's own look, of the card. */
  setView(id: number, isSelf: boolean, selected: boolean, select: (id: number) => void): void {
    if (id === 0) return;
    this._skinId = id;
    this._isSelf = isSelf;
    this._callbac = select;
    this.updateEquip();
    const { icon, name, quality } = getItemIconURL(id, tab.RewardType.RewardType_CardSkinType);
    setTexture(this.ItemsIcon, icon);
    this.ItemName.text = name;
    const shown = isSelf ? tab.ItemQuality.ItemQuality_Blue : (quality ?? -1);
    const row = tab.Data.QualityTableByQuality.getValue(shown);
    if (row) {
      setTexture(this.ItemsBG, row.QualityBG);
      setTexture(this.ItemsFrame, row.QualityFrame);
    }
    if (selected) this.onClickSelect();
  }

  getSkinId(): number {
    return this._skinId;
  }

  setSelect(selected: boolean): void {
    this.select.active = selected;
  }

  updateEquip(): void {
    this.red.active = Role.Instance.isCardSkinRed(this._skinId);
    if (!this._isSelf) {
      this.tipEquip.active = Role.Instance.RoleData.cardSkin.get(this._skinId) === 1;
      return;
    }
    const card = Role.Instance.RoleItemAtrr.getItemByStaticID(this._skinId);
    if (card) this.tipEquip.active = card.skinId === 0;
  }

  onTouch(): void {
    Role.Instance.setCardSkinRed(this._skinId, "y");
    this.red.active = false;
    this.onClickSelect();
  }

  onClickSelect(): void {
    this._callbac(this._skinId);
  }
}
