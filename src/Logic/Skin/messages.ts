import { Role } from "@/Logic/Common/account/Role";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const [OWNED, WORN] = [0, 1];

export default function listen(): void {
  // Whoever closes the wardrobe before the answer has changed all the same.
  Net.listen(Ptl.PutOnCardSkinRsp, ({ result }) => {
    if (result !== proto.Msg_PutOnCardSkinRsp.ErrorCode.Successed) return;
    const { RoleData, RoleItemAtrr } = Role.Instance;
    for (const [skin, state] of RoleData.cardSkin) {
      const cardId = tab.Data.SkinTableByID.getValue(skin)?.CardID ?? 0;
      // The card itself has come before.
      const now = RoleItemAtrr.getItemByStaticID(cardId)?.skinId === skin ? WORN : OWNED;
      if (now === state) continue;
      Role.Instance.updateCardSkin(skin, now);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateSkinRed, cardId);
    }
  });
}
