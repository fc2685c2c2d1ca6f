/*
 * Draws one technology as a tile, grey and locked while the player lacks it, and opens its popup
 * on a tap. initView looks up the player's item and hands it to show, which fills pictures, level,
 * stars and copies. Technology and item stay on the tile, so that a local message can redraw it
 * and a tap can pass both on.
 */
import { Component, type Label, type Node, type ProgressBar, type Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getColorByQuality, openPopup, setGray, setTexture } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { nextStar } from "./technology.rules";
import { isWorthALook, markSeen } from "./technologyDots";

/** A technology in the list. A tap tells more, also of one that the player doesn't have. */
export class BiochemTechSmallItem extends Component {
  icon!: Sprite;
  frame!: Sprite;
  ground!: Sprite;
  lock!: Node;
  lbl_name!: Label;
  red!: Node;

  /** With the level and the stars. */
  node_level!: Node;
  lbl_level!: Label;
  stars!: readonly Node[];

  /** The spare copies towards the next star. */
  bar!: ProgressBar;
  lbl_bar!: Label;
  bar_full!: Node;
  arrow!: Node;

  private technology: tab.BiochemicalTable | null = null;
  private item: proto.ItemData | undefined;

  override onLoad(): void {
    // The message can come before the first initView; technology is still null then, and nothing
    // is drawn.
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_UpdateBiochemItemRed,
      () => this.technology && this.initView(this.technology),
      this,
    );
  }

  initView(technology: tab.BiochemicalTable): void {
    this.technology = technology;
    this.show(Role.Instance.RoleItemAtrr.getItemByStaticID(technology.ID));
  }

  private show(item: proto.ItemData | undefined): void {
    this.item = item;
    const goods = tab.Data.ItemTableByID.getValue(this.technology?.ID ?? 0);
    if (!goods) return;
    const quality = tab.Data.QualityTableByQuality.getValue(goods.Quality);
    setTexture(this.icon, goods.Icon);
    setTexture(this.frame, quality?.QualityFrame);
    setTexture(this.ground, quality?.QualityBG);
    for (const sprite of [this.icon, this.frame, this.ground]) setGray(sprite, !item);
    this.lbl_name.text = goods.Name;
    this.lbl_name.node.color = getColorByQuality(goods.Quality);
    this.lock.active = !item;
    this.node_level.active = item !== undefined;
    this.bar.node.active = item !== undefined;
    // Has to run before the return below, or a tile that now shows a missing technology would keep
    // an old dot.
    this.showDot();
    if (!item) return;
    this.lbl_level.text = item.level;
    for (const [i, star] of this.stars.entries()) star.active = i < item.star;
    this.showCopies(item);
  }

  private showCopies(item: proto.ItemData): void {
    const next = nextStar(item);
    // One copy is the technology itself: a count of 3 leaves 2 spare, which reads "2/2" when the
    // star takes two.
    const spare = item.count - 1;
    const progress = next ? Math.min(1, spare / next.copies) : 0;
    this.lbl_bar.text = next ? `${spare}/${next.copies}` : "已满星";
    this.bar.progress = progress;
    this.bar_full.active = progress === 1;
    // A full bar isn't enough: with the copies at hand but level 4 of a required 5, the arrow
    // stays hidden.
    this.arrow.active = progress === 1 && next !== null && item.level >= next.level;
  }

  private showDot(): void {
    this.red.active = this.item !== undefined && isWorthALook(this.item);
  }

  async onClick(): Promise<void> {
    const { technology, item } = this;
    if (!technology) return;
    // markSeen is true just for the first tap after a summon, so later taps push no message.
    if (item && markSeen(technology.ID)) {
      this.showDot();
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateBiochemDatas);
    }
    const page = await openPopup("prefab/BiochemTech");
    page?.initData(technology, item);
  }
}
