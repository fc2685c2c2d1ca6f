import type { HostButton, Node, Prefab, Sprite } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { isSDK } from "@/Logic/Utils/SdkManager/channel";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { GameClubItemNode } from "./ClubItemNode";
import { layClubButton } from "./clubButton";
import { gameclub } from "./GameClubManager";

/** Leads to the game's community page at WeChat, and has the rewards for going there. */
export class GameClubViewNode extends PopLayer {
  title!: Sprite;
  daily!: GameClubItemNode;
  scrollView!: InfiniteList;
  itemPrefab!: Prefab<GameClubItemNode>;
  /** The host lays its own button over it. */
  qvyxq_anniu!: Node;

  private button: HostButton | undefined;

  override onLoad(): void {
    this.qv_Load("gameclub/qvyxq_biaoti_1");
    this.title.setTexture("gameclub/qvyxq_biaoti_1");
    this.scrollView.InitRows(() => gameclub.getList(), this.itemPrefab);
    const {
      LocalMsg_GameClub_Info_Back,
      LocalMsg_GameClub_Hide_Button,
      LocalMsg_GameClub_Show_Button,
    } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_GameClub_Info_Back, this.showRewards, this);
    Net.listenLoaclMessage(LocalMsg_GameClub_Hide_Button, () => this.button?.hide(), this);
    Net.listenLoaclMessage(LocalMsg_GameClub_Show_Button, () => this.button?.show(), this);
    this.showRewards();
  }

  /** By then the place for the host's button is where it stays. */
  override start(): void {
    this.setView();
  }

  setView(): void {
    if (isSDK() && !this.button) {
      this.button = layClubButton(this.qvyxq_anniu, "qvyxq_anniu", gameclub.openLink_gameclub);
      this.button?.onTap(() => gameclub.req_Msg_VisitGameClubReq());
      this.qvyxq_anniu.active = false;
    }
    gameclub.req_Msg_GetGameClubHomeReq();
  }

  private showRewards(): void {
    this.daily.setFirsetInfo();
    this.scrollView.Reload();
  }

  /** However the page ends: the host draws the button over everything. */
  override onDestroy(): void {
    this.button?.destroy();
  }
}
