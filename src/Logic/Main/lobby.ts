import type { Node } from "@/engine";
import type { MainScene } from "./MainScene";

let running: MainScene | null = null;

/** The lobby, null outside it. For modules that are loaded long before it is. */
export const lobby = (): MainScene | null => running;

export function setLobby(scene: MainScene | null): void {
  running = scene;
}

let banner: Node | null = null;

/** The banner of server notices, which outlives the lobby. */
export const scrollNotice = (): Node | null => banner;

export function setScrollNotice(node: Node | null): void {
  banner = node;
}
