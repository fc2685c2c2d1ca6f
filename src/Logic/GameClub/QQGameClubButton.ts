import { HttpClient } from "@/Logic/Common/account/HttpClient";
import { TimedButton } from "@/Logic/Main/battle/buttons/TimedButton";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/* What only players on mobile QQ see, as long as the operator has it switched on. */

type Switch = `QQ${"GameClub" | "SaveToDesktop" | "ClientTask"}_20230302_20`;

/** Calls back with what is on; with nothing if the operator's file can't be read. */
function askForSwitches(tell: (isOn: (name: Switch) => boolean) => void): void {
  if (!SdkManager.Instance.isShouQ()) return;
  const path = "/ActivityCfg/clientACfgs.json";
  // The time keeps caches from answering.
  HttpClient.getInstance().GetV2("", path, `utct=${Date.now()}`, (text) => {
    const switches = readSwitches(text);
    tell((name) => switches[name] === 1);
  });
}

function readSwitches(text: string): Partial<Record<Switch, number>> {
  try {
    return JSON.parse(text)?.ShouQ ?? {};
  } catch {
    return {};
  }
}

/** Leads to the rewards for sharing the game. It asks what is on for the others, too. */
export class QQGameClubButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    askForSwitches((isOn) => {
      if (!this.valid) return;
      this.show(isOn("QQGameClub_20230302_20"));
      if (isOn("QQSaveToDesktop_20230302_20"))
        Net.keepUpToDate(() => Net.request(Ptl.GetDoQQSaveAppReq), this);
      if (isOn("QQClientTask_20230302_20"))
        Net.keepUpToDate(() => Net.request(Ptl.GetQQClientTaskInfoReq), this);
    });
  }
}
