import type { ShopMain } from "@/Logic/shop/ShopMain";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { run } from "./stage";

/** The lobby's shop by itself, when the first answers have come. */
export async function openShopPage(): Promise<ShopMain> {
  const shop = (await openPopup("prefab/ShopLayer"))!;
  shop.getInners();
  await run(0.5);
  return shop;
}
