import { fontSizes } from "@/art/style";
import { addNode, prefab } from "@/engine";
import { label, progressBar } from "@/kit";
import { caption, titleScreen } from "@/kit/titleScreen";
import { UpdateScene } from "./UpdateScene";

export default prefab(UpdateScene, {}, (_, root) => {
  titleScreen(root);
  const loading = addNode(root, { x: 320, y: 110 });
  label(loading, { text: "正在更新，请稍后", y: 50, ...caption });
  const small = { ...caption, fontSize: fontSizes.small };
  return {
    lblVersion: label(root, { ...small, edges: { left: 20, top: 16 } }),
    nodeLoading: loading,
    progressBar: progressBar(loading, { width: 460, height: 36, color: "yellow" }),
    lblPercent: label(loading, small),
    nodeInit: label(root, { text: "正在初始化，请稍后", x: 320, y: 110, ...caption }).node,
  };
});
