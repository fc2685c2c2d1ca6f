import { Component, type Node } from "@/engine";
import type { NodeLayerName } from "./NodeLayerName";

/** The lobby. */
export class MainScene extends Component {
  private static instance: MainScene | null = null;

  /** Null outside the lobby. */
  static get Instance(): MainScene | null {
    return MainScene.instance;
  }

  /** The banner of server notices: from the first lobby on, in every scene. */
  static scrollNotice: Node | null = null;

  /** The top bar. */
  roleinfo!: Node;
  /** The page that fights start from. */
  nodeBattle!: Node;

  override onLoad(): void {
    MainScene.instance = this;
  }

  override onDestroy(): void {
    if (MainScene.instance === this) MainScene.instance = null;
  }

  getRoleInfo(): Node {
    return this.roleinfo;
  }

  getBattleNode(): Node {
    return this.nodeBattle;
  }

  /** Moves to a page. */
  showNodeLayer(_page: NodeLayerName): void {}

  /** The tab that leads to the decks; null until there are tabs. */
  getBottomNodeOfDeck(): Node | null {
    return null;
  }
}
