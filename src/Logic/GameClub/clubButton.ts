import { askHost, type HostButton, type Node, screen } from "@/engine";
import { getWX } from "@/Logic/Utils/SdkManager/channel";

/**
 * Only the host can lead to its community page, from a button that it draws itself. This one lies
 * over `place`, as large as that.
 */
export function layClubButton(place: Node, image: string, link: string): HostButton | undefined {
  const { x, y } = place.toWorld();
  const button = askHost(() => {
    const host = getWX();
    const { windowWidth = 0, windowHeight = 0 } = host?.getSystemInfoSync?.() ?? {};
    const scale = windowWidth / screen.width;
    const [width, height] = [place.width * scale, place.height * scale];
    return host?.createGameClubButton?.({
      type: "image",
      image: `open-data/${image}.png`,
      style: {
        left: (windowWidth * x) / screen.width - width / 2,
        top: (windowHeight * (screen.height - y)) / screen.height - height / 2,
        width,
        height,
      },
      ...(link && { openlink: link }),
    });
  });
  button?.show();
  return button;
}
