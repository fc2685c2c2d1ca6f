import type { Label } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Tells a banned player how long the ban lasts. */
export class ForbidAlert extends PopLayer {
  /** For a ban without end; it always says the same. */
  lbYongFeng!: Label;
  lbLinShi1!: Label;

  /** Whole seconds since the epoch; 0 or less for a ban without end. */
  setView(endTime: number): void {
    const ends = endTime > 0;
    this.lbYongFeng.node.active = !ends;
    this.lbLinShi1.node.active = ends;
    if (!ends) return;
    const reason = "指挥官您好，系统判定您的账号存在严重违规行为，现对账号进行封停处罚；";
    this.lbLinShi1.text = `${INDENT}${reason}${localTime(endTime)} 进行解封。`;
  }
}

export const INDENT = " ".repeat(7);

function localTime(seconds: number): string {
  const date = new Date(seconds * 1000);
  const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()].join("-");
  return `${day} ${date.getHours()}:${String(date.getMinutes()).padStart(2, "0")}`;
}
