/** The figure that carries the copies of a card, one on each of its bones. */
export const PILE = "spine/shop/pile";

/** From one copy to five; more don't fit. */
const bones: readonly (readonly number[])[] = [
  [1],
  [1, 2, 6],
  [1, 2, 3, 5, 6, 7],
  [1, 2, 3, 4, 5, 6, 7, 8],
  [1, 2, 3, 4, 5, 6, 7, 8, 9],
];

/** How so many copies lie there, the lowest first. */
export function pileOf(count: number): { animation: string; bones: string[] } {
  const size = count >= 10 ? 7 : Math.min(Math.max(1, count), 6);
  const used = bones[Math.min(size, bones.length) - 1] ?? [];
  return { animation: `idle${size}`, bones: used.map((bone) => `K${bone}`).reverse() };
}
