/*
 * Tells WeChat which list to draw and how large, and copies the shared canvas to a sprite after
 * each update. Enabling sizes the canvas and announces the view; initData then names the ranking
 * and goes back to the first page. Both need view_name, so it must be set before the component is
 * enabled.
 */
import { Component, Sprite } from "@/engine";
import { WxDeclare } from "./WxDeclare";

export type RankingKey = "pvpRanking" | "pveRanking";

/** A ranking of the player's friends, as WeChat draws it. */
export class WxRankView extends Component {
  /** What WeChat's part calls the list that it is to draw. */
  view_name = "";
  key: RankingKey = "pvpRanking";

  private readonly sprite = this.node.add(Sprite);

  override onEnable(): void {
    const canvas = WxDeclare.getShareCanvas();
    if (!canvas) return;
    const { view_name: view } = this;
    if (view === "") {
      console.error("SubContextView 未设置子域viewName和key，无法显示子域");
      return;
    }
    const { width, height } = this.node;
    Object.assign(canvas, { width, height });
    WxDeclare.sendMsgToContext("action_init_context", { view, bound: { width, height } });
  }

  initData(key: RankingKey): void {
    this.key = key;
    this.updateView();
    this.setPage(0);
  }

  updateView(): void {
    // Here the view's name is the message itself, while the paging messages carry it as an
    // argument.
    WxDeclare.sendMsgToContext(this.view_name, { key: this.key });
  }

  setPage(page: number): void {
    // An absolute page, from 0; turnPage sends a step from the page that WeChat is on.
    WxDeclare.sendMsgToContext("action_paging", { page, view: this.view_name });
  }

  pageUp(): void {
    this.turnPage(-1);
  }

  pageDown(): void {
    this.turnPage(1);
  }

  private turnPage(offset: number): void {
    WxDeclare.sendMsgToContext("action_paging", { offset, view: this.view_name });
  }

  override lateUpdate(): void {
    this.render();
  }

  render(): void {
    const canvas = WxDeclare.getShareCanvas();
    if (canvas) this.sprite.showCanvas(canvas);
  }
}
