import { Component, type Node, type Toggle } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";

/** The numbers of the player's decks, of which one is marked. */
export class DeckBar extends Component {
  toggle_team!: readonly Toggle[];
  btnLockSix!: Node;

  show(index: number): void {
    for (const [i, toggle] of this.toggle_team.entries()) {
      toggle.checked = i === index;
      toggle.node.active = i < Role.Instance.RoleData.decks.length;
    }
    this.btnLockSix.active = !Role.Instance.isReleaseSix();
  }
}
