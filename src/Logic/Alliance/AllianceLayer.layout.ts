/*
 * Builds the pages of the social screen over one another, along with the button back to the list;
 * AllianceLayer shows one page at a time. It is a generator that pauses between the larger pages,
 * so whoever runs it can spread the work.
 */
import { prefab } from "@/engine";
import { everywhere, iconButton } from "@/kit";
import { friendPage } from "@/Logic/Friend/friendPage.part";
import { AllianceLayer } from "./AllianceLayer";
import { allianceWindow } from "./allianceWindow.part";
import { noneAlliancePage } from "./noneAlliancePage.part";
import { societyList } from "./societyList.part";

/** The lobby's own bars lie over both ends. */
const TOP = 92;
const BOTTOM = 116;

export default prefab(AllianceLayer, { edges: everywhere }, function* (it, root) {
  // The pages start 48 below the list, which leaves a strip for the back button.
  const sheet = { left: 8, right: 8, top: TOP + 48, bottom: BOTTOM };
  const pages = {
    node_society_list: societyList(root, { left: 14, right: 14, top: TOP, bottom: BOTTOM }),
    node_none_alliance_page: noneAlliancePage(root, sheet),
  };
  yield;
  const node_alliance_layer = yield* allianceWindow(root, sheet);
  yield;
  return {
    ...pages,
    node_alliance_layer,
    node_friend_page: friendPage(root, sheet),
    btn_back: iconButton(root, "UI/arrow", {
      name: "btn_back",
      edges: { left: 14, top: TOP },
      scale: [-1, 1],
      // A request to open something is used up when it is shown, so initData normally finds none
      // and returns to the list.
      click: () => it.initData(),
    }),
  };
});
