/*
 * Shows the decks of the table on two tabs and, inside a host that offers it, a button to the
 * guides. `onLoad` only ties the list to `dataArr`; whoever opens the page has to call `setView`,
 * which sorts the rows, picks the first tab and loads the list. A change of tab then swaps the
 * array and reloads.
 */
import type { HostButton, Node, Prefab, Toggle } from "@/engine";
import { layClubButton } from "@/Logic/GameClub/clubButton";
import { gameclub } from "@/Logic/GameClub/GameClubManager";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { isSDK } from "@/Logic/Utils/SdkManager/channel";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { RecommendDeckInfoPfb } from "./RecommendDeckInfoPfb";

/** Ready-made decks, for duels and for fights side by side. */
export class RecommendPopNode extends PopLayer {
  togPvp!: Toggle;
  togPve!: Toggle;
  /** The host lays a button of its own over it. */
  btnGonglue!: Node;
  list_view!: InfiniteList;
  pfb_recommend_info_bar!: Prefab<RecommendDeckInfoPfb>;

  private pvpArr: tab.RecommendDeckTable[] = [];
  private pveArr: tab.RecommendDeckTable[] = [];
  private dataArr: readonly tab.RecommendDeckTable[] = [];
  private gameClubButton: HostButton | undefined;

  override onLoad(): void {
    this.node.on(
      "capture:touch-start",
      () => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCloseCopyDeck),
      this,
    );
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_RefreshRecommendLayer,
      () => this.list_view.Refresh(),
      this,
    );
    this.btnGonglue.active = false;
    // Passed as a function, since `dataArr` is replaced by another array when the tab changes.
    this.list_view.InitRows(() => this.dataArr, this.pfb_recommend_info_bar);
  }

  setView(): void {
    this.pvpArr = tab.Data.RecommendDeckTable.filter(({ Pvp }) => Pvp === 1);
    // Whatever isn't marked with 1, a missing value included, goes to the second tab.
    this.pveArr = tab.Data.RecommendDeckTable.filter(({ Pvp }) => Pvp !== 1);
    this.togPvp.checked = true;
    this.onTogEvent();
    this.createBtn();
  }

  onTogEvent(): void {
    this.dataArr = this.togPvp.checked ? this.pvpArr : this.pveArr;
    this.list_view.Reload();
  }

  private createBtn(): void {
    const { openLink_gonglue: link } = gameclub;
    // The node gives the place for the host's button, so both depend on the same conditions. A
    // second `setView` keeps the button that was already made.
    this.btnGonglue.active = isSDK() && link !== "";
    if (this.btnGonglue.active)
      this.gameClubButton ??= layClubButton(this.btnGonglue, "qvyxq_anniu_1", link);
  }

  /** However the page ends: the host draws the button over everything. */
  override onDestroy(): void {
    this.gameClubButton?.destroy();
  }
}
