/*
 * Handles the server's answers to buying and opening an envelope once `listen` has been called. A
 * success is first written to the shared data and the display is told; an opened envelope then
 * gets its pop-up, or just the sum if there is no pop-up. A failure changes nothing.
 */
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { EnvelopeState } from "./RedEnvelopeItem";
import { showWinnings } from "./winnings";

/** Keeps the record right and opens what was bought, whether or not the window is open. */
export default function listen(): void {
  Net.listen(Ptl.RedEnvelopeBuyRsp, ({ result, redId }) => {
    if (result !== proto.Msg_RedEnvelopeBuyRsp.ErrorCode.Successed) return;
    setState(redId, EnvelopeState.Bought);
  });

  Net.listen(Ptl.RedEnvelopeOpenRsp, async (answer) => {
    if (answer.result !== proto.Msg_RedEnvelopeOpenRsp.ErrorCode.Successed) return;
    const { redEnvelopeData } = FunctionDataManager.Instance;
    if (redEnvelopeData) redEnvelopeData.logList = answer.logList;
    setState(answer.redId, EnvelopeState.Opened);
    // The state is set before this wait, so the record is right however long the pop-up takes.
    const popup = await openPopup("prefab/RedEnvelopeOpen");
    if (popup) popup.setView(answer);
    else showWinnings(answer);
  });
}

function setState(envelope: number, state: EnvelopeState): void {
  FunctionDataManager.Instance.redEnvelopeData?.giftData.set(envelope, state);
  FunctionDataManager.Instance.showRedEnvelope();
}
