/*
 * Lists, sells and switches the music that plays in a player's fights. What a player owns is kept
 * by musicOf; the chosen piece is in the role. Purchases don't start here: sell registers how many
 * of an offer are left, how to deliver it and how to refuse it, and the delivery code calls these
 * for goods of the music type.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { sell } from "../players/deliveries";
import { musicOf } from "../players/music";

const Purchase = proto.Msg_PushShopMusicBuyNotify.ErrorCode;
const Change = proto.Msg_ChangeMusicRsp.ErrorCode;
const { RewardType_Music } = tab.RewardType;

answer(Ptl.ShopMusicListReq, (_, player) =>
  player.send(Ptl.ShopMusicListRsp, { GoodsIDList: tab.Data.MusicShopTable.map(({ ID }) => ID) }),
);

answer(Ptl.OwnMusicListReq, (_, player) =>
  player.send(Ptl.OwnMusicListRsp, { MusicIDList: musicOf(player).music }),
);

answer(Ptl.ChangeMusicReq, ({ MusicID }, player) => {
  const isOwned = musicOf(player).music.includes(MusicID);
  if (isOwned) player.role.fightMusicId = MusicID;
  const result = isOwned ? Change.Succeed : Change.Unown;
  // The reply names the music now in force: after a refusal that is the earlier one, so the client
  // can go back to it.
  player.send(Ptl.ChangeMusicRsp, { result, MusicID: player.role.fightMusicId });
});

/**
 * The goods of a recharge point to a row of the music shop by its ID, which isn't the MusicID.
 * There may be no such row, so callers check.
 */
const offerOf = ({ GoodsID }: tab.RechargeTable) => tab.Data.MusicShopTableByID.getValue(GoodsID);

sell(tab.RechargeGoodsType.RechargeGoodsType_Music, {
  left(player, goods) {
    const offer = offerOf(goods);
    // Each piece can be bought once: 1 is left until the player owns it, then 0, and 0 as well for
    // goods without an offer.
    return offer && !musicOf(player).music.includes(offer.MusicID) ? 1 : 0;
  },

  deliver(player, goods) {
    const offer = offerOf(goods);
    if (!offer) return;
    const { MusicID, RewardId, RewardCount, RewardType } = offer;
    const awards = player.give(
      rewardsOf([MusicID, RewardId], [1, RewardCount], [RewardType_Music, RewardType]),
    );
    player.send(Ptl.PushShopMusicBuyNotify, { result: Purchase.Succeed, MusicID, awards });
  },

  refuse: (player) => player.send(Ptl.PushShopMusicBuyNotify, { result: Purchase.Failed }),
});
