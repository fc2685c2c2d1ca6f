import type { PictureData } from "@/engine";
import { skeletonAt } from "../skeletons";

/** A figure as it stands at rest; `middle` is the height that comes to the icon's middle. */
function portrait(figure: string, middle: number, scale: number): PictureData | null {
  const data = skeletonAt(figure);
  if (!data) return null;
  return {
    width: 100,
    height: 100,
    source(pen) {
      for (const { picture, x, y, scaleX, angle, opacity } of data.poseAt("", 0, "").look.pieces) {
        const { source, width, height } = picture;
        if (opacity === 0 || typeof source === "string") continue;
        pen.within(50 + scale * x, 50 - scale * (y - middle), scale * scaleX, -angle, () =>
          pen.within(-width / 2, -height / 2, 1, 0, () => source(pen)),
        );
      }
    },
  };
}

/** Cards, skins and emotes look like the figures that they stand for. */
export default function portraitAt(path: string): PictureData | null {
  const [kind, name = ""] = path.split("/");
  if (kind === "card" || kind === "skin") return portrait(`spine/hero/${name}`, 74, 0.93);
  if (kind === "emote") return portrait(`spine/emote/${name}`, 0, 0.7);
  return null;
}
