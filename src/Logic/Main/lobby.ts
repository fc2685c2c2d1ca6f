import type { Node } from "@/engine";
import type { NodeLayerName } from "./NodeLayerName";

/** What others use of the lobby. */
export interface Lobby {
  readonly node: Node;
  showNodeLayer(page: NodeLayerName): void;
  /** Whether the player can turn the pages; for what takes longer than a touch. */
  setHorMoveEnabled(enabled: boolean): void;
  checkCurrentIsAlliancePage(): boolean;
  /** Whether there is but sky where notices run: on the battle page, unless its menu hangs open. */
  readonly showsSky: boolean;

  /** The top bar. */
  getRoleInfo(): Node;
  /** The page that fights start from. */
  getBattleNode(): Node;
  /** The tab that leads to the decks. */
  getBottomNodeOfDeck(): Node;

  refreshDeckLayer(): void;
  /** The player wants to put an owned card into the deck, or into that of the challenge. */
  selectCard(uuid: string, challenge?: boolean): void;
}

let running: Lobby | null = null;

/** The lobby, null outside it. For modules that are loaded long before it is. */
export const lobby = (): Lobby | null => running;

export function setLobby(scene: Lobby | null): void {
  running = scene;
}

let banner: Node | null = null;

/** The banner of server notices, which outlives the lobby. */
export const scrollNotice = (): Node | null => banner;

export function setScrollNotice(node: Node | null): void {
  banner = node;
}
