/*
 * Sorts the gateways of the account's login into groups, makes a tab for each and shows the
 * servers of the tab last tapped. The gateways are read once, on loading, so LoginData must hold
 * them before the picker opens. A tap on a row comes back as a local message, which closes the
 * picker.
 */
import type { Node, Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { type Gateway, LoginData } from "./LoginData";
import type { LoginSelectServerItem } from "./LoginSelectServerItem";
import type { LoginSelectServerToggle } from "./LoginSelectServerToggle";
import { groupServers } from "./serverGroups";

/** The picker of game servers. */
export class LoginSelectServerViewNode extends PopLayer {
  togNode!: Node;
  togPrefab!: Prefab<LoginSelectServerToggle>;
  scrollView!: InfiniteList;
  itemPrefab!: Prefab<LoginSelectServerItem>;

  private servers: readonly Gateway[] = [];

  override onLoad(): void {
    // The list gets a function, not the array: `onTogEvent` replaces the array, and `Reload` has
    // to find the new one.
    this.scrollView.InitRows(() => this.servers, this.itemPrefab);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_MultipleNode_Select, () => this.hide(), this);
    const { SelectServerNormalToggleNum } = tab.Data.GetKeyValue_ConfigTable();
    const groups = groupServers(LoginData.Instance.gatewayAddrs, SelectServerNormalToggleNum);
    for (const [i, group] of groups.entries()) {
      // Hides the imported `tab` inside the loop, so the tables can't be reached by that name
      // here.
      const tab = this.togPrefab.instantiate();
      tab.setInfo(group);
      tab.toggle.onClick = () => this.onTogEvent(tab);
      this.togNode.addChild(tab.node);
      if (i > 0) continue;
      tab.Checked = true;
      // Fills the list for the first tab, as `servers` is still empty at this point.
      this.onTogEvent(tab);
    }
  }

  onTogEvent(tab: LoginSelectServerToggle): void {
    this.servers = tab.getList();
    this.scrollView.Reload();
  }
}
