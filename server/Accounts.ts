import { createHmac, randomBytes, randomInt, scrypt, timingSafeEqual } from "node:crypto";
import { promisify } from "node:util";
import { Store } from "./Store";
import { now } from "./time";

interface Account {
  readonly id: string;
  readonly salt: string;
  readonly password: string;
}

const RECORD = "accounts";

/** So many wrong passwords a minute are mistakes; beyond them, no other is tried. */
const MISTAKES = 5;
const MINUTE = 60;

/** New accounts that are made at a time: who has one finds the machine free. */
const AT_ONCE = 2;

/** Who may play. */
export class Accounts {
  /** Signs the tokens; kept, so that they outlive the server. */
  private readonly key: Buffer;
  private readonly byName: Map<string, Account>;
  /** By name: the wrong passwords of a minute, and those that are still being looked at. */
  private readonly guesses = new Map<string, { count: number; readonly since: number }>();

  /** New accounts: how many are being made, and which come next. */
  private making = 0;
  private readonly waiting: (() => void)[] = [];

  constructor(private readonly store = new Store()) {
    // Nobody could get back to their players if they began anew.
    const saved = store.read(RECORD, parse);
    this.key = saved?.key ?? randomBytes(32);
    this.byName = saved?.byName ?? new Map();
  }

  /**
   * The id of the account, or null if the password is wrong, or there were too many wrong ones. A
   * new name makes a new account.
   */
  async logIn(name: string, password: string): Promise<string | null> {
    const account = this.byName.get(name);
    if (!account) return this.make(name, password);
    if (!this.mayGuess(name)) return null;
    if (!isSame(await hash(password, account.salt), account.password)) return null;
    this.guesses.delete(name);
    return account.id;
  }

  /** Whoever has it may play as this account. */
  tokenOf(id: string): string {
    return createHmac("sha256", this.key).update(id).digest("hex");
  }

  isToken(id: string, token: string): boolean {
    return isSame(token, this.tokenOf(id));
  }

  private async make(name: string, password: string): Promise<string | null> {
    while (this.making >= AT_ONCE) await new Promise<void>((go) => this.waiting.push(go));
    this.making++;
    const salt = randomBytes(16).toString("hex");
    const hashed = await hash(password, salt).finally(() => {
      this.making--;
      this.waiting.shift()?.();
    });
    // Somebody else may have taken the name meanwhile.
    return this.byName.has(name) ? this.logIn(name, password) : this.add(name, salt, hashed);
  }

  private mayGuess(name: string): boolean {
    const known = this.guesses.get(name);
    const guess = known && now() - known.since < MINUTE ? known : { count: 0, since: now() };
    this.guesses.set(name, guess);
    return ++guess.count <= MISTAKES;
  }

  private add(name: string, salt: string, password: string): string {
    const id = this.freeId();
    this.byName.set(name, { id, salt, password });
    this.store.touch(RECORD, () => {
      const accounts = Object.fromEntries(this.byName);
      return JSON.stringify({ key: this.key.toString("hex"), accounts }, null, 2);
    });
    this.store.commit();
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

/** Takes a while on purpose, beside the server's other work. */
async function hash(password: string, salt: string): Promise<string> {
  const key = await promisify<string, string, number, Buffer>(scrypt)(password, salt, 32);
  return key.toString("hex");
}

function isSame(a: string, b: string): boolean {
  const [left, right] = [Buffer.from(a), Buffer.from(b)];
  return left.length === right.length && timingSafeEqual(left, right);
}
