/*
 * Lists the boss's fighters in the order the server sends them. The view asks for the ranking from
 * start on, after onLoad has set the listener, and each answer goes through showRoles, which swaps
 * the rows, reloads the list and settles the empty tip.
 */
import type { Node, Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { WorldBoss_DamageRank_Item } from "./WorldBoss_DamageRank_Item";
import { worldBossDataManager } from "./WorldBossDataManger";

/** Who has done most against the boss that stands. */
export class WorldBoss_DamageRankView extends PopLayer {
  list!: InfiniteList;
  cell!: Prefab<WorldBoss_DamageRank_Item>;
  lbl_empty_tip!: Node;

  private roles: readonly proto.WorldBossDamageRankRole[] = [];

  override onLoad(): void {
    // Takes a function, not the array, because showRoles replaces roles as a whole.
    this.list.InitRows(() => this.roles, this.cell);
    Net.listen(Ptl.WorldBossDamageRanklistRsp, ({ roles }) => this.showRoles(roles), this);
    // Between two bosses there is nothing to ask for.
    this.lbl_empty_tip.active = !worldBossDataManager.worldBossInfo;
  }

  showRoles(roles: readonly proto.WorldBossDamageRankRole[]): void {
    this.roles = roles;
    this.list.Reload(true);
    this.lbl_empty_tip.active = roles.length === 0;
  }

  override start(): void {
    Net.keepUpToDate(() => worldBossDataManager.req_Msg_WorldBossDamageRanklistReq(), this);
  }
}
