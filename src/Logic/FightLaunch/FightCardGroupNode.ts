import { Component, type Label, type Node, type Toggle } from "@/engine";
import { chooseDeck, chosenDeck } from "@/Logic/Common/account/chosenDeck";
import { Role } from "@/Logic/Common/account/Role";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { summonCardManager } from "@/Logic/SummonCard/SummonCardManager";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** A ready-made team changes five cards and the lord. */
const CHANGES_OF_A_TEAM = 6;

/** Lets the player choose the deck for a fight. */
export class FightCardGroupNode extends Component {
  /** "team01" to "team06". */
  teams!: readonly Toggle[];
  btnLockSix!: Node;
  cards!: readonly PlayerCard[];
  node_devil_card!: PlayerCard;
  lbl_team_idx!: Label;

  /** 1 where the player can't leave to buy the sixth deck. */
  parentName = 0;

  private _teamIndex = 0;
  /** The choice is for the defence of the arena, and the current deck stays. */
  private isArenacontest = false;
  private num = 0;

  override onLoad(): void {
    const { LocalMsg_FightCardGroupNode_IsArenacontest, LocalMsg_ChangeTeamMessage } =
      LOCAL_MESSAGE;
    Net.listenLoaclMessage(
      LocalMsg_FightCardGroupNode_IsArenacontest,
      () => {
        this.isArenacontest = true;
      },
      this,
    );
    Net.listenLoaclMessage(LocalMsg_ChangeTeamMessage, this.countChange, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_RefreshDevilInfo, this.countChange, this);
    // A choice that was lost with the line doesn't fight.
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Reconnect,
      () => {
        if (!this.isArenacontest) this.resetView();
      },
      this,
    );
  }

  override start(): void {
    this.resetView();
    const hasSix = Role.Instance.isReleaseSix();
    this.btnLockSix.active = !hasSix;
    const sixth = this.teams.at(-1);
    if (sixth) sixth.node.active = hasSix;
  }

  /** Shows a team once all of it has changed. */
  private countChange(): void {
    this.num++;
    if (this.num % CHANGES_OF_A_TEAM === 0) this.resetView();
  }

  resetView(): void {
    this._teamIndex = chosenDeck();
    this.setTogStatus();
    this.setSelfTeamInfo();
  }

  private setTogStatus(): void {
    for (const [i, team] of this.teams.entries()) {
      team.checked = i === this._teamIndex;
      team.interactable = i !== this._teamIndex;
    }
  }

  onSelectTeamClick(index: number): void {
    if (index === this._teamIndex) return;
    this._teamIndex = index;
    this.setTogStatus();
    this.refreshCurrentTeamIdx();
  }

  private refreshCurrentTeamIdx(): void {
    this.setSelfTeamInfo();
    this.changeTeamIndexMsg();
  }

  private changeTeamIndexMsg(): void {
    const deckIndex = this._teamIndex;
    if (this.isArenacontest) {
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FightCardGroupNode_TeamIdx_Change, deckIndex);
    } else {
      chooseDeck(deckIndex);
    }
  }

  private setSelfTeamInfo(): void {
    const deck = Role.Instance.RoleData.decks[this._teamIndex];
    for (const [i, uuid] of (deck?.deckItems ?? []).entries()) showItem(this.cards[i], uuid);
    showItem(this.node_devil_card, deck?.lord ?? "");
    this.lbl_team_idx.text = `出战卡组${this._teamIndex + 1}`;
  }

  onBtnLockSix(): void {
    if (this.parentName === 1) {
      ShowTipsOfCustomString("巅峰赛即将开始战斗，未开启的牌组无法解锁");
    } else summonCardManager.onReleaseSixCardGroup();
  }
}

/** A card that the player doesn't have leaves its place as it is. */
function showItem(card: PlayerCard | undefined, uuid: string): void {
  const item = Role.Instance.RoleItemAtrr.getItemByUUID(uuid);
  if (!card || !item) return;
  card.initData(item.staticId, item.level, true, false);
  card.setCanTouch(false);
  card.setJOb();
}
