/*
 * Answers the requests to draw technologies for crystals and to raise their level or star. A draw
 * picks a quality by weight, then one of the technologies of that quality. For growth, the
 * player's item is looked up and checked, the price is paid, and the item is changed and passed to
 * updateItems before the result is sent. A level and a star are never possible at the same time,
 * as waitsForStar blocks the one and is required for the other.
 */
import { nextLevel, nextStar, waitsForStar } from "@/Logic/Technology/technology.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { draw, drawPlace } from "../draw";
import { isOpen } from "../players/gates";
import type { Player } from "../players/Player";
import { itemReward } from "../players/rewards";

const { CTI_Gold, CTI_BiochemicalLvUpItem, CTI_SummonBiochemical } = proto.ConstItemID;
const { OpenFunctionName_Biochemical, OpenFunctionName_BiochemicalLottery } = tab.OpenFunctionName;
const { Successed, Failed, NotEnough } = proto.Msg_BiochemicalLevelUpRsp.ErrorCode;

// --- Summons ---

/** By quality; the last is the weight of materials. */
const WEIGHTS = [40, 22, 10, 3, 25];
/**
 * One object shared by all draws that end in materials, so it must not be changed.
 */
const materials = itemReward(CTI_BiochemicalLvUpItem, 20);

answer(Ptl.BiochemicalSummonReq, ({ summonCount }, player) => {
  // These codes belong to the summon and hide the Failed of the level-up above.
  const { Succeed, Failed, NoMoney } = proto.Msg_BiochemicalSummonRsp.ErrorCode;
  const isOffered = summonCount === 1 || summonCount === 10;
  if (!isOffered || !isOpen(player, OpenFunctionName_BiochemicalLottery))
    player.send(Ptl.BiochemicalSummonRsp, { result: Failed, summonCount });
  else if (!player.pay({ [CTI_SummonBiochemical]: summonCount }))
    player.send(Ptl.BiochemicalSummonRsp, { result: NoMoney, summonCount });
  else {
    // All are given in one go, and the answer carries what give returns.
    const rewards = player.give(Array.from({ length: summonCount }, summon));
    player.send(Ptl.BiochemicalSummonRsp, { result: Succeed, rewards, summonCount });
  }
});

function summon(): proto.RewardSimpleInfo {
  const quality = drawPlace(WEIGHTS);
  const technologies = tab.Data.BiochemicalTable.filter(
    ({ ID }) => tab.Data.ItemTableByID.getValue(ID)?.Quality === quality,
  );
  const [technology] = draw(technologies, 1);
  // No technology has the quality of the last place, so that draw ends here, as would one of a
  // quality without technologies.
  if (!technology) return materials;
  const rewardType = tab.RewardType.RewardType_Biochemical;
  return new proto.RewardSimpleInfo({ rewardType, rewardId: technology.ID, rewardCount: 1 });
}

// --- Growth ---

answer(Ptl.BiochemicalLevelUpReq, ({ techUuid }, player) => {
  player.send(Ptl.BiochemicalLevelUpRsp, { result: levelUp(player, techUuid), techUuid });
});

answer(Ptl.BiochemicalStarUpReq, ({ techUuid }, player) => {
  player.send(Ptl.BiochemicalStarUpRsp, { result: starUp(player, techUuid), techUuid });
});

function levelUp(player: Player, uuid: string): proto.Msg_BiochemicalLevelUpRsp.ErrorCode {
  const item = technologyOf(player, uuid);
  const cost = item && nextLevel(item);
  // Also ends here if there is no next level.
  if (!item || !cost || waitsForStar(item)) return Failed;
  const price = { [CTI_BiochemicalLvUpItem]: cost.materials, [CTI_Gold]: cost.gold };
  // The price is that of the current level, so it is worked out and paid before the level rises.
  if (!player.pay(price)) return NotEnough;
  item.level++;
  player.updateItems(item);
  return Successed;
}

function starUp(player: Player, uuid: string): proto.Msg_BiochemicalLevelUpRsp.ErrorCode {
  const item = technologyOf(player, uuid);
  const next = item && nextStar(item);
  if (!item || !next || !waitsForStar(item)) return Failed;
  // The copies are paid from the same item that gets the star.
  if (!player.pay({ [item.staticId]: next.copies, [CTI_Gold]: next.gold })) return NotEnough;
  item.star = next.star;
  player.updateItems(item);
  return Successed;
}

/** Cards and others have levels, too. */
function technologyOf(player: Player, uuid: string): proto.ItemData | undefined {
  const item = player.itemById(uuid);
  // Without an item the id is undefined and matches nothing, so an unknown uuid gives undefined,
  // just like a card or a closed function.
  const isTechnology = tab.Data.BiochemicalTable.some(({ ID }) => ID === item?.staticId);
  return isTechnology && isOpen(player, OpenFunctionName_Biochemical) ? item : undefined;
}
