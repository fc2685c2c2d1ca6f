/*
 * Builds the popup of past fights and the prefab for one row, and hands the created nodes to
 * BattleLog, BattleLogCell and BattleLogPlayerInfo under the field names those classes declare.
 * The two fighter blocks in a row come from the same builder and differ only in height. Texts and
 * pictures that depend on the fight stay empty here and are filled when a cell gets its row.
 */
import { fontSizes } from "@/art/style";
import { addNode, addPart, type Node, prefab, Sprite } from "@/engine";
import {
  amount,
  button,
  heading,
  inset,
  label,
  list,
  picture,
  playerCard,
  popup,
  remark,
  row,
  strong,
} from "@/kit";
import { lordPanel } from "@/Logic/Common/portraits/lordPanel.part";
import { BattleLog } from "./BattleLog";
import { BattleLogCell } from "./BattleLogCell";
import { BattleLogPlayerInfo } from "./BattleLogPlayerInfo";

const WIDTH = 572;
const HEIGHT = 1040;
const CELL = 504;
const FIGHTER = { width: WIDTH - 24, height: 174 } as const;

/**
 * Builds one fighter's block centred on y. The returned keys must match the fields of
 * BattleLogPlayerInfo, which reads them in setView.
 */
const fighter = (cell: Node, y: number): BattleLogPlayerInfo =>
  addPart(cell, BattleLogPlayerInfo, { ...FIGHTER, y }, (_, root) => {
    inset(root, FIGHTER);
    const left = { x: -138, anchor: [0, 0.5], spacing: 6 } as const;
    const who = row(root, { ...left, y: 60 });
    label(who, { ...remark, text: "等级" });
    const label_playerlv = label(who, strong);
    const label_playername = label(who, strong);
    const standing = row(root, { ...left, y: 30 });
    picture(standing, "ItemIcon/season_score", { width: 28, height: 28 });
    const label_rankscore = label(standing, amount);
    // Icon and name of the alliance sit in a row of their own, so that setView can hide both with
    // one switch.
    const union = row(standing, { spacing: 4 });
    return {
      label_playerlv,
      label_playername,
      union,
      sp_unionicon: addNode(union, { width: 30, height: 30 }).add(Sprite),
      label_unionname: label(union, remark),
      label_rankscore,
      node_devil: lordPanel(root, { x: -206, y: -4, size: 116 }),
      node_playercards: [0, 1, 2, 3, 4].map((i) =>
        playerCard(root, { x: (i - 2) * 82 + 62, y: -30, size: 76 }),
      ),
    };
  });

const cell = prefab(BattleLogCell, { width: WIDTH, height: CELL }, (it, root) => {
  const frame = { width: WIDTH, height: CELL, fit: "sliced" } as const;
  const winnode = picture(root, "battleLog/won", frame).node;
  // Lies in the same place as the won frame and starts hidden; UpdateContent shows exactly one of
  // the two.
  const losenode = picture(root, "battleLog/lost", { ...frame, active: false }).node;
  // Measured from the centre of the cell: with a height of 504 the head line is at 220 and the
  // foot line at -210.
  const head = CELL / 2 - 32;
  const foot = 42 - CELL / 2;
  const scorenode = row(root, { x: -262, y: foot, anchor: [0, 0.5], spacing: 6 });
  label(scorenode, { ...remark, text: "奖杯" });
  // The longest kinds shrink beside the title.
  const kind = { width: 154, height: 34 } as const;
  const act = { y: foot, width: 150, height: 58, fontSize: fontSizes.text } as const;
  // reportnode is handed over as a button because the cell switches its interactable flag, whereas
  // copyteamnode is a bare node that is only greyed and used as an anchor. The fighter blocks, 174
  // high and centred at 93 and -89, leave a gap of 8 between them.
  return {
    winnode,
    losenode,
    icon: addNode(root, { x: -252, y: head, width: 50, height: 50 }).add(Sprite),
    fighttypetxt: label(root, { ...strong, ...kind, x: -218, y: head, align: "left" }),
    title: label(root, { ...heading, x: 30, y: head }),
    timepassed: label(root, { ...strong, x: 270, y: head, align: "right", fontSize: 20 }),
    leftplayernode: fighter(root, 93),
    rightplayernode: fighter(root, -89),
    scorenode,
    changescore: label(scorenode, { ...amount, fontSize: fontSizes.heading }),
    reportnode: button(root, "举报", {
      ...act,
      name: "report",
      x: 30,
      color: "red",
      click: () => it.reportClick(),
    }),
    copyteamnode: button(root, "复制卡组", {
      ...act,
      name: "copy",
      x: 194,
      color: "blue",
      click: () => it.copyClick(),
    }).node,
  };
});

export default popup(BattleLog, { title: "战斗记录", size: [604, HEIGHT] }, (_, body) => ({
  list: list(body, { y: -18, width: WIDTH, height: HEIGHT - 90, spacing: 12 }),
  cell,
  nothing: label(body, { ...remark, text: "还没有战斗记录", active: false }).node,
}));
