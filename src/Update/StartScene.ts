/*
 * Loads the tables, then opens the connection, and shows each step as a text and a target for the
 * bar. `prepare` ends with `Net.Connect`; the outcome arrives later through the two listeners, so
 * `onLoad` registers them first. A failure swaps the bar for the retry button.
 */
import { type Button, Component, Json, type Label, load, type ProgressBar } from "@/engine";
import { EXTRA_MSG, Net } from "@/Protocol/Net";
import { LoadTable } from "@/Table/table";

/** Gets everything ready that the client needs before a player can come in. */
export class StartScene extends Component {
  lblStatus!: Label;
  progressBar!: ProgressBar;
  btnRetry!: Button;

  /** How much is done; the bar follows. */
  private done = 0;

  override onLoad(): void {
    Net.listenExtraMsg(EXTRA_MSG.EXTRA_MSG_CONNCET, this.onConnected, this);
    Net.listenExtraMsg(EXTRA_MSG.EXTRA_MSG_CLOSE, this.onClosed, this);
    this.prepare();
  }

  override update(dt: number): void {
    const { progress } = this.progressBar;
    // Covers part of the remaining way: at 60 frames a second `6 * dt` is 0.1, so from 0 towards
    // 0.3 the first step is 0.03. The cap at 1 keeps frames longer than 1/6 s from overshooting.
    this.progressBar.progress = progress + (this.done - progress) * Math.min(1, 6 * dt);
  }

  async prepare(): Promise<void> {
    this.showStep("正在整理卡牌……", 0.3);
    try {
      // `LoadTable` doesn't tell of a failure.
      await load(Json, "tabledata/table_gen");
    } catch {
      this.showFailure("卡牌没有整理好，请再试一次");
      return;
    }
    await LoadTable();
    this.showStep("正在连接服务器……", 0.7);
    Net.Connect("/ws");
  }

  private onConnected(): void {
    this.showStep("已连上服务器，准备出发！", 1);
  }

  private onClosed(): void {
    this.showFailure("连不上服务器，请检查网络");
  }

  private showStep(text: string, done: number): void {
    this.lblStatus.text = text;
    this.done = done;
    this.progressBar.node.active = true;
    this.btnRetry.node.active = false;
  }

  private showFailure(text: string): void {
    this.lblStatus.text = text;
    this.progressBar.node.active = false;
    this.btnRetry.node.active = true;
  }
}
