/*
 * Lays out the invitation page: a banner with the rules, a strip with the number and names of the
 * partners, and the list of goals. The name label and the goal cell are handed over as prefabs,
 * because the page makes as many as its data needs.
 */
import { fontSizes } from "@/art/style";
import { Label, prefab } from "@/engine";
import { amount, caption, headline, inset, label, list, remark, row, scrollArea } from "@/kit";
import { banner, PAGE, ROW } from "@/Logic/Activity/window/activityPage.part";
import { ActivityInvitefriendNode } from "./ActivityInvitefriendNode";
import { playGoal } from "./playGoal.part";

const nameLabel = prefab(Label, {}, (it) => {
  Object.assign(it, caption);
  return {};
});

const NOTE = "聊天或好友发起合作邀请，并达到100波，双方都会计数。每周一零点刷新。";

export default prefab(ActivityInvitefriendNode, PAGE, (_, root) => {
  const top = banner(root, "Activity/invites");
  label(top, { ...headline, text: "合作邀请", x: 70, y: 40 });
  const room = { width: 380, height: 70, wrap: true } as const;
  label(top, { ...remark, text: NOTE, x: 76, y: -30, ...room });

  const head = inset(root, { y: 196, width: ROW.width, height: 92 });
  // 20 inside the left edge of the strip; the names below are 40 narrower than it, which leaves
  // the same margin.
  const left = 20 - ROW.width / 2;
  const count = row(head, { x: left, y: 20, anchor: [0, 0.5], spacing: 6 });
  label(count, { ...caption, text: "已邀请不重复玩家:" });
  return {
    m_list: list(root, { y: -136, width: ROW.width, height: 560, spacing: 8 }),
    goalCell: playGoal,
    lbCount: label(count, { ...amount, fontSize: fontSizes.text }),
    names: scrollArea(head, {
      kind: "row",
      y: -20,
      width: ROW.width - 40,
      height: 36,
      spacing: 16,
    }),
    nameLabel,
  };
});
