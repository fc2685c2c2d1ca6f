import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { FightMsgManager } from "../FightMsgManager";
import type { FightScene } from "../FightScene";
import { FightStatus } from "../fightTypes";

const { Succeed } = proto.CommonErrorCode;

/** The server's answers to what the player asked for. */
export const answers = {
  listenPtl(this: FightScene): void {
    Net.listen(FightPtl.FightBuildRsp, ({ result, cmdID }) => this.settle(result, cmdID), this);
    Net.listen(FightPtl.FightCompoundRsp, ({ result, cmdID }) => this.settle(result, cmdID), this);
    Net.listen(FightPtl.FightStrengthRsp, this.onStrengthRsp, this);
    Net.listen(FightPtl.FightLordSkillRsp, this.onLordSkillRsp, this);
    Net.listen(FightPtl.FightSnapshotRsp, this.onSnapshotRsp, this);
    Net.listen(FightPtl.FightEmojiSync, ({ emojiID }) => this.PlayEmoji(emojiID, false), this);
    Net.listen(FightPtl.FightTextEmojiSync, ({ ID }) => this.PlayTXTEmoji(ID, false), this);
    // The result stays for as long as the player likes.
    const leave = () => this.status !== FightStatus.End && this.onClickOutLook();
    Net.listen(Ptl.ExitLiveRoomRsp, leave, this);
  },

  /** A refusal of something that shows already brings the whole board anew. */
  settle(this: FightScene, result: number, cmdId: number): void {
    const command = this.getCmd(cmdId);
    if (result !== Succeed && cmdId !== 0) {
      this.deleteCmd(cmdId);
      this.RequestSnapshot();
    } else if (command) {
      command.isDone = true;
      this.forgetWhatIsDone();
    }
  },

  /** Only once all frames are played: what came of a command is checked first. */
  forgetWhatIsDone(this: FightScene): void {
    if (FightMsgManager.Instance.EventCount() > 0) return;
    this.cmdArray = this.cmdArray.filter(({ isDone }) => !isDone);
  },
};
