import {
  after,
  Component,
  call,
  every,
  moveBy,
  type Node,
  type Prefab,
  type RichText,
  runAction,
  sequence,
  stopActions,
} from "@/engine";
import { lobby } from "@/Logic/Main/lobby";
import type { TitleItemPrefab } from "@/Logic/PlayerInfo/TitleItemPrefab";
import { isAway, isPopupOpen } from "@/Logic/Utils/GameUtils/popups";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

type Notice = proto.ScrollNoticeInfo;

/** Of the text, a second. */
const SPEED = 100;

/**
 * The banner on which notices of the server run past, each as often as the server wants. There is
 * one for the whole process.
 */
export class ScrollNotice extends Component {
  txt!: RichText;
  /** The window that the text runs through. */
  parnode!: Node;
  /** Everything that shows. */
  bgnode!: Node;
  /** Titles are shown everywhere, and take their badge from here. */
  titleItemPrefab!: Prefab<TitleItemPrefab>;

  /** By id: what the server said last. */
  private readonly data = new Map<number, Notice>();
  /** Ends the timer of each notice. */
  private readonly intervalRecord = new Map<number, () => void>();
  /** What waits to be shown. Each notice waits once, however long the banner was closed. */
  private readonly queue = new Map<number, Notice>();
  private bplaying = false;
  /** When the player closed the banner. */
  private curTime = 0;

  override onLoad(): void {
    this.bgnode.active = false;
    this.schedule(this.check, 0.2);
    Net.listen(Ptl.ScrollNoticeRsp, ({ notices }) => this.take(notices), this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.PopLayer, this.check, this);
  }

  override onDestroy(): void {
    for (const id of [...this.data.keys()]) this.forget(id);
  }

  onClose(): void {
    this.curTime = getServerUtcTime();
    this.bplaying = false;
    this.bgnode.active = false;
  }

  /** New notices, and news of old ones. */
  take(notices: readonly Notice[]): void {
    for (const notice of notices) {
      if (notice.endTimeUTC <= getServerUtcTime()) {
        this.forget(notice.ID);
        continue;
      }
      const isNew = !this.data.has(notice.ID);
      this.data.set(notice.ID, notice);
      if (isNew) this.begin(notice);
    }
  }

  private begin(notice: Notice): void {
    const { ID, beginTimeUTC, playInterval } = notice;
    const wait = beginTimeUTC - getServerUtcTime();
    if (wait > 0) {
      this.intervalRecord.set(
        ID,
        after(wait, () => this.begin(notice)),
      );
      return;
    }
    if (playInterval > 0)
      this.intervalRecord.set(
        ID,
        every(playInterval, () => this.enqueue(ID)),
      );
    this.enqueue(ID);
  }

  private forget(id: number): void {
    this.intervalRecord.get(id)?.();
    for (const record of [this.intervalRecord, this.data, this.queue]) record.delete(id);
  }

  private enqueue(id: number): void {
    const notice = this.data.get(id);
    if (!notice || notice.endTimeUTC <= getServerUtcTime()) {
      this.forget(id);
      return;
    }
    this.queue.set(id, notice);
    this.check();
  }

  private check(): void {
    const isFree = !wouldCover();
    // A text that runs already stops there, and runs on afterwards.
    this.bgnode.active = this.bplaying && isFree;
    const time = getServerUtcTime();
    const { ScrollNoticeHideTime } = tab.Data.GetKeyValue_ConfigTable();
    if (!isFree || this.bplaying || time - this.curTime < ScrollNoticeHideTime) return;
    const [next] = this.queue.values();
    if (!next) return;
    this.queue.delete(next.ID);
    if (time < next.endTimeUTC) this.play(next.contentTXT);
  }

  private play(text: string): void {
    this.bplaying = true;
    this.bgnode.active = true;
    // There is room for one line.
    this.txt.text = text.replace(/\s*(\n|<br\s*\/?>)\s*/g, " ");
    const { node } = this.txt;
    const way = this.parnode.width + node.width;
    node.setPosition(this.parnode.width, 0);
    stopActions(node);
    const end = call(() => {
      this.bplaying = false;
    });
    runAction(node, sequence(moveBy(way / SPEED, { x: -way }), end));
  }
}

/** The banner lies on top of titles, close buttons, heroes, the opponent's towers and the login. */
const wouldCover = (): boolean => isPopupOpen() || lobby()?.showsSky === false || isAway();
