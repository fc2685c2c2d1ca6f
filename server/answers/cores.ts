/*
 * Lets players draw cores for stones, choose one after enough draws, and activate and raise those
 * they have. The draws made so far decide which row of the stall table sets price and weights, and
 * together with the choices made they give the progress. Activating and raising both go through
 * usableCore, which ties a core to the level of its card. Payment is the last check in each case,
 * so a refusal leaves the player's things as they were.
 */
import { coreSteps, unlockLevelOf } from "@/Logic/CollectCore/core.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { drawPlace } from "../draw";
import { isOpen } from "../players/gates";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";

const { CTI_Gold, CTI_YuanShi } = proto.ConstItemID;
const { Succeed, OperatorFailed, MaxLevel, NotEnoughMoney, NotEnoughPiece } =
  proto.Msg_CoreLevelUpRsp.ErrorCode;

/** Both grow by every draw; a core of the player's choice uses up progress. */
const collectionOf = keep<{ coreDraws: number; corePicks: number }>({ coreDraws: 0, corePicks: 0 });

const progressOf = (player: Player): number => {
  const { coreDraws, corePicks } = collectionOf(player);
  // Derived and not stored: with 250 draws, one choice made and 100 needed for each, 150 remain.
  // Draws beyond the hundred aren't lost, and a choice doesn't lower the count that opens better
  // stalls.
  return coreDraws - corePicks * tab.Data.GetKeyValue_ConfigTable().SelectCoreMaxProgress;
};

answer(Ptl.CollectCoreInfoReq, (_message, player) => {
  player.send(Ptl.CollectCoreInfoRsp, {
    selectProgress: progressOf(player),
    exp: collectionOf(player).coreDraws,
  });
});

answer(Ptl.CollectCoreReq, ({ collectCount }, player) => {
  const { Succeed, Failed } = proto.Msg_CollectCoreRsp.ErrorCode;
  const collection = collectionOf(player);
  const { Collectcore_LeftCnt, Collectcore_RightCnt } = tab.Data.GetKeyValue_ConfigTable();
  // The count comes from the client; only the two configured sizes are accepted, which also keeps
  // out 0 and negative numbers.
  const isOffered = [Collectcore_LeftCnt, Collectcore_RightCnt].includes(collectCount);
  // Takes the last row whose threshold is reached, so the table must be sorted by TotalExp. With
  // thresholds of 0, 100 and 500, a player with 120 draws gets the second.
  const room = tab.Data.CollectCoreStallTable.findLast(
    ({ TotalExp }) => TotalExp <= collection.coreDraws,
  );
  const mayDraw = isOffered && isOpen(player, tab.OpenFunctionName.OpenFunctionName_CoreUpgrade);
  // The price is for one draw and is multiplied by the count. Paying stands last, so stones go
  // only if the other conditions hold.
  if (!room || !mayDraw || !player.pay({ [CTI_YuanShi]: collectCount * room.CostItemCount })) {
    player.send(Ptl.CollectCoreRsp, { result: Failed });
    return;
  }
  // The row was chosen before the draws, so all of them use the same weights even if they carry
  // the player past the next threshold.
  const drawn = Array.from({ length: collectCount }, () => draw(room.CoreWeight));
  // Copies of one core are added up, since an object holds a single number for each ID: A, A, B
  // becomes 2 of A and 1 of B. The answer still lists the three one by one.
  const copies: Record<number, number> = {};
  for (const { ID } of drawn) copies[ID] = (copies[ID] ?? 0) + 1;
  player.add(copies);
  collection.coreDraws += collectCount;
  player.send(Ptl.CollectCoreRsp, {
    result: Succeed,
    selectProgress: progressOf(player),
    exp: collection.coreDraws,
    items: drawn.map(({ ID }) => new proto.ItemData({ staticId: ID, count: 1 })),
  });
});

/** First the quality, by the weights; then any core of it. */
function draw(weights: readonly number[]): tab.CoreTable {
  const quality = drawPlace(weights);
  const cores = tab.Data.CoreTable.filter(({ CardID }) => qualityOf(CardID) === quality);
  // Each core of the quality is equally likely. An empty list gives undefined, which the next line
  // turns into an error that names the quality.
  const core = cores[Math.floor(Math.random() * cores.length)];
  if (!core) throw new Error(`No card of quality ${quality} has cores`);
  return core;
}

const qualityOf = (cardId: number) => tab.Data.ItemTableByID.getValue(cardId)?.Quality;

answer(Ptl.SelectCoreReq, ({ coreStaticId }, player) => {
  const { Succeed, Failed } = proto.Msg_SelectCoreRsp.ErrorCode;
  const core = tab.Data.CoreTableByID.getValue(coreStaticId);
  // Only a golden core of which the player already has a copy can be chosen.
  const isChoice =
    core && player.item(core.ID) && qualityOf(core.CardID) === tab.ItemQuality.ItemQuality_Golden;
  const isReady = progressOf(player) >= tab.Data.GetKeyValue_ConfigTable().SelectCoreMaxProgress;
  if (isChoice && isReady) {
    // Counting the choice is what takes the progress away; coreDraws stays as it is.
    collectionOf(player).corePicks++;
    player.add({ [core.ID]: 1 });
  }
  // Read after the change, so a success shows the lowered progress and a refusal the unchanged
  // one.
  player.send(Ptl.SelectCoreRsp, {
    result: isChoice && isReady ? Succeed : Failed,
    selectProgress: progressOf(player),
    coreStaticId,
  });
});

/** One that the player has, on a card whose level is high enough for it. */
function usableCore(player: Player, id: string): proto.ItemData | undefined {
  const item = player.itemById(id);
  // An item that isn't a core has no row here and ends as undefined, like an unknown id.
  const core = item && tab.Data.CoreTableByID.getValue(item.staticId);
  // A card that the player doesn't have counts as level 0, and the check below demands more than 0
  // even if a core needed no level.
  const cardLevel = (core && player.item(core.CardID)?.level) ?? 0;
  return core && cardLevel > 0 && cardLevel >= unlockLevelOf(core) ? item : undefined;
}

answer(Ptl.CoreActiveReq, ({ Uuid }, player) => {
  const { Succeed, Failed } = proto.Msg_CoreActiveRsp.ErrorCode;
  const core = usableCore(player, Uuid);
  // An active core is refused, so a repeated request changes nothing and sends no item update.
  const isNew = core !== undefined && !core.active;
  if (isNew) {
    core.active = true;
    player.updateItems(core);
  }
  player.send(Ptl.CoreActiveRsp, { result: isNew ? Succeed : Failed, Uuid });
});

answer(Ptl.CoreLevelUpReq, ({ coreUuid }, player) => {
  const core = usableCore(player, coreUuid);
  // A core that can't be used and one that isn't active yet get the same answer.
  const result = core?.active ? raise(player, core) : OperatorFailed;
  player.send(Ptl.CoreLevelUpRsp, { result, coreUuid });
});

function raise(player: Player, core: proto.ItemData): proto.Msg_CoreLevelUpRsp.ErrorCode {
  const cardId = tab.Data.CoreTableByID.getValue(core.staticId)?.CardID ?? 0;
  const steps = coreSteps(cardId);
  // The current level is the index of the next step's price: a core of level 1 reads Count[1] to
  // become level 2. Past the end of the list, or without steps for the card, there is no price and
  // the answer is MaxLevel.
  const [copies, gold] = [steps?.Count[core.level], steps?.GoldCount[core.level]];
  if (copies === undefined || gold === undefined) return MaxLevel;
  // The core itself isn't a spare copy.
  if (core.count - 1 < copies) return NotEnoughPiece;
  // Copies were checked before, so gold is taken only when the step will happen.
  if (!player.pay({ [CTI_Gold]: gold })) return NotEnoughMoney;
  // With 4 copies and a price of 3, one is left, which is the core itself; the check above keeps
  // the count from falling below 1.
  core.count -= copies;
  core.level++;
  player.updateItems(core);
  return Succeed;
}
