/**
 * What shows on a tower, or on the ground, that has a buff: an effect for each sign that stands
 * beside such values in the card panels.
 */
export const buffMarks: Readonly<Record<string, number>> = {
  // These grow with the number of buffs that show them.
  boost: 20017,
  speed: 20020,
  critical: 20040,

  weak: 20091,
  drag: 20092,
  shield: 20093,
  sleep: 20094,
  frozen: 20095,
  ground_speed: 20096,
  ground_luck: 20097,
};
