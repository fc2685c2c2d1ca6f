import { ofAccount } from "@/Logic/Common/account/account";
import { proto } from "@/Protocol/client_protocol";

/** How a message shows: lines of one speaker that follow each other share a head and a time. */
export interface ChatTimestampData {
  /** The message's own. */
  timestamp: number;
  bVisibleTimestamp: boolean;
  bVisibleHead: boolean;
  roleID: string;
}

type Entry = ChatTimestampData | null;

/** One for each message of a list, null for kinds that stand by themselves. */
class Entries {
  private readonly list: Entry[] = [];

  set(index: number, entry: Entry): void {
    if (index >= 0) this.list[Math.min(index, this.list.length)] = entry;
  }

  get(index: number): Entry {
    return this.list[index] ?? null;
  }

  remove(index: number): void {
    this.list.splice(index, 1);
  }

  clear(): void {
    this.list.length = 0;
  }
}

/** Of the world's channel and the alliance's; others have none. */
export class ManagerChatTimestamp {
  static readonly getInstance = ofAccount(() => new ManagerChatTimestamp());

  private readonly channels = new Map([
    [proto.ChatChannelType.WorldChannel, new Entries()],
    [proto.ChatChannelType.AllianceChannel, new Entries()],
  ]);

  setChatTimestampData(index: number, entry: Entry, channel: proto.ChatChannelType): void {
    this.channels.get(channel)?.set(index, entry);
  }

  getChatTimestampData(index: number, channel: proto.ChatChannelType): Entry {
    return this.channels.get(channel)?.get(index) ?? null;
  }

  /** Its message has gone. */
  removeData(index: number, channel: proto.ChatChannelType): void {
    this.channels.get(channel)?.remove(index);
  }

  removeFirstData(channel: proto.ChatChannelType): void {
    this.removeData(0, channel);
  }

  destroy(channel: proto.ChatChannelType): void {
    this.channels.get(channel)?.clear();
  }
}

/** Of each private conversation, by its key. */
export class ManagerPrivateChatTimestamp {
  static readonly getInstance = ofAccount(() => new ManagerPrivateChatTimestamp());

  private readonly conversations = new Map<string, Entries>();

  private entriesOf(key: string): Entries {
    const entries = this.conversations.get(key) ?? new Entries();
    this.conversations.set(key, entries);
    return entries;
  }

  setChatTimestampData(index: number, entry: Entry, key: string): void {
    this.entriesOf(key).set(index, entry);
  }

  getChatTimestampData(index: number, key: string): Entry {
    return this.entriesOf(key).get(index);
  }

  removeFirstData(key: string): void {
    this.entriesOf(key).remove(0);
  }

  /** The conversation has gone. */
  destroy(key: string): void {
    this.conversations.delete(key);
  }
}
