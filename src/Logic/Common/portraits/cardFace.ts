import type { Label, Node, Sprite } from "@/engine";
import { SetItemNameColor } from "@/Logic/Common/CommonInterface";
import { getCardSkinItemTab, setTexture } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";

interface CardFace {
  readonly spr_portrait: Sprite;
  readonly spr_frame: Sprite;
  readonly spr_bg: Sprite;
}

/** Without a skin of its own it wears the one that the player has put on this card. */
export async function drawCardFace(
  { spr_portrait, spr_frame, spr_bg }: CardFace,
  cardId: number,
  skin: tab.ItemTable | null | undefined = getCardSkinItemTab(cardId),
): Promise<void> {
  const item = tab.Data.ItemTableByID.getValue(cardId);
  if (!item) return;
  const quality = tab.Data.QualityTableByQuality.getValue(item.Quality);
  await Promise.all([
    setTexture(spr_portrait, (skin ?? item).Icon),
    setTexture(spr_frame, quality?.QualityFrame),
    setTexture(spr_bg, quality?.QualityBG),
  ]);
}

interface CardJob {
  readonly node_job: Node;
  readonly spr_job: Sprite;
  readonly lbl_cardName: Label;
}

/** What a card is good at, with its name. Those that are good at nothing show neither. */
export function drawCardJob({ node_job, spr_job, lbl_cardName }: CardJob, cardId: number): void {
  const icon = tab.Data.CardTableByID.getValue(cardId)?.AttrTypeImg;
  node_job.active = Boolean(icon);
  setTexture(spr_job, icon);
  lbl_cardName.text = tab.Data.ItemTableByID.getValue(cardId)?.Name ?? "";
  SetItemNameColor(lbl_cardName, cardId);
}
