/*
 * Drives nests inside the real farm view, with the server's messages played by the tests. A test
 * opens the view, lets `tell` or `receive` bring news, moves time on with `run` and compares what
 * `shown` reads from the nodes, or which requests went out. `me`, `view` and `nest` are shared:
 * `beforeEach` renews the first, `open` the other two, so `open` comes before anything that looks
 * at a nest.
 */
import { beforeAll, beforeEach, describe, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime, openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient, receive, sent, unread } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { type Farmland, nestOf } from "@/testing/farm";
import { newFarmer, receiveFarm } from "@/testing/farmer";
import { run, tap, tapInHaste, textOf } from "@/testing/stage";
import { farmManager } from "../FarmManager";
import type { FarmViewNode } from "../view/FarmViewNode";
import type { FarmSlotNode } from "./FarmSlotNode";

const { Protected, ProduceFinish } = proto.FarmProductInfo.FarmProductState;

/**
 * One entry of a farm's products, where null stands for an empty nest.
 */
type Product = NonNullable<Farmland["products"]>[number];

const OTHER = "neighbour";

let me = "";
let view: FarmViewNode;
/**
 * The nest that `shown` reads. A test may point it at another one.
 */
let nest: FarmSlotNode;

beforeAll(prepareClient);
beforeEach(async () => {
  me = await newFarmer();
});

/**
 * The default is read at each call, so it is the farmer of the current test. The farmer must be
 * set before the view opens; the half second lets the popup come in.
 */
async function open(farmer = me): Promise<void> {
  farmManager.setFarmer(farmer);
  view = (await openPopup("prefab/FarmViewNode"))!;
  nest = view.slotItems[0]!;
  await run(0.5);
}

/**
 * Changes the farmer while the view stays open, so `view` and `nest` remain the same objects.
 */
const goOnTo = (roleID: string) =>
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Reset_View, { roleID, roleName: "" });

/** The server tells of the farm that is shown, of whose first nest most tests are. */
const tell = (product: Product, farm?: Farmland) =>
  receiveFarm(farmManager.getCurFarmer(), { products: [product], ...farm });

/**
 * Two hours to go, which reads "2小时" as long as no time has run. `fields` comes last and so wins
 * over the defaults.
 */
const egg = (fields?: Partial<proto.FarmProductInfo>) => ({
  productID: 3,
  finishTime: getServerUtcTime() + 7200,
  canSpeedUp: true,
  ...fields,
});

/**
 * Gives "10分" on the clock and "x9" for those inside, unless a test says otherwise.
 */
const hatched = (state = Protected, outProductCount = 0) => ({
  productID: 3,
  state,
  innerProductCount: 9,
  outProductCount,
  protectTime: getServerUtcTime() + 600,
});

/** What the nest shows, figures and marks by the names of their parts. */
function shown(): string {
  const { contents, unlocking, flyingEgg, hatching, clearing } = nest;
  const marks = Object.entries({
    unlocking,
    flyingEgg,
    hatching,
    clearing,
    lock: contents.lockNode,
    produce: contents.produceNode,
    egg: contents.egg,
    hint: contents.flipHint,
    flipped: contents.flippedMark,
    shield: contents.shield,
  });
  // Some parts are components and some bare nodes. `activeInTree` also leaves out a part whose
  // parent is hidden.
  const names = marks.flatMap(([name, part]) =>
    ("node" in part ? part.node : part).activeInTree ? name : [],
  );
  // The first line of text is the slot number on the board, which would only repeat in each
  // expectation.
  return [...names, ...textOf(nest.node).split("\n").slice(1)].join(" ");
}

describe("a nest shows", () => {
  test.each<[what: string, product: () => Product, own: string, visited: string]>([
    ["nothing", () => null, "produce", ""],
    ["an egg", () => egg({ speedUpTimes: 4 }), "egg 4 /5 2小时", "egg hint 4 /5 2小时"],
    ["a full egg", () => egg({ speedUpTimes: 5 }), "egg 5 /5 2小时", "egg 5 /5 2小时"],
    [
      "a flipped egg",
      () => egg({ speedUpTimes: 1, canSpeedUp: false }),
      "egg flipped 1 /5 2小时",
      "egg flipped 1 /5 2小时",
    ],
    ["what is protected", () => hatched(), "shield 10分 x9", "shield 10分 x9"],
    ["what runs about", () => hatched(ProduceFinish, 7), "3 3 1 x9", "3 3 1 x9"],
  ])("%s", async (_, product, own, visited) => {
    // The same product is told twice, first to its owner and then to a visitor. After the change
    // of farm it has to be told again, as the news belong to one farmer.
    await open();
    tell(product());
    expect(shown()).toBe(own);
    goOnTo(OTHER);
    tell(product());
    expect(shown()).toBe(visited);
  });
});

test("until the farm has told, a nest is locked, and then its level opens it", async () => {
  await open();
  expect(shown()).toBe("lock");
  tell(null, { farmLevel: 3 });
  expect(textOf(view.slotItems[3]!.contents.node.parent!)).toContain("4级解锁");
  // From here on `shown` reads the fourth nest, which needs level 4 and so was still locked at
  // level 3.
  nest = view.slotItems[3]!;
  tell(null, { farmLevel: 4 });
  expect(shown()).toBe("unlocking");
  // The opening has to play to its end before the plus appears.
  await run(1.2);
  expect(shown()).toBe("produce");
});

// Egg 3 makes piles of three: 7 sprites need ceil(7 / 3) = 3 piles, and the last holds 7 - 6 = 1.
// Egg 1 makes piles of one, so 10 sprites give ten piles, more than the eight that `PILES` counts
// on.
test.each([
  [3, 7, "3 3 1"],
  [3, 6, "3 3"],
  // More than the egg brings by itself.
  [1, 10, "1 1 1 1 1 1 1 1 1 1"],
])("of egg %i, %i sprites outside make piles of %s", async (productID, count, piles) => {
  await open(OTHER);
  tell({ ...hatched(ProduceFinish, count), productID });
  expect(shown()).toBe(`${piles} x9`);
  expect(nest.getOutPos()).toHaveLength(piles.split(" ").length);
});

test("sprites run out of the nest before the player's eyes, and stay where they are", async () => {
  await open(OTHER);
  tell(hatched(ProduceFinish, 3));
  const [first] = nest.getOutPos();
  // Three more piles' worth of sprites isn't needed: 9 make three piles, of which the first is
  // kept and two are new.
  tell(hatched(ProduceFinish, 9));
  const [same, ...others] = nest.getOutPos();
  expect(same).toEqual(first);
  const middle = nest.node.toWorld();
  // New piles start at the middle of the nest, because `inside` has no offset from the nest's
  // node.
  expect(others).toEqual([middle, middle]);
  // A second is enough: the straight way is at most about 116 units, 80 across and 84 down, at 300
  // units a second.
  await run(1);
  expect(nest.getOutPos()[0]).toEqual(first);
  // Only the height is compared, since the place across is partly random.
  for (const { y } of nest.getOutPos()) expect(y).toBeCloseTo(first!.y);
  tell(hatched(ProduceFinish, 0));
  await run();
  expect([shown(), nest.getOutPos()]).toEqual(["x9", []]);
});

describe("what happens at a nest", () => {
  test("an egg that is laid flies in from the middle of the farm", async () => {
    await open();
    tell(null);
    receive(Ptl.FarmProduceRsp, { slotID: 1, productID: 3, info: nestOf(1, egg()).info });
    expect(shown()).toBe("flyingEgg");
    // The flight starts at the point that the view itself names as its middle.
    expect(nest.flyingEgg.node.toWorld()).toEqual(view.getPos());
    await run(1);
    // One second has gone from the two hours, and the clock leaves out the seconds: 1:59:59 reads
    // "1小时59分".
    expect(shown()).toBe("egg 0 /5 1小时59分");
  });

  // The second piece of news comes half a second into the hatching. It must neither cut the figure
  // short nor get lost: once the figure is done, the nest shows the newest state.
  test("the news of a poll wait until the shell has broken", async () => {
    await open();
    tell(egg());
    const events = noteEvents(LOCAL_MESSAGE.LocalMsg_Farm_ProducingEnd);
    tell(hatched());
    expect([shown(), events]).toEqual(["hatching", ["LocalMsg_Farm_ProducingEnd"]]);
    await run(0.5);
    tell(hatched(ProduceFinish, 3));
    expect(shown()).toBe("hatching");
    await run(1.5);
    expect(shown()).toBe("3 x9");
  });

  // The hatching belongs to the farm that was left. Two seconds later nothing of it may turn up at
  // the other one, either.
  test("another farm takes its place at once", async () => {
    await open();
    tell(egg());
    tell(hatched());
    goOnTo(OTHER);
    tell(egg());
    await run(2);
    expect(shown()).toBe("egg hint 0 /5 1小时59分");
  });

  test("an egg that is cleared away is gone, and another may be laid meanwhile", async () => {
    await open();
    tell(egg());
    receive(Ptl.FarmClearRsp, { slotID: 1 });
    expect(shown()).toBe("clearing");
    receive(Ptl.FarmProduceRsp, { slotID: 1, productID: 3, info: nestOf(1, egg()).info });
    // The new egg waits for the clearing to end, and then still flies in instead of just lying
    // there.
    expect(shown()).toBe("clearing");
    await run(1);
    expect(shown()).toBe("flyingEgg");
  });

  // From an egg straight to `ProduceFinish`, without `Protected` in between, no shell breaks.
  test("what hatched while nobody looked just lies there", async () => {
    await open();
    tell(egg());
    tell(hatched(ProduceFinish, 3));
    expect(shown()).toBe("3 x9");
  });
});

/** How often the first nest was asked for since the last look. */
function looks(): number {
  const count = unread().filter((name) => name === "GetFarmInfoReq").length;
  // Requests for other nests are read as well, so that they don't remain for the next look; only
  // then are those of slot 1 counted.
  const requests = Array.from({ length: count }, () => sent(Ptl.GetFarmInfoReq));
  return requests.filter(({ slotID }) => slotID === 1).length;
}

test("a second after its time a nest is asked for, and once a second while the server is late", async () => {
  await open();
  tell(egg({ finishTime: getServerUtcTime() + 2 }));
  // Half a second past the end: the clock stands at zero, but the full second of grace isn't over.
  await run(2.5);
  expect([shown(), looks()]).toEqual(["egg 0 /5 0秒", 0]);
  await run(0.6);
  expect(looks()).toBe(1);
  const late = egg({ finishTime: getServerUtcTime() - 1 });
  const farmInfo = new proto.FarmInfo({ farmSlotList: [nestOf(1, late)] });
  // Two seconds of answers that all say the egg isn't done. If each led to a new request at once
  // there would be about twenty, but one or two are allowed, depending on where the seconds fall.
  for (let answers = 0; answers < 20; answers++) {
    receive(Ptl.GetFarmInfoRsp, { roleID: me, slotID: 1, farmInfo });
    await run(0.1);
  }
  expect([1, 2]).toContain(looks());
  // The next sprite to drop out follows the same rule: due after 3 seconds, not asked for at 3.5,
  // asked for once by 4.5.
  tell({ ...hatched(ProduceFinish, 3), nextDropOutTime: getServerUtcTime() + 3 });
  await run(3.5);
  expect(looks()).toBe(0);
  await run(1);
  expect(looks()).toBe(1);
});

describe("the menu of an egg", () => {
  // The default is read at each call, so `isOpen()` follows `nest`.
  const isOpen = (slot = nest) => slot.menu.node.active;

  test("closes for that of another one, beside it and when the egg hatches", async () => {
    await open();
    receiveFarm(me, { products: [egg(), egg()] });
    const other = view.slotItems[1]!;
    tap(nest.contents.egg.node);
    expect([isOpen(), view.bgBtn.active]).toEqual([true, true]);
    tap(other.contents.egg.node);
    expect([isOpen(), isOpen(other), view.bgBtn.active]).toEqual([false, true, true]);
    // News that leave the egg an egg must not close its menu.
    receiveFarm(me, { products: [egg(), egg()] });
    expect(isOpen(other)).toBe(true);
    // A point beside the nests, where `bgBtn` catches the tap. That button is active just while a
    // menu is open.
    tap({ x: 320, y: 180 });
    expect([isOpen(other), view.bgBtn.active]).toEqual([false, false]);
    tap(nest.contents.egg.node);
    receiveFarm(me, { products: [hatched(), egg()] });
    expect([isOpen(), view.bgBtn.active]).toEqual([false, false]);
  });

  test("stays for whoever taps twice, and closes with a later tap", async () => {
    await open();
    tell(egg());
    // Each pause counts from the tap before. A tap 0.2 seconds after another changes nothing,
    // whether the menu has just opened or just closed; one after 0.5 seconds does.
    for (const [pause, open] of [
      [0, true],
      [0.2, true],
      [0.5, false],
      [0.2, false],
    ] as const) {
      await run(pause);
      tapInHaste(nest.contents.egg.node);
      expect(isOpen()).toBe(open);
    }
  });

  test("has the egg cleared away for whoever can pay", async () => {
    await open();
    tell(egg());
    // Goes the whole way from the egg through the menu to the confirmation. Clearing costs 10
    // diamonds here, so 9 end in a tip without a request and 10 send it.
    const clear = async (diamond: number) => {
      Role.Instance.RoleData.diamond = diamond;
      tap(nest.contents.egg.node);
      tap("btnClear");
      await run(0.5);
      tap("btnOk");
      await run(0.5);
    };
    await clear(9);
    expect([textOf("BlackTips"), unread()]).toEqual([
      "钻石不足",
      expect.not.arrayContaining(["FarmClearReq"]),
    ]);
    await clear(10);
    expect([sent(Ptl.FarmClearReq).slotID, isOpen()]).toEqual([1, false]);
  });

  test("lets a visitor flip the egg once, and then it wobbles", async () => {
    await open(OTHER);
    tell(egg());
    // The hint opens the same menu as the egg.
    tap(nest.contents.flipHint);
    tap("btnFlip");
    expect(sent(Ptl.FarmProductSpeedUpReq)).toMatchObject({ roleID: OTHER, slotID: 1, count: 1 });
    const { info } = nestOf(1, egg({ speedUpTimes: 1, canSpeedUp: false }));
    receive(Ptl.FarmProductSpeedUpRsp, { roleID: OTHER, slotID: 1, info });
    expect(shown()).toBe("egg flipped 1 /5 2小时");
    await run(0.25);
    // A quarter of a second in, the egg leans by 15 degrees; the precision of 0 allows less than
    // half a degree of difference.
    expect(nest.contents.egg.node.angle).toBeCloseTo(15, 0);
    await run(1);
    expect(nest.contents.egg.node.angle).toBe(0);
    // The menu still offers the flip, but now it ends in a tip, and no request goes out.
    tap(nest.contents.egg.node);
    tap("btnFlip");
    await run(0.1);
    expect(textOf("BlackTips")).toContain("您已经翻过这个精灵蛋了");
    expect(unread()).not.toContain("FarmProductSpeedUpReq");
  });

  test.each([
    ["btnSpeedUp", "prefab/FarmOwnerSpeedUpViewNode", { slotID: 2 }],
    ["btnDetail", "prefab/FarmProduceDetailNode", { lbSlotID: { text: "2" } }],
    ["btnProduce", "prefab/FarmProduceViewNode", { slotID: 1 }],
  ] as const)("or the plus without one: %s opens %s for that nest", async (name, path, about) => {
    await open();
    receiveFarm(me, { products: [null, egg()] });
    // The plus stands on the empty first nest itself; the other choices are in the menu of the
    // second, which has to be opened first.
    if (name !== "btnProduce") tap(view.slotItems[1]!.contents.egg.node);
    tap(name);
    await run(0.5);
    expect(openedPopup(path)).toMatchObject(about);
    expect(view.bgBtn.active).toBe(false);
  });
});

test("sprites go on with what they do until they look different", async () => {
  await open();
  tell(hatched(ProduceFinish, 3));
  await run(0.1);
  // Listening begins after the first animation has started, so the list holds just what later news
  // or taps set off.
  const starts: string[] = [];
  const { figure } = nest.contents.inner;
  figure.whenStarted = (animation) => starts.push(animation);
  tell(hatched(ProduceFinish, 3));
  expect(starts).toEqual([]);
  // Another skin makes the figure start anew, where the same news before left it alone.
  tell(hatched(ProduceFinish, 3), { productSkinID: 61 });
  expect(starts).toEqual(["idle"]);
  tap(nest.contents.inner.node);
  await run(0.1);
  expect([starts.at(-1), textOf("BlackTips")]).toEqual(["idle2", "点击“一键收获”，把精灵带回家"]);
  // The answer to a tap plays once and then gives way to the idle animation.
  await run(1.5);
  expect(starts.at(-1)).toBe("idle");
});
