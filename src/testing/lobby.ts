import { loadScene, runningScene, whenDrawn } from "@/engine";
import scrollNotice from "@/Logic/Common/news/ScrollNotice.layout";
import { MainScene } from "@/Logic/Main/MainScene";
import type { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { ManagerNotice } from "@/Logic/Notices/ManagerNotice";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { logIn } from "./player";

/** Titles take their badges from the lobby's notices; without a lobby these do as well. */
export function lendTitleBadges(): void {
  const { node } = scrollNotice.instantiate();
  node.active = false;
  runningScene()?.addChild(node);
  MainScene.scrollNotice = node;
}

/** Logs a player in, who knows the notices, and opens the lobby. */
export async function openLobby(player?: Parameters<typeof logIn>[0]): Promise<MainScene> {
  logIn(player);
  ManagerNotice.getInstance().setNotFirstLogin();
  await loadScene("MainScene", { covered: true });
  return MainScene.Instance!;
}

/** Turns the lobby to a page, and waits for it: some are added while the lobby shows already. */
export async function showPage(name: NodeLayerName): Promise<void> {
  MainScene.Instance?.showNodeLayer(name);
  const place = MainScene.Instance?.pageView.content?.child(name);
  while (place?.valid && !place.children.some((page) => page.active)) await whenDrawn();
}

/** Closes all pop-ups: the lobby opens with news that would lie over what a test taps. */
export function closePopups(): void {
  for (const popup of runningScene()?.getAllBelow(PopLayer) ?? []) popup.hide();
}
