/*
 * Lists the voucher packs and keeps the balances and bonus badges up to date. The server's answer
 * is stored and the list rebuilt from it; from then on a timer watches for the end of the bonus
 * period, while purchases arrive as local messages.
 */
import type { Label, Node, Prefab } from "@/engine";
import { DaiJinJuanID, Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { DaiJinJuan } from "./DaiJinJuan";
import { markVouchersSeen } from "./wayToVouchers";

const DAY = 86400;
/** Seconds between two looks at whether first purchases still bring more. */
const CHECK = 10;

/** Sells vouchers for money. */
export class DaiJinJuanView extends PopLayer {
  list!: Node;
  vocherCnt!: Label;
  diamondCnt!: Label;
  copyprefab!: Prefab<DaiJinJuan>;

  private DaijinJuanInfo: proto.Msg_VoucherInfoRsp | null = null;

  override onLoad(): void {
    Net.listen(Ptl.VoucherInfoRsp, this.showPacks, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_BuyVoucherPush, this.onBought, this);
    markVouchersSeen();
  }

  override start(): void {
    Net.keepUpToDate(() => Net.request(Ptl.VoucherInfoReq), this);
  }

  showPacks(info: proto.Msg_VoucherInfoRsp): void {
    // Must be stored before the cells are made, because `daysLeft` reads it.
    this.DaijinJuanInfo = info;
    this.list.destroyAllChildren();
    for (const pack of tab.Data.VoucherTable) {
      const cell = this.copyprefab.instantiate();
      this.list.addChild(cell.node);
      cell.setView(pack, this.daysLeft, info.buyVouchIds.includes(pack.ID));
    }
    this.showBalance();
    // Answers can come repeatedly; the earlier timer goes first, so that one at most is running.
    this.unschedule(this.checkWindow);
    if (this.daysLeft > 0) this.schedule(this.checkWindow, CHECK);
  }

  /** Days for which first purchases still bring more. */
  private get daysLeft(): number {
    const { VoucherTableBonusDuration } = tab.Data.GetKeyValue_ConfigTable();
    const end = (this.DaijinJuanInfo?.bonusBeginTS ?? 0) + VoucherTableBonusDuration * DAY;
    // Rounds up, so a started day counts in full: 86,401 seconds left give 2, one second gives 1.
    // From the end on the result is no longer above 0.
    return Math.ceil((end - getServerUtcTime()) / DAY);
  }

  private checkWindow(): void {
    if (this.daysLeft > 0) return;
    this.unschedule(this.checkWindow);
    // The cells listen for this and hide their badges, so the list needn't be rebuilt.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_VoucherInfoRsp);
  }

  private showBalance(): void {
    this.diamondCnt.text = Role.Instance.Diamond;
    this.vocherCnt.text = Role.Instance.RoleItemAtrr.getItemCount(DaiJinJuanID);
  }

  private onBought(voucherID: number): void {
    // Only the balances are refreshed here; the cell of the pack hears the same message and hides
    // its own badge.
    this.showBalance();
    this.DaijinJuanInfo?.buyVouchIds.push(voucherID);
  }
}
