/*
 * Lets the player pick a golden core and sends the pick to the server. On start it gathers the
 * cores of all golden cards, puts the owned ones first and cuts them into rows for the list. The
 * cells report a choice by local message, which this view keeps as coreID until the player
 * confirms. Changing the filter clears the choice and builds the rows again from the same cores.
 */
import type { Button, Label, Node, Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { inRows } from "@/Logic/InfiniteList/inRows";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { CollectCore_SelectCoreItemGroup } from "./CollectCore_SelectCoreItemGroup";
import { collectCoreManager } from "./collectCoreManager";

/** All cores, or those of one place on their cards. */
enum CoreFilter {
  /**
   * The numbers matter: 1 to 3 are compared with a core's CoreIdx, and each value also picks its
   * text from names.
   */
  all,
  core1,
  core2,
  core3,
  /**
   * Not a filter but their count, for going round: after core3, (3 + 1) % 4 is 0, which is all
   * again.
   */
  end,
}

const names = ["全部", "1阶", "2阶", "3阶"];

/** The player chooses one of the golden cores that they have, and gets another copy of it. */
export class CollectCore_SelectCoreViewNode extends PopLayer {
  scrollView!: InfiniteList;
  itemPrefab!: Prefab<CollectCore_SelectCoreItemGroup>;
  lbfilter!: Label;
  emptyNode!: Node;
  btnSure!: Button;
  btnNotYet!: Button;

  private curType = CoreFilter.all;
  /**
   * 0 while nothing is chosen.
   */
  private coreID = 0;
  private cores: readonly tab.CoreTable[] = [];
  private dataArr: readonly (readonly number[])[] = [];

  override onLoad(): void {
    // The list asks for the rows through this function, so setList can put a new array in place
    // and reload.
    this.scrollView.InitRows(() => this.dataArr, this.itemPrefab);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_CollectCore_OnSelect,
      (coreId) => {
        this.coreID = coreId;
      },
      this,
    );
  }

  override start(): void {
    const isReady = collectCoreManager.canSelectCore();
    this.btnSure.node.active = isReady;
    this.btnNotYet.node.active = !isReady;
    const cores = collectCoreManager
      .getCardByQuality(false, tab.ItemQuality.ItemQuality_Golden)
      .flatMap((card) => collectCoreManager.getCores(card));
    const isOwn = ({ ID }: tab.CoreTable) => collectCoreManager.getCoreItem(ID).count > 0;
    // Owned cores come first, and both groups keep their order: of 11, 12 and 13 with only 12
    // owned, the list is 12, 11, 13.
    this.cores = [...cores.filter(isOwn), ...cores.filter((core) => !isOwn(core))];
    this.setList();
  }

  private setList(): void {
    const { curType, cores } = this;
    const place = CoreFilter.all === curType ? null : curType;
    const ids = cores.filter(({ CoreIdx }) => place === null || CoreIdx === place);
    // Cores per row. It must not exceed the four cells that a group has, as ids beyond them would
    // not be shown.
    const { selectNumber } = collectCoreManager;
    this.dataArr = inRows(
      ids.map(({ ID }) => ID),
      selectNumber,
    );
    this.lbfilter.text = names[curType] ?? "";
    this.emptyNode.active = ids.length === 0;
    this.scrollView.Reload();
  }

  /** To the next filter. What was chosen may not be in it. */
  onClickButton(): void {
    // Sent as a message rather than set here, so that the lights in the cells go out along with
    // coreID. Otherwise a core no longer in sight could still be confirmed.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CollectCore_OnSelect, 0);
    this.curType = (this.curType + 1) % CoreFilter.end;
    this.setList();
  }

  onClickSure(): void {
    if (this.coreID === 0) {
      ShowTipsOfCustomString("未选择核心");
      return;
    }
    collectCoreManager.req_Msg_SelectCoreReq(this.coreID);
    // Closes at once, without waiting for the answer.
    this.hide();
  }

  onClickNotYet(): void {
    ShowTipsOfCustomString("自选进度未满");
  }
}
