import { Net } from "@/Protocol/Net";

/** The end of the connection then leads back to the login. */
export async function leaveGame(): Promise<void> {
  const [{ GuideController }, { PreventIndulgeNode }] = await Promise.all([
    import("@/Logic/Guide/GuideController"),
    import("./PreventIndulgeNode"),
  ]);
  GuideController.Release();
  PreventIndulgeNode.bPreventIndulge = true;
  Net.Disconnect();
}
