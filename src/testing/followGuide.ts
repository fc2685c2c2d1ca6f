/*
 * Acts out one step of the tutorial, so a caller can repeat it until the answer is false. When
 * several hints are there, a slide goes before an exchange, then comes the finger, and a dialogue
 * last.
 */
import { screen } from "@/engine";
import { Dialogue } from "@/Logic/Guide/Dialogue";
import { GuideController } from "@/Logic/Guide/GuideController";
import { GuideSlide } from "@/Logic/Guide/GuideSlide";
import { GuideExchangeTip } from "@/Logic/Guide/hints";
import { drag, tap } from "./stage";

/** Does what the tutorial shows just now; false when it shows nothing. */
export async function followGuide(): Promise<boolean> {
  const layer = GuideController.Instance;
  const slide = layer?.node.getBelow(GuideSlide);
  const exchange = layer?.node.getBelow(GuideExchangeTip);
  if (slide) {
    // The mask's width is the drag's length and its angle, in degrees, the direction: 200 at 90
    // drags by about (0, 200).
    const { width, angle } = slide.spr_mask;
    const radians = (angle * Math.PI) / 180;
    await drag(slide.node.toWorld(), width * Math.cos(radians), width * Math.sin(radians));
  } else if (exchange) {
    // Goes from y - 40 to y + 40, and so across the tip's origin.
    const { x, y } = exchange.node.toWorld();
    await drag({ x, y: y - 40 }, 0, 80);
  } else if (layer?.finger.active) tap(layer.finger.toWorld());
  else if (layer?.node.getBelow(Dialogue)?.node.activeInTree)
    tap({ x: screen.width / 2, y: screen.height / 2 });
  else return false;
  return true;
}
