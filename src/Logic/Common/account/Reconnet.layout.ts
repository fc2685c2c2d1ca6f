/*
 * Builds the dialog that Reconnect controls: a dark backdrop and, at its centre, a window with two
 * buttons and a waiting ring. Window and ring share the same place, and the component shows one
 * while it hides the other. The object returned at the end fills the component's fields, so its
 * keys must match their names.
 */
import { palette } from "@/art/style";
import { addNode, InputBlocker, prefab, repeatForever, rotateBy, runAction } from "@/engine";
import { button, everywhere, label, picture, window } from "@/kit";
import blackTips from "@/Logic/Common/news/BlackTips.layout";
import { Reconnect } from "./Reconnect";

export default prefab(Reconnect, { anchor: [0, 0], edges: everywhere }, (it, root) => {
  root.add(InputBlocker);
  picture(root, "UI/popImg", { color: "#000000", opacity: 204, edges: everywhere });
  const middle = addNode(root, { edges: { centerX: 0, centerY: 0 } });

  const confirm = addNode(middle);
  const body = window(confirm, { title: "提示", size: [560, 400] });
  label(body, { text: "出现网络异常。", y: 90 });
  label(body, { text: "确定要重新连接吗？", y: 40, color: palette.highlight });
  label(body, { text: "取消时将终止应用程序。", y: -10, color: palette.softText });
  button(body, "取 消", {
    name: "btnCancel",
    x: -130,
    y: -110,
    color: "blue",
    click: () => it.onClickCancel(),
  });
  button(body, "确 定", {
    name: "btnReconnect",
    x: 130,
    y: -110,
    click: () => it.onClickReconnet(),
  });

  const reconnecting = addNode(middle);
  const ring = picture(reconnecting, "UI/waiting");
  // A full turn every 1.2 seconds ends where it began, so the repeat shows no jump.
  runAction(ring.node, repeatForever(rotateBy(1.2, -360)));
  label(reconnecting, { text: "正在重新连接...", y: -90 });

  // The tips hang on the root and not in the window, so hiding the window doesn't hide them.
  const tips = blackTips.instantiate();
  root.addChild(tips.node);
  return { nodeConfirm: confirm, nodeReconnecting: reconnecting, tips };
});
