import { prefab } from "@/engine";
import { everywhere, iconButton } from "@/kit";
import { friendPage } from "@/Logic/Friend/friendPage.part";
import { AllianceLayer } from "./AllianceLayer";
import { societyList } from "./societyList.part";

/** The lobby's own bars lie over both ends. */
const TOP = 92;
const BOTTOM = 116;

export default prefab(AllianceLayer, { edges: everywhere }, (it, root) => ({
  node_society_list: societyList(root, { left: 14, right: 14, top: TOP, bottom: BOTTOM }),
  node_friend_page: friendPage(root, { left: 8, right: 8, top: TOP + 48, bottom: BOTTOM }),
  btn_back: iconButton(root, "UI/arrow", {
    name: "btn_back",
    edges: { left: 14, top: TOP },
    scale: [-1, 1],
    click: () => it.initData(),
  }),
}));
