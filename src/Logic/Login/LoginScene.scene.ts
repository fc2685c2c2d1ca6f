/*
 * Builds the login screen as a tree of nodes and hands the parts that LoginScene drives back under
 * its field names. Taps go the other way: each click handler calls a method of the component whose
 * builder made the button, LoginScene for most of the screen, MultipleNode for the server choice
 * and CleanCache for the cache hint. Form, login button and server choice share the middle of the
 * screen, and LoginScene and MultipleNode switch them on and off as the login proceeds.
 */
import { fontSizes, palette } from "@/art/style";
import {
  addNode,
  addPart,
  Button,
  Label,
  LayoutBox,
  type Node,
  prefab,
  ToggleGroup,
} from "@/engine";
import {
  button,
  checkBox,
  editBox,
  iconButton,
  label,
  panel,
  picture,
  progressBar,
  row,
  tab,
} from "@/kit";
import { heading } from "@/kit/texts";
import { titleScreen } from "@/kit/titleScreen";
import guide from "@/Logic/Guide/Guide.layout";
import { LoadGuide } from "@/Logic/Guide/LoadGuide";
import { operator } from "@/Update/operator";
import { CleanCache } from "./CleanCache";
import { LoginScene } from "./LoginScene";
import { MultipleNode } from "./MultipleNode";
import { ServerToggle } from "./ServerToggle";

/**
 * Where this is spread, keys written after it win, which is how `legal` keeps the outline but gets
 * its own size.
 */
const small = { fontSize: fontSizes.small, outline: heading.outline };
/** What has to be there, and nobody came for. */
const legal = { ...small, fontSize: 15 };

export default prefab(LoginScene, {}, (it, root) => {
  const towers = titleScreen(root);
  addLegalLines(it, root);
  addCorner(it, root);
  addPart(root, LoadGuide, {}, () => ({ GuidePrefab: guide }));

  const form = panel(root, { x: 320, y: 392, width: 560, height: 330 });
  label(form, { text: "账号：", x: -240, y: 100, align: "left" });
  label(form, { text: "密码：", x: -240, y: 20, align: "left" });
  button(form, "登 陆", { name: "btnOk", y: -90, width: 260, click: () => it.onLoginBtnClick() });
  // A child of the form, so hiding the form hides the servers too. LoginScene fills it with one
  // toggle per row of the server table and takes the first checked one as the choice.
  const servers = addNode(form, { y: 210 });
  servers.add(ToggleGroup);
  servers.add(LayoutBox).setStyle({ kind: "row", spacing: 8 });

  const loading = addNode(root, { x: 320, y: 260 });
  addGateways(root);

  // The keys must match the fields that LoginScene declares with `!`, since nothing else fills
  // them. `serverToggle` is a constant declared further down, so this builder may run only once
  // the whole module has been evaluated.
  return {
    towers,
    nodeLogin: form,
    ebAccount: editBox(form, { x: 50, y: 100, width: 400, maxLength: 32, placeholder: "任意名字" }),
    ebPassword: editBox(form, { x: 50, y: 20, width: 400, maxLength: 64, password: true }),
    serverTglContainer: servers,
    serverToggle,
    btnLogin: button(root, "登 录", {
      x: 320,
      y: 270,
      width: 280,
      click: () => it.onBtnLoginGame(),
    }),
    lblVersion: label(root, { ...small, edges: { left: 20, top: 16 } }),
    nodeRestart: addCacheHint(root),
    togAgree: addAgreement(it, root),
    nodeLoading: loading,
    progressBar: progressBar(loading, { width: 460, height: 36, color: "yellow" }),
    lblPercent: label(loading, { ...heading, fontSize: fontSizes.small }),
    lblLoadingTips: label(loading, { y: 48, ...heading }),
  };
});

const serverToggle = prefab(ServerToggle, { width: 180, height: 60 }, (_, root) => {
  const toggle = tab(root, "本地服", { width: 180, height: 60 });
  // The labels are collected after `tab` has made them; a label added later would not get the
  // server's name.
  return { toggle, serverName: toggle.node.getAllBelow(Label) };
});

/** The server that is proposed, and the way in. */
function addGateways(root: Node): void {
  addPart(root, MultipleNode, { x: 320, y: 282 }, (it, node) => {
    // MultipleNode shows and hides this child, not its own node, which stays as it is while the
    // choice is hidden.
    const choice = addNode(node);
    const field = picture(choice, "UI/inset", { y: 50, width: 420, height: 72, fit: "sliced" });
    button(choice, "进入游戏", {
      name: "btnEnter",
      y: -55,
      width: 300,
      height: 96,
      click: () => it.onClickGame(),
    });
    button(field.node, "点击选服", {
      x: 130,
      width: 140,
      height: 60,
      color: "blue",
      fontSize: fontSizes.small,
      click: () => it.onClickSelect(),
    });
    // The name is placed within the field: it runs from -190 to 50, and the button beside it from
    // 60 to 200, so a wider label would run under the button.
    return {
      panel: choice,
      lbServerName: label(field.node, { x: -190, align: "left", width: 240, bold: true }),
    };
  });
}

function addAgreement(it: LoginScene, root: Node) {
  const agreement = checkBox(root, {
    x: 320,
    y: 160,
    spacing: 4,
    text: { ...small, text: "我已经详细阅读并同意" },
    // The tick reaches MultipleNode through storage alone: `onAgree` writes "true" or "false", and
    // `onClickGame` reads it under the same key before it lets the player in.
    change: () => it.onAgree(),
  });
  const line = agreement.node;
  const link = { ...small, color: palette.highlight, underline: true };
  // Adds one tappable text to the line. The calls below follow the order of the sentence, so the
  // "及" has to stay between them.
  const read = (name: string, text: string, click: () => void) => {
    label(line, { ...link, name, text }).node.add(Button).onClick = click;
  };
  read("agree1", "游戏用户协议", () => it.onClickTip());
  label(line, { ...small, text: "及" });
  read("agree2", "隐私保护协议", () => it.onClickYSTip());
  return agreement;
}

function addCorner(it: LoginScene, root: Node): void {
  // The three buttons are 56 high and stand 64 apart, at 300, 364 and 428, which leaves gaps of 8.
  const edges = (top: number) => ({ right: 16, top });
  const style = { width: 120, height: 56, color: "blue", fontSize: fontSizes.small } as const;
  iconButton(root, "UI/age_16", { edges: { left: 16, top: 296 }, click: () => it.onClickAgeTip() });
  button(root, "服务协议", { ...style, edges: edges(300), click: () => it.onClickTip() });
  button(root, "隐私协议", { ...style, edges: edges(364), click: () => it.onClickYSTip() });
  button(root, "注销", {
    ...style,
    name: "btnDelete",
    edges: edges(428),
    click: () => it.onDeleteAccount(),
  });
}

function addCacheHint(root: Node): Node {
  // The `it` in here is the CleanCache part, not the login scene. It gets no fields, and
  // LoginScene needs just the node, to show the hint in WeChat and Douyin only.
  return addPart(root, CleanCache, { x: 320, y: 394 }, (it, node) => {
    const line = row(node, { spacing: 6 });
    label(line, { ...small, text: "若无法进入游戏，请" });
    const look = { width: 124, height: 48, color: "blue", fontSize: fontSizes.small } as const;
    button(line, "清除缓存", { ...look, name: "clean", click: () => it.cleanCache() });
    label(line, { ...small, text: "，重新进入游戏。" });
    return {};
  }).node;
}

function addLegalLines(it: LoginScene, root: Node): void {
  const lines = [
    `备案号：${operator.siteNumber}`,
    operator.publication,
    "本公司积极履行《网络游戏行业防沉迷自律公约》",
    "适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。",
    "抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。",
  ];
  for (const [i, text] of lines.entries()) {
    // Counted from the bottom: the first line is at 18 and the fifth at 18 + 4 * 24 = 114, below
    // the agreement at 160.
    const { node } = label(root, { ...legal, text, x: 320, y: 18 + i * 24 });
    if (i > 0) continue;
    node.name = "lblBah";
    node.on("touch-end", () => it.onClickBah());
  }
}
