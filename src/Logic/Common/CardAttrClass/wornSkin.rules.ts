/** Answers the skin that a card wears, 0 for none. */
type WornSkin = (cardId: number) => number;

let lookUp: WornSkin = () => 0;

/** The client's start-up says where the player's own cards are found. */
export function useWornSkins(own: WornSkin): void {
  lookUp = own;
}

export const getWornSkin: WornSkin = (cardId) => lookUp(cardId);
