/*
 * Opens the page with made-up records, one not bound and one bound; bgetaward is left out, so the
 * bound one still offers its reward.
 */
import type { Samples } from "@/dev/samples";
import { openActivity } from "@/Logic/Activity/window/activities.sample";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const open = (bbound: boolean) =>
  openActivity(tab.LimitActivityID.LimitActivityID_PhoneNumber, {
    boundphoneinfo: new proto.Boundphone({ bbound }),
  });

export default {
  "a phone to bind": () => open(false),
  "a phone's reward": () => open(true),
} satisfies Samples;
