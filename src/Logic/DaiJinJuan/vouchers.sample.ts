/*
 * Sets up scenes of the voucher windows as samples for development. Each one logs a player in
 * first, then opens its popup, and most then hand it by code the figures to show. No scene waits
 * for a server's answer.
 */
import type { Samples } from "@/dev/samples";
import { DaiJinJuanID } from "@/Logic/Common/account/Role";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";

const { RewardType_ItemType } = tab.RewardType;

const have = (count: number) => logIn({ items: [{ staticId: DaiJinJuanID, count }] });

export default {
  async "voucher shop"() {
    have(250);
    const shop = await openPopup("prefab/DaiJinJuanView", { showAction: false });
    // The bonus began a day, 86400 seconds, ago.
    const bonusBeginTS = getServerUtcTime() - 86400;
    // The window gets the answer directly, with one purchase already noted in it.
    shop?.showPacks(new proto.Msg_VoucherInfoRsp({ bonusBeginTS, buyVouchIds: [2] }));
  },
  introduction() {
    logIn();
    return openPopup("prefab/DaiJinJuanPreviewLayer", { showAction: false });
  },
  async "several goods"() {
    have(500);
    const purchase = await openPopup("prefab/GiftBatBay", { showAction: false });
    purchase?.setView(1001, 8, 0, 2, 60, RewardType_ItemType);
    // Half way along the slider, so that neither end is shown.
    purchase?.onSlide(0.5);
  },
  async "several boxes"() {
    have(500);
    const purchase = await openPopup("prefab/GiftBatBuyBox", { showAction: false });
    purchase?.setView(8001, 8, 0, 6, 3);
  },
  async "several gift bags"() {
    have(500);
    const purchase = await openPopup("prefab/GiftBatBuyBox", { showAction: false });
    purchase?.setGiftView(8107, 4, 8107, 4);
  },
} satisfies Samples;
