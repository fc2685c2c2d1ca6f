/*
 * Builds two stacks in one panel, one for the special gift bags and one for the daily ones, each
 * with its own countdown. The lists stay empty here: the cell prefab is handed over, and GiftBags
 * creates as many cells as it needs. The daily stack ends with two ways to change the bags, by
 * advert or for diamonds.
 */
import { addPart, type Node } from "@/engine";
import { column } from "@/kit";
import { giftBagCell } from "../offers/offers.part";
import { GiftBags } from "./GiftBags";
import { buttonRow, changeButton, changeByAdvert, staysFor } from "./refresh.part";
import { sectionPanel, sectionPlace } from "./section.part";

export const giftBags = (page: Node, help: (button: Node) => void): GiftBags =>
  addPart(page, GiftBags, sectionPlace("giftNode"), (it, root) => {
    const panel = sectionPanel(root, "限时礼包");
    // A function, since each call makes a new column. Both start hidden until GiftBags knows which
    // has something to show.
    const part = () => column(panel, { spacing: 10, active: false });
    const special = part();
    const ExGiftBagTimeLeft = staysFor(special, "晋级特惠，剩余时间:").time;
    const specialList = column(special, { spacing: 10 });
    const daily = part();
    const dayGiftBagTimeLeft = staysFor(daily, "每日礼包，更换倒计时:", help).time;
    const dailyList = column(daily, { spacing: 10 });
    const foot = buttonRow(daily);
    // The handlers go through the component at the tap, so they may use fields that are filled
    // from the object returned below.
    const byAdvert = changeByAdvert(foot, () => it.dayGiftBagRefresh_Avd());
    const byDiamonds = changeButton(foot, "ItemIcon/diamond", {
      click: () => it.dayGiftBagRefresh_Demond(),
    });
    return {
      ExGiftBagNode: special,
      ExGiftBagNodeContentNode: specialList,
      ExGiftBagTimeLeft,
      dayGiftBagNode: daily,
      dayGiftContentNode: dailyList,
      dayGiftBagTimeLeft,
      dayGiftBagAvdRefresh: byAdvert.node,
      dayGiftBagAvdRefreshTimes: byAdvert.count,
      dayGiftBagDemondCost: byDiamonds.count,
      giftBagCell,
    };
  });
