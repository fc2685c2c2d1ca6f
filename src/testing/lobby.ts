import { type Component, loadScene, runningScene, whenDrawn } from "@/engine";
import scrollNotice from "@/Logic/Common/news/ScrollNotice.layout";
import { MainScene } from "@/Logic/Main/MainScene";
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

/** The lobby adds its other pages while it shows already. */
export async function untilShown<C extends Component>(find: () => C | null): Promise<C> {
  for (;;) {
    const page = find();
    if (page?.node.active) return page;
    await whenDrawn();
  }
}

/** Closes all pop-ups: the lobby opens with news that would lie over what a test taps. */
export function closePopups(): void {
  for (const popup of runningScene()?.getAllBelow(PopLayer) ?? []) popup.hide();
}
