/*
 * Keeps the visit rewards of the WeChat club: asks the server for the player's days, takes the
 * reward rows from the tables, sends claims and pops up what was won. Requests leave from here;
 * the answers come in by the inherited `setDays` and `countToday` or by `onClaimed`, which does
 * nothing until `days` has been set. The popup redraws on the local message that `push` sends.
 */
import { forEachAccount } from "@/Logic/Common/account/account";
import { HttpClient } from "@/Logic/Common/account/HttpClient";
import { RedDotType } from "@/Logic/Common/redDots/ReddotManager";
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ClubRewards } from "./ClubRewards";
import { type ClubRow, visitRows } from "./clubRows.rules";

export { ClubRewardStatus as GameClubRewardStatus } from "./ClubRewards";

const { Succeed } = proto.CommonErrorCode;
const { DailyVisit, TotalVisit } = proto.Msg_ReceiveGameClubVisitRewardReq.VistType;
const { VisitType_DailyVisit, VisitType_TotalVisit } = tab.VisitType;

/** Rewards for visits to the community page that WeChat offers the game. `messages.ts` takes the answers. */
class GameClubManager extends ClubRewards {
  /** To the players' guides there; empty until it is known. */
  openLink_gonglue = "";
  openLink_gameclub = "";

  protected readonly dot = RedDotType.GameClub_Red;

  isOpen(): boolean {
    return SdkManager.Instance.isWechat();
  }

  get daily(): ClubRow | undefined {
    return visitRows(VisitType_DailyVisit)[0];
  }

  get ladder(): readonly ClubRow[] {
    return visitRows(VisitType_TotalVisit);
  }

  /** What was claimed isn't listed any more. */
  override getList(): readonly ClubRow[] {
    // While `days` is unset, the test is true and no row drops out. With `receivedTotalReward` of
    // [1], the row for day 1 goes and the later ones move up.
    return super.getList().filter(({ day }) => !this.days?.receivedTotalReward.includes(day));
  }

  /** Where the links lead is the operator's to say. */
  getGameClubInfo(): void {
    if (!this.isOpen()) return;
    const path = "/ServerConfig/wxGameClubOpenLink.json";
    HttpClient.getInstance().GetV2("", path, `v=${Date.now()}`, (text) => this.readLinks(text));
  }

  private readLinks(text: string): void {
    try {
      // A link missing from the answer becomes "", and `layClubButton` then sends no `openlink`.
      // Text that can't be parsed throws before the assignment, so the two links change together
      // or not at all.
      const { openLink_gonglue = "", openLink_gameclub = "" } = JSON.parse(text);
      Object.assign(this, { openLink_gonglue, openLink_gameclub });
    } catch {
      // The links stay as they were.
    }
  }

  req_Msg_GetGameClubHomeReq(): void {
    if (this.isOpen()) Net.request(Ptl.GetGameClubHomeReq);
  }

  req_Msg_VisitGameClubReq(): void {
    Net.request(Ptl.VisitGameClubReq);
  }

  req_Msg_ReceiveGameClubVisitRewardReq(
    type: proto.Msg_ReceiveGameClubVisitRewardReq.VistType,
    curDay = 0,
  ): void {
    Net.requestOnce(Ptl.ReceiveGameClubVisitRewardReq, { type, curDay });
  }

  claim(day = 0): void {
    // Day 0 means the daily reward: `claim()` sends DailyVisit with 0, `claim(3)` sends TotalVisit
    // with 3.
    this.req_Msg_ReceiveGameClubVisitRewardReq(day ? TotalVisit : DailyVisit, day);
  }

  onClaimed(answer: proto.Msg_ReceiveGameClubVisitRewardRsp): void {
    if (!this.days) return;
    if (answer.result === Succeed) {
      this.noteClaim(answer.type === DailyVisit, answer.curDay);
      // The host's button would lie over the reward.
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_GameClub_Hide_Button);
      // The button comes back in the callback, not right after this call, since the reward is
      // still on the screen then.
      popRewardLayer_Ex(answer.awards, () =>
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_GameClub_Show_Button),
      );
    }
    this.tell();
  }

  protected push(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_GameClub_Info_Back);
  }
}

export let gameclub: GameClubManager;
// Importers see the new manager through the live binding. A copy kept in a variable would go on
// pointing to the old one.
forEachAccount(() => (gameclub = new GameClubManager()));
