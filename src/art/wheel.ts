/** The path of a slice of a wheel with so many places, whose middle points up. */
export function slice(radius: number, places: number): string {
  const half = Math.PI / places;
  const [x, y] = [radius * Math.sin(half), radius * Math.cos(half)];
  return `M0 0L${-x} ${-y}A${radius} ${radius} 0 0 1 ${x} ${-y}Z`;
}
