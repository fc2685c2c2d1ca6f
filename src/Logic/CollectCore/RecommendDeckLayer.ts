/*
 * Fills the core tab's list and keeps its filter and order. initData takes the wanted filter from
 * collectCoreManager, setList fetches the cards and splits off those that can grow, and handArr
 * sorts them, finds where each group begins and reloads the list, whose rows are made by
 * getCellData. A new filter starts again at setList, while turning the level order needs only
 * handArr. The group counts go back to collectCoreManager, where the rows' titles read them.
 */
import { Component, type Label, type Node, type Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import {
  CoreUpgradeItemType,
  type CoreUpgradeListItem,
  type CoreUpgradeRow,
} from "./CoreUpgradeListItem";
import { collectCoreManager, SortType_Quality } from "./collectCoreManager";
import { goCollectCores } from "./goCollectCores";

const { ItemQuality } = tab;
const { comon, First_Devil, First_Own, First_Unown } = CoreUpgradeItemType;

/** By `SortType_Quality`. */
const filters: readonly { name: string; quality?: tab.ItemQuality }[] = [
  { name: "全部" },
  { name: "传说", quality: ItemQuality.ItemQuality_Golden },
  { name: "史诗", quality: ItemQuality.ItemQuality_Violet },
  { name: "稀有", quality: ItemQuality.ItemQuality_Blue },
  { name: "普通", quality: ItemQuality.ItemQuality_White },
];

const levelOf = (cardId: number) => Role.Instance.RoleItemAtrr.getCardLevel(cardId);
const isLord = (cardId: number) =>
  tab.Data.CardTableByID.getValue(cardId)?.Type === tab.CardType.CardType_Lord;

/** The deck page's tab of cores: each card with its own, and first those that can grow. */
export class RecommendDeckLayer extends Component {
  list_view!: InfiniteList;
  itemPrefab!: Prefab<CoreUpgradeListItem>;
  titledPrefab!: Prefab<CoreUpgradeListItem>;
  buttonLabel!: Label;
  /** Points down while the highest level comes first. */
  kz_anniu_djsj!: Node;

  private sortType_Quality = SortType_Quality.all;
  private highestFirst = true;
  /**
   * Both parts as sortArray gave them, kept so that onBtnLevel can turn the order without fetching
   * the cards again.
   */
  private arr_upgrade: readonly number[] = [];
  private arr_normal: readonly number[] = [];
  private dataArr: readonly number[] = [];
  /**
   * Where each group begins in dataArr; handArr sets these together with it, and they hold for
   * that array only.
   */
  private idx_devil = -1;
  private idx_own = -1;
  private idx_unown = -1;

  override onLoad(): void {
    // A function rather than an array, since handArr puts a new dataArr in place each time. An
    // index without a card yields no row.
    this.list_view.InitRows(
      () => this.dataArr.flatMap((_, i) => this.getCellData(i) ?? []),
      ({ itemType }: CoreUpgradeRow) => (itemType === comon ? this.itemPrefab : this.titledPrefab),
    );
    this.node.on(
      "capture:touch-start",
      () => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCloseCopyDeck),
      this,
    );
    // The card is looked up only when the delay is over, so in the list as it is by then.
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_DeckLayer_CoreUpgrade_ScrollToIdx,
      (cardId) => this.scheduleOnce(() => this.scrollToCard(cardId), 1),
      this,
    );
  }

  initData(): void {
    this.sortType_Quality = collectCoreManager.showQuality;
    // The wish counts once; the next opening without a new one starts at golden.
    collectCoreManager.showQuality = SortType_Quality.golden;
    this.highestFirst = true;
    this.setList();
  }

  destroyPage(): void {
    this.dataArr = [];
  }

  private setList(): void {
    // The enum value is the index here, so filters must keep the order of SortType_Quality. An
    // entry without a quality lets all cards through.
    const { name = "", quality } = filters[this.sortType_Quality] ?? {};
    this.buttonLabel.text = name;
    const cards = collectCoreManager.getCardByQuality(quality === undefined, quality);
    const { arr_upgrade, arr_normal } = collectCoreManager.sortArray(cards);
    this.arr_upgrade = arr_upgrade;
    this.arr_normal = arr_normal;
    this.handArr();
  }

  /** By level, those that can grow before the others; then in groups. */
  private handArr(): void {
    this.kz_anniu_djsj.angle = this.highestFirst ? 0 : 180;
    const sign = this.highestFirst ? -1 : 1;
    // Each part is sorted alone and then joined: levels 3 and 5 that can grow, with a 9 that
    // can't, give 5, 3, 9 when the highest comes first. Sorting is stable, so equal levels stay
    // with the rarest first. The copies keep the stored parts unchanged.
    const cards = [this.arr_upgrade, this.arr_normal].flatMap((part) =>
      [...part].sort((a, b) => sign * (levelOf(a) - levelOf(b))),
    );
    // Filtering keeps the order, so within each group the cards that can grow still lead.
    const lords = cards.filter(isLord);
    const heroes = cards.filter((card) => !isLord(card));
    const own = heroes.filter((card) => levelOf(card) > 0);
    const unown = heroes.filter((card) => levelOf(card) === 0);
    this.idx_devil = lords.length > 0 ? 0 : -1;
    this.idx_own = lords.length;
    // Empty groups aren't marked: with 2 lords, no own heroes and 3 missing ones, idx_own and
    // idx_unown are both 2. Without missing heroes this lies past the end and matches no row.
    this.idx_unown = lords.length + own.length;
    // The counts are set before Reload, because the titles read them when rows are drawn.
    collectCoreManager._devil_total_count = lords.length;
    collectCoreManager._devil_own_count = lords.filter((card) => levelOf(card) > 0).length;
    collectCoreManager._own_card_count = own.length;
    collectCoreManager._unown_card_count = unown.length;
    this.dataArr = [...lords, ...own, ...unown];
    this.list_view.Reload();
  }

  getCellData(index: number): CoreUpgradeRow | null {
    const cardID = this.dataArr[index];
    if (cardID === undefined) return null;
    // Tested before idx_own: where both are equal there are no own heroes, and the row must carry
    // the title of the missing ones.
    if (index === this.idx_unown) return { cardID, itemType: First_Unown };
    if (index === this.idx_devil) return { cardID, itemType: First_Devil };
    return { cardID, itemType: index === this.idx_own ? First_Own : comon };
  }

  private scrollToCard(cardId: number): void {
    // A card that the present filter leaves out isn't found, and the list stays where it is.
    const index = this.dataArr.indexOf(cardId);
    if (index >= 0) this.list_view.ScrollToCell(index);
  }

  onBtn(): void {
    // After the last filter, 4, comes 0 again, which shows all.
    this.sortType_Quality = (this.sortType_Quality + 1) % filters.length;
    this.setList();
  }

  onBtnLevel(): void {
    this.highestFirst = !this.highestFirst;
    this.handArr();
  }

  toCollectCore(): void {
    goCollectCores();
  }
}
