import { storage } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { restoreLocalData } from "@/Logic/Utils/GameUtils/localData";
import { proto } from "@/Protocol/client_protocol";

/** Messages that each player keeps on the device for each of their alliances, oldest first. */
export class AllianceMessages {
  private key = "";
  private messages: proto.ChatMsgData[] = [];

  constructor(
    private readonly kind: string,
    /** Picks the messages that are worth storing. */
    private readonly pick: (messages: proto.ChatMsgData[]) => proto.ChatMsgData[],
    private readonly whenLoaded: (messages: proto.ChatMsgData[]) => void = () => {},
  ) {}

  get list(): proto.ChatMsgData[] {
    return this.open() ? this.messages : [];
  }

  save(): void {
    if (this.open()) this.store(this.pick(this.messages));
  }

  /** The player has left the alliance, or hears only now that they are out. */
  clear(): void {
    this.open();
    this.messages = [];
    if (this.key) this.store([]);
  }

  /** Another alliance's may still be in memory. False for who is in none. */
  private open(): boolean {
    const { ID, RoleData } = Role.Instance;
    const { allianceID } = RoleData.allianceData;
    const key = `${ID}_${this.kind}_${allianceID}`;
    if (allianceID && key !== this.key) {
      this.key = key;
      this.messages = load(key);
      this.whenLoaded(this.messages);
    }
    return Role.Instance.isInAlliance;
  }

  private store(messages: readonly proto.ChatMsgData[]): void {
    storage.set(this.key, JSON.stringify(messages));
  }
}

const load = (key: string): proto.ChatMsgData[] =>
  restoreLocalData(key, (stored: Partial<proto.ChatMsgData>[]) =>
    stored.map((message) => new proto.ChatMsgData(message)),
  ) ?? [];
