import { MainMessage } from "@/Logic/Common/account/MainMessage";
import { cardpool } from "@/Logic/cardpool/CardPoolTables";
import { openInTurn } from "@/Logic/Main/openInTurn";
import { tab } from "@/Table/table_gen";
import { unpackType } from "./unpackType";

/** Offers the golden cards that the player may choose for free, if there are any left. */
export async function checkPushSelectCardBySelf(): Promise<void> {
  const isDue = () => MainMessage.Instance.PushSelectCardBySelfTimeLeft > 0;
  if (!isDue()) return;
  const picker = await openInTurn("prefab/UnpackRebateSelectCardLayer", {
    isDue,
    showAction: false,
  });
  const cards = cardpool.getCardPoolByQuality(tab.ItemQuality.ItemQuality_Golden);
  picker?.initData(cards, unpackType.BoxGoldCard);
}
