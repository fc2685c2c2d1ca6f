import { forEachAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { openInTurn } from "@/Logic/Main/openInTurn";
import { tab } from "@/Table/table_gen";

/** Tells of features that open while the client runs. */
class FunctionTipManager {
  /** Whether the pop-up is open or about to be. */
  hasShowPop = false;

  /** What was open at the last look. */
  private readonly dataMap = new Map<tab.OpenFunctionName, boolean>();
  /** Still to be told of, oldest first. */
  private readonly functionArr: tab.OpenFunctionName[] = [];
  private hasInit = false;

  /** Whatever is open at the first look is no news. */
  private init(): void {
    if (this.hasInit) return;
    this.hasInit = true;
    this.setAll(true);
  }

  private setAll(open: boolean): void {
    for (const { FunctionName } of tab.Data.OpenFunctionLimitTable)
      this.dataMap.set(FunctionName, open);
  }

  checkFunction(): void {
    this.init();
    if (!Role.Instance.IsGuideFinished()) {
      // After the tutorial, all that is open by then is new.
      this.setAll(false);
      return;
    }
    let hasNews = false;
    for (const { FunctionName, ShowTip } of tab.Data.OpenFunctionLimitTable) {
      const isOpen = checkFunctionIsOpen(FunctionName);
      if (isOpen && !this.dataMap.get(FunctionName) && ShowTip) {
        this.functionArr.push(FunctionName);
        hasNews = true;
      }
      this.dataMap.set(FunctionName, isOpen);
    }
    if (hasNews) this.showPop();
  }

  private async showPop(): Promise<void> {
    if (this.hasShowPop) return;
    this.hasShowPop = true;
    const options = { showAction: false, beforeRewards: true };
    const pop = await openInTurn("prefab/FunctionOpenTipNode", options).catch(() => null);
    if (pop) return;
    this.hasShowPop = false;
    // Still news at the next look.
    for (const name of this.functionArr.splice(0)) this.dataMap.set(name, false);
  }

  /** The oldest news, taken off the queue; -1 without any. */
  getFunctionName(): tab.OpenFunctionName | -1 {
    return this.functionArr.shift() ?? -1;
  }
}

export let functiontipmanager: FunctionTipManager;
forEachAccount(() => (functiontipmanager = new FunctionTipManager()));
