/*
 * Builds the node tree of the update scene and returns its parts under the names of the fields
 * that `UpdateScene` declares.
 */
import { fontSizes } from "@/art/style";
import { addNode, prefab } from "@/engine";
import { label } from "@/kit/label";
import { progressBar } from "@/kit/progressBar";
import { heading } from "@/kit/texts";
import { titleScreen } from "@/kit/titleScreen";
import { UpdateScene } from "./UpdateScene";

export default prefab(UpdateScene, {}, (_, root) => {
  titleScreen(root);
  // Holds text, bar and percentage together, so that one `active` switch hides them all. It shares
  // its place with `init`; the scene shows at most one of the two.
  const loading = addNode(root, { x: 320, y: 110 });
  label(loading, { text: "正在更新，请稍后", y: 50, ...heading });
  const small = { ...heading, fontSize: fontSizes.small };
  const init = label(root, { text: "正在初始化，请稍后", x: 320, y: 110, ...heading });
  return {
    lblVersion: label(root, { ...small, edges: { left: 20, top: 16 } }),
    nodeLoading: loading,
    progressBar: progressBar(loading, { width: 460, height: 36, color: "yellow" }),
    lblPercent: label(loading, small),
    nodeInit: init.node,
    lblInit: init,
  };
});
