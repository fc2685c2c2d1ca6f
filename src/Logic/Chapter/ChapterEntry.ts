import { Component } from "@/engine";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { openPopup, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { ChapterProgress } from "./ChapterProgress";

/** Leads to the chapters, and after a fight back to the map that it began on. */
export class ChapterEntry extends Component {
  override start(): void {
    this.node.active = isOpen();
    if (!ChapterProgress.getInstance().bNoramlClose) openPopup("prefab/ChapterMapList");
  }

  onClickChapterFight(): void {
    if (isOpen()) openPopup("prefab/ChapterMapList");
    else ShowTipsOfCustomString("功能未开启");
  }
}

const isOpen = (): boolean =>
  checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_ChapterPass);
