/** How far the main tutorial has come, as the role record's `guideTrunk` holds it. */
export enum GuideStep {
  Fight_1 = 100,
  Fight_2 = 200,
  Fight_3 = 300,
  /** The last step that the player has to go through. */
  GuideTrunkDone = 301,
  Fight_4 = 400,
  /** The reward for all of it is taken. */
  RewardTaken = 402,
}

/** The lesson beside the main line that leads into the third fight. */
export const THIRD_FIGHT_LESSON = 10003;
