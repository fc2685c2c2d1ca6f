/*
 * Builds the pop-up for a single reward, with three alternative looks under one node: a framed
 * item, an emote and a core. Two clips move it, one for the reward and one for the words and the
 * button. They find their nodes by the names "reward" and "words", which must match the tracks
 * above.
 */
import { addClips, addNode, Clip, Skeleton, Sprite } from "@/engine";
import { button, corePanel, headline, label, picture, reveal, ribbon, strong } from "@/kit";
import { GetOneItem } from "./GetOneItem";

/** The reward drops out of the light, and settles. */
const drop = new Clip(0.4, {
  reward: [
    { at: 0, scale: 0.2, angle: -12 },
    { at: 0.18, scale: 1.2, angle: 4 },
    { at: 0.3, scale: 0.95 },
    { at: 0.4, scale: 1, angle: 0 },
  ],
});

/** What is to be read and pressed follows. */
const follow = new Clip(0.5, {
  words: [
    { at: 0, opacity: 0, y: -30 },
    { at: 0.25, opacity: 0 },
    { at: 0.5, opacity: 255, y: 0 },
  ],
});

export default reveal(GetOneItem, (it, root) => {
  addClips(root, { get_item_anim: drop, get_item_anim_1: follow });
  ribbon(root, "获得奖励", 300);
  const light = addNode(root, { y: 50, scale: 2.1 }).add(Skeleton);

  const reward = addNode(root, { name: "reward", y: 50 });
  // The size is set here and not on the parent, whose scale the clip overwrites and leaves at 1.
  const node_normal_item = addNode(reward, { scale: 1.8 });
  const node_emotion_item = addNode(reward, { scale: 2, active: false });

  // Stays at height 0, where the clip ends; the children carry their own heights. The button is in
  // here, so it fades in with the name.
  const words = addNode(root, { name: "words" });
  button(words, "确 定", { name: "btnOk", y: -260, click: () => it.onclose() });
  return {
    light,
    node_normal_item,
    ItemsBG: picture(node_normal_item, "quality/white/ground"),
    icon: addNode(node_normal_item).add(Sprite),
    ItemsFrame: picture(node_normal_item, "quality/white/frame"),
    lbtitle: label(node_normal_item, { active: false, width: 96, height: 60 }),
    node_emotion_item,
    spr_emotion: addNode(node_emotion_item).add(Sprite),
    CoreItem: corePanel(reward, { active: false, scale: 1.8 }),
    count: label(reward, { ...strong, x: 100, y: -84, align: "right", fontSize: 46 }),
    itemname: label(words, { ...headline, y: -130 }),
  };
});
