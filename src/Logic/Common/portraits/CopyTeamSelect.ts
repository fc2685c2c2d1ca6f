import { type Button, Component, type Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { LoadOncePerScene, placeBubble } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Above all pop-ups. */
const ON_TOP = 9999;

/** Asks into which deck a team is to be copied; one a scene. */
export class CopyTeamSelect extends Component {
  bg!: Node;
  toggle_team_6!: Button;

  private callback: ((deckIndex: number) => void) | null = null;

  /** Decks are counted from 0. Without a callback the one from before hears of the choice. */
  static async show(anchor: Node, callback?: (deckIndex: number) => void): Promise<void> {
    const picker = await LoadOncePerScene("prefab/copyteamnode", CopyTeamSelect, ON_TOP);
    if (!picker || !anchor.valid) return;
    picker.toggle_team_6.node.active = Role.Instance.isReleaseSix();
    if (callback) picker.setClickCallback(callback);
    picker.node.active = true;
    // The lowest things on the screen have no room below.
    placeBubble(picker.bg, anchor, anchor.worldBox().y < picker.bg.height);
  }

  override onLoad(): void {
    this.node.on("touch-end", () => this.onHide(), this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCloseCopyDeck, () => this.onHide(), this);
  }

  setClickCallback(callback: (deckIndex: number) => void): void {
    this.callback = callback;
  }

  choose(deckIndex: number): void {
    this.onHide();
    this.callback?.(deckIndex);
  }

  onHide(): void {
    this.node.active = false;
  }
}
