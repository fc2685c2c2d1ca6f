/*
 * Builds the celebration with its animated figure, ribbon and badge, and hands
 * BossboxUnlockSuccess the parts that its setView fills.
 */
import { addNode } from "@/engine";
import { figure, label, picture, reveal, ribbon, strong } from "@/kit";
import { BossboxUnlockSuccess } from "./BossboxUnlockSuccess";

export default reveal(BossboxUnlockSuccess, (_, root) => {
  const spinenode = figure(root, "spine/season/unlock", { y: 60 });
  const stage = addNode(root, { y: 60 });
  // Badge 0 is a start value that setView replaces through showBadge.
  const badge = picture(stage, "seasonPass/badge/0", { width: 280, height: 280 });
  ribbon(root, "等级解锁成功", 330);
  return {
    spinenode,
    curLevelbg: badge,
    label: label(badge.node, { ...strong, y: 4, fontSize: 90 }),
  };
});
