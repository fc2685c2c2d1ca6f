/*
 * Takes the client from its first frame to the login scene. `onLoad` finds out the version and
 * sets up the reports; `start` waits a second and calls `loadScript`, which goes straight to
 * `enterLogin` or, where there is an updater, asks it for a new version. From then on the
 * updater's events drive the scene through `eventCallback`, ending in `enterLogin` or, after a
 * download, in `Restart`. Scripts and login scene are tried again until they load.
 */
import {
  Component,
  type HotUpdater,
  type Label,
  load,
  loadScene,
  type Node,
  nativeApp,
  type ProgressBar,
  preloadLimits,
  ScriptBundle,
  stopAllSounds,
  storage,
  type UpdateEvent,
  wechat,
} from "@/engine";
import { Analytics } from "./Analytics";
import { startErrorReports } from "./errorReports";
import { keepTrying, RETRYING } from "./keepTrying";
import { operator } from "./operator";
import { processValues } from "./processValues";
import { applyRemoteConfig, fetchRemoteConfig } from "./remoteConfig";
import { WechatgameVer } from "./wechat_ver";
import { prepareWechat } from "./wechatUser";

/** The login server of Android apps, whatever the remote configuration says. */
const ANDROID_SERVER = 5002;

const KB = 1024;
const MB = 1024 * KB;

/** The first scene: gets the game's scripts, brings an installed app up to date, opens the login. */
export class UpdateScene extends Component {
  lblVersion!: Label;
  progressBar!: ProgressBar;
  lblPercent!: Label;
  /** Shows while an update is downloaded. */
  nodeLoading!: Node;
  nodeInit!: Node;
  lblInit!: Label;

  private updater: HotUpdater | null = null;

  override onLoad(): void {
    this.nodeLoading.active = false;
    this.nodeInit.active = false;
    const app = nativeApp();
    let release = "0.0.0";
    if (app) {
      // Stays null in an app without an updater. Such an app goes straight to the login, with no
      // version on the label and "0.0.0" as its release.
      this.updater = app.openUpdater?.("assets/project.manifest", "update") ?? null;
      release = this.updater?.version ?? release;
      processValues.game_version = this.updater?.version ?? "";
    } else processValues.game_version = WechatgameVer;
    if (processValues.game_version) this.lblVersion.text = `ver.${processValues.game_version}`;
    if (wechat()) prepareWechat();
    else startErrorReports(app ? "native" : "production", release);
    Analytics.Instance.Init({
      appID: operator.analytics,
      version: wechat() ? WechatgameVer : release,
      storeID: "",
      engine: operator.analyticsEngine,
    });
  }

  override start(): void {
    Object.assign(preloadLimits, { inFlight: 1024, startedPerFrame: 1024 });
    this.scheduleOnce(() => {
      this.nodeInit.active = true;
      this.loadScript();
    }, 1);
  }

  /**
   * An arrow function, because `keepTrying` calls it without an object. It hides the download bar
   * as well, since the login may fail to load after an update that broke off.
   */
  private readonly tellFailure = () => {
    this.nodeLoading.active = false;
    this.nodeInit.active = true;
    this.lblInit.text = RETRYING;
  };

  async loadScript(): Promise<void> {
    await keepTrying(() => load(ScriptBundle, "Script"), this.tellFailure);
    // Retries pause for seconds, so the scene may be gone by the time the scripts are there.
    if (!this.valid) return;
    if (!this.updater) {
      this.enterLogin();
      return;
    }
    // Both handlers are set before `check`, which may answer within the call.
    this.updater.onEvent = (event) => this.eventCallback(event);
    // Nothing runs that isn't what the manifest promised.
    this.updater.verify = ({ size, hash, expected }) =>
      size === expected.size && hash === expected.hash;
    this.updater.check();
  }

  eventCallback(event: UpdateEvent): void {
    switch (event.kind) {
      case "up to date":
        this.enterLogin();
        break;
      case "new version":
        this.nodeInit.active = false;
        this.nodeLoading.active = true;
        this.progressBar.progress = 0;
        this.lblPercent.text = "";
        this.updater?.update();
        break;
      case "progress":
        this.setDownloadProgress(event.done, event.total);
        break;
      case "asset updated":
        break;
      case "finished":
        this.progressBar.progress = 1;
        // Handed over unbound: `Restart` reads `this.updater` and so relies on `scheduleOnce` to
        // call it with this component as `this`.
        this.scheduleOnce(this.Restart, 0.2);
        break;
      case "failed":
        console.log("update failed: ", event.reason);
        this.enterLogin();
    }
  }

  setDownloadProgress(done: number, total: number): void {
    // Without a total there is nothing to divide by, so bar and text stay as they are.
    if (total <= 0) return;
    this.progressBar.progress = done / total;
    // The total picks the unit for both figures: with 102,400 of 3,145,728 bytes done the label
    // reads "0.10MB / 3.00MB".
    const [unit, name] = total < MB ? [KB, "KB"] : [MB, "MB"];
    const size = (bytes: number) => `${(bytes / unit).toFixed(2)}${name}`;
    this.lblPercent.text = `${size(done)} / ${size(total)}`;
  }

  /** The files of the new version are looked for first from now on, also after the next start. */
  Restart(): void {
    const app = nativeApp();
    if (!app || !this.updater) return;
    const paths = this.trimSearchPath([...this.updater.searchPaths, ...(app.searchPaths ?? [])]);
    // Stored before `restart`, since nothing after that call can be counted on to run.
    storage.set("HotUpdateSearchPaths", JSON.stringify(paths));
    app.searchPaths = paths;
    stopAllSounds();
    app.restart?.();
  }

  trimSearchPath(paths: readonly string[]): string[] {
    // A set keeps the first of equal entries and their order: new, old, old, first becomes new,
    // old, first. The updater's paths thus stay in front.
    return [...new Set(paths)];
  }

  private async enterLogin(): Promise<void> {
    // A configuration that can't be had comes back as null, after a timeout of 5 s at worst, and
    // doesn't stop the login.
    const config = await fetchRemoteConfig();
    const app = nativeApp();
    // Fetched values are applied only outside installed apps. Android gets its fixed server, and
    // an iOS app keeps what `processValues` holds.
    if (!app) applyRemoteConfig(config);
    else if (app.system === "android") {
      processValues.nativeDebugVersion = false;
      processValues.debugSvrUrl = ANDROID_SERVER;
      processValues.releseSvrUrl = ANDROID_SERVER;
    }
    await keepTrying(() => loadScene("LoginScene"), this.tellFailure);
  }
}
