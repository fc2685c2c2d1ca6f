import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Shows the rules of a feature: a title over lines of rich text. */
export class NewAlliance_CommonRulePop extends PopLayer {
  setTitle(_title: string): void {}

  setView(_lines: readonly string[]): void {}
}
