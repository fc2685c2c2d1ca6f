import { addPart, type Node, type NodeOptions } from "@/engine";
import { amount, caption, label, picture, row } from "@/kit";
import { WinsAndLosses } from "./WinsAndLosses";

const MARK = { width: 28, height: 28 };

export const winsAndLosses = (parent: Node, place: NodeOptions): WinsAndLosses =>
  addPart(parent, WinsAndLosses, place, (_, root) => {
    const line = row(root, { spacing: 4 });
    label(line, { ...caption, text: "胜利" });
    const winCnt = label(line, amount);
    label(line, { ...caption, text: " 失败" });
    const losesprvec = [1, 2, 3].map(() => {
      const ground = picture(line, "challenge/chance", MARK);
      return picture(ground.node, "challenge/loss", MARK).node;
    });
    return { winCnt, losesprvec };
  });
