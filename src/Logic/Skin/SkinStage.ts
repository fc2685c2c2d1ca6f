import { Component, type Label, type Node, type Skeleton, type Sprite } from "@/engine";
import { placeByTable, setTexture } from "@/Logic/Utils/GameUtils/resources";
import { tab } from "@/Table/table_gen";

/** A figure on the board is shown somewhat larger than there. */
const SMALL_SCALE = 1.5;

/** A card in one of its looks, large and as it stands on the board. */
export class SkinStage extends Component {
  lbl_name!: Label;
  /** Holds what the skin does for its owner, and for the card that wears it. */
  attributes!: Node;
  has_attr!: Label;
  equip_attr!: Label;
  flag!: Sprite;
  node_portrait_spine!: Skeleton;
  small_portrait!: Skeleton;
  /** Holds the texts: without it the figure stands alone. */
  node_name!: Node;
  spr_unselect!: Node;
  spr_select!: Node;

  override onLoad(): void {
    this.spr_select.active = false;
  }

  /** False, and the former look stays, if there is nothing to show. */
  showCard(card: tab.CardTable | undefined): boolean {
    if (!hasPortrait(card)) return false;
    this.show(card, tab.ItemQuality.ItemQuality_Blue);
    this.attributes.active = false;
    return true;
  }

  showSkin(skin: tab.SkinTable | undefined): boolean {
    if (!hasPortrait(skin)) return false;
    this.show(skin, skin.Quality);
    this.attributes.active = true;
    this.has_attr.text = `拥有属性：全体暴击伤害+${skin.ObtainProperty}%`;
    this.equip_attr.text = `装备属性：攻击力+${skin.EquipmentProperty}`;
    return true;
  }

  private show({ Name, PortraitSpineID, SpineID }: Look, quality: tab.ItemQuality): void {
    this.lbl_name.text = Name;
    setTexture(this.flag, `Skin/pic_pifu_${quality}`);
    const portrait = tab.Data.SpineTableByID.getValue(PortraitSpineID);
    if (portrait) {
      this.node_portrait_spine.setData(portrait.Url);
      placeByTable(this.node_portrait_spine.node, portrait);
      this.node_portrait_spine.play("idle", true);
    }
    const small = tab.Data.SpineTableByID.getValue(SpineID);
    if (small) {
      this.small_portrait.setData(small.Url);
      this.small_portrait.node.setScale(SMALL_SCALE);
      this.small_portrait.node.setPosition(
        SMALL_SCALE * small.OffsetX,
        SMALL_SCALE * small.OffsetY,
      );
      this.small_portrait.play("idle_0", true);
    }
  }

  onClickSwitchHeroSpine(): void {
    this.node_portrait_spine.play("idle2");
    this.node_portrait_spine.queue("idle", true);
  }

  onHideUI(): void {
    const hidden = this.node_name.active;
    this.node_name.active = !hidden;
    this.spr_select.active = hidden;
    this.spr_unselect.active = !hidden;
  }
}

type Look = Pick<tab.CardTable, "Name" | "PortraitSpineID" | "SpineID">;

function hasPortrait<T extends Look>(look: T | undefined): look is T {
  if (look && look.PortraitSpineID !== 0) return true;
  console.log("立绘错误");
  return false;
}
