import {
  after,
  type Button,
  isValid,
  type Label,
  type Node,
  runAction,
  type Skeleton,
  scaleTo,
  sequence,
} from "@/engine";
import { ofAccount } from "@/Logic/Common/account/account";
import { SetItemNameColor } from "@/Logic/Common/CommonInterface/values";
import { GuideController } from "@/Logic/Guide/GuideController";
import { openPopup, untilNewsSeen } from "@/Logic/Utils/GameUtils/popups";
import { CreateSpine } from "@/Logic/Utils/GameUtils/resources";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { PlaySound } from "@/Logic/Utils/Sound";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { shine } from "./light";
import type { NewRichText } from "./NewRichText";

/** Presents a hero whom the player has just won: `GetNewCard.showVec([11010])`. */
export class GetNewCard extends PopLayer {
  /** Cards that wait to be presented. */
  static get showIDSVec(): number[] {
    return GetNewCard.state().waiting;
  }
  static set showIDSVec(cardIds: number[]) {
    GetNewCard.state().waiting = cardIds;
  }

  /** The cards that the player is known to have, or has been shown. */
  static get hasCardIds(): Map<number, number> {
    return GetNewCard.state().known;
  }

  private static readonly state = ofAccount(() => ({
    waiting: [] as number[],
    isPresenting: false,
    known: new Map<number, number>(),
  }));

  /** One after the other. The tutorial isn't interrupted: then they aren't presented at all. */
  static showVec(cardIds: readonly number[]): void {
    if (cardIds.length === 0 || GuideController.isGuiding()) return;
    const isFirst = GetNewCard.showIDSVec.length === 0;
    GetNewCard.showIDSVec.push(...cardIds);
    if (!isFirst) return;
    if (!GetNewCard.state().isPresenting) GetNewCard.showOneByOne();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Get_New_Card);
  }

  static async showOneByOne(): Promise<void> {
    const state = GetNewCard.state();
    state.isPresenting = state.waiting.length > 0;
    // Since the last one a fight may have begun, or somebody else may have logged in.
    if (state.isPresenting) await untilNewsSeen();
    if (state !== GetNewCard.state()) return;
    const id = state.waiting.shift();
    if (id === undefined) {
      state.isPresenting = false;
      return;
    }
    const popup = await openPopup("prefab/GetNewCard");
    if (popup) {
      popup.setView(id);
      // In the next frame it is known whether the scene has ended, too.
      popup.setCloseCallBack(() => after(0, () => GetNewCard.showOneByOne()));
    } else {
      GetNewCard.showIDSVec = [];
      GetNewCard.state().isPresenting = false;
    }
  }

  /** A hasty tap must not close a hero unseen. */
  override notCloseWhenClickEmpty = 1;

  heroname!: Label;
  usefultype!: Label;
  desc!: NewRichText;
  spinelight!: Skeleton;
  spinehero!: Node;
  btn_exit_uplv!: Button;

  private _callback: (() => void) | null = null;
  private cardId = 0;

  setView(cardId: number): void {
    const card = tab.Data.CardTableByID.getValue(cardId);
    // It may show another hero still.
    this.unscheduleAll();
    this.btn_exit_uplv.node.active = !card;
    if (!card) return;
    this.cardId = cardId;
    this.heroname.text = card.Name;
    this.usefultype.text = card.AttrTypeDes;
    for (const label of [this.heroname, this.usefultype]) SetItemNameColor(label, cardId);
    this.desc.text = "";
    PlaySound("NewCard");
    shine(this.spinelight, tab.Data.ItemTableByID.getValue(cardId)?.Quality);
    this.showHero(card);
    this.scheduleOnce(() => this.desc.startPlay(card.Describe), 1.2);
  }

  /** A dark shape first, then the hero steps into the light. */
  private async showHero({ ID, PortraitSpineID }: tab.CardTable): Promise<void> {
    this.spinehero.destroyAllChildren();
    const figure = await CreateSpine(PortraitSpineID).catch((error) => {
      console.error(error);
      return null;
    });
    if (!isValid(this) || this.cardId !== ID) return;
    if (!figure) {
      this.btn_exit_uplv.node.active = true;
      return;
    }
    this.spinehero.addChild(figure.node);
    figure.play("idle", true);
    figure.node.color = "#000000";
    this.scheduleOnce(() => {
      figure.node.color = "#ffffff";
      this.btn_exit_uplv.node.active = true;
      runAction(this.spinehero, sequence(scaleTo(0.1, 1.15), scaleTo(0.15, 1)));
    }, 0.5);
  }

  /** Runs before the button closes the pop-up. */
  setClickCallback(callback: () => void): void {
    this._callback = callback;
  }

  onClickHide(): void {
    if (this.isClosing) return;
    this._callback?.();
    this.setVisible(false);
  }
}
