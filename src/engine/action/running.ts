/** Moves all running actions on. */
export function stepActions(_dt: number): void {}
