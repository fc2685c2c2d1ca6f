/** Only a running fight plays what the server sends, and takes commands. */
export enum FightStatus {
  Running = 0,
  /** Somebody has lost the last heart. */
  ShowingEndEffect = 1,
  /** Until the server has said how it ended. */
  WaitingEnd = 2,
  End = 3,
  /** Until the server has sent the whole board. */
  RequsetSnapshot = 4,
}

/** How the figures lie that cover a whole half: the fire on the road, a pet's roar, the lords' waves. */
export interface HalfCover {
  /** Whose figure burns there. */
  readonly flames: number;
  /** Which of a pet's figures roars. */
  readonly roar: 0 | 1;
  /** How much closer to the player that one lies. */
  readonly roarCloser: number;
  /** The animation of the lords' waves. */
  readonly wave: "idle" | "idle1";
  /** To the right. */
  readonly aside: number;
  /** -1: mirrored. */
  readonly scaleX: 1 | -1;
}

export enum FightCmdType {
  Build = 0,
  Compound = 1,
  Strength = 2,
  Copy = 3,
  Consume = 4,
  AddCompound = 5,
  Switch = 6,
  Sniping = 7,
}

/** What the player did that shows already, until the server has answered. */
export interface FightCmd {
  readonly cmdId: number;
  readonly type: FightCmdType;
  /** Whose towers it builds, moves or merges. */
  readonly cells: readonly number[];
  /** The cell by which the server's echo is known; for a strengthened card, its place in the deck. */
  readonly gridIndex: number;
  /** Of two towers that change places, the one that was dragged. */
  readonly srcGridIdx?: number;
  readonly cardId?: number;
  readonly level?: number;
  /** Mana that was paid. */
  readonly cost?: number;
  /** What came of it may still wait to be played. */
  isDone?: boolean;
}
