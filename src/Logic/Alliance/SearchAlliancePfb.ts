/*
 * Sends the typed name to the server and lists what the cache holds once the answer is there. The
 * clear button appears with an answer and goes when the field is emptied. Joining an alliance
 * closes the popup.
 */
import type { Button, EditBox, Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";
import type { AllianceInfoBarPfb } from "./AllianceInfoBarPfb";

/** Looks for alliances by their names. */
export class SearchAlliancePfb extends PopLayer {
  edit_alliance_name!: EditBox;
  btn_clear!: Button;
  alliance_list_view!: InfiniteList;
  pfb_alliance_info_bar!: Prefab<AllianceInfoBarPfb>;

  override onLoad(): void {
    const cache = AllianceDataCacheManager.getInstance();
    // Hidden until a first answer, even while the player is typing.
    this.btn_clear.node.active = false;
    this.alliance_list_view.InitRows(() => cache.allianceList, this.pfb_alliance_info_bar);
    Net.listen(
      Ptl.SearchAllianceRsp,
      ({ allianceInfo }) => {
        // Reloaded for an empty answer too, so that the rows follow the cache before the tip
        // appears.
        this.alliance_list_view.Reload(true);
        this.btn_clear.node.active = true;
        if (allianceInfo.length === 0) ShowTips("Alliance_Search_None");
      },
      this,
    );
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Join_Alliance_Success, () => this.hide(), this);
  }

  onClickSearch(): void {
    const content = this.edit_alliance_name.text;
    // Just the empty text is refused here; a name of spaces would be sent.
    if (content === "") ShowTips("StringIsEmpty");
    else Net.request(Ptl.SearchAllianceReq, { content });
  }

  onClickClearEditBox(): void {
    this.edit_alliance_name.text = "";
    // The rows found before stay, as neither cache nor list is touched.
    this.btn_clear.node.active = false;
  }
}
