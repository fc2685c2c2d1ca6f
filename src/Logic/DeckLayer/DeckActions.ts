/*
 * Handles the menu of the deck that shows: sharing it, copying it to another place, and training.
 * The menu's button opens and closes it, and each action closes it by the same toggle before going
 * on. `deckIndex` says which deck is meant and has to be kept up to date from outside. The copy is
 * only requested here; the answer is dealt with elsewhere.
 */
import { type Button, Component, type Node } from "@/engine";
import {
  DefaultEnterPageType,
  FightFromWhichLayer,
} from "@/Logic/Alliance/AllianceCommonInterface";
import { Role } from "@/Logic/Common/account/Role";
import { checkSeasonLevel } from "@/Logic/Common/CommonInterface/gates";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import { CopyTeamSelect } from "@/Logic/Common/portraits/CopyTeamSelect";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { openPopup } from "@/Logic/Utils/GameUtils/popups";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** What can be done with the deck that shows. */
export class DeckActions extends Component {
  buttonsTip!: Node;
  btn_copy_card!: Button;
  trainingBtn!: Button;

  deckIndex = 0;

  override onLoad(): void {
    const close = () => {
      this.buttonsTip.active = false;
    };
    close();
    // Left open, it would take touches on the next page, too.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_ResumeDeckLayerDefault, close, this);
  }

  onMenu(): void {
    this.buttonsTip.active = !this.buttonsTip.active;
    // Asked anew at each press, as the season level may have changed since the last one.
    this.trainingBtn.node.active = checkSeasonLevel(1);
  }

  async onShare(): Promise<void> {
    // The menu is open when one of its buttons is pressed, so toggling closes it.
    this.onMenu();
    const dialog = await openPopup("prefab/ConfirmShareCards");
    // The index is read after the wait, so it's the deck that shows once the dialog is there.
    // Without a dialog nothing happens.
    dialog?.initData(this.deckIndex);
  }

  onCopy(): void {
    const deck = Role.Instance.RoleData.decks[this.deckIndex];
    if (!deck) return;
    this.onMenu();
    // The inner `deckIndex` is the place to copy to, not the field of that name.
    CopyTeamSelect.show(this.node, (deckIndex) => copy(deck, deckIndex));
  }

  onTraining(): void {
    this.onMenu();
    ConfirmTips.show("GameTrainingTips", () => {
      FightLoader.Instance.MatchTraining();
      FightFromWhichLayer.getInstance().DefaultEnterPageState = DefaultEnterPageType.HeroType;
    });
  }
}

function copy({ deckItems, lord, talent }: proto.DeckData, deckIndex: number): void {
  const cardOf = (uuid: string) => {
    const item = Role.Instance.RoleItemAtrr.getItemByUUID(uuid);
    return item && new proto.FightCardData({ staticId: item.staticId, level: item.level });
  };
  // A card whose item isn't found is left out, and those behind it move up.
  const DeckData = deckItems.flatMap((uuid) => cardOf(uuid) ?? []);
  // A deck without a lord sends null, as its empty id finds no item.
  const lordData = cardOf(lord) ?? null;
  Net.request(Ptl.CopyDeckReq, { DeckData, lordData, deckIndex, talent });
}
