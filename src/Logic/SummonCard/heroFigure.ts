import type { Skeleton } from "@/engine";
import { CreateSpine } from "@/Logic/Utils/GameUtils/resources";
import { tab } from "@/Table/table_gen";

/** A hero who moves; null where there is none. Small ones are as on the board. */
export async function heroFigure(
  cardId: number,
  { size = "small", loop = true }: { size?: "small" | "large"; loop?: boolean } = {},
): Promise<Skeleton | null> {
  const card = tab.Data.CardTableByID.getValue(cardId);
  if (!card) return null;
  const spine = size === "small" ? card.SpineID : card.PortraitSpineID;
  const figure = await CreateSpine(spine).catch((error) => {
    console.error(error);
    return null;
  });
  figure?.play(figure.has("idle_0") ? "idle_0" : "idle", loop);
  return figure;
}
