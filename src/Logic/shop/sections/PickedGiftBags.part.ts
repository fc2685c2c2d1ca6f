/*
 * Builds the section for picked gift bags: a row of three gift cells between a countdown and a
 * refresh button. What the builder returns becomes the fields of `PickedGiftBags`, while the click
 * handlers reach the section through `it`.
 */
import { addPart, type Node } from "@/engine";
import { row } from "@/kit";
import { specialSelectBagGift } from "../offers/specialSelectBagGift.part";
import { PickedGiftBags } from "./PickedGiftBags";
import { buttonRow, changeByAdvert, staysFor } from "./refresh.part";
import { sectionPanel, sectionPlace } from "./section.part";

export const pickedGiftBags = (page: Node): PickedGiftBags =>
  addPart(page, PickedGiftBags, sectionPlace("PickedGiftBagNode"), (it, root) => {
    const panel = sectionPanel(root, "精选礼包");
    // A tap by the countdown explains the daily change; it doesn't refresh anything.
    const { time } = staysFor(panel, "更换倒计时:", () => it.videoPickedExploreClick());
    const gifts = row(panel, { spacing: 10 });
    const refresh = changeByAdvert(buttonRow(panel), () => it.videoPickedRefreshClick());
    return {
      PickedGifgBagCards: [0, 1, 2].map(() => specialSelectBagGift(gifts)),
      PickedGifgBagTimeLeft: time,
      PickedGifgBagRefresh: refresh.node,
      PickedGifgBagRefreshTimes: refresh.count,
    };
  });
