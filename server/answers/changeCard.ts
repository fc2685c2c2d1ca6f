/*
 * Exchanges copies of a card for random others of its quality at a machine, against a fee. The
 * machine is found from the card, and its row sets the fee, the chapter pass needed and the
 * changes allowed in a day. Changes used are kept for the day by machine, and both messages read
 * them through timesLeft.
 */
import { takesCard } from "@/Logic/ChangeCard/takesCard.rules";
import { cardsOfSeason } from "@/Logic/cardpool/cardsOfSeason.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { draw } from "../draw";
import { passesWonBy } from "../players/chapters";
import { isOpen } from "../players/gates";
import type { Player } from "../players/Player";
import { keepToday } from "../players/PlayerData";
import { itemReward } from "../players/rewards";

const { Succeed, Failed } = proto.CommonErrorCode;

/** By the machines' ids. */
const changesToday = keepToday<{ cardChanges: Record<number, number> }>({ cardChanges: {} });

const timesLeft = (player: Player, { ID, ChangeTimes }: tab.ChangeCardTable): number =>
  ChangeTimes - (changesToday(player).cardChanges[ID] ?? 0);

answer(Ptl.ChangeCardInfoReq, (_message, player) => {
  const left = tab.Data.ChangeCardTable.map(
    (machine) => [machine.ID, timesLeft(player, machine)] as const,
  );
  player.send(Ptl.ChangeCardInfoRsp, { changecardInfo: new Map(left) });
});

answer(Ptl.ChangeCardReq, ({ cardUID, cnt }, player) => {
  const awards = change(player, cardUID, cnt);
  player.send(Ptl.ChangeCardRsp, awards ? { result: Succeed, awards } : { result: Failed });
});

/** Takes copies of a card and gives as many others of its quality; null when it may not. */
function change(player: Player, id: string, count: number): proto.RewardSimpleInfo[] | null {
  const card = player.itemById(id);
  const machine = card && tab.Data.ChangeCardTable.find((row) => takesCard(row, card));
  if (!machine || !isOpen(player, tab.OpenFunctionName.OpenFunctionName_ChangeCard)) return null;
  const { ID, CardQuality, EachCardCostID, EachCardCostNum, OpenConditionPvePass } = machine;
  // A count of zero or less stops here, before it could enter the price as an empty or negative
  // amount.
  const isAllowed = count > 0 && count <= timesLeft(player, machine);
  if (!isAllowed || !passesWonBy(player).includes(OpenConditionPvePass)) return null;
  // Copies and fee are paid in one call: 2 changes at 25 each cost 2 copies and 50 of the fee's
  // item.
  const price = { [card.staticId]: count, [EachCardCostID]: count * EachCardCostNum };
  const others = cardsOfSeason(player.role.rankData.fightId, CardQuality).filter(
    (other) => other !== card.staticId,
  );
  // An empty choice is noticed before paying, as there would be nothing to give in return.
  if (others.length === 0 || !player.pay(price)) return null;
  const { cardChanges } = changesToday(player);
  cardChanges[ID] = (cardChanges[ID] ?? 0) + count;
  // Each copy has its own draw of one card, and flat joins the results into a single list.
  const drawn = Array.from({ length: count }, () => draw(others, 1)).flat();
  return player.give(drawn.map((other) => itemReward(other, 1)));
}
