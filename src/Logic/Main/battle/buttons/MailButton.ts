/*
 * Opens the mailbox and then has it set up its contents.
 */
import { openPopup } from "@/Logic/Utils/GameUtils";
import { SideButton } from "./SideButton";

export class MailButton extends SideButton {
  override async press(): Promise<void> {
    const popup = await openPopup("prefab/MailBoxPopLayer");
    popup?.initData();
  }
}
