/*
 * Shows the sharing rewards and starts a share. The view draws what the manager holds at once,
 * asks the server in `start`, and draws again whenever the manager's local message arrives.
 */
import type { Node, Prefab, Sprite } from "@/engine";
import { shareGame } from "@/Logic/Common/sharing/shareGame";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { QQGameClubItemNode } from "./ClubItemNode";
import { QQgameclub } from "./QQGameClubManager";

/** Rewards for sharing the game on QQ. */
export class QQGameClubViewNode extends PopLayer {
  title!: Sprite;
  firstViewNode!: QQGameClubItemNode;
  content!: Node;
  itemPrefab!: Prefab<QQGameClubItemNode>;

  override onLoad(): void {
    this.qv_Load("gameclub/fenxiang_biaoti");
    this.title.setTexture("gameclub/fenxiang_biaoti");
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_QQGameClub_Info_Back, this.setList, this);
    this.setList();
  }

  override start(): void {
    this.setView();
  }

  setView(): void {
    Net.keepUpToDate(() => QQgameclub.req_Msg_GetGameClubHomeReq(), this);
  }

  setList(): void {
    this.firstViewNode.setFirsetInfo();
    const rows = this.content.getAllBelow(QQGameClubItemNode);
    for (const [i, reward] of QQgameclub.getList().entries()) {
      // Rows from an earlier call are filled anew: with 3 there and 5 rewards, 3 are reused and 2
      // added. No row is taken away, which fits a list that keeps its claimed rewards.
      const row = rows[i] ?? this.itemPrefab.instantiate();
      if (!rows[i]) this.content.addChild(row.node);
      row.UpdateContent(reward);
    }
  }

  onTouchBtn(): void {
    // The server hears of the share from the callback, not from the tap itself.
    shareGame(() => {
      QQgameclub.req_Msg_VisitGameClubReq();
      ShowTipsOfCustomString("分享成功");
    });
  }
}
