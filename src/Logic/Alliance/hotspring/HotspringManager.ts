/*
 * Holds what the server last told of the hot spring and answers the views' questions about it. The
 * home answer replaces AllianceHotspringData whole; after that, apply patches it with pushes, as
 * long as the player is looking. Each patch first changes the data and then sends a local message,
 * because the views read the new state from here. Whoever opens the page must therefore set the
 * status first and ask for the home data next.
 */
import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getLocalData, getServerUtcTime, setLocalData } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

type Pool = proto.AllianceHotspringType;
type Bather = proto.AllianceHotspringInfo;

const { NormalAllianceHotspring, SpeicalAllianceHotspring } = proto.AllianceHotspringType;

/** Who bathes in the alliance's hot spring, and what has been left there. */
export class HotspringManager {
  static readonly getInstance = ofAccount(() => new HotspringManager());

  /**
   * It begins as an empty message, since the getters are used before an answer has come. Each home
   * answer puts a new object here, so don't hold on to its lists.
   */
  AllianceHotspringData = new proto.Msg_AllianceHotspringHomeRsp();
  /** The player looks at it; only then do they hear what happens there. */
  inAllianceHot = false;

  /**
   * Entering only raises the flag; asking for the data is left to the caller. Leaving empties the
   * pools on the screen but keeps the data here until the next home answer.
   */
  setAllianceHotStatus(inHot: boolean): void {
    this.inAllianceHot = inHot;
    if (!inHot) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AllianceHotspring_RemoveAllPlayers);
  }

  req_Msg_AllianceHotspringHomeReq(): void {
    Net.request(Ptl.AllianceHotspringHomeReq, { WantHotspringInfo: true });
  }

  /** Once it is paid for, the server puts the player into the water. */
  toSpecial(): void {
    const { AllianceSpeicalHotspringRechargeID } = tab.Data.GetKeyValue_ConfigTable();
    SdkManager.Instance.sendPayStartMsg(AllianceSpeicalHotspringRechargeID);
  }

  // --- What is there ---

  getHotLessNum(pool: Pool): number {
    const { normalCount, speicalCount } = this.AllianceHotspringData;
    // Baths still left today, not baths taken. A pool that isn't the normal one counts as special.
    return pool === NormalAllianceHotspring ? normalCount : speicalCount;
  }

  /**
   * Hands out the live list, not a copy: changeMember pushes into it and splices it.
   */
  getAllianceHotspringPlayersByType(pool: Pool): Bather[] {
    const { normal, speical } = this.AllianceHotspringData;
    return pool === NormalAllianceHotspring ? normal : speical;
  }

  getHotspringPlayerByUid(id: string, pool: Pool): Bather | undefined {
    return this.getAllianceHotspringPlayersByType(pool).find(({ roleid }) => roleid === id);
  }

  /** Null while the player is dry. */
  get ownPool(): Pool | null {
    // The result is compared with null rather than tested for truth, here and in
    // getSelfHotspringInfo, so that a pool whose enum value is 0 would still count as a pool.
    const pools = [NormalAllianceHotspring, SpeicalAllianceHotspring];
    return pools.find((pool) => this.getHotspringPlayerByUid(Role.Instance.ID, pool)) ?? null;
  }

  getSelfHotspringInfo(): Bather | undefined {
    const { ownPool } = this;
    return ownPool === null ? undefined : this.getHotspringPlayerByUid(Role.Instance.ID, ownPool);
  }

  /** Those that are still to be opened by the player come first. */
  getAllianceHotspringBoxList(): proto.AllianceHotspringBoxInfo[] {
    const { AllianceEveryBoxGetMaxCount } = tab.Data.GetKeyValue_ConfigTable();
    const isOpened = ({ roleidList }: proto.AllianceHotspringBoxInfo) =>
      roleidList.includes(Role.Instance.ID);
    // filter makes a new array, so sorting leaves boxList in its order. An opened box weighs 1 and
    // an unopened one 0: opened, new, opened becomes new, opened, opened. Boxes opened by as many
    // players as allowed drop out, whoever they were.
    return this.AllianceHotspringData.boxList
      .filter(({ roleidList }) => roleidList.length < AllianceEveryBoxGetMaxCount)
      .sort((one, other) => Number(isOpened(one)) - Number(isOpened(other)));
  }

  // --- What changes ---

  apply({ type, MemberInfo, BoxInfo }: proto.Msg_PushAllianceStatus): void {
    const { Member, Move, Box } = proto.Msg_PushAllianceStatus.PushType;
    // What is dropped here isn't caught up later, so the data grows stale until the next home
    // answer.
    if (!this.inAllianceHot) return;
    if (type === Member && MemberInfo) this.changeMember(MemberInfo);
    else if (type === Move && MemberInfo) this.moveMember(MemberInfo.info);
    else if (type === Box && BoxInfo) this.changeBox(BoxInfo);
  }

  /**
   * An action other than Enter is handled as leaving.
   */
  private changeMember({ actType, hotspringType, info }: proto.AllianceHotspringMemberInfo): void {
    const bathers = this.getAllianceHotspringPlayersByType(hotspringType);
    const known = bathers.findIndex(({ roleid }) => roleid === info.roleid);
    if (actType === proto.AllianceHotspringMemberInfo.ActionType.Enter) {
      // The home answer may already list this bather; a second entry would also put a second
      // figure into the pool.
      if (known >= 0) return;
      bathers.push(info);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AllianceHotspring_AddToPool, {
        info,
        poolType: hotspringType,
      });
      return;
    }
    // Without the check, an unknown id would give splice(-1, 1) and take out the last bather
    // instead.
    if (known >= 0) bathers.splice(known, 1);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AllianceHotspring_RemoveFromPool, info.roleid);
    // Comes after the splice, so the player already counts as dry and an ended bath no longer
    // lights the mark.
    if (info.roleid === Role.Instance.ID) this.checkHotspringRed();
  }

  private moveMember({ roleid: uid, posX, posY }: Bather): void {
    // The pool isn't taken from the push, so both are searched; a move of someone unknown is
    // ignored.
    for (const poolType of [NormalAllianceHotspring, SpeicalAllianceHotspring]) {
      const bather = this.getHotspringPlayerByUid(uid, poolType);
      if (!bather) continue;
      // Only the place is copied, which keeps the end time and the rest. It must be written before
      // the message, which carries no position.
      Object.assign(bather, { posX, posY });
      const moved = { uid, poolType };
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AllianceHotspring_MovePostion, moved);
      return;
    }
  }

  private changeBox(info: proto.AllianceHotspringBoxInfo): void {
    const { boxList } = this.AllianceHotspringData;
    const known = boxList.find(({ uuid }) => uuid === info.uuid);
    // For a known box only the openers change; its place in the list stays.
    if (known) known.roleidList = info.roleidList;
    else boxList.push(info);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AllianceHotspring_RefreshRewardList);
  }

  /** A free bath is left today, or the player's own is over. */
  checkHotspringRed(): void {
    // Who is dry gets an endless bath, so the second condition can't hold for them. With no free
    // bath left and an end time of 500, the mark lights from server time 500 on.
    const end = this.getSelfHotspringInfo()?.endTime ?? Number.POSITIVE_INFINITY;
    const isDue = this.AllianceHotspringData.normalCount > 0 || end <= getServerUtcTime();
    ReddotManager.getInstance().UpdateRedDot(RedDotType.Hotspring_Free_Red, isDue);
  }

  // --- Names over the bathers ---

  private get nameKey(): string {
    // The player's id is in the key, so each player on a device has a setting of their own.
    return `${Role.Instance.ID}_allianceHotspringName`;
  }

  getNameStatus(): boolean {
    // Names are shown until somebody turns them off: a value that was never stored isn't "false".
    return getLocalData(this.nameKey) !== "false";
  }

  setNameStatus(shown: boolean): void {
    setLocalData(this.nameKey, String(shown));
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AllianceHotspring_NameStatus);
  }
}
