import { GuideController } from "@/Logic/Guide/GuideController";
import { Net } from "@/Protocol/Net";
import { PreventIndulgeNode } from "./PreventIndulgeNode";

/** The end of the connection then leads back to the login. */
export function leaveGame(): void {
  GuideController.Release();
  PreventIndulgeNode.bPreventIndulge = true;
  Net.Disconnect();
}
