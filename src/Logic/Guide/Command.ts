/** What a step of the tutorial can have the player do or see. */
export enum Command {
  None = 0,
  /** A finger on a node; nothing else can be touched until that has been. */
  Click = 1,
  /** The same without the light around it. */
  ClickNoMask = 2,
  /** A touch anywhere. */
  ClickAnywhere = 3,
  /** A finger on a node; everything else works, too. */
  ClickNoncoercive = 4,
  /** A finger on a node; a touch anywhere will do, and does what it does anyway. */
  ClickAppearFinger = 5,
  /** Like `ClickNoMask`, for wide nodes: the finger is at their left. */
  ClickCardInfo = 6,
  /** Texts that close themselves after the last one. */
  Dialogue = 7,
  /** Texts that stay and let touches through. */
  DialogueNonmodal = 8,
  Serial = 9,
  Parallel = 10,
  /** Until the first of them is through. */
  Some = 11,
  FrameTips = 12,
  ExchangeTips = 13,
  /** Shows nothing. */
  DownArrowTips = 14,
  RectTips = 15,
  WalkPathTips = 16,
  TransferArrowTips = 17,
  Custom = 18,
  ReportedEvent = 19,
}
