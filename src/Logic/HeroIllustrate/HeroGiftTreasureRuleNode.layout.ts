/*
 * Builds the popup that explains the box qualities of the treasure, one line each with picture,
 * text and a label for the number. HeroGiftTreasureRuleNode fills those labels in.
 */
import { fontSizes, qualityColors } from "@/art/style";
import { label, picture, popup, strong } from "@/kit";
import { HeroGiftTreasureRuleNode } from "./HeroGiftTreasureRuleNode";

/** From the rarest on. */
const lines = [
  [3, "golden", "随机获得1张传说卡"],
  [2, "violet", "随机获得5张史诗卡"],
  [1, "blue", "随机获得20张稀有卡"],
  [0, "white", "随机获得50张普通卡"],
] as const;

const options = { title: "说 明", size: [520, 540] } as const;

export default popup(HeroGiftTreasureRuleNode, options, (_, body) => {
  const counts = lines.map(([quality, color, text], i) => {
    const y = 156 - 112 * i;
    const path = `HeroIllustrate/HeroGiftTreasure/sgzbz_kp_${quality}`;
    picture(body, path, { x: -180, y, scale: 0.8 });
    label(body, { ...strong, text, x: -110, y, align: "left", color: qualityColors[color] });
    return label(body, { ...strong, x: 200, y, fontSize: fontSizes.heading });
  });
  // The lines run from golden to white, so they are reversed to make the index the quality:
  // counts[0] is white.
  return { counts: counts.reverse() };
});
