import { Component, type Label, type Sprite } from "@/engine";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { showPlaceIcon } from "./placeIcon";

/** The ground of a row of any board, with the place on it. The first three are set off. */
export class RankingPlace extends Component {
  spr_ground!: Sprite;
  spr_badge!: Sprite;
  lbl_place!: Label;

  /** 0 for who has none. */
  show(place: number, isSelf = false): void {
    const kind = isSelf ? "own" : place;
    const isSetOff = isSelf || (place >= 1 && place <= 3);
    setTexture(this.spr_ground, isSetOff ? `ranking/ground/${kind}` : "UI/inset");
    showPlaceIcon(this.spr_badge, place);
    this.lbl_place.text = place > 0 ? place : "--";
  }
}
