import { fontSizes, palette } from "@/art/style";
import type { Node, Toggle } from "@/engine";
import { label } from "@/kit/label";
import { inset } from "@/kit/panel";
import { type SlideSwitchOptions, slideSwitch } from "@/kit/slideSwitch";

interface SettingRowOptions extends SlideSwitchOptions {
  name: string;
  /** What the player gets by it. */
  hint?: string;
}

/** Something that can be switched on and off, with its name. */
export function settingRow(
  parent: Node,
  { name, hint = "", on, off, width = 540, height = 84, ...place }: SettingRowOptions,
): Toggle {
  const row = inset(parent, { name, width, height, ...place });
  const text = { x: 24 - width / 2, align: "left" } as const;
  label(row, { ...text, text: name, y: hint ? 15 : 0, bold: true });
  label(row, { ...text, text: hint, y: -17, fontSize: fontSizes.small, color: palette.softText });
  return slideSwitch(row, { x: width / 2 - 76, on, off });
}
