import { loadRemotePicture, type Sprite } from "@/engine";

/** Lays a picture from the network over what a page shows by itself, if there is one. */
export async function showBanner(banner: Sprite, address: string): Promise<void> {
  banner.picture = null;
  const picture = address && (await loadRemotePicture(address).catch(() => null));
  if (picture && banner.valid) banner.picture = picture;
}
