import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { now } from "../time";

const { NoReady, Already, GiveUp } = proto.PeakMatchPlayerStatus;
const Ready = proto.Msg_PeakMatchReadyRsp.ErrorCode;
const GivenUp = proto.Msg_PeakMatchGiveUpRsp.ErrorCode;

answer(Ptl.GetPeakMatchInfoReq, (_message, player, { tournament }) => {
  player.send(Ptl.GetPeakMatchInfoRsp, tournament.infoFor(player));
});

answer(Ptl.PeakMatchReadyReq, ({ cancel, pkId }, player, { tournament }) => {
  const duel = tournament.duelOf(player);
  if (duel?.pairing.id !== pkId) {
    player.send(Ptl.PeakMatchReadyRsp, { result: Ready.Failed });
    return;
  }
  const wait = duel.start - now();
  const isInTime =
    wait > 0 && wait <= 60 * tab.Data.GetKeyValue_ConfigTable().PeakMatchFightBefore10;
  if (isInTime) duel.status = cancel ? NoReady : Already;
  const { status } = duel;
  player.send(Ptl.PeakMatchReadyRsp, {
    result: isInTime ? Ready.Succeed : Ready.WrongTime,
    status,
  });
});

answer(Ptl.PeakMatchGiveUpReq, ({ pkId }, player, { tournament }) => {
  const duel = tournament.duelOf(player);
  if (duel?.pairing.id !== pkId) {
    player.send(Ptl.PeakMatchGiveUpRsp, { result: GivenUp.Failed });
    return;
  }
  duel.status = GiveUp;
  player.send(Ptl.PeakMatchGiveUpRsp, { result: GivenUp.Succeed, status: GiveUp });
});
