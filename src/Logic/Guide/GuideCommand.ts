/*
 * Carries out one command of a tutorial step and calls `done` when it is through. Groups hand
 * their members back to `runCommand`, so they can be nested. Commands that need a node look for it
 * with `guide.find`; hints, dialogues and touch catchers are put into `guide.hints`. Whatever
 * loads first checks afterwards that the `waiter` it began with is still valid, so that nothing
 * late shows up in another step.
 */
import { addNode, Drawing, InputBlocker, Prefab, type Rect, screen, type Vec2 } from "@/engine";
import { LoadNode, LoadResAsync } from "@/Logic/Utils/GameUtils/resources";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { Command } from "./Command";
import { Dialogue } from "./Dialogue";
import { parallel, series, some } from "./flow";
import type { GuideController } from "./GuideController";
import type { CommandRecord, DialogueIds, Done } from "./GuideTask";

export function runCommand(guide: GuideController, command: CommandRecord, done: Done): void {
  // Binds the guide, so the functions for groups need to know nothing but records and callbacks.
  const run = (record: CommandRecord, next: Done) => runCommand(guide, record, next);
  switch (command.cmd) {
    case Command.None:
      done();
      break;
    case Command.Click:
      click(guide, command.args, done, { lit: true, isHeard: command.isHeard });
      break;
    case Command.ClickNoMask:
      click(guide, command.args, done);
      break;
    case Command.ClickNoncoercive:
      click(guide, command.args, done, { free: true });
      break;
    case Command.ClickCardInfo:
      click(guide, command.args, done, { atLeft: true });
      break;
    case Command.ClickAppearFinger:
      guide.find(
        command.args,
        (node) => {
          // The mask is hidden after the finger is placed, and the catcher shares its touch: the
          // touch ends the command and still does its usual work.
          guide.fingerToNode(node);
          guide.touchMask.hide();
          catchTouch(guide, done, { shares: true });
        },
        done,
      );
      break;
    case Command.ClickAnywhere:
      // The mask is closed only if asked for. Either way the catcher keeps the next touch to
      // itself.
      if (command.args) guide.touchMask.close();
      catchTouch(guide, done);
      break;
    case Command.Dialogue:
    case Command.DialogueNonmodal:
      // Not awaited: `done` goes to the dialogue, which calls it when the player has read on.
      talk(guide, command.cmd === Command.Dialogue, command.args, done);
      return;
    case Command.Serial:
      series(command.args, run, done);
      break;
    case Command.Parallel:
      parallel(command.args, run, done);
      break;
    case Command.Some:
      some(command.args, run, done);
      break;
    case Command.FrameTips:
      frame(guide, command.args, done);
      break;
    case Command.ExchangeTips:
      guide.find(
        command.args,
        (node) => {
          const place = node.worldBox();
          // The hint stands 40 above the node. `done` doesn't wait for it to load.
          showHint(guide, "prefab/GuideExchangeTips", { ...place, y: place.y + 40 });
          done();
        },
        done,
      );
      break;
    case Command.DownArrowTips:
      // Still waits for the node, so in a series the next command starts no sooner than that.
      guide.find(command.args, () => done(), done);
      break;
    case Command.RectTips: {
      const { rect, color = "#ff0000", lineWidth = 2 } = command.args;
      const drawing = addNode(guide.hints).add(Drawing);
      drawing.rectangle(rect.x, rect.y, rect.width, rect.height, { line: color, lineWidth });
      done();
      break;
    }
    case Command.WalkPathTips:
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyGuideWalkPath, command.args);
      done();
      break;
    case Command.TransferArrowTips:
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyGuideTransferArrow, command.args);
      done();
      break;
    case Command.Custom:
      // The function has to call `done` itself, or the command never ends. A value passed to it
      // counts as a failure.
      command.args(done);
      break;
    case Command.ReportedEvent:
      guide.ReportEvent(command.args);
      done();
      break;
  }
}

interface ClickOptions {
  /** All but the node is in the dark. */
  lit?: boolean;
  /** Everything else can be touched, too. */
  free?: boolean;
  atLeft?: boolean;
  /** Whether a touch does something. */
  isHeard?: () => boolean;
}

/** The node's own handlers get the touch as well. */
function click(
  guide: GuideController,
  path: string,
  done: Done,
  { lit, free, atLeft, isHeard = () => true }: ClickOptions = {},
): void {
  guide.find(
    path,
    (node) => {
      // For a wide node the shift is half the width less 10: 190 for a width of 400.
      guide.fingerToNode(node, { lit, offset: atLeft ? node.width / 2 - 10 : 0 });
      // `on`, not `once`: a touch while `isHeard` says no is passed over, and a later one can
      // still end the command.
      node.on("capture:touch-end", () => isHeard() && done(), guide.waiter);
      if (free) guide.touchMask.hide();
    },
    done,
  );
}

/** The next touch goes to nobody else, or also to what lies below. */
function catchTouch(guide: GuideController, done: Done, { shares = false } = {}): void {
  const { width, height } = screen;
  // Covers the whole screen and lies above the dialogue, which is at 10,000.
  const catcher = addNode(guide.hints, { anchor: [0, 0], width, height, z: 99_999 });
  if (shares) catcher.sharesTouches = true;
  else catcher.add(InputBlocker);
  catcher.once("touch-end", () => {
    // Goes before `done`, so that it doesn't lie over whatever `done` puts up next.
    catcher.destroy();
    done();
  });
}

async function talk(
  guide: GuideController,
  modal: boolean,
  args: DialogueIds | { id: DialogueIds; autoHide?: boolean },
  done: Done,
): Promise<void> {
  // Taken before the load, because `guide.waiter` may belong to another step once the layout is
  // there.
  const { waiter } = guide;
  // An array is an object as well, but has no `id`, so it is taken for the ids themselves. Without
  // a word on `autoHide` a modal box closes by itself and another one stays.
  const { id, autoHide = modal } =
    typeof args === "object" && "id" in args ? args : { id: args, autoHide: undefined };
  const layout = await LoadResAsync("prefab/Dialogue", Prefab<Dialogue>);
  if (!waiter?.valid) return;
  if (!layout) {
    // Without its layout the text is skipped, and the tutorial goes on instead of hanging.
    done();
    return;
  }
  // A box that is still there is used again; `showByArray` replaces its texts and its callback.
  let box = guide.hints.child("GuideDialogue")?.get(Dialogue);
  if (!box) {
    box = layout.instantiate();
    box.node.name = "GuideDialogue";
    guide.hints.addChild(box.node, 10_000);
  }
  box.Modal = modal;
  box.AutoHide = autoHide;
  box.showByArray(typeof id === "number" ? [id] : id, done);
}

/** Some nodes aren't where they seem to be. */
const shifts: Readonly<Record<string, Vec2>> = {
  node_skill_layout: { x: 0, y: -20 },
};

function frame(guide: GuideController, target: string | Rect, done: Done): void {
  const show = (place: Rect) => {
    showHint(guide, "prefab/GuideFrameTips", place);
    done();
  };
  if (typeof target !== "string") {
    show(target);
    return;
  }
  guide.find(
    target,
    (node) => {
      const place = node.worldBox();
      // Looked up by the whole path: `node_skill_layout` gets its frame 20 lower, and other paths
      // aren't shifted.
      const { x, y } = shifts[target] ?? { x: 0, y: 0 };
      show({ ...place, x: place.x + x, y: place.y + y });
    },
    done,
  );
}

/** Puts a hint over a place on the screen. */
async function showHint(guide: GuideController, path: string, place: Rect): Promise<void> {
  const { waiter } = guide;
  const hint = await LoadNode(path);
  if (!hint || !waiter?.valid) return;
  hint.setSize(place.width, place.height);
  // A place is given by its lower left corner, but the hint is set by its middle: x 100 with a
  // width of 50 gives 125.
  hint.setPosition(place.x + place.width / 2, place.y + place.height / 2);
  guide.hints.addChild(hint);
}
