/*
 * Shows the title of a fight and the cards of a deck. An invitation comes in through initData,
 * which adds the labels for a raid's difficulty and the senior mode, while ChatFightDetail calls
 * setData directly and leaves those two labels alone.
 */
import { Component, type Label } from "@/engine";
import { isCooperative, isRaid } from "@/Logic/BattleLive/fightKinds.rules";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { getTip } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { deckOf } from "./inviter";

/** What kind of fight it is, and with which deck. */
export class ChatFightInvitationSelfInfo extends Component {
  lbl_title!: Label;
  /** How hard a raid is. */
  lbl_title_pveboss!: Label;
  lbl_title_senior!: Label;
  node_player_cards!: readonly PlayerCard[];
  node_devil!: PlayerCard;

  override onLoad(): void {
    // Stays closed to taps until setData has put a card in it.
    this.node_devil.setCanTouch(false);
  }

  initData({ playerInfo, type, raidID, bSenior }: proto.AllianceFightInviteStruct): void {
    this.setData(deckOf(playerInfo), type);
    const raid = tab.Data.RaidPveTableByID.getValue(raidID);
    // Written in either case, so that a difficulty from an earlier invitation doesn't stay behind.
    this.lbl_title_pveboss.text = raid ? `【${raid.BossLevelDesc}】` : "";
    this.lbl_title_senior.text = bSenior ? "(高级模式)" : "";
  }

  setData(cards: readonly proto.FightCardData[], type: proto.FightType): void {
    const { FriendMatchTip, InfiniteDefenseTip } = tab.Data.GetKeyValue_ConfigTable();
    if (isRaid(type)) this.lbl_title.text = getTip("RaidPveBossMatchTip");
    else this.lbl_title.text = isCooperative(type) ? InfiniteDefenseTip : FriendMatchTip;
    // Views and cards are matched by position, with the devil after the player's cards: if there
    // are 8 of those, it takes cards[8]. A view without a card keeps what it showed.
    for (const [i, view] of [...this.node_player_cards, this.node_devil].entries()) {
      const card = cards[i];
      if (!card) continue;
      view.initSkinCardData(card.staticId, card.skinId, card.level, false);
      view.setCanTouch(true);
    }
  }
}
