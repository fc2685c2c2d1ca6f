import { HttpClient } from "@/Logic/Common/account/HttpClient";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { TimedButton } from "./TimedButton";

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

/** Leads to the reward for putting the game among one's apps. */
export class QQSaveToDesktopButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    Net.listen(
      Ptl.GetDoQQSaveAppRsp,
      ({ aleadyGetQQSaveAward }) => {
        this.show(aleadyGetQQSaveAward < 2);
        this.setRed(aleadyGetQQSaveAward === 1);
      },
      this,
    );
    Net.listen(Ptl.DoQQSaveAppRsp, () => this.setRed(true), this);
    Net.listen(
      Ptl.ReceiveQQSaveAppRsp,
      ({ result }) => {
        if (result === proto.CommonErrorCode.Succeed) this.show(false);
      },
      this,
    );
  }

  private setRed(red: boolean): void {
    this.dot.setFlag("reward", red);
  }
}

/** Leads to tasks in the app of mobile QQ, until all are done. */
export class QQClientTaskButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    Net.listen(
      Ptl.GetQQClientTaskInfoRsp,
      ({ awardIDSet, compeleteIDSet }) => {
        const tasks = tab.Data.QQClientTaskTable;
        this.show(SdkManager.Instance.isShouQ() && awardIDSet.length !== tasks.length);
        const canClaim = tasks.some(
          ({ ID }) => compeleteIDSet.includes(ID) && !awardIDSet.includes(ID),
        );
        ReddotManager.getInstance().UpdateRedDot(RedDotType.QQClientTask_Red, canClaim);
      },
      this,
    );
    Net.listenLoaclMessage(LOCAL_MESSAGE.hideQQGameClientTaskBtn, () => this.show(false), this);
  }
}
