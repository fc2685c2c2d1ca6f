import type { Sprite } from "@/engine";
import { ManagerNotice } from "@/Logic/Notices/ManagerNotice";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";

interface Head {
  readonly wechatHeadIconURl: string;
  readonly indexCard: number;
}

export function showCard(sprite: Sprite, { indexCard }: Pick<Head, "indexCard">): void {
  setTexture(sprite, tab.Data.ItemTableByID.getValue(indexCard)?.Icon);
}

/** The picture that the friend has at WeChat, or else the card that stands for them here. */
export async function showHead(sprite: Sprite, head: Head): Promise<void> {
  const address = head.wechatHeadIconURl;
  const isShown = address && (await ManagerNotice.getInstance().downloadImg(address, sprite));
  if (!isShown && sprite.valid) showCard(sprite, head);
}
