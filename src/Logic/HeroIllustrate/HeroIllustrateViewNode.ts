/*
 * Lists the open entries of the collection and scrolls to the one whose sign is most pressing.
 * onLoad ties the list to the data, start fills it, and the sort button fills it again. When the
 * view hides, the listed entries are marked as seen and the red dots are checked anew.
 */
import type { Label, Prefab, Sprite } from "@/engine";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";
import type { HeroIllustrateItem_new } from "./HeroIllustrateItem_new";
import { heroIllustrateManager } from "./HeroIllustrateManager";
import { HeroIllustrate_getOpenItem } from "./HeroIllustrateUtil";

/** The open entries of the hero collection. */
export class HeroIllustrateViewNode extends PopLayer {
  readonly titlePath = "HeroIllustrate/yxtj_biaoti";

  qv_titlebg!: Sprite;
  scrollView!: InfiniteList;
  m_cell_prefab!: Prefab<HeroIllustrateItem_new>;
  lbsort!: Label;

  private data: tab.HeroIllustrateTable[] = [];

  override onLoad(): void {
    // A function rather than the array itself, because showAll replaces `data` and the list would
    // otherwise keep the empty first one.
    this.scrollView.InitRows(() => this.data, this.m_cell_prefab);
    this.qv_titlebg.setTexture(this.titlePath);
  }

  override start(): void {
    this.showAll();
    // Clears the dot for new entries as a whole; a single entry stays new until its details are
    // opened.
    ReddotManager.getInstance().UpdateRedDot(RedDotType.HeroIllustrate_NewItem_Red, false);
    this.qv_LoadDir("HeroIllustrate/banner2");
    this.qv_LoadDir("HeroIllustrate/giftButtpns");
    this.qv_Load(this.titlePath);
  }

  onBtnSort(): void {
    this.showAll();
  }

  private showAll(): void {
    this.lbsort.text = heroIllustrateManager.getSortBtnStr();
    this.data = HeroIllustrate_getOpenItem();
    this.scrollView.Reload();
    // The index counts among the open entries in table order, the same list that `data` was just
    // filled with. 0 stands for the first entry or for no sign, and needs no scrolling.
    const target = heroIllustrateManager.sortArr();
    if (target !== 0) this.scrollView.ScrollToCell(target, 0.5);
  }

  /** What the player has seen no longer calls from the lobby. */
  override hideNotifyLocalMsg(): void {
    // Quiets just the hint at level-ups: isRed looks for unclaimed rewards and new entries first,
    // so those still count.
    for (const { ID } of this.data) heroIllustrateManager.setHasShowItem(ID);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroIllustrate_CheckRed);
  }
}
