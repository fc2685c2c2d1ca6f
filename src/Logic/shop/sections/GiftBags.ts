/*
 * Shows the daily and the special gift bags from one record kept in Role.Instance.giftBagData. A
 * reply from the server stores the record and redraws; purchases, newly pushed bags and the end of
 * either countdown merely ask for it again. Changing the daily bags is the exception, as its reply
 * brings the new daily part, which is put into the stored record. The section is visible while at
 * least one of its two parts is.
 */
import type { Label, Node, Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import {
  checkFunctionIsOpen,
  checkRechargeInterfaceIsOpen,
  earnByAdvert,
} from "@/Logic/Common/CommonInterface";
import { Countdown } from "@/Logic/Utils/Countdown";
import { ShowTips, setTimeTXT } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { GiftBagCell } from "../offers/GiftBagCell";
import { ShopSection } from "./ShopSection";

const Refresh = proto.Msg_RefreshDayGiftBagRsp.ErrorCode;
const { OpenFunctionName_GiftBag } = tab.OpenFunctionName;
const { AdvertPosType_ChangeEveryDayGiftBag } = tab.AdvertPosType;

/**
 * Shared by both countdowns and two protocol messages. What those messages contain is ignored, as
 * the full record follows.
 */
const askAgain = () => Net.request(Ptl.GetGiftBagReq);

/** Gift bags: those of the day, and special ones for a time. */
export class GiftBags extends ShopSection {
  ExGiftBagNode!: Node;
  ExGiftBagNodeContentNode!: Node;
  ExGiftBagTimeLeft!: Label;
  dayGiftBagNode!: Node;
  dayGiftContentNode!: Node;
  dayGiftBagTimeLeft!: Label;
  /** The button; below it, how many of its refreshes are left. */
  dayGiftBagAvdRefresh!: Node;
  dayGiftBagAvdRefreshTimes!: Label;
  dayGiftBagDemondCost!: Label;
  giftBagCell!: Prefab<GiftBagCell>;

  private readonly dayCountdown = new Countdown(
    this,
    (left) => setTimeTXT(this.dayGiftBagTimeLeft, left),
    askAgain,
  );
  private readonly exCountdown = new Countdown(
    this,
    (left) => setTimeTXT(this.ExGiftBagTimeLeft, left),
    askAgain,
  );

  override listen(): void {
    Net.listen(
      Ptl.GetGiftBagRsp,
      (record) => {
        // Stored first, because setGiftBag takes no argument and reads the record from there.
        Role.Instance.giftBagData = record;
        this.setGiftBag();
      },
      this,
    );
    Net.listen(Ptl.RefreshDayGiftBagRsp, this.onRefreshed, this);
    for (const id of [Ptl.BuyGiftDayRsp, Ptl.PushNewExGiftBag] as const)
      Net.listenProtocol(id, askAgain, this);
    const { LocalMsg_Refresh_TotalRecharge } = LOCAL_MESSAGE;
    // Redraws from the stored record without a request, since a change in the recharge total may
    // matter to the checks at the top of setGiftBag.
    Net.listenLoaclMessage(LocalMsg_Refresh_TotalRecharge, this.setGiftBag, this);
  }

  setGiftBag(): void {
    const { giftBagData: record } = Role.Instance;
    // If either feature is closed the section hides whatever the record holds. If both are open
    // but no record has arrived, the visibility stays as it was.
    if (!checkRechargeInterfaceIsOpen() || !checkFunctionIsOpen(OpenFunctionName_GiftBag))
      this.node.active = false;
    else if (record) {
      this.showDayBags(record);
      this.showSpecialBags(record);
      // Has to come after both calls above, which set the two flags it reads.
      this.node.active = this.dayGiftBagNode.active || this.ExGiftBagNode.active;
    }
  }

  private showDayBags({ dayGiftBag: day }: proto.Msg_GetGiftBagRsp): void {
    this.dayGiftBagNode.active = day !== undefined && day !== null && day.GiftBags.length > 0;
    // Stopped before the early return, so that a countdown for bags that are gone cannot send
    // another request.
    this.dayCountdown.stop();
    if (!day) return;
    this.fill(this.dayGiftContentNode, day.GiftBags);
    this.dayCountdown.start(day.ResetUTC);
    const { DailyGiftBagMaxRefreshTimes: most, DailyGiftBagDiamondRefreshCost } =
      tab.Data.GetKeyValue_ConfigTable();
    // The server counts the used refreshes and the label shows the remaining ones: 2 used of 5
    // reads 3/5.
    this.dayGiftBagAvdRefreshTimes.text = `${most - day.AdvRefreshTimes}/${most}`;
    this.dayGiftBagAvdRefresh.grey = day.AdvRefreshTimes >= most;
    this.dayGiftBagDemondCost.text = DailyGiftBagDiamondRefreshCost;
  }

  private showSpecialBags({ exGratiaGiftBag: special }: proto.Msg_GetGiftBagRsp): void {
    const gifts = special?.GiftBags ?? [];
    // One gift with purchases left keeps the part visible: 1 of 1 and 2 of 3 bought still shows
    // it, 1 of 1 and 3 of 3 hides it.
    this.ExGiftBagNode.active = gifts.some((gift) => gift.BuyedTimes < gift.MaxBuyTimes);
    this.fill(this.ExGiftBagNodeContentNode, gifts);
    this.exCountdown.stop();
    // Also runs when everything is bought and the part is hidden, so the record is asked for again
    // at the end time.
    if (special && gifts.length > 0) this.exCountdown.start(special.EndTime);
  }

  private fill(list: Node, gifts: readonly proto.GiftBagCell[]): void {
    // Cells are added but not removed. After 5 gifts, a list of 3 reuses the first three cells and
    // hides the other two for later.
    while (list.children.length < gifts.length) list.addChild(this.giftBagCell.instantiate().node);
    for (const [i, node] of list.children.entries()) {
      const gift = gifts[i];
      node.active = gift !== undefined;
      if (gift) node.get(GiftBagCell)?.setView(gift);
    }
  }

  // --- Others in their place ---

  dayGiftBagRefresh_Avd(): void {
    // Without a record nothing counts as used, and the request is still sent.
    const used = Role.Instance.giftBagData?.dayGiftBag?.AdvRefreshTimes ?? 0;
    if (used >= tab.Data.GetKeyValue_ConfigTable().DailyGiftBagMaxRefreshTimes)
      ShowTips("LeftTimesNotEnough");
    else
      earnByAdvert(AdvertPosType_ChangeEveryDayGiftBag, () =>
        Net.requestOnce(Ptl.RefreshDayGiftBagReq, { bAVDRefresh: true }),
      );
  }

  /** The server knows whether there are enough. */
  dayGiftBagRefresh_Demond(): void {
    // A shortage comes back as DiamondNotEnough and is reported in onRefreshed.
    Net.requestOnce(Ptl.RefreshDayGiftBagReq, { bAVDRefresh: false });
  }

  private onRefreshed({ result, dayGiftBag }: proto.Msg_RefreshDayGiftBagRsp): void {
    const { giftBagData: record } = Role.Instance;
    if (result === Refresh.DiamondNotEnough) ShowTips("DiamondNotEnough");
    else if (result === Refresh.AdvNotEnough) ShowTips("LeftTimesNotEnough");
    else if (result === Refresh.GiftNotExist) ShowTips("GiftBagIDError");
    else if (result === Refresh.Succeed && record) {
      // Just the daily part is replaced, so the special bags and their countdown carry on
      // undisturbed.
      record.dayGiftBag = dayGiftBag;
      this.showDayBags(record);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TodayAD_Check_ADTicket);
    }
  }
}
