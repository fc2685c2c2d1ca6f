/*
 * Shows the alliance's messages in a list, under a head with name, score and member counts and
 * above a button to ask for a card. `onLoad` connects the list, a timer and the local messages;
 * `initData` then fills the head and leads to `load`, at once or after a delay. Only `load` sets
 * `isLoaded`, which lets the list see the message cache. The pause between requests isn't kept
 * here but worked out from the role's donate data whenever it is needed.
 */
import { Component, type Label, type Node, type Prefab, type Sprite } from "@/engine";
import type { AlliancePersonelChangeMsgBarPfb } from "@/Logic/Chat/cells/AlliancePersonelChangeMsgBarPfb";
import { Role } from "@/Logic/Common/account/Role";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getCutDownTimesString } from "@/Logic/Common/SeasonRankCommonFunc/countdown";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { getServerUtcTime, openPopup, ShowTips, setGray } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import {
  checkRedDotOfCanSupport,
  memberCountText,
  setAllianceBadge,
} from "../AllianceCommonInterface";
import { AllianceDataCacheManager } from "../AllianceDataCacheManager";
import { ManagerAllianceInnerMsg } from "../ManagerAllianceInnerMsg";
import type { ChatSupportPfb } from "./ChatSupportPfb";
import { parseSupportMsg } from "./requests";

/** Seconds until the list of a new page shows. */
const LOADING = 1;

/**
 * What happens in the alliance, with the members' requests for cards. The window with tabs has taken
 * its place; only a sample opens it.
 */
export class HaveAlliancePagePfb extends Component {
  spr_badge!: Sprite;
  lbl_name!: Label;
  lbl_score!: Label;
  lbl_member_count!: Label;
  lbl_online_count!: Label;
  spr_apply_reddot!: RedDot;
  list_view!: InfiniteList;
  lbl_loading!: Node;

  spr_support!: Sprite;
  spr_support_reddot!: RedDot;
  node_can_request!: Node;
  node_cannot_request!: Node;
  lbl_countdown!: Label;

  pfb_inner_msg!: Prefab<AlliancePersonelChangeMsgBarPfb>;
  pfb_self_support!: Prefab<ChatSupportPfb>;
  pfb_other_support!: Prefab<ChatSupportPfb>;

  /**
   * While it is false the list gets an empty array, so an update that comes early draws no rows.
   */
  private isLoaded = false;

  override onLoad(): void {
    this.spr_support_reddot.watch(RedDotType.AllianceSupport);
    this.spr_apply_reddot.watch(RedDotType.AllianceApplyInfo);
    this.list_view.InitRows<proto.ChatMsgData>(
      () => (this.isLoaded ? ManagerAllianceInnerMsg.getInstance().getLocalMsgCache() : []),
      (message) => this.templateOf(message),
    );
    // Once a second, so that the countdown runs and the button comes back by itself when the pause
    // is over.
    this.schedule(this.showSupportState, 1);
    const { LocalMsg_NotifyUpdateAllianceSupportCD, LocalMsg_NotifyUpdateAllianceViewList } =
      LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_NotifyUpdateAllianceSupportCD, this.showSupportState, this);
    Net.listenLoaclMessage(
      LocalMsg_NotifyUpdateAllianceViewList,
      (isLonger) => {
        // True is also sent when a full request has been taken out, so the rows are built anew.
        // False means that a row has changed in its place, and the list isn't scrolled.
        if (isLonger) this.showList();
        else this.list_view.Refresh();
      },
      this,
    );
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Refresh_ApplyInfo,
      () => {
        this.showMembers();
        this.list_view.Refresh();
      },
      this,
    );
  }

  private templateOf(message: proto.ChatMsgData) {
    const request = parseSupportMsg(message);
    // Whatever isn't a request for a card gets the plain bar.
    if (!request) return this.pfb_inner_msg;
    const isOwn = request.ApplicantID === Role.Instance.ID;
    return isOwn ? this.pfb_self_support : this.pfb_other_support;
  }

  /** `isNew`: it opens for the first time. */
  initData({ baseInfo, score }: proto.AllianceInfo, isNew: boolean): void {
    // Before the branch, so that the button is right at once, without waiting for the timer's
    // first tick.
    this.showSupportState();
    if (!isNew) {
      // A page that is shown again skips the wait and keeps the badge, name and score that it has.
      this.load();
      return;
    }
    this.lbl_loading.active = true;
    setAllianceBadge(this.spr_badge, baseInfo.icon);
    this.lbl_name.text = baseInfo.name;
    this.lbl_score.text = score;
    this.showMembers();
    ReddotManager.getInstance().UpdateRedDot(RedDotType.NewAllianceInnerMsg, false);
    checkRedDotOfCanSupport();
    this.scheduleOnce(this.load, LOADING);
  }

  /**
   * Counts the members of the cached alliance, not of the one given to `initData`, so that it can
   * run again when applications change. Without a cached alliance the labels keep their text.
   */
  private showMembers(): void {
    const { allianceInfo } = AllianceDataCacheManager.getInstance();
    if (!allianceInfo) return;
    const { baseInfo, memberInfo } = allianceInfo;
    this.lbl_member_count.text = memberCountText(memberInfo.length, baseInfo.level);
    this.lbl_online_count.text = memberInfo.filter(({ isOnline }) => isOnline).length;
  }

  /**
   * An arrow function, as it is handed to `scheduleOnce` by itself and still needs its `this`.
   */
  private readonly load = (): void => {
    this.isLoaded = true;
    this.lbl_loading.active = false;
    this.showList();
  };

  private showList(): void {
    this.list_view.Reload();
    this.list_view.scrollToBottom(0.1);
  }

  destroyPageData(): void {
    // The list has no rows again until `initData` leads to the next `load`.
    this.isLoaded = false;
    this.list_view.CleanCellPools();
  }

  // --- Asking for cards ---

  private get secondsLeft(): number {
    // A role without donate data counts as 0, which is long past, so it may ask at once. With a
    // time 3 seconds ahead the result is 3 and the button is blocked; from 0 downwards it is free.
    const next = Role.Instance.RoleData.donateData?.nextCardRequestTime ?? 0;
    return next - getServerUtcTime();
  }

  private readonly showSupportState = (): void => {
    // Read once, as the clock may move on between two reads; so exactly one of the two nodes is
    // active.
    const { secondsLeft } = this;
    this.node_can_request.active = secondsLeft <= 0;
    this.node_cannot_request.active = secondsLeft > 0;
    setGray(this.spr_support, secondsLeft > 0);
    this.lbl_countdown.text = getCutDownTimesString(secondsLeft, "0");
  };

  async onClickRequest(): Promise<void> {
    // The grey button still takes clicks, so that it can tell why nothing happens.
    if (this.secondsLeft > 0) {
      ShowTips("NotRequestSupport");
      return;
    }
    Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.ClickRequestSupport);
    const picker = await openPopup("prefab/AllianceSupportCardPfb");
    picker?.initData();
  }

  async onClickDetail(): Promise<void> {
    const detail = await openPopup("prefab/AllianceDetailPopLayer");
    detail?.initData(Role.Instance.RoleData.allianceData.allianceID);
  }
}
