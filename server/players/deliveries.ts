import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { deliverGradeGift } from "./gradeGifts";
import type { Player } from "./Player";

const { CTI_Diamond, CTI_Voucher } = proto.ConstItemID;
const { RechargeGoodsType_ShopDiamond, RechargeGoodsType_VocherGift, RechargeGoodsType_RankGift } =
  tab.RechargeGoodsType;

type Deliver = (player: Player, goods: tab.RechargeTable) => void;

/** How many diamonds or vouchers a yuan buys, and how many vouchers it takes in its place. */
export const PER_YUAN = 10;

/** How the player gets what was paid, by the kind of goods. Each feature adds its own. */
export const deliveries: Readonly<Partial<Record<tab.RechargeGoodsType, Deliver>>> = {
  [RechargeGoodsType_ShopDiamond]: (player, { Price }) =>
    player.add({ [CTI_Diamond]: PER_YUAN * Price }),
  [RechargeGoodsType_VocherGift]: (player, { Price }) =>
    player.add({ [CTI_Voucher]: PER_YUAN * Price }),
  [RechargeGoodsType_RankGift]: deliverGradeGift,
};
