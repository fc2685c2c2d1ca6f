/*
 * Shows up to three notices on tabs and fills their columns line by line. What is already held is
 * shown at once, then the manager is asked for news, and its local message leads back to the same
 * `showNotices`. The chosen tab lives in `type`, and `showTab` brings toggles, pages and title in
 * line with it.
 */
import { Label, type Node, type Prefab, spread, type Toggle } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { ManagerNotice, NoticeRedType, ToggleType } from "./ManagerNotice";
import type { NoticeContentPfb } from "./NoticeContentPfb";
import type { NoticeEntry } from "./NoticeData";
import type { NoticeImgPfb } from "./NoticeImgPfb";

const { ToggleType_Left, ToggleType_Middle } = ToggleType;

/** The notice board of the operator. */
export class NoticePopLayer extends PopLayer {
  lbl_title!: Label;
  node_left_red_dot!: Node;
  pfb_content!: Prefab<NoticeContentPfb>;
  pfb_img!: Prefab<NoticeImgPfb>;

  // All by `ToggleType`.
  toggles!: readonly Toggle[];
  pages!: readonly Node[];
  /** On the pages, the lines below each other. */
  columns!: readonly Node[];

  private type = ToggleType_Middle;
  /** The lines that each column still waits for. */
  private readonly toCome: string[][] = [[], [], []];

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyBeReadyNotice, this.showNotices, this);
    this.showTab();
  }

  override start(): void {
    const notices = ManagerNotice.getInstance();
    notices.setNotFirstLogin();
    // The last ones, until the operator has answered.
    if (notices.getNoticeData()) this.showNotices();
    notices.getNoticeVer2URL();
    notices.saveAutoPopFlag(false);
  }

  /**
   * Runs again for each announcement. Without data, or for a null entry, the tab keeps what it
   * shows. `showTab` has to come last, because it reads the title from the captions that `fill`
   * sets.
   */
  private showNotices(): void {
    const notices = ManagerNotice.getInstance();
    this.node_left_red_dot.active = !SdkManager.Instance.IsReview() && notices.getRedDotVisible();
    const { LeftNotice, MiddleNotice, RightNotice } = notices.getNoticeData() ?? {};
    for (const [type, entry] of [LeftNotice, MiddleNotice, RightNotice].entries())
      if (entry) this.fill(type, entry);
    this.showTab();
  }

  private fill(type: ToggleType, { title, content }: NoticeEntry): void {
    for (const caption of this.toggles[type]?.node.getAllBelow(Label) ?? []) caption.text = title;
    const column = this.columns[type];
    column?.destroyAllChildren();
    // Ends one that is still filling.
    this.toCome[type]?.splice(0);
    // A copy, because the next fill empties this array with `splice`. Without it the notice held
    // by the manager would lose its lines.
    const lines = [...content];
    this.toCome[type] = lines;
    spread(this, lines, (text) => {
      const line = (text.startsWith("http") ? this.pfb_img : this.pfb_content).instantiate();
      column?.addChild(line.node);
      line.initData(text);
    });
  }

  /**
   * The chosen tab again changes nothing. A first look at the left tab also takes its red dot
   * away, stores that, and tells the other listeners to check theirs.
   */
  choose(type: ToggleType): void {
    if (type === this.type) return;
    this.type = type;
    this.showTab();
    if (type !== ToggleType_Left || !this.node_left_red_dot.active) return;
    this.node_left_red_dot.active = false;
    ManagerNotice.getInstance().saveRedDot2Local(NoticeRedType.NotVisible);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCheckNoticeRedTip);
  }

  private showTab(): void {
    for (const [type, toggle] of this.toggles.entries()) toggle.checked = type === this.type;
    for (const [type, page] of this.pages.entries()) page.active = type === this.type;
    // A tab without a label gives an empty title.
    this.lbl_title.text = this.toggles[this.type]?.node.getBelow(Label)?.text ?? "";
  }
}
