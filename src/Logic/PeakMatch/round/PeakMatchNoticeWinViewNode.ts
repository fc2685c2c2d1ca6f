import type { Label, Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { peakMatchManager } from "../peakMatchManager";

/** The player has won a round without a fight. */
export class PeakMatchNoticeWinViewNode extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  lbdes0!: Label;
  lbdes1!: Label;
  lbscore!: Label;
  /** Why: the opponent stayed away, or there was none. */
  node0!: Node;
  node1!: Node;

  /** The base info is that of the round. */
  setView(peakScore: number, { pkInfo }: proto.Msg_GetPeakMatchInfoRsp): void {
    const { id } = Role.Instance.RoleData;
    const opponent = pkInfo?.players.findLast(({ roleId }) => roleId !== id)?.name ?? "";
    this.node0.active = opponent !== "";
    this.node1.active = opponent === "";
    this.lbdes0.text = opponent;
    this.lbdes1.text = pkInfo ? peakMatchManager.getPosString2(pkInfo.topType) : "";
    this.lbscore.text = peakScore;
  }

  onBtnClose(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_PeakMatch_NoticeResoult);
    // The call to the next round may have closed with the others.
    peakMatchManager.callAgain();
  }
}
