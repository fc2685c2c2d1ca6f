import {
  classOf,
  FightPtl,
  type MessageId,
  type MessageOf,
  Ptl,
  proto,
} from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { FightScene } from "../FightScene";

const { Succeed } = proto.CommonErrorCode;

/** The server's answers to what the player asked for. */
export const answers = {
  listenPtl(this: FightScene): void {
    const listen = <Id extends MessageId>(id: Id, handle: (answer: MessageOf<Id>) => void) =>
      Net.listenProtocol(id, (body) => handle(classOf(id).decode(body)), this);
    listen(FightPtl.FightBuildRsp, ({ result, cmdID }) => this.settle(result, cmdID));
    listen(FightPtl.FightCompoundRsp, ({ result, cmdID }) => this.settle(result, cmdID));
    listen(FightPtl.FightStrengthRsp, (answer) => this.onStrengthRsp(answer));
    listen(FightPtl.FightLordSkillRsp, (answer) => this.onLordSkillRsp(answer));
    listen(FightPtl.FightSnapshotRsp, (answer) => this.onSnapshotRsp(answer));
    listen(FightPtl.FightEmojiSync, ({ emojiID }) => this.PlayEmoji(emojiID, false));
    listen(FightPtl.FightTextEmojiSync, ({ ID }) => this.PlayTXTEmoji(ID, false));
    listen(Ptl.ExitLiveRoomRsp, () => this.onClickOutLook());
  },

  /** A refusal of something that shows already brings the whole board anew. */
  settle(this: FightScene, result: number, cmdId: number): void {
    if (result === Succeed) this.deleteCmd(cmdId);
    else if (cmdId !== 0) this.RequestSnapshot();
  },
};
