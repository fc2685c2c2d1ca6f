import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { openPopup } from "@/Logic/Utils/GameUtils/popups";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { JoinType } from "./alliance.rules";
import { AllianceStudyManager } from "./study/AllianceStudyManager";

const { AlliancePositionType_DeputyLeader } = tab.AlliancePositionType;

/** What the social page of the lobby shows. */
export enum AllianceType {
  alliance = 0,
  friend = 1,
  /** The list that leads to the others. */
  none = 2,
}

/** The tabs of the player's alliance. */
export enum NewAllianceTog {
  chat = 0,
  players = 1,
  shop = 2,
  box = 3,
  hotspring = 4,
  study = 5,
}

/** What the client knows of the player's alliance, and of others to choose from. */
export class AllianceDataCacheManager {
  static readonly getInstance = ofAccount(() => new AllianceDataCacheManager());

  /** What the social page opens with next time; `none` after that. */
  allianceType = AllianceType.none;
  /** The tab that the alliance's window opens with next time; `chat` after that. */
  showAllianceTog = NewAllianceTog.chat;
  /** Null without an alliance. */
  allianceInfo: proto.AllianceInfo | null = null;
  /** Whose members the list shows that is in front. */
  listing = "";
  /** Names by id of those whose applications the player has decided on. */
  readonly applicants = new Map<string, string>();

  private found: proto.AllianceSimpleInfo[] = [];
  /** Who considered the player before the last request to join. */
  private appliedBefore = "";

  // --- The player's own ---

  /** `false`: it is about another one. */
  take(info: proto.AllianceInfo): boolean {
    const isOwn = info.baseInfo.allianceID === Role.Instance.RoleData.allianceData.allianceID;
    if (isOwn) this.allianceInfo = info;
    return isOwn;
  }

  query(): void {
    const { allianceID } = Role.Instance.RoleData.allianceData;
    if (allianceID) Net.request(Ptl.QueryAllianceInfoReq, { allianceID });
  }

  /** All that its dots tell of. */
  askForNews(): void {
    if (!Role.Instance.isInAlliance) return;
    this.query();
    Net.request(Ptl.SyncRoleAllianceContributeInfoReq);
    Net.request(Ptl.GetAllianceBoxInfoReq);
    Net.request(Ptl.GetAllianceShopInfoReq);
    Net.request(Ptl.AllianceHotspringHomeReq, { WantHotspringInfo: true });
    AllianceStudyManager.getInstance().reqAllianceStudyInfo();
    AllianceStudyManager.getInstance().reqAllianceStudyExchange();
  }

  get isOwnListed(): boolean {
    const { allianceID } = Role.Instance.RoleData.allianceData;
    return allianceID !== "" && this.listing === allianceID;
  }

  checkInCurrentAlliance(): boolean {
    const { allianceID } = Role.Instance.RoleData.allianceData;
    return allianceID !== "" && this.allianceInfo?.baseInfo.allianceID === allianceID;
  }

  checkIsLeaderOrDeputyLeader(): boolean {
    const { PostRank } = Role.Instance.RoleData.allianceData;
    return PostRank > 0 && PostRank <= AlliancePositionType_DeputyLeader;
  }

  /** Somebody wants to join, and the player may decide. */
  JoinRed(): boolean {
    const applications = this.allianceInfo?.applyInfo.length ?? 0;
    return applications > 0 && this.checkInCurrentAlliance() && this.checkIsLeaderOrDeputyLeader();
  }

  // --- Joining ---

  /** Where officers are asked first, the player has to wait from now on. */
  askToJoin({ allianceID, joinType }: proto.AllianceBaseInfo): void {
    const { allianceData } = Role.Instance.RoleData;
    this.appliedBefore = allianceData.applyingAllianceID;
    if (joinType === JoinType.OnConfirmation) allianceData.applyingAllianceID = allianceID;
    Net.request(Ptl.JoinAllianceReq, { allianceID });
  }

  /** Refused at once: whoever else considers the player still does. */
  takeBackRequest(): void {
    Role.Instance.RoleData.allianceData.applyingAllianceID = this.appliedBefore;
  }

  // --- Recommended or found ones ---

  get allianceList(): readonly proto.AllianceSimpleInfo[] {
    return this.found;
  }

  setAllianceInfoList(list: readonly proto.AllianceSimpleInfo[]): void {
    this.found = list.toSorted((one, other) => other.score - one.score);
  }

  // --- Pop-ups ---

  showSearchAlliance(): void {
    openPopup("prefab/SearchAlliancePfb");
  }

  showCreateAlliance(): void {
    openPopup("prefab/CreateAlliancePfb");
  }

  async exitAlliance(): Promise<void> {
    await openPopup("prefab/ExitAllianceConfirmPopLayer");
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CloseAllianceDetailLayer);
  }

  async showAllianceDonate(): Promise<void> {
    await openPopup("prefab/NewAlliance_JuanXian");
  }
}
