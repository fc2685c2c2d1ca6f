/*
 * Changes the look of a card that the player owns. The request names card and skin; once both are
 * checked, the marks in `cardSkin` and the card itself change together.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import type { Player } from "../players/Player";

const { Successed, NoneCard, NoneSkin } = proto.Msg_PutOnCardSkinRsp.ErrorCode;

/** 0 is the card's own look. */
function mayWear({ role }: Player, cardId: number, skinId: number): boolean {
  if (skinId === 0) return true;
  const skin = tab.Data.SkinTableByID.getValue(skinId);
  // Owning a skin isn't enough, it must belong to this very card.
  return skin?.CardID === cardId && role.cardSkin.has(skinId);
}

answer(Ptl.PutOnCardSkinReq, ({ cardId, skinId }, player) => {
  const { cardSkin } = player.role;
  const card = tab.Data.CardTableByID.containsKey(cardId) ? player.item(cardId) : undefined;
  if (!card || !mayWear(player, cardId, skinId)) {
    player.send(Ptl.PutOnCardSkinRsp, { result: card ? NoneSkin : NoneCard });
    return;
  }
  // The old skin is marked 0 before the new one is marked 1. The other way round, putting on the
  // skin already worn would leave it at 0.
  if (card.skinId > 0) cardSkin.set(card.skinId, 0);
  if (skinId > 0) cardSkin.set(skinId, 1);
  card.skinId = skinId;
  player.updateItems(card);
  player.send(Ptl.PutOnCardSkinRsp, { result: Successed, skinId });
});
