/** What goods cost in vouchers; `price` is in yuan. */
export function getDJQPrice(price: number): number {
  return 10 * price;
}
