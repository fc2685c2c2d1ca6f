/** What players say to each other in a fight. */
export enum EmoteKind {
  Emote = 1,
  Phrase = 2,
}

/** Hears what was chosen. */
export type EmoteCallback = (id: number, kind: EmoteKind) => void;
