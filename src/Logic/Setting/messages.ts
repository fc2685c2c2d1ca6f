import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

export default function listen(): void {
  Net.listen(Ptl.DoUnBoundPhoneRsp, ({ result }) => {
    if (result === proto.CommonErrorCode.Succeed)
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_unboundPhoneMsg);
  });
}
