/*
 * Shows toasts, alone and in a quick row, and the waiting sign.
 */
import { after } from "@/engine";
import { ShowTips, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Waiting } from "@/Logic/Utils/Waiting";
import type { Samples } from "../samples";

export default {
  "one toast": () => ShowTips("LoginConnErr"),
  "several toasts": () => {
    // They come at 0, 0.4 and 0.8 seconds.
    for (const [i, text] of [
      "金币不足",
      "卡牌已升级",
      "这是一条比较长的提示，看看它怎样排下",
    ].entries()) {
      after(i * 0.4, () => ShowTipsOfCustomString(text));
    }
  },
  waiting: () => Waiting.Show("sample", 0),
  "waiting, then answered": () => {
    Waiting.Show("sample", 0);
    // The key must be the one given to `Show`.
    after(3, () => Waiting.Hide("sample"));
  },
} satisfies Samples;
