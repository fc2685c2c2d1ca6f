/** Cells in each column of the skynet. */
const COLUMNS = [4, 5, 6, 5, 6, 5, 4];

const [WIDTH, HEIGHT] = [74, 86];

/** Where a cell stands, column after column and each from its top; what is too much goes below. */
export function placeInComb(cell: number): readonly [x: number, y: number] {
  let column = 0;
  let row = cell;
  for (const size of COLUMNS.slice(0, -1)) {
    if (row < size) break;
    row -= size;
    column++;
  }
  const top = 2 + ((COLUMNS[column] ?? 0) - 1) * (HEIGHT / 2);
  return [WIDTH * column - 220, top - HEIGHT * row];
}
