/*
 * Lets the player try on a head, a frame or a title, and sends the choice to the server. A tap
 * merely previews: it fills the picture and the labels, and `onUse` later picks the request by
 * `selType`. Heads and frames come from local lists and from the role's own record, while titles
 * need the server's answer, which `setTitleView` draws. Whoever opens the dialog hands in the worn
 * title through `setSelfTitle`, because the preview in the title view starts from it.
 */
import type { Label, Node, ScrollView, Toggle } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { getCutDownTimesString } from "@/Logic/Common/SeasonRankCommonFunc";
import { getServerUtcTime, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { FaceList } from "./FaceList";
import { type FaceKind, frames, heads } from "./faces";
import type { TitleGroups } from "./TitleGroups";
import type { TitleItemPrefab } from "./TitleItemPrefab";

const { RoleTitleType } = tab;

/**
 * Heads and frames are two tabs of one view and share `tcHead`; titles have a view and tabs of
 * their own.
 */
enum View {
  Heads = 0,
  Frames = 1,
  Titles = 2,
}

/**
 * The `Record` type demands a text for each title type, so a type added to the table without one
 * here fails to compile.
 */
const sources: Readonly<Record<tab.RoleTitleType, string>> = {
  [RoleTitleType.RoleTitleType_FightTypeTitle]: "战斗成就获得",
  [RoleTitleType.RoleTitleType_LevelTypeTitle]: "等级成就获得",
  [RoleTitleType.RoleTitleType_HatchTypeTitle]: "孵化成就获得",
  [RoleTitleType.RoleTitleType_TaoShaTypeTitle]: "逃杀成就获得",
  [RoleTitleType.RoleTitleType_SeasonTypeTitle]: "赛季排行获得",
  [RoleTitleType.RoleTitleType_ActivitiesTypeTitle]: "活动获得",
};

/**
 * The player chooses the head, the frame and the title that others see. `messages.ts` takes the
 * answers into the record, since the player may close this before.
 */
export class Individualize extends PopLayer {
  /** The tabs within each view. */
  tcHead!: Node;
  tcTitle!: Node;
  tcSmHead!: Toggle;
  tcSmAchievement!: Toggle;

  /** What was tapped last, or else what the player wears. */
  curHead!: SimpleItem;
  selTitle!: TitleItemPrefab;
  lblName!: Label;
  lblTip!: Label;
  lblTime!: Label;

  list!: FaceList;
  framelist!: FaceList;
  titlelist!: ScrollView;
  titleActList!: ScrollView;
  titleGroups!: TitleGroups;

  /**
   * Decides what `onUse` sends, and whether an answer about titles is still drawn.
   */
  private selType = View.Heads;
  /** The title that the player wears, and the one tapped last; 0 for none. */
  private curTitleID = 0;
  private selTitleID = 0;
  /** No title can be put on. */
  private bother = false;
  /** Those that the player owns. */
  private titles: readonly number[] = [];

  override onLoad(): void {
    Net.listen(Ptl.ChangeIndexCardRsp, this.onHeadChanged, this);
    Net.listen(Ptl.ChangeAvatarFrameRsp, this.onFrameChanged, this);
    Net.listen(Ptl.GetRoleTitleRsp, this.setTitleView, this);
    // A title chosen a moment ago may be confirmed only now.
    Net.listen(Ptl.SetRoleTitleRsp, ({ roleTitleID }) => this.setSelfTitle(roleTitleID), this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_TitleSelectClick, this.selectCurTitle, this);
    this.schedule(this.countDown, 1);
    // Fills the label at once instead of leaving the first text to the schedule.
    this.countDown();
    this.onClickHeadToggle();
    // `askForTitles` checks the view itself, so this asks for nothing while heads or frames are
    // shown.
    Net.keepUpToDate(this.askForTitles, this);
  }

  // --- Views ---

  onClickHeadToggle(): void {
    // Has to come first: `selectView` hides all the lists, and `onClickHead` then shows the one
    // that is needed.
    this.selectView(View.Heads);
    this.tcSmHead.checked = true;
    this.onClickHead();
  }

  onClickTitleToggle(): void {
    this.selectView(View.Titles);
    this.tcSmAchievement.checked = true;
    this.onClickAchiTitle();
    this.askForTitles();
  }

  private askForTitles(): void {
    if (this.selType === View.Titles) Net.requestOnce(Ptl.GetRoleTitleReq);
  }

  /**
   * Brings both views to a blank state, with the lists and previews hidden and the name at "无".
   * `Frames` is left out of the parameter's type because that tab is reached from within the heads
   * view.
   */
  private selectView(view: View.Heads | View.Titles): void {
    this.selType = view;
    const isTitles = view === View.Titles;
    this.tcHead.active = !isTitles;
    this.tcTitle.active = isTitles;
    for (const part of [this.list, this.framelist, this.titlelist, this.titleActList, this.curHead])
      part.node.active = false;
    this.selTitle.node.active = false;
    this.lblTime.node.active = false;
    this.setName();
  }

  onClickHead(): void {
    // Coming back from the frames tab doesn't pass through `selectView`, so the type is set here
    // as well; otherwise `onUse` would send a frame.
    this.selType = View.Heads;
    this.framelist.node.active = false;
    this.showFaces(this.list, heads, Role.Instance.RoleData.indexCard);
  }

  onClickFrame(): void {
    this.selType = View.Frames;
    this.list.node.active = false;
    this.showFaces(this.framelist, frames, Role.Instance.RoleData.avatarFrame);
  }

  private showFaces(list: FaceList, kind: FaceKind, wornId: number): void {
    list.node.active = true;
    list.fill(kind, (id) => this.setCurHead(kind, id));
    // Previews what is worn until something is tapped. `onUse` reads `picked` from the list and
    // not this preview.
    this.setCurHead(kind, wornId);
  }

  onClickAchiTitle(): void {
    this.titlelist.node.active = true;
    this.titleActList.node.active = false;
  }

  onClickActTitle(): void {
    this.titlelist.node.active = false;
    this.titleActList.node.active = true;
  }

  // --- What was tapped ---

  private setName(name = "无", source = ""): void {
    this.lblName.text = name;
    this.lblTip.text = source;
  }

  private setCurHead(kind: FaceKind, id: number): void {
    const name = tab.Data.ItemTableByID.getValue(id)?.Name;
    // For an id without an item both arguments are undefined, so the defaults of `setName` apply:
    // "无" and no source.
    this.setName(name, name && kind.source(name));
    this.curHead.node.active = id > 0;
    if (id > 0) kind.show(this.curHead, id);
  }

  /**
   * An id without a row hides the preview and leaves the labels alone; straight after `selectView`
   * they read "无".
   */
  selectCurTitle(titleId: number): void {
    this.selTitleID = titleId;
    const title = tab.Data.TitleTableByID.getValue(titleId);
    this.selTitle.node.active = title !== undefined;
    if (!title) return;
    this.selTitle.setInfo(title);
    this.setName(title.Title, sources[title.TitleType]);
    this.lblTime.node.active = title.TitleType === RoleTitleType.RoleTitleType_SeasonTypeTitle;
  }

  private countDown(): void {
    const { fightId } = Role.Instance.RoleData.rankData;
    // Without a row for the fight the end counts as 0, which makes the difference passed on
    // negative.
    const end = tab.Data.RankFightTableById.getValue(fightId)?.EndTime ?? 0;
    this.lblTime.text = `到期时间: ${getCutDownTimesString(end - getServerUtcTime())}`;
  }

  // --- Titles ---

  /** What the player wears. */
  setSelfTitle(titleId: number, readOnly = false): void {
    // Merely stored here; the preview follows when `setTitleView` runs. A confirmed title arrives
    // without `readOnly` and so clears `bother` too.
    this.curTitleID = titleId;
    this.bother = readOnly;
  }

  setTitleView({ titles }: proto.Msg_GetRoleTitleRsp): void {
    // The next visit asks anew.
    if (this.selType !== View.Titles) return;
    this.titles = titles;
    // Goes before the fill, since it sets the `selTitleID` that each cell is given.
    this.selectCurTitle(this.curTitleID);
    // Goes through the whole table, so titles not yet owned are listed too, and each cell is told
    // whether its title is owned.
    this.titleGroups.fill(tab.Data.TitleTable, (cell, title) =>
      cell.setViewHas(title, this.selTitleID, titles.includes(title.ID)),
    );
  }

  // --- Putting it on ---

  onUse(): void {
    const indexCardId = this.list.picked?.getItemId();
    const avatarFrame = this.framelist.picked?.getItemId();
    switch (this.selType) {
      case View.Heads:
        if (indexCardId) Net.request(Ptl.ChangeIndexCardReq, { indexCardId });
        else ShowTipsOfCustomString("请选择头像！");
        break;
      case View.Frames:
        if (avatarFrame) Net.request(Ptl.ChangeAvatarFrameReq, { avatarFrame });
        else ShowTipsOfCustomString("请选择头像框！");
        break;
      case View.Titles:
        this.useTitle();
    }
  }

  private useTitle(): void {
    // With 101 owned and 102 tapped, the second tip appears. With nothing tapped and no title worn
    // the id is 0, which gives the first.
    const { selTitleID: roleTitleID } = this;
    if (this.bother || !roleTitleID) ShowTipsOfCustomString("请选择称号！");
    else if (!this.titles.includes(roleTitleID)) ShowTipsOfCustomString("未获得选择的称号！");
    else {
      Net.request(Ptl.SetRoleTitleReq, { roleTitleID });
      // Closes without waiting for the answer, unlike heads and frames, which close once the
      // server reports success.
      this.hide();
    }
  }

  private onHeadChanged({ result }: proto.Msg_ChangeIndexCardRsp): void {
    // A further answer that comes while the dialog is closing must not ask for the profile again.
    if (result !== proto.Msg_ChangeIndexCardRsp.ErrorCode.Succeed || this.isClosing) return;
    // The profile below shows the player anew.
    Net.request(Ptl.PlayerInfoReq, { roleId: Role.Instance.ID });
    this.hide();
  }

  private onFrameChanged({ result }: proto.Msg_ChangeAvatarFrameRsp): void {
    if (result === proto.CommonErrorCode.Succeed) this.hide();
  }
}
