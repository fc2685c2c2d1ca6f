import { Component, type Label, type Node } from "@/engine";
import { collectCoreManager } from "@/Logic/CollectCore/collectCoreManager";
import { getNumberText } from "@/Logic/Common/CardAttrClass/numberText.rules";
import { shopMainManager } from "@/Logic/shop/ShopMainManager";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

export enum ValueType {
  /** What cards, skins and technology add to critical hits. */
  CriticalAtk = 0,
  /** What pets add to all damage. */
  Damage = 1,
}

/** How far above the player's pets it stands. */
const ABOVE_PETS = 48;

/** Tells what the whole collection does for every hero; a press explains it. */
export class CriticalAtkNode extends Component {
  valueType = ValueType.CriticalAtk;
  lbValue!: Label;
  tip!: Node;

  /** Before the touch that has hidden the tip, like every touch on the page. */
  private wasShown = false;

  override onLoad(): void {
    this.tip.active = false;
    const { LocalMsg_ResetDeckLayer, LocalMsg_UpdateItemData, LocalMsg_UpdateSkinData } =
      LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_ResetDeckLayer, this.resetValue, this);
    Net.listenLoaclMessage(LocalMsg_UpdateItemData, this.resetValue, this);
    Net.listenLoaclMessage(LocalMsg_UpdateSkinData, this.resetValue, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_HideCriticalAtk_Tip, this.timeFun, this);
    if (this.valueType === ValueType.Damage) this.followPets();
  }

  private followPets(): void {
    const { localMsg_PetEvent_PetUpgrade_Success, localMsg_PetList_Height } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(localMsg_PetEvent_PetUpgrade_Success, () => this.setValue(), this);
    Net.listenLoaclMessage(
      localMsg_PetList_Height,
      (height) => {
        this.node.y = height + ABOVE_PETS;
      },
      this,
    );
  }

  override onEnable(): void {
    this.setValue();
  }

  setValue(): void {
    this.lbValue.text =
      this.valueType === ValueType.Damage
        ? `全体伤害+${getNumberText(shopMainManager.getAllPetDamageValue())}%`
        : `全体暴击伤害+${getNumberText(criticalDamage())}%`;
  }

  resetValue(): void {
    this.setValue();
    this.timeFun();
  }

  timeFun(): void {
    this.wasShown = this.tip.active;
    this.tip.active = false;
  }

  onClickButton(): void {
    this.tip.active = !this.tip.active && !this.wasShown;
    this.wasShown = false;
  }
}

const criticalDamage = (): number =>
  collectCoreManager.getAllCardCriticalAtkUp() +
  collectCoreManager.getAllCardSkinAtkUp().critical +
  collectCoreManager.getAllBiochemAtkUp();
