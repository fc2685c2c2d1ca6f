/*
 * Builds the settings pop-up: a bar of five tabs above five pages that share the same area.
 * Everything is created at once, and the nodes go back to `SettingNode`, which has to see to it
 * that only the chosen tab's page is visible. Switches and buttons hold no state here; they just
 * call its handlers. The small builders below each return some of its fields, which are merged
 * into one object.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, LayoutBox, type Node } from "@/engine";
import { article, button, inset, label, popup, tab, tabBar } from "@/kit";
import { GameSetting_PrivateProtocol_Txt } from "./PrivateProtocol_txt";
import { GameSetting_PrivateProtocolUsers_Txt } from "./PrivateProtocolUsers_txt";
import { deletionNotice } from "./pop_Zhuxiao.layout";
import { SettingNode } from "./SettingNode";
import { settingRow } from "./settingRow.part";

/**
 * The pop-up's own way of closing and the confirm button both go through `onCloseBtn`, so whatever
 * it does on leaving happens either way.
 */
export default popup(
  SettingNode,
  { title: "设 置", size: [600, 820], close: (it) => it.onCloseBtn() },
  (it, body) => {
    it.notCloseWhenClickEmpty = 1;
    // Both agreements get the same place and lie on top of each other until one is hidden.
    const text = { y: 16, width: 540, height: 530 };
    return {
      ...addTabs(it, body),
      ...addGameSettings(it, body),
      ...addFightSettings(it, body),
      zhuxiaoNode: addDeletion(body),
      txtNode: article(body, GameSetting_PrivateProtocol_Txt.PrivateProtocol_txt, text),
      usertxtNode: article(
        body,
        GameSetting_PrivateProtocolUsers_Txt.PrivateProtocolUsers_txt,
        text,
      ),
      btn_confirm: button(body, "确 定", { y: -325, click: () => it.onCloseBtn() }),
    };
  },
);

function addTabs(it: SettingNode, body: Node) {
  const bar = tabBar(body, { y: 325 });
  // All tabs share one handler and pass it nothing, so `onSelectTog` must find out from the tabs
  // which one is chosen.
  const style = { width: 108, fontSize: fontSizes.small, click: () => it.onSelectTog() };
  const add = (text: string) => tab(bar, text, style);
  return {
    tog_set: add("游戏设置"),
    fightSettingToggle: add("性能"),
    tog_privacy: add("隐私协议"),
    tog_user: add("用户协议"),
    tog_zhuxiao: add("注销申请"),
  };
}

/** Lines up what is put on it from the top. */
function page(body: Node): Node {
  // Anchored at its top edge, so the page grows downwards as rows are added.
  const node = addNode(body, { y: 280, width: 540, anchor: [0.5, 1] });
  node.add(LayoutBox).setStyle({ kind: "column", spacing: 12 });
  return node;
}

function addGameSettings(it: SettingNode, body: Node) {
  const spr_di = page(body);
  // Made before the buttons, because the column follows the order in which its children are added.
  const switches = {
    music: settingRow(spr_di, {
      name: "音乐",
      on: () => it.onOpenMusic(),
      off: () => it.onCloseMusic(),
    }),
    effects: settingRow(spr_di, {
      name: "音效",
      on: () => it.onOpenEffect(),
      off: () => it.onCloseEffect(),
    }),
    pvpCardInfo: settingRow(spr_di, {
      name: "场内查看",
      hint: "对战时可以查看自己的卡牌",
      on: () => it.onClickOpenPvpCardInfo(),
      off: () => it.onClickClosedPvpCardInfo(),
    }),
    watchLive: settingRow(spr_di, {
      name: "允许观战",
      hint: "其他玩家可以观看您的对战",
      on: () => it.onClickOpenWatchLive(),
      off: () => it.onClickClosedWatchLive(),
    }),
    cardInfo: settingRow(spr_di, {
      name: "英雄详情",
      hint: "对战时点击英雄，显示他的说明",
      on: () => it.onClickOpenCardInfo(),
      off: () => it.onClickClosedCardInfo(),
    }),
  };
  // A single child of the column that holds a grid of its own, so the buttons wrap among
  // themselves below the switches.
  const buttons = addNode(spr_di, { width: 540 });
  buttons.add(LayoutBox).setStyle({ kind: "grid", spacing: 12, padding: { top: 8 } });
  const add = (text: string, click: () => void, color: "blue" | "red" = "blue") =>
    button(buttons, text, { width: 172, height: 68, color, fontSize: fontSizes.text, click });
  // Its button isn't returned, so `SettingNode` gets no field for it, unlike the ones below.
  add("性能", () => it.onBtnPerformance());
  // Properties are evaluated in the order written, and that is also the order of the buttons in
  // the grid. Moving an entry moves its button.
  return {
    spr_di,
    ...switches,
    btnUnbindPhone: add("解除手机绑定", () => it.onClickUnbindPhone()),
    publisherButtons: [
      add("切换账号", () => it.onLogout()),
      add("隐私协议", () => it.onBtnPrivacyAgreement()),
      add("用户协议", () => it.onBtnUserAgreement()),
      add("删除账号", () => it.onDel(), "red"),
    ],
  };
}

function addFightSettings(it: SettingNode, body: Node) {
  const fightSettingNode = page(body);
  // Added first, so it stands above the switches.
  label(fightSettingNode, { text: "关闭下列信息能大幅提升游戏性能", color: palette.softText });
  return {
    fightSettingNode,
    fightDamage: settingRow(fightSettingNode, {
      name: "战斗伤害信息",
      on: () => it.onFightDamageInfoOn(),
      off: () => it.onFightDamageInfoClose(),
    }),
    fightTxtTips: settingRow(fightSettingNode, {
      name: "战斗中文字提示",
      on: () => it.onFightTxtTipsOn(),
      off: () => it.onFightTxtTipsClose(),
    }),
  };
}

function addDeletion(body: Node): Node {
  // Not a `page`: it holds a single text, so it has a fixed size and no column.
  const zhuxiaoNode = inset(body, { y: 150, width: 540, height: 260 });
  label(zhuxiaoNode, { text: deletionNotice, width: 490, lineHeight: 40 });
  return zhuxiaoNode;
}
