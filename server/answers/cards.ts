/*
 * Levels up a card for copies and gold. The rules shared with the client decide whether it is
 * possible and what it costs, and their button state becomes the result code. Only on success are
 * the card, the deed count, the gold and the experience changed.
 */
import { cardUpgrade, UpLvBtnState } from "@/Logic/Main/cardUpgrade.rules";
import { getCardGrowth } from "@/Logic/Utils/GameUtils/growth.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { countDeed } from "../players/deeds";

const { Succeed, OperatorFailed, MaxLevel, NotEnoughMoney, NotEnoughPiece } =
  proto.Msg_CardLevelUpRsp.ErrorCode;
const { CTI_Gold, CTI_RoleExp } = proto.ConstItemID;

const results = {
  [UpLvBtnState.CAN_UP_LEVEL]: Succeed,
  [UpLvBtnState.GOLD_NOT_ENOUGH]: NotEnoughMoney,
  [UpLvBtnState.PIECE_NOT_ENOUGH]: NotEnoughPiece,
  [UpLvBtnState.MAX_LEVEL]: MaxLevel,
};

answer(Ptl.CardLevelUpReq, ({ cardUuid }, player) => {
  const item = player.itemById(cardUuid);
  // An item that isn't a card counts as not found, and both end in OperatorFailed.
  const card = item && tab.Data.CardTableByID.containsKey(item.staticId) ? item : undefined;
  const upgrade = card && cardUpgrade(card, player.role.gold);
  const result = upgrade ? results[upgrade.state] : OperatorFailed;
  if (!card || !upgrade || result !== Succeed) {
    player.send(Ptl.CardLevelUpRsp, { result, cardUuid });
    return;
  }
  // Read before the level goes up, as the experience is listed under the level being left.
  const exp = getCardGrowth(card.staticId)?.exp[card.level] ?? 0;
  card.count -= upgrade.need;
  card.level++;
  countDeed(player, tab.TaskFinishType.TaskFinishType_CardLvUpCount);
  // The client shows the level-up from the answer on, and the card's new values last.
  player.send(Ptl.CardLevelUpRsp, { result, cardUuid, cardLevel: card.level });
  player.pay({ [CTI_Gold]: upgrade.cost });
  player.add({ [CTI_RoleExp]: exp });
  player.updateItems(card);
});
