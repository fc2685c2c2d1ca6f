import {
  addNode,
  Component,
  Drawing,
  LayoutBox,
  moveBy,
  type Node,
  NodePool,
  type Prefab,
  reportError,
  runAction,
  ScrollView,
  stopActions,
  type Vec2,
} from "@/engine";
import { setAnchorPoint } from "@/Logic/Utils/GameUtils/looks";
import type { CellDelegate, RowOf } from "./CellDelegate";
import { InfiniteCell } from "./InfiniteCell";
import { type TemplatePicker, TemplateRows } from "./TemplateRows";

export enum ListDirection {
  Vertical = 1,
  Horizontal = 2,
}

/** Of the rows that make room or close a gap. */
const MOVE = "row moves";
const MOVE_SECONDS = 0.1;

/**
 * A scrolling list of any length: only the rows in sight have views, which are used again and again.
 *
 *     onLoad() { this.list.InitRows(() => this.ranks, this.rankPrefab); }
 *     showRanks(ranks: Rank[]) { this.ranks = ranks; this.list.Reload(); }
 */
export class InfiniteList extends Component {
  direction = ListDirection.Vertical;
  /** Between neighboring rows. */
  spacing = 0;
  headPadding = 0;
  bottomPadding = 0;
  /** Across the list: x shifts the rows, and x + y makes them narrower than the list. */
  sidePadding: Readonly<Vec2> = { x: 0, y: 0 };
  /** Spares a screen that is busy opening: the list follows one frame later. */
  bDelay = false;
  /** Measures the rows whose size the delegate gives as -1. */
  bDynamicSize = false;
  /** Colors the area that scrolls. */
  bDebug = false;

  _delegate: CellDelegate | null = null;
  _scrollView: ScrollView | null = null;
  _content: Node | null = null;
  _cell_anchor_x = 0.5;
  _cellsSize: number[] = [];
  /** Where each row ends. */
  _cellsOffset: number[] = [];
  _scrollPosition = 0;
  _activeCellIndexRange: readonly [first: number, last: number] = [-1, -1];
  _activeCellViews: InfiniteCell[] = [];
  _cellPools = new Map<string, NodePool>();

  // --- What it shows ---

  Init<Cell extends InfiniteCell>(
    delegate: CellDelegate<Cell>,
    destroyPools = false,
    firstInSight = 0,
  ): void {
    if (this._delegate) this.clear(false, destroyPools);
    this._delegate = delegate;
    this.load(firstInSight);
  }

  /**
   * The short way: a template shows each row, or the one that is picked for it. Rows are as long as
   * their template, or as their view says if `bDynamicSize` is set. Changed rows show on `Reload`.
   * The list can begin further down: the rows above `firstInSight` aren't made before they are seen.
   */
  InitRows<Cell extends InfiniteCell>(
    rows: () => readonly RowOf<Cell>[],
    template: Prefab<Cell>,
    firstInSight?: number,
  ): void;
  InitRows<Row>(
    rows: () => readonly Row[],
    template: TemplatePicker<Row>,
    firstInSight?: number,
  ): void;
  InitRows<Row>(
    rows: () => readonly Row[],
    template: Prefab<InfiniteCell<Row>> | TemplatePicker<Row>,
    firstInSight = 0,
  ): void {
    const sizeOf = (row: Prefab) => (this.bDynamicSize ? -1 : this.lengthOf(row.measure()));
    this.Init(new TemplateRows(rows, template, sizeOf), true, firstInSight);
  }

  /** Before the list loads: 0 lays the rows out from its left edge, as a horizontal one needs. */
  SetCellNodeAnchorX(anchor: number): void {
    this._cell_anchor_x = anchor;
  }

  Reload(keepPosition = false, destroyPools = false): void {
    this.clear(keepPosition, destroyPools);
    this.load();
  }

  /** Fills the views on display anew; the rows stay where and as large as they are. */
  Refresh(): void {
    for (const view of this._activeCellViews) this.fill(view, view.dataIndex);
  }

  /**
   * Closes the gap of a row that goes: those behind it move up by its length before the list loads
   * again. `immediate` makes room for a new one: the list loads at once, and those behind move down.
   */
  playMove(index: number, distance: number, immediate = false): void {
    if (immediate) this.Reload(true);
    else {
      this.node.touchable = false;
      this.scheduleOnce(this.endMove, MOVE_SECONDS);
    }
    for (const { dataIndex, node } of this._activeCellViews) {
      if (dataIndex <= index) continue;
      if (immediate) node.y += distance;
      const way = immediate ? -distance : distance;
      runAction(node, moveBy(MOVE_SECONDS, { y: way }), { tag: MOVE });
    }
  }

  private endMove(): void {
    this.node.touchable = true;
    this.Reload(true);
  }

  /** Destroys all views, those on display included; `Reload` makes new ones. */
  CleanCellPools(): void {
    this.recycleAll(true);
    for (const pool of this._cellPools.values()) pool.clear();
    this._cellPools.clear();
  }

  // --- Where it stands ---

  scrollToTop(seconds?: number, attenuated?: boolean): void {
    this._scrollView?.scrollTo("top", seconds, attenuated);
  }

  scrollToBottom(seconds?: number, attenuated?: boolean): void {
    this._scrollView?.scrollTo("bottom", seconds, attenuated);
  }

  scrollToOffset(offset: Partial<Vec2>, seconds = 1, attenuated = true): void {
    this._scrollView?.scrollTo(offset, seconds, attenuated);
  }

  ScrollToCell(index: number, seconds = 1, attenuated = true): void {
    this.scrollToOffset(this.GetScrollPosOfCell(index), seconds, attenuated);
  }

  /** The offset at which a row is the first in sight. */
  GetScrollPosOfCell(index: number): Vec2 {
    const start = this.startOf(index);
    return this.vertical ? { x: 0, y: start } : { x: 0 - start, y: 0 };
  }

  getScrollOffset(): Vec2 {
    return this._scrollView?.offset ?? { x: 0, y: 0 };
  }

  GetScrollOffset(): Vec2 {
    return this.getScrollOffset();
  }

  getMaxScrollOffset(): Vec2 {
    return this._scrollView?.maxOffset ?? { x: 0, y: 0 };
  }

  getContent(): Node | null {
    return this._content;
  }

  IsCellVisible(index: number): boolean {
    const [first, last] = this._activeCellIndexRange;
    return index >= first && index <= last;
  }

  findCellOfIdx(index: number): InfiniteCell | null {
    return this._content?.child(String(index))?.get(InfiniteCell) ?? null;
  }

  setContentPos(position: number, x: number, y: number): void {
    this._scrollPosition = position;
    this._scrollView?.stop();
    this._content?.setPosition(x, y);
    this.followScroll();
  }

  // --- Its life ---

  override onLoad(): void {
    if (this.bDelay) this.scheduleOnce(this.setUp);
    else this.setUp();
  }

  override onEnable(): void {
    this.node.on("scrolling", this.followScroll, this);
    this.node.on("resized", this.followScroll, this);
    // Code may have scrolled it meanwhile.
    this.followScroll();
  }

  override onDisable(): void {
    this.node.offOwner(this);
  }

  override onDestroy(): void {
    for (const pool of this._cellPools.values()) pool.clear();
  }

  override update(): void {
    if (!this.bDebug || !this._content) return;
    const { x, y, width, height } = this._content.box;
    const drawing = this._content.get(Drawing) ?? this._content.add(Drawing);
    drawing.clear();
    drawing.rectangle(x, y, width, height, { fill: "#ffff00" });
  }

  private setUp(): void {
    const { node } = this;
    this._scrollView = node.get(ScrollView);
    if (!this._scrollView) {
      this._scrollView = node.add(ScrollView);
      this._scrollView.direction = this.vertical ? "vertical" : "horizontal";
    }
    this._content = addNode(node, { name: "content", anchor: [this._cell_anchor_x, 1] });
    this._scrollView.content = this._content;
    this.load();
  }

  private clear(keepPosition: boolean, destroyPools: boolean): void {
    if (!this._content) return;
    if (destroyPools) this.CleanCellPools();
    else this.recycleAll(false);
    this._activeCellIndexRange = [-1, -1];
    if (keepPosition) return;
    this._scrollPosition = 0;
    this._scrollView?.stop();
    this._content.setPosition(0, 0);
  }

  private load(firstInSight = 0): void {
    const { node, _content: content, _scrollView: scroll, _delegate: delegate } = this;
    if (!content || !scroll || !delegate) return;
    this._cellsSize = [];
    this._cellsOffset = [];
    const count = delegate.getCellNumber();
    if (count <= 0) return;
    const length = this.layOut(delegate, count) + this.bottomPadding;
    if (this.vertical) content.setSize(node.width, length);
    else content.setSize(length, node.height);
    // A list that kept its place may have become too short for it.
    const { x, y } = scroll.maxOffset;
    if (this.positionOf(scroll.offset) > (this.vertical ? y : x)) {
      scroll.scrollTo(this.vertical ? "bottom" : "right");
    }
    if (firstInSight > 0) this.ScrollToCell(firstInSight, 0);
    this.followScroll();
  }

  /** Notes the size and the end of each row; returns the end of the last. */
  private layOut(delegate: CellDelegate, count: number): number {
    // One a kind, never shown: a view that was given a size no longer takes its own.
    const gauges = new Map<string, InfiniteCell>();
    let end = this.headPadding;
    for (let index = 0; index < count; index++) {
      let size = delegate.getCellSize(index);
      if (size === -1 && this.bDynamicSize) {
        size = this.measure(index, delegate.getCellIdentifer(index), gauges);
      }
      // A row that shows nothing leaves no gap either.
      end += index > 0 && size > 0 ? this.spacing + size : size;
      this._cellsSize.push(size);
      this._cellsOffset.push(end);
    }
    for (const gauge of gauges.values()) gauge.node.destroy();
    return end;
  }

  private measure(index: number, kind: string, gauges: Map<string, InfiniteCell>): number {
    const view = gauges.get(kind) ?? this.makeView(index, kind);
    if (!view) return 0;
    gauges.set(kind, view);
    this.fill(view, index);
    view.node.get(LayoutBox)?.refresh();
    return view.GetCellSize();
  }

  // --- Rows in sight ---

  private followScroll(): void {
    if (!this._scrollView || !this._delegate) return;
    this._scrollPosition = this.positionOf(this._scrollView.offset);
    const first = this.rowAt(this._scrollPosition);
    const last = this.rowAt(this._scrollPosition + this.lengthOf(this.node));
    const [oldFirst, oldLast] = this._activeCellIndexRange;
    if (first === oldFirst && last === oldLast) return;
    this._activeCellIndexRange = [first, last];
    const views = this._activeCellViews;
    for (let place = views.length - 1; place >= 0; place--) {
      if (!this.IsCellVisible(views[place]!.dataIndex)) this.recycle(place, false);
    }
    // All at once: whoever scrolled or reloaded may look for a row right away.
    for (let index = Math.max(0, first); index <= last; index++) {
      if (!views.some((view) => view.dataIndex === index)) this.showRow(index);
    }
  }

  /** The first row that ends at a position or behind it; beyond the end the last, of none -1. */
  private rowAt(position: number): number {
    let low = 0;
    let high = this._cellsOffset.length - 1;
    while (low < high) {
      const middle = (low + high) >> 1;
      if (this._cellsOffset[middle]! < position) low = middle + 1;
      else high = middle;
    }
    return high;
  }

  private showRow(index: number): void {
    const delegate = this._delegate;
    // Rows may have gone since the list was loaded.
    if (!delegate || index >= delegate.getCellNumber()) return;
    const kind = delegate.getCellIdentifer(index);
    const pooled = this._cellPools.get(kind)?.get()?.get(InfiniteCell);
    const view = pooled ?? this.makeView(index, kind);
    if (!view) return;
    view.dataIndex = index;
    view.enabled = true;
    view.node.name = String(index);
    this._activeCellViews.push(view);
    this._content?.addChild(view.node);
    this.place(view.node, index);
    this.fill(view, index);
  }

  private makeView(index: number, kind: string): InfiniteCell | null {
    const view = this.attempt(index, () => this._delegate?.getCellView(index, kind));
    if (!view) return null;
    setAnchorPoint(view.node, this._cell_anchor_x, 1);
    view.cellIdentifier = kind;
    return view;
  }

  private place(row: Node, index: number): void {
    const start = this.startOf(index);
    const size = this._cellsSize[index] ?? 0;
    const { x: shift, y: rest } = this.sidePadding;
    stopActions(row, MOVE);
    if (this.vertical) {
      row.setPosition(shift, -start);
      row.setSize(this.node.width - shift - rest, size);
    } else {
      row.setPosition(start, -shift);
      row.setSize(size, this.node.height - shift - rest);
    }
  }

  private fill(view: InfiniteCell, index: number): void {
    view.dataIndex = index;
    this.attempt(index, () => view.UpdateContent(this._delegate?.getCellData?.(index)));
  }

  /** A row that fails leaves the others alone. */
  private attempt<T>(index: number, work: () => T): T | null {
    try {
      return work();
    } catch (error) {
      reportError(error, `row ${index} of "${this.node.name}"`);
      return null;
    }
  }

  private recycle(place: number, destroy: boolean): void {
    const [view] = this._activeCellViews.splice(place, 1);
    if (!view) return;
    view.node.detach();
    if (destroy) {
      view.node.destroy();
      return;
    }
    view.dataIndex = -1;
    const pool = this._cellPools.get(view.cellIdentifier) ?? new NodePool();
    this._cellPools.set(view.cellIdentifier, pool);
    pool.put(view.node);
  }

  /** Last first: on top of its pool, each row finds its own view again. */
  private recycleAll(destroy: boolean): void {
    for (let i = this._activeCellViews.length - 1; i >= 0; i--) this.recycle(i, destroy);
  }

  // --- Along the list ---

  private get vertical(): boolean {
    return this.direction === ListDirection.Vertical;
  }

  private lengthOf({ width, height }: Pick<Node, "width" | "height">): number {
    return this.vertical ? height : width;
  }

  private positionOf(offset: Vec2): number {
    return this.vertical ? offset.y : 0 - offset.x;
  }

  private startOf(index: number): number {
    return (this._cellsOffset[index] ?? 0) - (this._cellsSize[index] ?? 0);
  }
}
