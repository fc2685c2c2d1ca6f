import { Component, type Skeleton } from "@/engine";
import { placeByTable } from "@/Logic/Utils/GameUtils/resources";
import { PlaySound } from "@/Logic/Utils/Sound";
import { tab } from "@/Table/table_gen";

/** A card's figure, large and alive; it answers a tap. */
export class CardFigure extends Component {
  body!: Skeleton;

  private asked: tab.SpineTable | null = null;
  private voice = "";
  private speaking = false;

  /** A worn skin shows in place of the card's own look. */
  setCardSpine({ PortraitSpineID, CardSoundID }: tab.CardTable, skin?: tab.SkinTable): void {
    this.voice = CardSoundID;
    const row = tab.Data.SpineTableByID.getValue(skin?.PortraitSpineID ?? PortraitSpineID);
    if (!row) return;
    // Of two figures on their way, the last one asked for shows.
    this.body.setData(row.Url);
    placeByTable(this.body.node, row);
    // The one that stands there already isn't disturbed.
    if (row !== this.asked) this.body.play("idle", true);
    this.asked = row;
  }

  onClickSwitchHeroSpine(): void {
    this.leap();
    if (this.speaking || this.voice === "") return;
    const handle = PlaySound(this.voice, () => {
      this.speaking = false;
    });
    this.speaking = handle !== null;
  }

  leap(): void {
    this.body.play("idle2");
    this.body.queue("idle", true);
  }
}
