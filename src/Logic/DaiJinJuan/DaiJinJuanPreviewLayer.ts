import type { Toggle } from "@/engine";
import { jumpDJQView, setLocalData } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Whether the player wants to see the introduction no more today. */
export const DaiJinJuanPreviewLayerkey = "DaiJinJuanPreviewLayerTodayLook";

/** Tells what vouchers are for. */
export class DaiJinJuanPreviewLayer extends PopLayer {
  todayToggle!: Toggle;

  override start(): void {
    this.onToggleClick();
  }

  onToggleClick(): void {
    setLocalData(DaiJinJuanPreviewLayerkey, `${this.todayToggle.checked}`);
  }

  clickGoto(): void {
    jumpDJQView();
    this.hide();
  }
}
