/*
 * Shows the new champion with their portrait, name and the tournament's term. Portrait and name
 * come from the player's own data in `start`, while the opener supplies the term and the scene
 * through `setView`. The scene decides where the button leads.
 */
import type { Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { showMainScene } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** The player has won the tournament. */
export class PeakMatchChampionViewNode extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  lbseason!: Label;
  lbname!: Label;
  head!: PlayerCard;

  /** Where it was won: in a fight, or in the lobby, without one. */
  private sceneName: "mainScene" | "battleScene" = "mainScene";

  override start(): void {
    const { indexCard, avatarFrame, name } = Role.Instance.RoleData;
    this.head.initData(indexCard, 1, true, true, 0, avatarFrame);
    this.lbname.text = name;
  }

  setView(term: number, sceneName: "mainScene" | "battleScene"): void {
    this.lbseason.text = term;
    this.sceneName = sceneName;
  }

  onClickButton(): void {
    // Sent in both cases. After a fight the main scene is then shown; in the lobby, which is
    // already there, a second message follows instead.
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
    if (this.sceneName === "battleScene") showMainScene();
    else Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_PeakMatch_NoticeResoult);
  }
}
