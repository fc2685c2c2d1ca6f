/*
 * Opens one or ten blind boxes for vouchers and gives the heroes drawn.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { drawPlace } from "../draw";
import { copiesOf, giveCards, qualityOf } from "../players/summonDraws";

const { Succeed, Failed } = proto.Msg_OpenBlindBoxRsp.ErrorCode;
const { CTI_BlindBoxVoucher } = proto.ConstItemID;

/** By quality: how likely each of the heroes shown is. So a box is worth its coin. */
const WEIGHTS = [40, 43, 24, 9];

answer(Ptl.OpenBlindBoxReq, ({ blindBoxId, openNum }, player) => {
  const box = tab.Data.BlindBoxTableByID.getValue(blindBoxId);
  const isOffered = openNum === 1 || openNum === 10;
  // Payment is tried last, so a wrong box or number costs nothing. Ten boxes at 3 vouchers each
  // take 30 at once, or fail together.
  if (!box || !isOffered || !player.pay({ [CTI_BlindBoxVoucher]: openNum * box.BlindBoxVoucher })) {
    player.send(Ptl.OpenBlindBoxRsp, { result: Failed });
    return;
  }
  // Entries of zero or below aren't heroes and must not take part in the draw.
  const heroes = box.CardId.filter((id) => id > 0);
  const weights = heroes.map((id) => WEIGHTS[qualityOf(id)] ?? 0);
  // Each draw uses the full list, so the same hero can come several times.
  const cards = Array.from({ length: openNum }, () => copiesOf(heroes[drawPlace(weights)] ?? 0));
  giveCards(player, cards);
  player.send(Ptl.OpenBlindBoxRsp, { result: Succeed, cards });
});
