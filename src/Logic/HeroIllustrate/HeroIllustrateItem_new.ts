/*
 * Draws a collection entry as a list cell with banner, title, common level and sign. UpdateContent
 * may hand it one entry after another, so messages are matched against the entry it holds at that
 * moment. A tap opens the details popup and passes the entry on.
 */
import { addNode, type Label, type Node, Sprite } from "@/engine";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";
import { heroIllustrateManager } from "./HeroIllustrateManager";
import { HeroIllustrate_getCardLevels, visibleLevel } from "./HeroIllustrateUtil";
import type { RedNode } from "./RedNode";

/** An entry of the hero collection; a tap opens it. */
export class HeroIllustrateItem_new extends InfiniteCell<tab.HeroIllustrateTable> {
  banner!: Node;
  lbtitle!: Label;
  yxtj_xuanchuan_di!: Node;
  lblevel!: Label;
  redNode!: RedNode;

  private data: tab.HeroIllustrateTable | null = null;
  /** By entry: drawing a banner takes a while, so that each is kept. */
  private readonly qv_map = new Map<number, Node>();

  override onLoad(): void {
    const refreshMine = (id: number) => {
      if (id === this.data?.ID) this.refreshSign();
    };
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_HeroIllustrate_View, refreshMine, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Refresh_HeroIllustrate_item_Red,
      refreshMine,
      this,
    );
    // Comes without a check of the entry: the hero who rose may belong to this one, and reading
    // its levels again settles it.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Card_Level_Upgrade, this.refresh, this);
  }

  UpdateContent(entry: tab.HeroIllustrateTable): void {
    this.data = entry;
    this.lbtitle.text = entry.Title;
    this.refresh();
    this.showBanner(entry);
  }

  private refresh(): void {
    this.refreshSign();
    this.refreshLevel();
  }

  private refreshSign(): void {
    // With `false`, the sign for possible level-ups stays in the list even after the entry was
    // seen; setRed uses the default, so the red dot does drop it.
    if (this.data) this.redNode.setSign(heroIllustrateManager.isRed(this.data, false));
  }

  private refreshLevel(): void {
    if (!this.data) return;
    // The list is sorted, so its first level is the one all heroes have: 3, 5 and 9 give 3. A
    // missing hero counts as 0, which hides the strip.
    const [level = 0] = HeroIllustrate_getCardLevels(this.data);
    this.yxtj_xuanchuan_di.active = level !== 0;
    this.lblevel.text = `全英雄等级：${visibleLevel(this.data, level)}`;
  }

  private showBanner({ ID, bannerIcon2 }: tab.HeroIllustrateTable): void {
    if (!this.qv_map.has(ID)) {
      const picture = addNode(this.banner).add(Sprite);
      picture.setTexture(bannerIcon2);
      this.qv_map.set(ID, picture.node);
    }
    // Banners of earlier entries stay attached to the cell, so all but the current one must be
    // hidden.
    for (const [id, node] of this.qv_map) node.active = id === ID;
  }

  async onClick(): Promise<void> {
    // Kept before the wait, as the cell may hold another entry by the time the popup is open.
    const entry = this.data;
    const details = await openPopup("prefab/HeroIllustrateItem");
    if (entry) details?.setView(entry);
  }
}
