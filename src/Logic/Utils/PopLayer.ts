import {
  type Asset,
  addNode,
  Component,
  call,
  DOUBLE_TAP,
  InputBlocker,
  isValid,
  loadAny,
  loadFolder,
  type Node,
  Picture,
  runAction,
  Sprite,
  scaleTo,
  screen,
  sequence,
  stopActions,
} from "@/engine";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { LoadResAsync } from "./GameUtils/resources";

/** The pop-up that stays open when another farm is shown. */
const FARM_VIEW = "prefab_FarmViewNode";

/**
 * The base of every pop-up: it scales in over a dimmed screen, closes on a touch beside its
 * window, and frees what it loaded for itself.
 */
export class PopLayer extends Component {
  /** 1: a touch on the empty area doesn't close it. Read once, a moment after `show`. */
  notCloseWhenClickEmpty = 0;
  mClosedCallBack: (() => void) | null = null;
  mGrayNode: Node | null = null;
  showAction = true;
  showGrayMas = true;
  /** Freed with the pop-up; each entry stands for one reference. */
  qv_assets: Asset[] = [];

  private closing = false;

  constructor() {
    super();
    this.atEnd(() => this.finish());
  }

  /** Whether it is on its way out: for whoever looks for an open pop-up, it is gone. */
  get isClosing(): boolean {
    return this.closing || !this.valid;
  }

  set ShowAction(value: boolean) {
    this.showAction = value;
  }

  hide(): void {
    if (this.isClosing) return;
    this.closing = true;
    this.hideNotifyLocalMsg();
    // It may still be opening.
    stopActions(this.node);
    this.mGrayNode?.destroy();
    this.mGrayNode = null;
    if (!this.showAction) {
      this.node.destroy();
      return;
    }
    // The second tap on the button that closed it.
    this.node.on("capture:touch-start", (touch) => touch.stop());
    const end = call(() => this.node.destroy());
    runAction(this.node, sequence(scaleTo(0.06, 1.1), scaleTo(0.03, 0.5), end));
  }

  /** Runs first when the pop-up hides. */
  hideNotifyLocalMsg(): void {}

  setVisible(visible: boolean): void {
    if (visible === this.node.active) return;
    if (visible) {
      this.node.active = true;
      return;
    }
    this.closeTips();
    this.hide();
  }

  /** What tells about a reward stands beside it, above the pop-up. */
  protected closeTips(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedBoxTips);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedItemTips);
  }

  override onLoad(): void {}

  onClickClosed(): void {
    this.setVisible(false);
  }

  show(_path: string, blockInput = true): void {
    if (this.showAction) this.scaleIn(() => this.addMask());
    else this.addMask();
    if (blockInput && !this.node.get(InputBlocker)) this.node.add(InputBlocker);
    // Until then a tap is the second one on the button that led here.
    this.scheduleOnce(() => {
      if (this.notCloseWhenClickEmpty === 0) this.setClickHide();
    }, DOUBLE_TAP);
    Net.listenLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop, () => this.hide(), this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Farm_Reset_View,
      () => {
        if (this.node.name !== FARM_VIEW) this.hide();
      },
      this,
    );
  }

  /** Moves as it does when it opens, to catch the eye once more. */
  reshowAction(): void {
    this.scaleIn(() => {});
  }

  private scaleIn(done: () => void): void {
    runAction(this.node, sequence(scaleTo(0.12, 1.1), scaleTo(0.06, 1), call(done)));
  }

  async addMask(): Promise<void> {
    if (!this.showGrayMas || this.isClosing) return;
    const mask = addNode(this.node, { name: "mask", z: -1 });
    this.mGrayNode = mask;
    const picture = await LoadResAsync("UI/popImg", Picture);
    if (!mask.valid || !this.node.valid) return;
    mask.color = "#000000";
    mask.opacity = 204;
    mask.setSize(screen.width * 2, screen.height * 2);
    mask.add(Sprite).picture = picture;
    this.showFinish();
  }

  setGrayVisible(visible: boolean): void {
    this.showGrayMas = visible;
    if (this.mGrayNode) this.mGrayNode.active = visible;
  }

  // --- Large art of a pop-up's own: it goes with the pop-up ---

  qv_LoadDir(folder: string): Promise<void> {
    return this.keep(loadFolder(folder));
  }

  qv_Load(path: string): Promise<void> {
    return this.keep(loadAny(path).then((asset) => [asset]));
  }

  qv_loadMp3(path: string): Promise<void> {
    return this.keep(loadAny(path).then((asset) => [asset]));
  }

  private async keep(loading: Promise<Asset[]>): Promise<void> {
    const assets = await loading.catch(() => []);
    for (const asset of assets) asset.addRef();
    if (isValid(this)) this.qv_assets.push(...assets);
    else for (const asset of assets) asset.decRef();
  }

  setCloseCallBack(callback: () => void): void {
    this.mClosedCallBack = callback;
  }

  /** Runs once the mask is in place. */
  showFinish(): void {}

  setClickHide(): void {
    this.node.on(
      "touch-end",
      () => {
        this.runClosedCallBack();
        this.hide();
      },
      this,
    );
  }

  IsShowAction(show = true): void {
    this.showAction = show;
  }

  private runClosedCallBack(): void {
    const callback = this.mClosedCallBack;
    this.mClosedCallBack = null;
    callback?.();
  }

  private finish(): void {
    this.runClosedCallBack();
    for (const asset of this.qv_assets) asset.decRef();
    this.qv_assets = [];
    Net.pushLoaclMessage(LOCAL_MESSAGE.DestroyPopLayer, this.node.name);
  }
}
