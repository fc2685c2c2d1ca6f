/*
 * Turns cards dropped on the team into requests, and redraws once the change is confirmed. A drop
 * goes through placement.onDrop to changeHero or changeLord, which look up the place under the
 * finger. The answer for a hero is written into ChallengeMain.record, which the team and the lists
 * share; for a lord, a local message brings the redraw.
 */
import { Component, type Vec2 } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { DevilHeadPanel } from "@/Logic/Common/portraits/DevilHeadPanel";
import type { CardPlacement } from "@/Logic/DeckLayer/CardPlacement";
import { ShowTips } from "@/Logic/Utils/GameUtils/tips";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { ChallengeLists } from "./ChallengeLists";
import { ChallengeMain } from "./ChallengeMain";
import type { ChallengeTeam } from "./ChallengeTeam";

/** Puts together the deck for the running challenge. The server hears of each change at once. */
export class ChallengeDeck extends Component {
  placement!: CardPlacement;
  team!: ChallengeTeam;
  lists!: ChallengeLists;

  override onLoad(): void {
    this.placement.onDrop = (card, isLord, point) => {
      if (isLord) this.changeLord(card, point);
      else this.changeHero(card, point);
    };
    Net.listen(Ptl.ChallengeChangeDeckRsp, this.onChanged, this);
    const { LocalMsg_ChallengeDeck_onSelectCard, LocalMsg_ChallengeRefreshDevilInfo } =
      LOCAL_MESSAGE;
    Net.listenLoaclMessage(
      LocalMsg_ChallengeDeck_onSelectCard,
      (uuid) => this.placement.onSelectCard(uuid),
      this,
    );
    Net.listenLoaclMessage(
      LocalMsg_ChallengeRefreshDevilInfo,
      () => {
        this.refreshTeam();
        this.team.playSwitchDevilEffect();
      },
      this,
    );
  }

  get lordPanel(): DevilHeadPanel {
    return this.team.node_devil_info_panel;
  }

  refreshTeam(): void {
    // Without a table row for the running challenge the limit is 999.
    this.placement.limitLv = ChallengeMain.getLimitLv();
    this.team.refresh();
    this.lists.refresh();
  }

  private changeHero(cardUuid: string, point: Vec2): void {
    const cardIndex = this.team.placeAt(point);
    // Place 0 can be fixed by the challenge, and then takes no other card. A negative index means
    // that the drop hit no place, so nothing is sent.
    if (cardIndex === 0 && this.team.isFirstGiven) ShowTips("ChallengeLockCard");
    else if (cardIndex >= 0) Net.request(Ptl.ChallengeChangeDeckReq, { cardIndex, cardUuid });
  }

  private changeLord(cardUuid: string, point: Vec2): void {
    if (this.team.isLordAt(point)) Net.request(Ptl.ChallengeSetLordReq, { cardUuid });
  }

  private onChanged({ result, cardIndex, cardUuid }: proto.Msg_ChallengeChangeDeckRsp): void {
    const item = Role.Instance.RoleItemAtrr.getItemByUUID(cardUuid);
    const { record } = ChallengeMain;
    // A refusal, a card the player no longer has or a missing record leaves the deck as it was.
    if (result !== proto.Msg_ChallengeChangeDeckRsp.ErrorCode.Succeed || !item || !record) return;
    const { staticId, level } = item;
    // The record must change before refreshTeam: the lists leave out the heroes they find in
    // record.cards.
    record.cards[cardIndex] = new proto.FightCardData({ staticId, level });
    this.refreshTeam();
  }
}
