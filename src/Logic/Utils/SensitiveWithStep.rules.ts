/*
 * Searches a text for many keywords at once and can mask what it finds, walking the keyword tree
 * that it inherits. The constructor inserts the keywords in upper case and then links the nodes. A
 * search turns the text into upper-case letters that remember their index, leads them through the
 * tree, and gathers words and indexes in `_filterFn`. `neglectwords` is read at search time, so it
 * may be set after construction.
 */
import { type Node, Tree } from "./Tree.rules";

interface Options {
  keywords: readonly string[];
  step?: number;
  replacement?: string;
}

export interface FilterValue {
  text: string;
  /** The keywords found. */
  filter: string[];
  /** Where in the text they stand, character by character. */
  sensitiveWordIndexs: number[];
  /** Whether there was none. */
  pass: boolean;
}

/** One character in upper case, and where it stands in the text. */
interface Letter {
  readonly unit: string;
  readonly at: number;
}

/** Finds and masks keywords, whatever their case. */
export class SensitiveWithStep extends Tree {
  constructor({ keywords, step, replacement }: Options) {
    super();
    // Without keywords the tree stays empty and `step` keeps its inherited 3, so texts simply
    // pass.
    if (!Array.isArray(keywords) || keywords.length === 0) {
      console.error("Sensitive-word：未将过滤词数组传入！");
      return;
    }
    if (typeof replacement === "string") this.replacement = replacement;
    if (step !== undefined && Number.isInteger(step) && step >= 0) this.step = step;
    else {
      console.error("Sensitive-word：step 必须是非负整数, 传入数据有误，目前 step 已初始化为 3 !");
    }
    for (const keyword of keywords) this.insert(keyword.toLocaleUpperCase());
    this._createFailureTable();
  }

  everySync(text: string): boolean {
    return this._filterFn(text, true, false).pass;
  }

  async every(text: string): Promise<boolean> {
    return this.everySync(text);
  }

  filterSync(text: string, replace = true): FilterValue {
    return this._filterFn(text, false, replace);
  }

  async filter(text: string, replace = true): Promise<FilterValue> {
    return this.filterSync(text, replace);
  }

  /** With `every`, the first keyword ends the search. */
  _filterFn(text: string, every: boolean, replace: boolean): FilterValue {
    const words = new Set<string>();
    // A set, since overlapping keywords and the second pass can report the same place twice; the
    // indexes stay in the order of finding.
    const places = new Set<number>();
    for (const { word, from, to } of this.occurrences(text)) {
      words.add(word);
      for (let at = from; at <= to; at++) places.add(at);
      if (every) break;
    }
    const mask = (unit: string, at: number) => (places.has(at) ? this.replacement : unit);
    return {
      text: replace ? text.split("").map(mask).join("") : text,
      filter: [...words],
      sensitiveWordIndexs: [...places],
      pass: words.size === 0,
    };
  }

  /** First as the text stands, then as it reads without the neglected characters. */
  private *occurrences(text: string) {
    const letters = lettersOf(text);
    // Only this pass finds a keyword that holds a neglected character itself, such as "A*B&C" when
    // "*" is neglected.
    yield* this.occurrencesAmong(letters);
    const rest = letters.filter(({ unit }) => !this.neglectwords.includes(unit));
    if (rest.length < letters.length) yield* this.occurrencesAmong(rest);
  }

  private *occurrencesAmong(letters: readonly Letter[]) {
    let node = this.root;
    for (const [last, { unit, at }] of letters.entries()) {
      node = this.follow(node, unit);
      // Shorter keywords may end at the same letter: with ABCDE and CD, the failure link of "ABCD"
      // leads to "CD".
      for (let end: Node | undefined = node; end; end = end.failure) {
        if (!end.word) continue;
        const word = wordEndingAt(end);
        const found = letters.slice(last + 1 - word.length, last + 1);
        // Measured by places in the text, not among the letters: with step 2, "坏**蛋" passes with 3
        // - 0 = 3, while the 4 of "坏***蛋" is too far.
        const isClose = found.every(
          (letter, i) => i === 0 || letter.at - found[i - 1]!.at <= this.step + 1,
        );
        if (isClose) yield { word, from: found[0]!.at, to: at };
      }
    }
  }
}

/** Some characters are two in upper case. */
const lettersOf = (text: string): Letter[] =>
  text.split("").flatMap((unit, at) =>
    unit
      .toLocaleUpperCase()
      .split("")
      .map((upper) => ({ unit: upper, at })),
  );

function wordEndingAt(end: Node): string {
  let word = "";
  // Nodes right below the root have no parent, so the root's own key stays out of the word.
  for (let node: Node | undefined = end; node; node = node.parent) word = node.key + word;
  return word;
}
