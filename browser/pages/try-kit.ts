/*
 * Fills one popup with widgets of the prefab kit and sample texts, so that their looks can be
 * judged together. The default export, called by start.ts for #try-kit, adds the resources before
 * anything is built from them, lays the sky over the whole stage and puts an instance of the popup
 * in its middle.
 */
import { addNode, Component, Node, runScene, screen } from "@/engine";
import { inset, label, list, picture, popup, progressBar, richText, button, tab, tabBar } from "@/prefab/kit";
import { palette, fontSizes } from "@/art/style";
import { addResources } from "@/resources";

/**
 * The object that the popup's builder returns has the names of these two fields. hide destroys the
 * node, so the popup can't be shown again afterwards.
 */
class Tips extends Component { lblContent!: any; btnOk!: any; hide() { this.node.destroy(); } }
const tips = popup(Tips, { title: "提示", size: [560, 900] }, (it, body) => {
  const bar = tabBar(body, { y: 350 });
  tab(bar, "好友", { checked: true }); tab(bar, "关注的人"); tab(bar, "记录");
  const view = list(body, { y: 110, width: 500, height: 390 });
  // Five rows of 96 make at least 480 units in a list 390 high, so they don't all fit at once.
  for (const [name, color] of [["火炮手小红", "#F4D646"], ["冰冰法师", "#EA7EE7"], ["叮咚王子", "#4CBEF4"], ["无名小卒", "#ffffff"], ["第五个", "#ff0000"]] as const) {
    const row = inset(view.content, { width: 500, height: 96 });
    picture(row, "StartScene/tower_red", { x: -205, width: 56, height: 84 });
    label(row, { text: name, x: -160, y: 18, align: "left", color, fontSize: fontSizes.text, bold: true });
    label(row, { text: "公会：大富翁俱乐部 Lv.35", x: -160, y: -18, align: "left", color: palette.softText, fontSize: fontSizes.small });
    button(row, "拜访", { x: 180, width: 120, height: 68, color: "blue", fontSize: 24 });
  }
  richText(body, { y: -130, width: 480, text: "活动期间参与对战或合作模式所获得的<color=#00ff00>能量数量x2</c>，<color=red>(3/10)</color> 请<link=a>前往源力室</link>。" });
  progressBar(body, { y: -200, width: 400 }).progress = 0.63;
  // Nearly empty, to show the fill at a small width beside the fuller bar above.
  progressBar(body, { y: -245, width: 400, color: "yellow" }).progress = 0.08;
  const grey = button(body, "灰", { x: 0, y: -300, width: 120, height: 68 }); grey.interactable = false;
  // The array creates both buttons, but only its first entry, the one that hides the popup,
  // becomes btnOk.
  return {
    lblContent: label(body, { y: 60, width: 480 }),
    btnOk: [button(body, "确定", { x: 130, y: -380, click: () => it.hide() }), button(body, "取消", { x: -130, y: -380, color: "blue" })][0],
  };
});

export default function show(): void {
  addResources();
  const scene = new Node("looks");
  scene.setAnchor(0, 0);
  scene.setSize(screen.width, screen.height);
  picture(scene, "StartScene/sky", { x: 320, y: screen.height / 2, width: 640, height: screen.height });
  const root = tips.instantiate().node;
  root.setPosition(320, screen.height / 2);
  scene.addChild(root);
  runScene(scene);
}
