/*
 * Builds two hidden plates on the strip that is passed in: the boss's name, life bar and grade
 * icons, and a bubble that announces a change of skill. The nodes go back to the caller in one
 * flat object, and the caller fills and shows them. Both sets of icons come from the same skill
 * list, so an index means the same skill in either.
 */
import { addNode, type Node, Sprite } from "@/engine";
import { caption, inset, label, picture, progressBar, strong } from "@/kit";

/** What the boss does to heroes in each stretch of its life. */
const skills = [
  ["attribute/slow", "冰冻英雄"],
  ["talent/swarm", "把英雄变成树桩"],
  ["attribute/weak", "削减英雄的等级"],
] as const;

/** Beside the boss: who it is, and how much life it has left. */
export function addRaidBoss(strip: Node) {
  const plate = inset(strip, { x: 32, width: 392, height: 68, active: false });
  const bar = progressBar(plate, { x: 36, y: -16, width: 300, height: 26, color: "red" });
  return {
    bossInfoNode: plate,
    bossIcon: addNode(plate, { x: -156, y: 4, width: 72, height: 72 }).add(Sprite),
    lblBossName: label(plate, { ...strong, x: -112, y: 15, align: "left" }),
    pveboss_progress: bar,
    pveboss_gradeIcon: skills.map((_, i) =>
      picture(plate, "Raid/grade", { x: 88 + 40 * i, y: 14, width: 34, height: 34 }),
    ),
    ...addAnnouncement(strip),
  };
}

/** Its next skill. */
function addAnnouncement(strip: Node) {
  const { node } = picture(strip, "UI/bubble", {
    x: 32,
    y: -86,
    width: 330,
    height: 92,
    fit: "sliced",
    active: false,
  });
  label(node, { ...caption, text: "首领换了招数！", x: 34, y: 20 });
  return {
    pveboss_bossSkillNode: node,
    pveboss_bossSkillgradeIcon: skills.map(([icon, text]) => {
      const skill = addNode(node, { active: false });
      picture(skill, icon, { x: -118, width: 56, height: 56 });
      label(skill, { ...strong, text, x: 34, y: -14 });
      return skill;
    }),
  };
}
