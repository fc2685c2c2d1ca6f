import type { Color, Rect } from "@/engine";
import type { Command } from "./Command";

/** Reports the end of something: with nothing when all went well, else with what was wrong. */
export type Done = (failure?: unknown) => void;

/** Goes on when it calls back, at once or later. */
export type Hook = (this: GuideStepRecord, done: Done) => void;

/** A lesson: what the player is shown and led to do, step by step. */
export interface GuideTask {
  readonly name: string;
  readonly steps: readonly GuideStepRecord[];
  /** Without it the player's progress is recorded at the end; here somebody else does it. */
  readonly finish?: false;
  /** The lesson waits until this holds. */
  readonly condition?: () => boolean;
  /** Now the lesson is left out, as if the player had been through it. */
  readonly skip?: () => boolean;
  /** Runs at its end, whatever ends it. */
  readonly whenOver?: () => void;
}

/** Its parts follow each other: the start hook, the delay, the command, the end hook. */
export interface GuideStepRecord {
  /** Reported when the step ends. */
  readonly desc?: string;
  /**
   * It only waits for an occasion, and has no command: until then the player isn't led, and
   * everything goes on.
   */
  readonly unseen?: boolean;
  readonly onStart?: Hook;
  /** In seconds. */
  readonly delayTime?: number;
  readonly command?: CommandRecord;
  readonly onEnd?: Hook;
  /** Set while it runs: its delay and command are left out this time. */
  skip_cmd?: boolean;
}

export type DialogueIds = number | readonly number[];

/** A command with what it needs. Nodes are named by their path in the running scene. */
export type CommandRecord =
  | { readonly cmd: Command.None }
  /** `isHeard`: other touches do nothing, and don't count. */
  | { readonly cmd: Command.Click; readonly args: string; readonly isHeard?: () => boolean }
  | {
      readonly cmd:
        | Command.ClickNoMask
        | Command.ClickNoncoercive
        | Command.ClickAppearFinger
        | Command.ClickCardInfo
        | Command.ExchangeTips
        | Command.DownArrowTips;
      readonly args: string;
    }
  /** `args`: whether the screen is blocked until then. */
  | { readonly cmd: Command.ClickAnywhere; readonly args?: boolean }
  | {
      readonly cmd: Command.Dialogue | Command.DialogueNonmodal;
      readonly args: DialogueIds | { readonly id: DialogueIds; readonly autoHide?: boolean };
    }
  | {
      readonly cmd: Command.Serial | Command.Parallel | Command.Some;
      readonly args: readonly CommandRecord[];
    }
  | { readonly cmd: Command.FrameTips; readonly args: string | Rect }
  | {
      readonly cmd: Command.RectTips;
      readonly args: { readonly rect: Rect; readonly color?: Color; readonly lineWidth?: number };
    }
  | { readonly cmd: Command.WalkPathTips | Command.TransferArrowTips; readonly args: boolean }
  | { readonly cmd: Command.Custom; readonly args: (done: Done) => void }
  | { readonly cmd: Command.ReportedEvent; readonly args: string };
