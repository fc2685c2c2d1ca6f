/*
 * Keeps a side button visible while the seven-day sign-in is open, with a red dot when a reward
 * can be claimed. The first load and both local messages run the same refresh, which reads
 * everything anew from the shared manager. A press opens the page and then fills it.
 */
import { SideButton } from "@/Logic/Main/battle/buttons/SideButton";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { ManagerSevenSignInData } from "./ManagerSevenSignInData";

/** Leads to the calendar of a player's first week. */
export class SevenSignInButton extends SideButton {
  override onLoad(): void {
    super.onLoad();
    const { LocalMsg_CheckSevenSignInIsOver, LocalMsg_UpdateSevenSignInActivityRedDot } =
      LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_CheckSevenSignInIsOver, this.refresh, this);
    Net.listenLoaclMessage(LocalMsg_UpdateSevenSignInActivityRedDot, this.refresh, this);
    this.refresh();
  }

  protected override isAllowed(): boolean {
    return super.isAllowed() && ManagerSevenSignInData.getInstance().checkEntryIsOpen();
  }

  private refresh(): void {
    this.node.active = this.isAllowed();
    const canClaim = ManagerSevenSignInData.getInstance().checkIsHaveCanReceiveReward();
    this.dot.setFlag("reward", canClaim);
  }

  override async press(): Promise<void> {
    const popup = await openPopup("prefab/SevenSignInMainPage");
    // The page draws its days and starts its countdown only in initData, so opening it alone isn't
    // enough.
    popup?.initData();
  }
}
