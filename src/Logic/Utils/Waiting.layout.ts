/*
 * Builds the screen-wide spinner, a turning ring with a loading text, and hands its player the
 * clip that fades them in.
 */
import { fontSizes, textOutline } from "@/art/style";
import {
  addNode,
  Clip,
  ClipPlayer,
  InputBlocker,
  prefab,
  repeatForever,
  rotateBy,
  runAction,
  screen,
} from "@/engine";
import { label, picture } from "@/kit";

/** Comes up late, so that a quick answer doesn't make the screen flicker. */
const appear = new Clip(1, {
  content: [
    { at: 0, opacity: 0 },
    { at: 0.5, opacity: 0 },
    { at: 1, opacity: 255 },
  ],
});

export default prefab(ClipPlayer, {}, (player, root) => {
  root.setSize(screen.width, screen.height);
  root.setAnchor(0, 0);
  // Sits on the root, outside the fading content, so it is there while the spinner is still
  // invisible.
  root.add(InputBlocker);
  player.clips = { appear };
  const content = addNode(root, { name: "content", x: screen.width / 2, y: screen.height / 2 });
  picture(content, "UI/toast", { y: -90, width: 320, height: 64, fit: "sliced" });
  const ring = picture(content, "UI/waiting");
  // One full turn every 1.2 seconds, without end.
  runAction(ring.node, repeatForever(rotateBy(1.2, -360)));
  label(content, {
    text: "加载中 请稍后。。。",
    y: -90,
    fontSize: fontSizes.heading,
    bold: true,
    outline: textOutline,
  });
  return {};
});
