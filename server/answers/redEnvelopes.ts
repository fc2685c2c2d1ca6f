/*
 * Sells red envelopes at weekends, opens them and keeps a log of wins. An envelope has no state
 * until deliver marks it as bought; opening then marks it as opened, and a bought one that stays
 * closed is turned into rewards by the round's left. Payments that come too late skip these states
 * and are opened straight into a mail. The log belongs to the world, so players share it.
 */
import { itemOf, loggedItem, OPENINGS, sumOf } from "@/Logic/RedEnvelope/payouts.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { login, newDay } from "../occasions";
import { sell } from "../players/deliveries";
import { isOpen } from "../players/gates";
import { sendMail } from "../players/mails";
import type { Player } from "../players/Player";
import { keepRound } from "../players/rounds";
import { isWeekend, today } from "../time";
import type { World } from "../World";

const { Failed } = proto.Msg_RedEnvelopeOpenRsp.ErrorCode;

const BOUGHT = 1;
const OPENED = 2;

type Envelope = tab.LimitActivityRedEnvelopeTable;

/** For each opening a row: all of the envelope's item, and equally likely. */
function drawBonuses(envelope: Envelope): number[] {
  const rows = tab.Data.LimitActivityRedEnvelopeConditionTable.filter(
    ({ ItemID }) => ItemID === itemOf(envelope),
  );
  // Gives row IDs, not amounts; sumOf makes the reward of them. With 4 rows a random 0.6 picks
  // index 2. Without rows the index is 0 and finds nothing, which throws.
  return Array.from({ length: OPENINGS }, () => {
    const row = rows[Math.floor(Math.random() * rows.length)];
    if (!row) throw new Error(`The envelope ${envelope.ID} is empty`);
    return row.ID;
  });
}

/**
 * Opens without touching the states or the log, for envelopes the player didn't open by hand.
 */
const openForPlayer = (envelope: Envelope): proto.RewardSimpleInfo =>
  sumOf(envelope, drawBonuses(envelope));

const title = "红包";

/** By envelope: whether it was bought or opened today. */
const envelopesOf = keepRound(
  "redEnvelopes",
  { states: {} as Record<number, number> },
  {
    title,
    now: today,
    left: (_player, { states }) =>
      tab.Data.LimitActivityRedEnvelopeTable.filter(({ ID }) => states[ID] === BOUGHT).map(
        openForPlayer,
      ),
  },
);

const isOn = (player: Player): boolean =>
  isWeekend(today()) && isOpen(player, tab.OpenFunctionName.OpenFunctionName_RedEnvelope);

const tellWhetherOn = (player: Player): void =>
  player.send(Ptl.RedEnvelopeChangePush, { open: isOn(player) });

login.on(tellWhetherOn);
// On Saturday yesterday was no weekend day, so the player hears that it is on; on Monday, that it
// is off.
newDay.on((player) => {
  // On Sunday they go on, with new ones.
  if (isOn(player) && isWeekend(today() - 1)) player.send(Ptl.RedEnvelopeZeroPush);
  else tellWhetherOn(player);
});

const logList = ({ envelopeWins }: World): proto.RedEnvelopeLog[] =>
  envelopeWins.last().map((win) => new proto.RedEnvelopeLog(win));

answer(Ptl.GetRedEnvelopeDataReq, (_message, player, world) => {
  if (!isOn(player)) {
    player.send(Ptl.GetRedEnvelopeDataRsp, { result: Failed });
    return;
  }
  const { states } = envelopesOf(player);
  // Object keys are strings, but the message's map is keyed by number: { 1: 2 } becomes 1 → 2.
  const giftData = new Map(Object.entries(states).map(([id, state]) => [Number(id), state]));
  player.send(Ptl.GetRedEnvelopeDataRsp, { giftData, logList: logList(world) });
});

answer(Ptl.RedEnvelopeOpenReq, ({ redId }, player, world) => {
  const envelope = tab.Data.LimitActivityRedEnvelopeTableByID.getValue(redId);
  const { states } = envelopesOf(player);
  if (!envelope || states[redId] !== BOUGHT) {
    player.send(Ptl.RedEnvelopeOpenRsp, { result: Failed, redId });
    return;
  }
  // Marked before anything is given, so a repeated request no longer finds it bought and fails.
  states[redId] = OPENED;
  const bonusId = drawBonuses(envelope);
  const won = sumOf(envelope, bonusId);
  player.give([won]);
  if (won.rewardId === loggedItem())
    world.envelopeWins.add({ name: player.role.name, bonus: won.rewardCount });
  // The log is read after the win was added. The single draws go along as bonusId, while the
  // player was given their sum.
  player.send(Ptl.RedEnvelopeOpenRsp, { redId, bonusId, logList: logList(world) });
});

const envelopeFor = ({ ID }: tab.RechargeTable): Envelope | undefined =>
  tab.Data.LimitActivityRedEnvelopeTable.find(({ RechargeID }) => RechargeID === ID);

sell(tab.RechargeGoodsType.RechargeGoodsType_RedEnvelope, {
  // One is left only while the envelope has no state: both bought and opened count as sold for the
  // day.
  left(player, goods) {
    const envelope = envelopeFor(goods);
    return envelope && isOn(player) && !envelopesOf(player).states[envelope.ID] ? 1 : 0;
  },

  round: today,

  // A late payment leaves today's states alone, so it doesn't use up today's envelope.
  deliver(player, goods, _count, _contents, isLate) {
    const envelope = envelopeFor(goods);
    if (!envelope) throw new Error(`There is no envelope for ${goods.ID}`);
    if (isLate) {
      const content = "这是你昨天购买的红包，我们替你打开了。";
      sendMail(player, { title, content, rewards: [openForPlayer(envelope)] });
      return;
    }
    envelopesOf(player).states[envelope.ID] = BOUGHT;
    player.send(Ptl.RedEnvelopeBuyRsp, { redId: envelope.ID });
  },

  refuse: (player) =>
    player.send(Ptl.RedEnvelopeBuyRsp, {
      result: proto.Msg_RedEnvelopeBuyRsp.ErrorCode.Failed,
    }),
});
