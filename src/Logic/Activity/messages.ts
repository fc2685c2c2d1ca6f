import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { ActivityController } from "./ActivityController";

/** Keeps the registry right, whether or not an activity's page is open. */
export default function listen(): void {
  Net.listen(Ptl.LimitActivityRsp, ({ openingActivities }) => {
    ActivityController.getInstance().activityData = openingActivities;
  });
  Net.listen(Ptl.ChangeActivityRsp, ({ changeInfo }) =>
    ActivityController.getInstance().changeActivity(changeInfo),
  );
}
