/*
 * Names the round that takes bets and, on a tap, leads to the tournament popup through two local
 * messages.
 */
import type { Label } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { peakMatchManager } from "../peakMatchManager";
import { rounds } from "../rounds";

const stages = { outTime: "淘汰赛", championTime: "冠军赛" } as const;

/** Tells that a round takes bets. */
export class PeakMatchBetTipNode extends PopLayer {
  lbcontent!: Label;

  setView(round: proto.PeakMatchTopType): void {
    // A round without an entry in `rounds` goes without the stage's name and keeps only its own.
    const stage = rounds[round]?.stage;
    const what = peakMatchManager.getPosString1(round) + (stage ? stages[stage] : "");
    this.lbcontent.text = `巅峰赛${what}已开启，快去竞猜支持`;
  }

  onClickSure(): void {
    // The message to close goes first; sent last, it could reach the popup that the other one asks
    // for.
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AutoShow_PeakMatchView);
  }
}
