/*
 * Answers a list's questions about its cells from an array of rows. An index leads to a template,
 * either the single one given or the one that the picker chooses for the row, and the name and
 * size come from a map keyed by that template. Views are instantiated from the same choice, so
 * name and view agree only while the picker answers alike for the same row and index.
 */
import { Prefab } from "@/engine";
import type { CellDelegate } from "./CellDelegate";
import type { InfiniteCell } from "./InfiniteCell";

type Template<Row> = Prefab<InfiniteCell<Row>>;
export type TemplatePicker<Row> = (row: Row, index: number) => Template<Row>;

interface Kind {
  readonly name: string;
  readonly size: number;
}

/** Shows rows by templates: those of one template are one kind, all of the same size. */
export class TemplateRows<Row> implements CellDelegate {
  private readonly kinds = new Map<Template<Row>, Kind>();

  constructor(
    private readonly rows: () => readonly Row[],
    private readonly template: Template<Row> | TemplatePicker<Row>,
    private readonly sizeOf: (template: Template<Row>) => number,
  ) {}

  getCellNumber(): number {
    return this.rows().length;
  }

  getCellSize(index: number): number {
    return this.kindOf(index).size;
  }

  getCellIdentifer(index: number): string {
    return this.kindOf(index).name;
  }

  getCellView(index: number): InfiniteCell {
    return this.templateOf(index).instantiate();
  }

  getCellData(index: number): Row {
    return this.rows()[index]!;
  }

  private templateOf(index: number): Template<Row> {
    const { template } = this;
    return template instanceof Prefab ? template : template(this.getCellData(index), index);
  }

  private kindOf(index: number): Kind {
    const template = this.templateOf(index);
    const known = this.kinds.get(template);
    if (known) return known;
    // The map's size before the insertion numbers the kind: the first template met becomes
    // "template 0", the second "template 1". Its size is kept as well, so sizeOf is not asked
    // again for a known template.
    const kind = { name: `template ${this.kinds.size}`, size: this.sizeOf(template) };
    this.kinds.set(template, kind);
    return kind;
  }
}
