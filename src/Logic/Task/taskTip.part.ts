/*
 * Builds the banner that tells of progress in a task: its name, description, icons and a progress
 * bar with text, all on the face of the shared banner frame.
 */
import { fontSizes } from "@/art/style";
import { addPart, type Node, type NodeOptions } from "@/engine";
import { caption, label, picture, progressBar, remark } from "@/kit";
import { bannerFrame, bannerPlace } from "@/Logic/Main/banners/banner.part";
import { PushTaskTip } from "./PushTaskTip";

export function taskTip(parent: Node, place: NodeOptions = {}): PushTaskTip {
  // The caller's place wins over the usual banner place.
  return addPart(parent, PushTaskTip, { ...bannerPlace, ...place }, (it, root) => {
    const { face, node_animation } = bannerFrame(it, root);
    // All three icons lie on one spot, so they would cover each other if shown together.
    const icon = (kind: string) => picture(face, `task/${kind}`, { x: -230 }).node;
    const line = { x: -170, align: "left", width: 370, height: 34 } as const;
    const taskprogress = progressBar(face, { x: 12, y: -30, width: 364, height: 28 });
    return {
      node_animation,
      taskname: label(face, { ...line, y: 33, fontSize: fontSizes.heading, bold: true }),
      taskdes: label(face, { ...remark, ...line, y: 2, height: 26 }),
      taskprogress,
      progresstxt: label(taskprogress.node, caption),
      spr_task_icon: icon("daily"),
      spr_grout_task_icon: icon("chained"),
      spr_rainbow_flag: icon("rainbow"),
    };
  });
}
