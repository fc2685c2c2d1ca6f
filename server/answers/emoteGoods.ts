/*
 * Sells a few emotes a day out of those the player doesn't own yet. The offer is drawn when the
 * shop is shown or something is bought, whichever comes first, and is then kept for the day, so
 * places stay valid between the two requests. Ownership is read from the player's emotes and not
 * stored with the offer.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { draw } from "../draw";
import type { Player } from "../players/Player";
import { keepToday } from "../players/PlayerData";
import { stock } from "../players/shelves";

const { Succeed, Failed, AlreadyHoldEmotion, NonEmotion } = proto.Msg_BuyEmotionRsp.ErrorCode;

const FOR_SALE = [7, 8, 9, 10, 11, 12];
const EACH_DAY = 3;

/** Null until the player looks at them. */
const emotesToday = keepToday<{ emotesOffered: number[] | null }>({ emotesOffered: null });

function offeredTo(player: Player): number[] {
  const today = emotesToday(player);
  // An empty offer is kept as well, since only null leads to a new draw. Bought emotes stay in the
  // list and are shown as bought.
  today.emotesOffered ??= draw(
    FOR_SALE.filter((id) => !player.role.emotions.includes(id)),
    EACH_DAY,
  );
  return today.emotesOffered;
}

stock(proto.ShopGoodsType.Emotion, {
  show: (player) => ({
    emotionList: offeredTo(player).map(
      (emotionID) =>
        new proto.EmotionGoodsInfo({
          emotionID,
          bBought: player.role.emotions.includes(emotionID),
        }),
    ),
  }),
});

answer(Ptl.BuyEmotionReq, ({ goodsIdx, emotionID }, player) => {
  player.send(Ptl.BuyEmotionRsp, { result: buy(player, goodsIdx, emotionID), goodsIdx, emotionID });
});

function buy(player: Player, index: number, id: number): number {
  // An index beyond the offer gives undefined, which equals no id, so it is refused here too.
  if (offeredTo(player)[index] !== id) return NonEmotion;
  if (player.role.emotions.includes(id)) return AlreadyHoldEmotion;
  const { BuyEmotionGoodsPrice } = tab.Data.GetKeyValue_ConfigTable();
  if (!player.pay({ [proto.ConstItemID.CTI_Diamond]: BuyEmotionGoodsPrice })) return Failed;
  // It goes to the end, so the order that the player has chosen stays.
  player.role.emotions.push(id);
  return Succeed;
}
