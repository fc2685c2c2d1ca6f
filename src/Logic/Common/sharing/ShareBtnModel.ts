import { APP_HIDDEN, APP_SHOWN, Component, events, type Label, random } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { SharePointEventReported } from "@/Logic/Common/CommonInterface";
import { getCountText, getServerUtcTime, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import { ManagerShareType } from "./ManagerShareType";

const { SharedType_PullCard, SharedType_PVE, SharedType_PVP } = tab.SharedType;

/** What is shared, as the server's reports name it. */
const descriptions: Readonly<Partial<Record<tab.SharedType, string>>> = {
  [SharedType_PVP]: "pvp_share",
  [SharedType_PVE]: "pve_share",
  [SharedType_PullCard]: "pull_card_share",
};

/** Seconds away from the game in which something can have been shared. */
const SHARING_TAKES = 3;

/** Shares the game with friends, which brings diamonds once a day. Screens get it from the kit. */
export class ShareBtnModel extends Component {
  lbl_diamond_count!: Label;

  private _share_type = SharedType_PullCard;
  private _share_icon = "";
  private _share_title = "";
  /** The player has left to share, and isn't back yet. */
  private _bClickShareBtn = false;
  private _background_time = 0;

  override onLoad(): void {
    events.on(APP_HIDDEN, this.leave, this);
    events.on(APP_SHOWN, this.comeBack, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyWxShareResult, this.takeResult, this);
  }

  initData(type: tab.SharedType): void {
    this._share_type = type;
    const row = tab.Data.ShareTypeTableByType.getValue(type);
    if (!row) return;
    this.lbl_diamond_count.text = getCountText(row.DiamondCount);
    this._share_icon = row.IconPath;
    this._share_title = row.Title;
  }

  /** Shows the button if there is something to show off with, and anybody to see it. */
  offer(isWorth: boolean): void {
    this.node.active = isWorth && SdkManager.Instance.canShare();
  }

  onClickShare(): void {
    this._bClickShareBtn = true;
    Analytics.Instance.EventStart(CAEvtID.EventTracking, CAEvtName.ClickShareFirst);
    const type = this._share_type;
    const { id, name, level, createRoleUTC } = Role.Instance.RoleData;
    SdkManager.Instance.ShareToFriend(
      () => SharePointEventReported(type, descriptions[type] ?? ""),
      id,
      name,
      level,
      createRoleUTC,
      this._share_icon,
      this._share_title,
      "",
      tab.Data.ShareTypeTableByType.getValue(type)?.JumpUrl,
    );
  }

  private leave(): void {
    this._background_time = getServerUtcTime();
  }

  /** Most hosts don't tell whether anything was shared: the time away has to do. */
  private comeBack(): void {
    if (!this._bClickShareBtn || tellsResult()) return;
    this._bClickShareBtn = false;
    const isShared = getServerUtcTime() - this._background_time >= SHARING_TAKES;
    if (isShared) this.sendShareRewardMsg();
    else this.randomGeneratorTips();
  }

  private takeResult(code: number): void {
    if (!tellsResult()) return;
    if (code === 0) this.sendShareRewardMsg();
    else this.randomGeneratorTips();
  }

  sendShareRewardMsg(): void {
    const shareType = this._share_type;
    ManagerShareType.getInstance().saveShareState(shareType, true);
    Net.request(Ptl.AfterSharedRewardReq, { shareType });
    this.node.active = false;
  }

  /** Says in one way or another that nothing was shared. */
  randomGeneratorTips(): void {
    const id = Math.floor(random() * tab.Data.ShareResultTipsTable.length);
    const row = tab.Data.ShareResultTipsTableByID.getValue(id);
    if (row) ShowTipsOfCustomString(row.Tips);
  }
}

const tellsResult = (): boolean =>
  SdkManager.Instance.getChannelType() === tab.ChannelType.ChannelType_Tencent_youxuan;
