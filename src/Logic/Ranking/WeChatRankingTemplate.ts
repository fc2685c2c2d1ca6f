import { Component, type Node } from "@/engine";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { tab } from "@/Table/table_gen";
import type { RankingKey, WxRankView } from "./WxRankView";

/** Ways to tell WeChat what to draw. */
enum Scheme {
  /** By its name alone. */
  Key = 1,
  /** Page by page. */
  Pages = 2,
}

/** Seconds that WeChat may take to draw a list. */
const LOADING = 2;

/** The board of the player's friends at WeChat. */
export class WeChatRankingTemplate extends Component {
  view!: WxRankView;
  /** The buttons that turn the pages. */
  node_arrows!: Node;
  spr_loading_bg!: Node;

  private get scheme(): Scheme {
    return tab.Data.GetKeyValue_ConfigTable().WeChatRankSchemeIdx;
  }

  override onLoad(): void {
    this.spr_loading_bg.active = false;
    this.node_arrows.active = SdkManager.Instance.isWechat() && this.scheme === Scheme.Pages;
  }

  initData(key: RankingKey): void {
    const sdk = SdkManager.Instance;
    if (!sdk.isWechat()) return;
    this.spr_loading_bg.active = true;
    if (this.scheme === Scheme.Key) sdk.PostSubContextMsg(key);
    else this.view.initData(key);
    this.scheduleOnce(() => {
      this.spr_loading_bg.active = false;
    }, LOADING);
  }
}
