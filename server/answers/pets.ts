/*
 * Lets a player choose a pet to show, raise its level with pet food, and buy new ones. The first
 * two find the pet among the player's items by its uuid, while a purchase comes through the hooks
 * given to `sell`.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { sell } from "../players/deliveries";
import type { Player } from "../players/Player";
import { itemReward } from "../players/rewards";

const { CTI_PetFood } = proto.ConstItemID;
const LevelUp = proto.Msg_PetLevelUpRsp.ErrorCode;

/**
 * An item that has no row in the pet table counts as no pet, so the uuid of something else the
 * player owns fails too.
 */
function petOf(player: Player, uuid: string): proto.ItemData | null {
  const item = player.itemById(uuid);
  return item && tab.Data.PetTableByID.containsKey(item.staticId) ? item : null;
}

answer(Ptl.SetPetReq, ({ UUID }, player) => {
  const { Succeed, Failed } = proto.CommonErrorCode;
  const pet = petOf(player, UUID);
  if (pet) player.role.petUUId = pet.id;
  // After a failure this still names the pet that was set before.
  player.send(Ptl.SetPetRsp, { result: pet ? Succeed : Failed, UUID: player.role.petUUId });
});

answer(Ptl.PetLevelUpReq, ({ petUuid }, player) => {
  const pet = petOf(player, petUuid);
  const result = pet ? levelUp(player, pet) : LevelUp.Failed;
  player.send(Ptl.PetLevelUpRsp, { result, petUuid, petLevel: pet?.level ?? 0 });
});

sell(tab.RechargeGoodsType.RechargeGoodsType_Pet, {
  // One can be bought while the player has none, so a pet already owned leaves 0.
  left: (player, { GoodsID }) => (player.item(GoodsID) ? 0 : 1),

  deliver(player, { GoodsID }) {
    const awards = player.give([itemReward(GoodsID, 1)]);
    player.send(Ptl.BuyPetNotify, { result: proto.CommonErrorCode.Succeed, awards });
  },

  refuse: (player) => player.send(Ptl.BuyPetNotify, { result: proto.CommonErrorCode.Failed }),
});

function levelUp(player: Player, pet: proto.ItemData): proto.Msg_PetLevelUpRsp.ErrorCode {
  // The row of the next level holds the price: a pet at level 4 pays the `Cost` of row 5. Without
  // such a row nothing is paid.
  const next = tab.Data.PetLevelTableByPetLv.getValue(pet.level + 1);
  if (!next) return LevelUp.MaxLevel;
  if (!player.pay({ [CTI_PetFood]: next.Cost })) return LevelUp.NotEnoughMoney;
  pet.level++;
  player.updateItems(pet);
  return LevelUp.Succeed;
}
