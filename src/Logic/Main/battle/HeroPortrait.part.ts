/*
 * Sets up the lobby's hero on a pedestal, where a tap calls the portrait's onClickSwitchHeroSpine.
 */
import { addNode, addPart, Button, type Node, Skeleton } from "@/engine";
import { picture } from "@/kit";
import { HeroPortrait } from "./HeroPortrait";

export function addHeroPortrait(page: Node): HeroPortrait {
  // Anchored at the middle of its lower edge, so the place rises from the pedestal.
  const place = { name: "n_Lihui", y: -84, width: 300, height: 360, anchor: [0.5, 0] } as const;
  return addPart(page, HeroPortrait, place, (it, root) => {
    picture(root, "Lobby/pedestal", { y: -6 });
    root.add(Button).onClick = () => it.onClickSwitchHeroSpine();
    const body = addNode(root).add(Skeleton);
    body.realTime = true;
    return { body };
  });
}
