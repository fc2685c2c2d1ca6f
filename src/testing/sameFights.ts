import type { World } from "../../server/World";

/** All that happens in a fight follows from its id: so each run of a test plays the same ones. */
export function playSameFights({ matches }: World): void {
  let id = 0;
  matches.newId = () => ++id;
  matches.shuffle = () => {};
}
