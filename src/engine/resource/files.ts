import { Asset } from "./Asset";

/** A JSON file, parsed. */
export class Json extends Asset {
  constructor(readonly data: unknown) {
    super();
  }
}

/** A text file. */
export class Text extends Asset {
  constructor(readonly text: string) {
    super();
  }
}

/** A bundle of scripts: loaded means run. */
export class ScriptBundle extends Asset {}
