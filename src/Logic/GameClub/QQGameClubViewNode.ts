import type { Node, Prefab, Sprite } from "@/engine";
import { Role } from "@/Logic/Common/Role";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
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

  setView(): void {
    QQgameclub.req_Msg_GetGameClubHomeReq();
  }

  setList(): void {
    this.firstViewNode.setFirsetInfo();
    const rows = this.content.getAllBelow(QQGameClubItemNode);
    for (const [i, reward] of QQgameclub.getList().entries()) {
      const row = rows[i] ?? this.itemPrefab.instantiate();
      if (!rows[i]) this.content.addChild(row.node);
      row.UpdateContent(reward);
    }
  }

  onTouchBtn(): void {
    const { id, name, level, createRoleUTC } = Role.Instance.RoleData;
    const { ShareGamePngURL, ShareGameTxt } = tab.Data.GetKeyValue_ConfigTable();
    const shared = () => {
      QQgameclub.req_Msg_VisitGameClubReq();
      ShowTipsOfCustomString("分享成功");
    };
    SdkManager.Instance.ShareToFriend(
      shared,
      id,
      name,
      level,
      createRoleUTC,
      ShareGamePngURL,
      ShareGameTxt,
    );
  }
}
