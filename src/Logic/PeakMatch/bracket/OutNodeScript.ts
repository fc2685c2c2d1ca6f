import type { Button, ScrollView, Toggle } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { peakMatchManager } from "../peakMatchManager";
import { PeakMatchProgressStep } from "../rounds";
import { PeakMatchBracket } from "./PeakMatchBracket";

/** How much of the zone before it shows, too. */
const MARGIN = 70;

/** The knockout of 64 players, in eight zones, of which one shows. */
export class OutNodeScript extends PeakMatchBracket {
  togScrollView!: ScrollView;
  /** A zone each. */
  togGroup!: readonly Toggle[];
  /** Show while there are more zones on that side. */
  leftDir!: Button;
  RightDir!: Button;

  private answer: proto.Msg_GetPeakMatchOutInfoRsp | null = null;

  override onLoad(): void {
    super.onLoad();
    this.togScrollView.node.on("scroll-ended", this.showArrows, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.Msg_GetPeakMatchOutInfoRsp_Success,
      (answer) => {
        const isFirst = !this.answer;
        this.answer = answer;
        if (isFirst) this.showOwnZone();
        else this.onTogEvent();
      },
      this,
    );
  }

  /** Each time that the tab is chosen. */
  initView(): void {
    this.showOwnZone();
    this.countDown();
  }

  protected ask(): void {
    peakMatchManager.req_Msg_GetPeakMatchOutInfoReq();
  }

  /** The first one, if the player isn't in any. */
  private showOwnZone(): void {
    const { id } = Role.Instance.RoleData;
    const zones = this.answer?.zones ?? [];
    const own = zones.findIndex(({ outSideList }) =>
      outSideList.some(({ players }) => players.some(({ roleId }) => roleId === id)),
    );
    const toggle = this.togGroup[Math.max(0, own)];
    if (!toggle) return;
    toggle.checked = true;
    this.togScrollView.scrollTo({ x: Math.max(0, toggle.node.x - MARGIN) });
    this.showArrows();
    this.onTogEvent();
  }

  private showArrows(): void {
    const place = Math.trunc(Math.abs(this.togScrollView.offset.x));
    this.leftDir.node.active = place > 0;
    this.RightDir.node.active = place < Math.trunc(this.togScrollView.maxOffset.x);
  }

  onTogEvent(): void {
    const zone = this.answer?.zones[this.togGroup.findIndex(({ checked }) => checked)];
    if (zone) this.draw(zone);
  }

  /** The last one is that of the finals. */
  protected nextRound() {
    if (peakMatchManager.getMatchStep() !== PeakMatchProgressStep.outer) return null;
    return peakMatchManager.nextRound("outTime") ?? peakMatchManager.nextRound("championTime");
  }
}
