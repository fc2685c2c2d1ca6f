/*
 * Fills one row of the friends' list and acts on its touches. setView must run first, because it
 * notes the player's id that both the claim and the profile use later.
 */
import { Component, type Label, type Node, type Sprite } from "@/engine";
import type { RankingPlace } from "@/Logic/Ranking/RankingPlace";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { showHead } from "./showHead";

export class InviteFriendsListCell extends Component {
  place!: RankingPlace;
  head!: Sprite;
  friendName!: Label;
  diamonds!: Label;
  btnClaim!: Node;
  claimed!: Node;

  private playerUid = "";

  setView(position: number, { player, aleadyGetAward }: proto.AleadySharedFriends): void {
    this.playerUid = player.playerUid;
    this.place.show(position);
    // An empty WeChat name falls back to the name in the game, which ?? would not do.
    this.friendName.text = player.wechatName || player.name;
    this.diamonds.text = `+${tab.Data.GetKeyValue_ConfigTable().InviteFriendsAwardDemondCount}`;
    this.btnClaim.active = !aleadyGetAward;
    this.claimed.active = aleadyGetAward;
    showHead(this.head, player);
  }

  onClickGetAward(): void {
    // The row does not change itself; the list's next answer rebuilds it as claimed.
    Net.requestOnce(Ptl.GetOneSharedAwardReq, { playerUid: this.playerUid });
  }

  async onClickOpenRoleSys(): Promise<void> {
    // The popup may come back as nothing, in which case there is no profile to fill.
    const profile = await openPopup("prefab/PlayerInfo");
    profile?.initData(this.playerUid);
  }
}
