/*
 * Switches between the pages of the player's alliance and keeps their red dots wired. initData
 * picks the tab that the cache asks for, onSelectTog shows that page and has it load its content,
 * and refreshView passes later changes on to the current page alone. Pages share nothing but the
 * AlliancePage interface.
 */
import { Component, type Toggle } from "@/engine";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import { RedDotType, type WatchedRedDot } from "@/Logic/Common/redDots/RedDotType";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { AllianceDataCacheManager, NewAllianceTog } from "./AllianceDataCacheManager";
import { AllianceStudyManager } from "./study/AllianceStudyManager";

/** Asks for what it shows each time its tab is chosen. */
export interface AlliancePage extends Component {
  initInfo(): void;
  /** After something has changed in the alliance. */
  refreshView?(): void;
}

export interface AllianceTab {
  type: NewAllianceTog;
  toggle: Toggle;
  dot: RedDot;
  page: AlliancePage;
}

/** The player's alliance: one page of it at a time. */
export class NewAlliance_layer extends Component {
  /**
   * Has to be filled before onLoad, which connects the dots, and must not be empty when a tab is
   * selected.
   */
  tabs: AllianceTab[] = [];

  current: AllianceTab | null = null;

  override onLoad(): void {
    for (const { type, dot } of this.tabs) dot.watch(...dots[type]);
    const { LocalMsg_Refresh_ApplyInfo, LocalMsg_UpdateAllianceBaseInfo } = LOCAL_MESSAGE;
    for (const change of [LocalMsg_Refresh_ApplyInfo, LocalMsg_UpdateAllianceBaseInfo] as const)
      Net.listenLoaclMessage(change, () => this.refreshView(), this);
    // Tasks lead to the hot spring, and to no other tab.
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_OpenAllianceTog,
      (type) => {
        if (type === NewAllianceTog.hotspring) this.onSelectTog(type);
      },
      this,
    );
  }

  initData(): void {
    AllianceStudyManager.getInstance().reqAllianceStudyExchange();
    const cache = AllianceDataCacheManager.getInstance();
    // Read before the next line resets it: a wish for a certain tab holds for one opening, and the
    // following one starts at the chat.
    const wanted = cache.showAllianceTog;
    cache.showAllianceTog = NewAllianceTog.chat;
    this.onSelectTog(wanted);
  }

  onSelectTog(type: NewAllianceTog): void {
    // A type without a tab falls back to the first one.
    this.current = this.tabs.find((tab) => tab.type === type) ?? this.tabs[0]!;
    for (const tab of this.tabs) {
      tab.toggle.checked = tab === this.current;
      // Must happen before initInfo: the chat page, for one, creates its chat there only if its
      // node is active in the tree.
      tab.page.node.active = tab === this.current;
    }
    this.current.page.initInfo();
  }

  refreshView(): void {
    // A hidden layer skips the change, and so does a page without refreshView.
    if (this.node.active) this.current?.page.refreshView?.();
  }
}

/** What each tab's dot tells of. */
const dots: Readonly<Record<NewAllianceTog, readonly WatchedRedDot[]>> = {
  [NewAllianceTog.chat]: [RedDotType.AllianceApplyInfo, RedDotType.NewAlliance_JuanXian_AD],
  [NewAllianceTog.players]: [],
  [NewAllianceTog.shop]: [RedDotType.AllianceShop_Free_Red],
  [NewAllianceTog.box]: [RedDotType.NewAllianceInnerMsg],
  [NewAllianceTog.hotspring]: [RedDotType.Hotspring_Free_Red],
  [NewAllianceTog.study]: [RedDotType.AllianceStudyRed],
};
