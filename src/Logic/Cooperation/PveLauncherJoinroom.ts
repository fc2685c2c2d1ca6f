/*
 * Asks the server to let the player into a room by its number, then leaves the start of the fight
 * to the wait in RoomLayer. The two are linked by _canenterFight: onAnswered sets it from the
 * server's answer, and expects reads it when a fight start arrives. A start is therefore accepted
 * only after a successful answer.
 */
import type { EditBox } from "@/engine";
import {
  checkBanned,
  checkPveBeReported,
  ShowTips,
  ShowTipsOfCustomString,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { RoomLayer } from "./RoomLayer";

const { Succeed, OverTime, PveCountNotEnough, RaidEnergyNotEnough, RoleLevelNotEnough } =
  proto.Msg_AllianceFightAcceptRsp.ErrorCode;

const NO_SUCH_ROOM = "房间号不存在";

/**
 * Codes that are missing here are shown to the player by their number.
 */
const refusals: Partial<Record<proto.Msg_AllianceFightAcceptRsp.ErrorCode, string>> = {
  [OverTime]: NO_SUCH_ROOM,
  [PveCountNotEnough]: "次数不足",
  [RaidEnergyNotEnough]: "次数不足",
  [RoleLevelNotEnough]: "等级不足",
};

/** Joins the room of another player, who has told its number. */
export class PveLauncherJoinroom extends RoomLayer {
  edit_room!: EditBox;

  private _canenterFight = false;

  override onLoad(): void {
    Net.listen(Ptl.AllianceFightAcceptRsp, this.onAnswered, this);
  }

  protected expects(): boolean {
    // Asking has a side effect: a start that comes without an accepted request shows this tip.
    if (!this._canenterFight) ShowTipsOfCustomString(NO_SUCH_ROOM);
    return this._canenterFight;
  }

  onClick(): void {
    // checkBanned returns true when the deck may be used, in spite of its name.
    if (checkBanned()) this.join();
    else ShowTips("PveBanned");
  }

  protected join(): void {
    const text = this.edit_room.text.trim();
    // " 042 " becomes 42, while "12a", an empty text and sixteen digits become 0, which counts as
    // no number. Fifteen digits stay below 2^53, so Number keeps them exact.
    const roomID = /^\d{1,15}$/.test(text) ? Number(text) : 0;
    if (roomID === 0) {
      ShowTipsOfCustomString("房间号错误");
      return;
    }
    if (checkPveBeReported()) return;
    const channel = proto.ChatChannelType.WorldChannel;
    Net.requestOnce(Ptl.AllianceFightAcceptReq, { channel, roomID, type: this.fightType });
  }

  private onAnswered({ result }: proto.Msg_AllianceFightAcceptRsp): void {
    // Each answer replaces the last, so a refusal also withdraws an earlier permission.
    this._canenterFight = result === Succeed;
    if (result !== Succeed) ShowTipsOfCustomString(refusals[result] ?? `错误码${result}`);
  }
}
