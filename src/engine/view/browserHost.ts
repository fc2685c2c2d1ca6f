import { useStaticHost } from "../host/address";
import { setAppHidden } from "../host/appState";
import { httpGet } from "../host/http";
import { useSockets } from "../host/socket";
import { useStore } from "../host/storage";
import { useWebsites } from "../host/website";
import { useFileReader } from "../resource/fileReader";

/** The native app's sockets take a certificate besides; a browser knows whom to trust. */
const HostSocket: new (url: string, protocols?: string[], certificate?: string) => WebSocket =
  WebSocket;

async function readFile(url: string): Promise<string> {
  const answer = await httpGet(url, { timeout: 60 });
  if (answer.outcome !== "answered") throw new Error(`"${url}" ${answer.outcome}`);
  if (answer.status !== 200) throw new Error(`"${url}" gave status ${answer.status}`);
  return answer.text;
}

/** Gives the client what a browser has to offer. Call it first of all. */
export function useBrowser(): void {
  useStaticHost(location.origin);
  useSockets((url, certificate) =>
    certificate ? new HostSocket(url, [], certificate) : new HostSocket(url),
  );
  useFileReader(readFile);
  useWebsites((url) => window.open(url, "_blank", "noopener"));
  try {
    useStore(localStorage);
  } catch {
    console.warn("This browser stores nothing: settings last until the page closes.");
  }
  const tell = () => setAppHidden(document.hidden);
  document.addEventListener("visibilitychange", tell);
  // Some browsers close a page without hiding it first; one that comes back is shown again.
  addEventListener("pagehide", () => setAppHidden(true));
  addEventListener("pageshow", tell);
}
