/** Writes a number without the tail that sums of decimals grow: 3.3, not 3.3000000000000003. */
export function getNumberText(value: number): string {
  const exact = String(value);
  const rounded = String(Number(value.toPrecision(15)));
  return exact.length - rounded.length >= 4 ? rounded : exact;
}
