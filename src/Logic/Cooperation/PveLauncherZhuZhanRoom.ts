import { PveLauncherJoinroom } from "./PveLauncherJoinroom";

/** The same for whoever has no fights left today: helping others still brings a little gold. */
export class PveLauncherZhuZhanRoom extends PveLauncherJoinroom {
  /** With any deck. */
  onClickZhuzhan(): void {
    this.join();
  }
}
