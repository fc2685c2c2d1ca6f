/*
 * Builds the popup in which the player chooses a head, a frame or a title. The upper tabs switch
 * between faces and titles, a second bar picks one of two lists, and the preview shows what was
 * tapped last. Taps on tabs and on the button go to methods of `Individualize`, which gets the
 * parts under the names returned here and works on them.
 */
import { addNode, addPart, type Node, ToggleGroup } from "@/engine";
import {
  button,
  caption,
  column,
  heading,
  inset,
  label,
  popup,
  remark,
  scrollArea,
  simpleItem,
  simpleItemPrefab,
  tab,
  tabBar,
} from "@/kit";
import { FaceList } from "./FaceList";
import { Individualize } from "./Individualize";
import badge from "./TitleItemPrefab.layout";
import { TITLES_WIDTH, titleGroups } from "./titleGroups.part";

const width = TITLES_WIDTH;
const height = 560;
/**
 * Shared by all four lists, which therefore lie on top of each other; only the one in use may be
 * visible.
 */
const lists = { y: -112, width, height } as const;

export default popup(Individualize, { title: "个性化", size: [604, 1040] }, (it, body) => {
  const views = tabBar(body, { y: 424 });
  const view = { width: 200 } as const;
  tab(views, "头像", {
    ...view,
    name: "togFaces",
    checked: true,
    click: () => it.onClickHeadToggle(),
  });
  tab(views, "称号", { ...view, name: "togTitles", click: () => it.onClickTitleToggle() });
  button(body, "使 用", { name: "btn_use", y: -444, width: 240, click: () => it.onUse() });
  // The parts are merged into one object, so a name used by two helpers would lose its first part.
  return {
    ...preview(body),
    ...faceTabs(it, body),
    ...titleTabs(it, body),
    list: faceList(body),
    framelist: faceList(body),
    ...titleLists(body),
  };
});

/** What was tapped last, with its name and source. */
function preview(body: Node) {
  const root = inset(body, { name: "preview", y: 314, width: TITLES_WIDTH, height: 136 });
  const selTitle = badge.instantiate();
  root.addChild(selTitle.node);
  // The same spot as the head's icon, because the preview shows either a face or a title.
  selTitle.node.setPosition(-180, 0);
  selTitle.node.setScale(1.3);
  const text = column(root, { x: -70, anchor: [0, 0.5], spacing: 6, align: "left" });
  const line = { width: 330, align: "left" } as const;
  // The icon takes no touches, which also sets it apart from the items in the lists.
  return {
    curHead: simpleItem(root, { x: -180, size: 108, named: false, touchable: false }),
    selTitle,
    lblName: label(text, { ...heading, ...line }),
    lblTip: label(text, { ...remark, ...line }),
    lblTime: label(text, { ...caption, ...line }),
  };
}

const small = { width: 150, height: 54 } as const;

function faceTabs(it: Individualize, body: Node) {
  // At the same height as the bar for titles below, so one must be hidden while the other is
  // shown.
  const tcHead = tabBar(body, { y: 206 });
  const tcSmHead = tab(tcHead, "头像", {
    name: "togHeads",
    ...small,
    click: () => it.onClickHead(),
  });
  tab(tcHead, "头像框", { name: "togFrames", ...small, click: () => it.onClickFrame() });
  return { tcHead, tcSmHead };
}

function titleTabs(it: Individualize, body: Node) {
  const tcTitle = tabBar(body, { y: 206 });
  const tcSmAchievement = tab(tcTitle, "成就称号", {
    ...small,
    click: () => it.onClickAchiTitle(),
  });
  tab(tcTitle, "活动称号", { name: "togActivities", ...small, click: () => it.onClickActTitle() });
  return { tcTitle, tcSmAchievement };
}

/**
 * Heads and frames each get a list of their own, still empty; `FaceList.fill` makes the items from
 * the prefab. Six of 84 with gaps of 10 take up 554 across.
 */
const faceList = (body: Node): FaceList =>
  addPart(body, FaceList, lists, (_, root) => ({
    content: scrollArea(root, { width, height, kind: "grid", columns: 6, spacing: 10 }).content,
    commonItempre: simpleItemPrefab({ size: 84, named: false }),
  }));

function titleLists(body: Node) {
  // Of the titles in both lists one is chosen.
  const root = addNode(body, lists);
  // The group sits on the parent of both lists, so choosing in one clears the choice in the other.
  root.add(ToggleGroup);
  const titlelist = scrollArea(root, { width, height, spacing: 20 });
  const titleActList = scrollArea(root, { width, height, spacing: 20 });
  const { content } = titleActList;
  const groups = titleGroups(root, titlelist.content, content, { canChoose: true });
  label(content, { ...remark, text: "在特别的活动中获得" });
  return { titlelist, titleActList, titleGroups: groups };
}
