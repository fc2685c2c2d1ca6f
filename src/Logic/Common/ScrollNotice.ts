import { Component, type Prefab } from "@/engine";
import type { TitleItemPrefab } from "@/Logic/PlayerInfo/TitleItemPrefab";

/** The banner on which notices of the server run past. */
export class ScrollNotice extends Component {
  /** Titles are shown everywhere, and take their badge from here. */
  titleItemPrefab!: Prefab<TitleItemPrefab>;
}
