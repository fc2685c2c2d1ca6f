import { createHmac, randomBytes, randomInt, scryptSync, timingSafeEqual } from "node:crypto";
import { writeWhole } from "../scripts/writeWhenChanged";
import { readOrPutAside } from "./readOrPutAside";

interface Account {
  readonly id: string;
  readonly salt: string;
  readonly password: string;
}

/** Who may play. Without a file they last as long as the server. */
export class Accounts {
  /** Signs the tokens; kept, so that they outlive the server. */
  private readonly key: Buffer;
  private readonly byName: Map<string, Account>;

  constructor(private readonly file?: string) {
    const saved = file ? readOrPutAside(file, parse) : null;
    this.key = saved?.key ?? randomBytes(32);
    this.byName = saved?.byName ?? new Map();
  }

  /** The id of the account, or null if the password is wrong. A new name makes a new account. */
  logIn(name: string, password: string): string | null {
    const account = this.byName.get(name);
    if (!account) return this.add(name, password);
    return isSame(hash(password, account.salt), account.password) ? account.id : null;
  }

  /** Whoever has it may play as this account. */
  tokenOf(id: string): string {
    return createHmac("sha256", this.key).update(id).digest("hex");
  }

  isToken(id: string, token: string): boolean {
    return isSame(token, this.tokenOf(id));
  }

  private add(name: string, password: string): string {
    const id = this.freeId();
    const salt = randomBytes(16).toString("hex");
    const account = { id, salt, password: hash(password, salt) };
    if (this.file) {
      const accounts = { ...Object.fromEntries(this.byName), [name]: account };
      writeWhole(this.file, JSON.stringify({ key: this.key.toString("hex"), accounts }, null, 2));
    }
    this.byName.set(name, account);
    return id;
  }

  private freeId(): string {
    const taken = new Set([...this.byName.values()].map(({ id }) => id));
    for (;;) {
      const id = `u${randomInt(1e7, 1e8)}`;
      if (!taken.has(id)) return id;
    }
  }
}

function parse(text: string): { key: Buffer; byName: Map<string, Account> } {
  const { key, accounts } = JSON.parse(text);
  return { key: Buffer.from(key, "hex"), byName: new Map(Object.entries(accounts)) };
}

const hash = (password: string, salt: string): string =>
  scryptSync(password, salt, 32).toString("hex");

function isSame(a: string, b: string): boolean {
  const [left, right] = [Buffer.from(a), Buffer.from(b)];
  return left.length === right.length && timingSafeEqual(left, right);
}
