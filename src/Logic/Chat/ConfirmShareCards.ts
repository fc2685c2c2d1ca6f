import type { EditBox } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { CheckFunctionIsOpenWithTip } from "@/Logic/Common/CommonInterface";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { ShowTips, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { type ChatShareCardData, showDeck } from "./cells/sharedDeck";

const { WorldChannel, AllianceChannel } = proto.ChatChannelType;

/** Shows one of the player's decks to everybody, or to the alliance. */
export class ConfirmShareCards extends PopLayer {
  edit_title!: EditBox;
  /** The lord's last. */
  node_cards!: readonly PlayerCard[];

  private cardIds: readonly number[] = [];

  initData(deckIndex: number): void {
    const { RoleData, RoleItemAtrr } = Role.Instance;
    const { deckItems = [], lord = "" } = RoleData.decks[deckIndex] ?? {};
    this.cardIds = [...deckItems, lord].flatMap(
      (uuid) => RoleItemAtrr.getItemByUUID(uuid)?.staticId ?? [],
    );
    showDeck(this.node_cards, this.cardIds);
  }

  onClickClean(): void {
    this.edit_title.text = "";
  }

  onClickShareWorldChannel(): void {
    const { OpenFunctionName_ShareCardOfChat } = tab.OpenFunctionName;
    const { bArrive, tip } = CheckFunctionIsOpenWithTip(OpenFunctionName_ShareCardOfChat);
    if (bArrive) this.share(WorldChannel);
    else ShowTipsOfCustomString(tip);
  }

  onClickShareAllianceChannel(): void {
    if (Role.Instance.isInAlliance) this.share(AllianceChannel);
    else ShowTips("NoAllianceTip");
  }

  private share(channel: proto.ChatChannelType): void {
    const { ChatShareCardDefaultTitle, ChatShareCardTitleLimitLen } =
      tab.Data.GetKeyValue_ConfigTable();
    const { text } = this.edit_title;
    if (text.length > ChatShareCardTitleLimitLen) {
      ShowTips("ChatShareCardTitleTip");
      return;
    }
    const deck: ChatShareCardData = {
      Title: text || ChatShareCardDefaultTitle,
      CardIDList: this.cardIds,
    };
    Net.request(Ptl.ChatSendShareCardsReq, { message: JSON.stringify(deck), channel });
    this.hide();
  }
}
