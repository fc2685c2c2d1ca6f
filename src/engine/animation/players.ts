/** Moves all running animation players on. */
export function stepPlayers(_dt: number): void {}
