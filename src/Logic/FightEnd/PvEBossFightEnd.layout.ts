/*
 * Builds the result screen of a fight against a raid's boss. The shared team part comes first,
 * since the two texts about the reward are placed in its node_awardtxt. The boss's picture, name,
 * life and grades are added around the ribbon.
 */
import { addNode, Sprite } from "@/engine";
import { amount, heading, label, picture, progressBar, remark, reveal, ribbon } from "@/kit";
import { PvEBossFightEnd } from "./PvEBossFightEnd";
import { addTeam } from "./team.part";

/** The boss's life is divided into so many stretches. */
const GRADES = [0, 1, 2];

export default reveal(PvEBossFightEnd, (it, root) => {
  const team = addTeam(it, root);
  ribbon(root, "讨伐结束", 450);
  // Both texts get the same style and place, which works because PvEBossFightEnd shows at most one
  // of them.
  const text = { ...remark, ...amount };
  return {
    ...team,
    enemyIcon: addNode(root, { x: -200, y: 318, width: 150, height: 150 }).add(Sprite),
    enemyName: label(root, { ...heading, x: -106, y: 362, align: "left" }),
    pveboss_progress: progressBar(root, { x: 84, y: 312, width: 380, color: "red" }),
    pveboss_gradeIcon: GRADES.map((i) =>
      picture(root, "Raid/grade", { x: -84 + 54 * i, y: 266, width: 48, height: 48 }),
    ),
    masterawardTxt: label(team.node_awardtxt, { ...text, text: "你发起了这场讨伐，奖励全部归你" }),
    otherawardTxt: label(team.node_awardtxt, { ...text, text: "你前来助战，获得一半奖励" }),
  };
});
