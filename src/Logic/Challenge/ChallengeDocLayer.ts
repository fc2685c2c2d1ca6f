/*
 * Fills a popup with the title, rules text and background of a challenge from its table row.
 */
import type { Label, Sprite } from "@/engine";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/** The rules of a challenge. */
export class ChallengeDocLayer extends PopLayer {
  background!: Sprite;
  title!: Label;
  label!: Label;

  setview(info: proto.ChallengeInfo | null): void {
    const row = tab.Data.ChallengeTableByID.getValue(info?.challengeId ?? 0);
    // Without info the lookup uses id 0; when no row is found, the popup keeps what it showed.
    if (!row) return;
    this.title.text = row.ChalTitle;
    this.label.text = row.ChallengeInfoDesc;
    setTexture(this.background, row.ChalBg);
  }
}
