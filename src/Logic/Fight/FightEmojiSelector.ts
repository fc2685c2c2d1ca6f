/*
 * Fills a paged picker with emotes or phrases and hands the chosen one to a callback or to the
 * running fight. A tab sets the kind, `setview` counts the pages and `showPage` starts filling
 * one, each choice being made from its id. Apart from that, a silence switch keeps its state in
 * local data and announces each change by a local message.
 */
import { type Button, Component, type Node, type Prefab, spread, type Toggle } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getLocalData, ShowTips, setLocalData } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { type EmoteCallback, EmoteKind } from "./emoteKind";
import type { FightEmojeTXT } from "./FightEmojeTXT";
import type { FightEmoji } from "./FightEmoji";
import { FightInstance } from "./FightScene";

const PAGE_SIZE = { [EmoteKind.Emote]: 8, [EmoteKind.Phrase]: 9 } as const;

/** Has the player choose an emote or a phrase, and silence what others say. */
export class FightEmojiSelector extends Component {
  preFightEmoji!: Prefab<FightEmoji>;
  preFightTXTEmoji!: Prefab<FightEmojeTXT>;
  emojiContainer!: Node;
  /** A touch beside it closes the picker. */
  root!: Node;
  /** Silences; shows while others are heard. */
  btn_chan!: Button;
  btnDisable!: Button;
  btn_pre!: Button;
  btn_next!: Button;
  toggle_Emotion!: Toggle;
  toggle_TXTEmotion!: Toggle;

  private _callback: EmoteCallback | null = null;
  private _bSilent = false;
  /**
   * While false, both silence buttons stay hidden and the stored choice is neither read nor
   * written.
   */
  private _bVisibleSilent = true;
  private _showType = EmoteKind.Emote;
  private _total_pages = 0;
  private _cur_page = 1;
  /** What the page still waits for. */
  private toCome: number[] = [];

  override onLoad(): void {
    this.btn_chan.onClick = () => this.onClickSilent();
    this.btnDisable.onClick = () => this.onClickSilent();
    this.btn_pre.onClick = () => this.onClickPre();
    this.btn_next.onClick = () => this.onClickNext();
    this.loadIsSilent();
    // The touch goes on to what lies beneath: nobody has to tap the board twice.
    this.node.sharesTouches = true;
    this.node.on("touch-start", ({ start }) => !this.root.contains(start) && this.hide(), this);
    this.onToggleIMg();
  }

  /** Without one, the choice is said in the fight. */
  setEmotionCallback(callback: EmoteCallback | null): void {
    this._callback = callback;
  }

  onClickDisable(): void {
    this.hide();
  }

  onClickEnable(): void {
    this.hide();
  }

  private hide(): void {
    this.node.active = false;
  }

  // --- Tabs and pages ---

  onToggleIMg(): void {
    this.setview(EmoteKind.Emote);
    this.toggle_Emotion.checked = true;
  }

  onToggleTXT(): void {
    this.setview(EmoteKind.Phrase);
    this.toggle_TXTEmotion.checked = true;
  }

  setview(showType: EmoteKind): void {
    this._showType = showType;
    // 17 emotes at 8 a page give ceil(17 / 8) = 3 pages. An empty list gives 0, and `showPage(1)`
    // then hides both arrows.
    this._total_pages = Math.ceil(this.choices.length / PAGE_SIZE[showType]);
    this.showPage(1);
  }

  onClickPre(): void {
    if (this._cur_page > 1) this.showPage(this._cur_page - 1);
  }

  onClickNext(): void {
    if (this._cur_page < this._total_pages) this.showPage(this._cur_page + 1);
  }

  private get choices(): readonly number[] {
    // Emotes are those listed in the role's data, none while that is missing; phrases are the
    // whole table.
    if (this._showType === EmoteKind.Emote) return Role.Instance.roleData?.emotions ?? [];
    return tab.Data.EmotionWordsTable.map(({ ID }) => ID);
  }

  private showPage(page: number): void {
    this._cur_page = page;
    this.btn_pre.node.active = page > 1;
    this.btn_next.node.active = page < this._total_pages;
    this.emojiContainer.destroyAllChildren();
    // Ends a page that is still filling.
    this.toCome.length = 0;
    const size = PAGE_SIZE[this._showType];
    // Page 3 of 17 emotes is slice(16, 24), which yields the one left over. The new array leaves
    // the emptied one to the earlier `spread`, which was given that very object.
    this.toCome = this.choices.slice(size * (page - 1), size * page);
    spread(this, this.toCome, (id) => this.addChoice(id));
  }

  private addChoice(id: number): void {
    const isEmote = this._showType === EmoteKind.Emote;
    const choice = (isEmote ? this.preFightEmoji : this.preFightTXTEmoji).instantiate();
    // The callback is read when the choice is made, so choices already on the page keep the
    // earlier one.
    choice.setData(id, this._callback ?? ((id, kind) => this.sayInFight(id, kind)));
    this.emojiContainer.addChild(choice.node);
  }

  private sayInFight(id: number, kind: EmoteKind): void {
    // Only this path closes the picker; a callback set from outside has to do that itself if it
    // wants it closed.
    this.hide();
    if (kind === EmoteKind.Emote) FightInstance?.PlayEmoji(id, true);
    else FightInstance?.PlayTXTEmoji(id, true);
  }

  // --- Silence ---

  /** Without the switch, the picker leaves the player's choice alone. */
  setSilentVisible(isVisible: boolean): void {
    this._bVisibleSilent = isVisible;
    this.showSilence();
  }

  loadIsSilent(): void {
    // Nothing stored yet means not silent, as only the text "true" counts.
    if (this._bVisibleSilent) this._bSilent = getLocalData(this.silenceKey) === "true";
    this.showSilence();
  }

  saveIsSilent(): void {
    if (this._bVisibleSilent) setLocalData(this.silenceKey, String(this._bSilent));
  }

  /**
   * The state flips first, so that the stored value, the buttons, the tip and the message all
   * carry the new one.
   */
  onClickSilent(): void {
    this._bSilent = !this._bSilent;
    this.saveIsSilent();
    this.showSilence();
    ShowTips(this._bSilent ? "SilentEmotion" : "UnlockSilentEmotion");
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUpdateSilentState, this._bSilent);
  }

  private get silenceKey(): string {
    // Role 12 gets the key "12_silent", so roles on the same device keep separate choices.
    return `${Role.Instance.ID}_silent`;
  }

  /**
   * With the switch visible exactly one of the two buttons shows; without it, neither does.
   */
  private showSilence(): void {
    this.btn_chan.node.active = this._bVisibleSilent && !this._bSilent;
    this.btnDisable.node.active = this._bVisibleSilent && this._bSilent;
  }
}
