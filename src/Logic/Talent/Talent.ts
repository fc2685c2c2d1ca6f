import type { ClipPlayer, Label, Node, Prefab, ScrollView } from "@/engine";
import { ChallengeMain } from "@/Logic/Challenge/ChallengeMain";
import { atStart } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { CardNodeState } from "@/Logic/Common/CommonInterface/constants.rules";
import type { SmallPortrait } from "@/Logic/Common/portraits/SmallPortrait";
import type { DeckActions } from "@/Logic/DeckLayer/DeckActions";
import type { DeckBar } from "@/Logic/DeckLayer/DeckBar";
import { openPopup } from "@/Logic/Utils/GameUtils/popups";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { TalentCellGlobel } from "./TalentCellGlobel";
import type { TalentCellList } from "./TalentCellList";
import type { TalentTotals } from "./TalentTotals";
import { globalPoints, normalPoints, openTiers, pointsOn, pointsPerTalent } from "./talent.rules";

const { CARD_NODE_STATE_IN_TEAM } = CardNodeState;

/** Spreads the player's points over the talents of a deck, or of the running challenge's own. */
export class Talent extends PopLayer {
  /** The deck that showed last. */
  static _teamIndex = 0;
  /** Points still to place. */
  static _curLeftPoint = 0;

  override notCloseWhenClickEmpty = 1;

  decks!: DeckBar;
  actions!: DeckActions;
  /** Takes the place of both in a challenge. */
  lbl_challenge!: Label;
  lord!: SmallPortrait;
  cards!: readonly SmallPortrait[];
  lbl_level!: Label;
  lbl_left!: Label;
  lbl_hint!: Label;
  tiers!: ScrollView;
  tierPrefab!: Prefab<TalentCellList>;
  globalPrefab!: Prefab<TalentCellGlobel>;
  /** The sum of it all, short or in full. */
  summaryShort!: Node;
  summary!: ClipPlayer;
  totals!: TalentTotals;

  private inChallenge = false;
  private rows: TalentCellList[] = [];
  private globalCell: TalentCellGlobel | null = null;

  /** The points that are being placed. Null without such a deck or challenge. */
  static getTalentEmlments(inChallenge: boolean): proto.TalenItem[] | null {
    const owner = inChallenge
      ? ChallengeMain.record
      : Role.Instance.RoleData.decks[Talent._teamIndex];
    if (!owner) return null;
    owner.talent ??= new proto.TalentData();
    return owner.talent.talentItems;
  }

  override onLoad(): void {
    const { LocalMsg_TalentRefreshCellList, LocalMsg_TalentRefreshLeftPoint } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_TalentRefreshCellList, this.onPlaced, this);
    Net.listenLoaclMessage(LocalMsg_TalentRefreshLeftPoint, this.refreshLeftPoint, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_EnableTalentScroll,
      (enabled) => {
        this.tiers.draggable = enabled;
      },
      this,
    );
    // A card's page opens from here, and its next level may bring the player a point. A new login
    // brings the level, too: what was placed on the lost line isn't there any more.
    const { LocalMsg_UpdateItemData, LocalMsg_UpdateRoleExpAndLevel } = LOCAL_MESSAGE;
    const redraw = () => this.initView(Talent._teamIndex, this.inChallenge);
    Net.listenLoaclMessage(LocalMsg_UpdateItemData, redraw, this);
    Net.listenLoaclMessage(LocalMsg_UpdateRoleExpAndLevel, redraw, this);
    // The challenge is told anew, and may be another one.
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_SetChallengeIcon,
      () => this.inChallenge && this.hide(),
      this,
    );
    this.lbl_hint.node.active = false;
    this.summary.node.active = false;
  }

  /** On the deck page, where each deck has talents of its own. */
  setTipShow(visible: boolean): void {
    this.lbl_hint.node.active = visible;
  }

  initView(deckIndex: number, inChallenge = false): void {
    Talent._teamIndex = deckIndex;
    this.inChallenge = inChallenge;
    this.decks.show(deckIndex);
    this.actions.deckIndex = deckIndex;
    // They are about the player's other decks.
    this.decks.node.active = !inChallenge;
    this.actions.node.active = !inChallenge;
    this.lbl_challenge.text = inChallenge
      ? (ChallengeMain.getCurChallengeCfg()?.ChalTitle ?? "")
      : "";
    if (!Talent.getTalentEmlments(inChallenge)) return;
    this.showCards();
    this.showTiers();
    this.refreshLeftPoint();
    this.setTotalTalent();
  }

  private showCards(): void {
    for (const card of [this.lord, ...this.cards]) card.hideProgressNode();
    const challenge = this.inChallenge ? ChallengeMain.record : null;
    if (challenge) {
      showOfChallenge(this.lord, challenge.lord);
      for (const [i, card] of this.cards.entries()) showOfChallenge(card, challenge.cards[i]);
      return;
    }
    const deck = Role.Instance.RoleData.decks[Talent._teamIndex];
    this.lord.initData(deck?.lord ?? "", CARD_NODE_STATE_IN_TEAM);
    for (const [i, card] of this.cards.entries()) {
      const uuid = deck?.deckItems[i];
      card.node.active = uuid !== undefined;
      if (uuid) card.initData(uuid, CARD_NODE_STATE_IN_TEAM);
    }
  }

  // --- The talents ---

  private showTiers(): void {
    const limit = this.inChallenge ? challengePoints() : Number.POSITIVE_INFINITY;
    let sum = 0;
    for (const [i, { MaxPoint }] of openTiers().entries()) {
      sum += MaxPoint;
      // A short challenge never gets that far.
      if (sum > limit) return;
      if (!this.rows[i]) {
        const row = this.tierPrefab.instantiate();
        this.rows.push(row);
        this.tiers.content?.addChild(row.node);
      }
      this.refreshCellList(i);
    }
    if (!this.globalCell) {
      this.globalCell = this.globalPrefab.instantiate();
      this.tiers.content?.addChild(this.globalCell.node);
    }
    this.globalCell.setView();
  }

  refreshCellList(index: number): void {
    const tier = tab.Data.TalentTierTableByTier.getValue(index + 1);
    const talents = Talent.getTalentEmlments(this.inChallenge);
    if (tier) this.rows[index]?.setView(talents?.[index], tier, this.inChallenge);
  }

  /** The server has each point at once: a fight may begin while the page is open. */
  private onPlaced(index: number): void {
    const talent = new proto.TalentData({
      talentItems: Talent.getTalentEmlments(this.inChallenge) ?? [],
    });
    if (this.inChallenge) Net.request(Ptl.ChallengeSetTalentReq, { talent });
    else Net.request(Ptl.SetTalentReq, { deckIndex: Talent._teamIndex, talent });
    // The next tier may have opened.
    this.refreshCellList(index);
    this.refreshCellList(index + 1);
    this.setTotalTalent();
  }

  refreshLeftPoint(): void {
    const { level } = Role.Instance.RoleData;
    const talents = Talent.getTalentEmlments(this.inChallenge) ?? [];
    const spent = talents
      .slice(0, tab.Data.TalentTierTable.length)
      .reduce((sum, tier) => sum + pointsOn(tier), 0);
    const points = this.inChallenge ? Math.min(challengePoints(), level - 1) : normalPoints(level);
    Talent._curLeftPoint = points - spent;
    this.lbl_level.text = level;
    this.lbl_left.text = Talent._curLeftPoint;
  }

  // --- What they come to ---

  /** Talent by talent; the page about them adds up what raises the same. */
  setTotalTalent(): void {
    const sums = pointsPerTalent(Talent.getTalentEmlments(this.inChallenge) ?? []);
    const globalTalent = tab.Data.TalentTierTable.at(-1)?.Item[0];
    const extra = this.inChallenge
      ? challengePoints() - tab.Data.GetKeyValue_ConfigTable().NormalTalentMaxPoint
      : globalPoints(Role.Instance.RoleData.level);
    if (globalTalent && extra > 0) sums.set(globalTalent, extra);

    this.totals.show(sums, false);
  }

  openSummary(): void {
    this.summaryShort.active = false;
    this.summary.node.active = true;
    this.summary.whenFinished = null;
    this.summary.play();
  }

  closeSummary(): void {
    this.summaryShort.active = true;
    this.summary.whenFinished = () => {
      this.summary.node.active = false;
    };
    this.summary.play(undefined, { backwards: true });
  }

  async onDescription(): Promise<void> {
    const { inChallenge } = this;
    const talents = inChallenge ? ChallengeMain.record?.talent?.talentItems : [];
    if (!talents) return;
    const totals = await openPopup("prefab/talentTotalInfo");
    totals?.setData(inChallenge, talents);
  }

  override hideNotifyLocalMsg(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TalentReddot);
  }
}

atStart(() => {
  Talent._teamIndex = 0;
  Talent._curLeftPoint = 0;
});

/** What the running challenge gives to place. */
const challengePoints = (): number => ChallengeMain.getCurChallengeCfg()?.TalentPoint ?? 0;

function showOfChallenge(face: SmallPortrait, card: proto.FightCardData | null | undefined): void {
  face.node.active = true;
  if (card)
    face.initWithStaticId(
      card.staticId,
      CARD_NODE_STATE_IN_TEAM,
      card.level,
      ChallengeMain.getLimitLv(),
    );
  else face.setEmptyInfo();
  // Its page is that of the challenge's card, not of the player's own.
  face.setChallengeFlag(true);
}
