import type { Toggle } from "@/engine";
import {
  loadFightDamgeInfoState,
  loadFightTxtTipsState,
  saveFightDamgeInfo,
  saveFightTxtTips,
} from "@/Logic/Common/CommonInterface";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { sendLiveFight } from "./sendLiveFight";

/** What slow devices can do without in a fight. */
export class Setting_Performance extends PopLayer {
  fightDamage!: Toggle;
  fightTxtTips!: Toggle;

  override start(): void {
    this.fightDamage.checked = loadFightDamgeInfoState();
    this.fightTxtTips.checked = loadFightTxtTipsState();
  }

  hideLayer(): void {
    if (this.isClosing) return;
    this.hide();
    saveFightDamgeInfo(this.fightDamage.checked);
    saveFightTxtTips(this.fightTxtTips.checked);
    sendLiveFight();
  }
}
