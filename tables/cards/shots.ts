/** The effect of what each hero shoots. */
export const shotEffectOf = (hero: number): number => 500_000 + hero;

/** The effects of where it strikes, by what the hero is good at. */
export const strikes = {
  attack: 40_101,
  area: 40_102,
  control: 40_103,
  support: 40_104,
  merge: 40_105,
} as const;
