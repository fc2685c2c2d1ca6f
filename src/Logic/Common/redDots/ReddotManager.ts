import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { nextLevel, nextStar, waitsForStar } from "@/Logic/Technology/technology.rules";
import { proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { type RedDotEvent, type RedDotState, RedDotType, redDotEvents } from "./RedDotType";

export { RedDotType };

interface StoredDot extends RedDotState {
  readonly msg: RedDotEvent;
  readonly extraParam: number | null;
}

/** Keeps which red dots show. When one does is its feature's own business, but for technologies. */
export class ReddotManager {
  static readonly getInstance = ofAccount(() => new ReddotManager());

  private readonly dots = new Map<RedDotType, StoredDot>();

  constructor() {
    for (const [key, msg] of Object.entries(redDotEvents)) {
      const type: RedDotType = Number(key);
      const isInvitation =
        type === RedDotType.NewFightInvitation || type === RedDotType.NewFriendFightInvitation;
      this.dots.set(type, { msg, bVisible: false, extraParam: isInvitation ? -1 : null });
    }
  }

  /** Raises the dot's event even if nothing changed; `extra` goes along and isn't kept. */
  UpdateRedDot(type: RedDotType, visible: boolean, extra?: number | null): void {
    const dot = this.dots.get(type);
    if (!dot) return;
    dot.bVisible = visible;
    Net.pushLoaclMessage(dot.msg, { bVisible: visible, extraParam: extra });
  }

  /** Raises a dot's event once more, for a screen that has just come to listen. */
  CheckRedDot(type: RedDotType): void {
    const dot = this.dots.get(type);
    if (dot) Net.pushLoaclMessage(dot.msg, dot);
  }

  GetRedDotVisible(type: RedDotType): boolean {
    return this.dots.get(type)?.bVisible ?? false;
  }

  GetRedDotTypeExtraValue(type: RedDotType): number | null {
    return this.dots.get(type)?.extraParam ?? null;
  }

  /** The player has left the alliance. */
  CleanAllianceRedTip(): void {
    for (const type of [
      RedDotType.NewFightInvitation,
      RedDotType.AllianceSupport,
      RedDotType.NewAllianceInnerMsg,
      RedDotType.AllianceApplyInfo,
      RedDotType.NewAlliance_JuanXian_AD,
      RedDotType.AllianceShop_Free_Red,
      RedDotType.Hotspring_Free_Red,
      RedDotType.AllianceStudyRed,
    ])
      this.UpdateRedDot(type, false, null);
  }

  Destroy(): void {
    this.dots.clear();
  }

  /** Whether a technology can go up a level now: up to the next star's level, then the star comes first. */
  isBiochemUpRed(item: proto.ItemData): boolean {
    const cost = nextLevel(item);
    if (item.id === "" || !cost || !nextStar(item) || waitsForStar(item)) return false;
    const { Gold, RoleItemAtrr } = Role.Instance;
    const materials = RoleItemAtrr.getItemCount(proto.ConstItemID.CTI_BiochemicalLvUpItem);
    return materials >= cost.materials && Gold >= cost.gold;
  }

  /** Whether a technology can gain a star now; it takes copies of itself. */
  isBiochemStarRed(item: proto.ItemData): boolean {
    const next = nextStar(item);
    if (!next || !waitsForStar(item)) return false;
    const copies = Role.Instance.RoleItemAtrr.getItemCount(item.staticId) - 1;
    return copies >= next.copies && Role.Instance.Gold >= next.gold;
  }
}
