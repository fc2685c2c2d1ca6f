import { ChannelType } from "@/Table/enums";

/**
 * What a build is made for. Environment variables set it when the client is built:
 *
 * VITE_CHANNEL: through whom it reaches the players, a `ChannelType` by its number (0: nobody);
 * VITE_PUBLISHED: "true" for players, else the build has what developers need;
 * VITE_DEVELOPER_TOOLS: "false" to leave out the developers' buttons and commands, which only some
 * servers obey;
 * VITE_DEVELOPER_PAYMENT: "false" to have developers pay, too;
 * VITE_VERSION: shown and reported, except by installed apps, which know their own.
 */
const env: Readonly<Record<string, string | undefined>> = import.meta.env;

export const WechatgameVer = env.VITE_VERSION || "0.1.0";

export let Current_ChannelType: ChannelType =
  Number(env.VITE_CHANNEL) || ChannelType.ChannelType_None;

export let isPublish = env.VITE_PUBLISHED === "true";

export let hasDeveloperTools = !isPublish && env.VITE_DEVELOPER_TOOLS !== "false";

/** Channels without a payment of their own take an order for paid. Players never get that. */
export let hasDeveloperPayment = !isPublish && env.VITE_DEVELOPER_PAYMENT !== "false";

/** For tests of what another build does. */
export function useBuild(build: { channel?: ChannelType; published?: boolean } = {}): void {
  Current_ChannelType = build.channel ?? ChannelType.ChannelType_None;
  isPublish = build.published ?? false;
  hasDeveloperTools = !isPublish;
  hasDeveloperPayment = !isPublish;
}
