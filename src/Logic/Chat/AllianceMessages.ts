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

  /** Those of the alliance that the player is in now; another one's may still be in memory. */
  get list(): proto.ChatMsgData[] {
    const { ID, RoleData } = Role.Instance;
    const { allianceID } = RoleData.allianceData;
    const key = allianceID && `${ID}_${this.kind}_${allianceID}`;
    if (key !== this.key) {
      this.key = key;
      this.messages = key ? load(key) : [];
      this.whenLoaded(this.messages);
    }
    return this.messages;
  }

  save(): void {
    const messages = this.pick(this.list);
    if (this.key) storage.set(this.key, JSON.stringify(messages));
  }

  /** While the player is still in the alliance. */
  clear(): void {
    this.list.length = 0;
    this.save();
  }
}

const load = (key: string): proto.ChatMsgData[] =>
  restoreLocalData(key, (stored: Partial<proto.ChatMsgData>[]) =>
    stored.map((message) => new proto.ChatMsgData(message)),
  ) ?? [];
