import {
  angleTo,
  Component,
  distance,
  type Node,
  runAction,
  Skeleton,
  scaleTo,
  sequence,
  whenDrawn,
} from "@/engine";
import { AiGuidePopLayer } from "@/Logic/AiGuide/AiGuidePopLayer";
import { arenaContestManager } from "@/Logic/Arena/arenaContestManager";
import type { MainsceneBossBox } from "@/Logic/BossBox/MainsceneBossBox";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { LastResult, NewFightEndAfterGuide } from "@/Logic/FightEnd/NewFightEndAfterGuide";
import { isBeyondTutorial } from "@/Logic/Guide/isBeyondTutorial";
import { LuckySupply } from "@/Logic/LuckySupply/LuckySupply";
import { FailNotDownScore } from "@/Logic/Season/FailNotDownScore";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { openInTurn } from "../openInTurn";
import { hasOnlyWatched } from "./afterFight";

const { PvP, RookiePvP, PvE } = proto.FightType;

/** How far up the cups fly that leap out of a fight button. */
const FLIGHT = 540;

/** What a fight has brought flies from the button that led into it to where the page shows it. */
export class FightReturn extends Component {
  bt_fight!: Node;
  bt_more!: Node;
  /** Where cups land. */
  cups!: Node;
  sk_cup!: Skeleton;
  /** Where energy lands. */
  pass!: MainsceneBossBox;

  private asksForSupply = false;

  override onLoad(): void {
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_FlyAddCupChange,
      () => this.showAddCupAni(FailNotDownScore.changeCup),
      this,
    );
    Net.listen(
      Ptl.LuckySupplyRsp,
      ({ LeftTimes }) => {
        // The supply asks, too.
        if (!this.asksForSupply) return;
        this.asksForSupply = false;
        if (LeftTimes > 0 && !LuckySupply.last().isGivenUp) openInTurn("prefab/LuckySupply");
        else Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Check_AutoPop_EvilPassBuy);
      },
      this,
    );
  }

  async initRewardData(): Promise<void> {
    if (hasOnlyWatched()) return;
    // Until then the loading screen covers the page.
    await whenDrawn();
    if (!this.valid) return;
    const { AddShanDian, AddCup } = Role.Instance;
    if (AddShanDian > 0 && this.lastButton) {
      playOnce(this.lastButton.child("sk_flash_light"));
      this.pass.playFlash();
      this.scheduleOnce(() => this.pass.playScaleAct(), 0.8);
    }
    this.showAddCupAni(AddCup);
  }

  private get lastButton(): Node | null {
    const { FightType } = Role.Instance;
    if (FightType === PvP || FightType === RookiePvP) return this.bt_fight;
    return FightType === PvE ? this.bt_more : null;
  }

  showAddCupAni(count: number): void {
    const button = this.lastButton;
    if (count === 0 || !button) return;
    this.scheduleOnce(() => this.flyCups(button.child("sk_cup_light")), 2.5);
    const pulse = sequence(scaleTo(0.15, 1.5), scaleTo(0.4, 1));
    this.scheduleOnce(() => runAction(this.cups, pulse), 3.7);
  }

  private flyCups(flight: Node | null): void {
    if (flight) aim(flight, this.cups);
    playOnce(flight);
    this.sk_cup.whenCompleted = () => {
      FailNotDownScore.changeCup = 0;
      Role.Instance.AddCup = 0;
    };
    this.sk_cup.play("idle");
  }

  /** After a victory there may be more to win. */
  checkLuckySupply(): void {
    const { OpenFunctionName_LuckySupply } = tab.OpenFunctionName;
    const hasWon = NewFightEndAfterGuide.fightResultWin === LastResult.Won && !hasOnlyWatched();
    // Whoever comes from the arena or a lesson goes back there.
    if (arenaContestManager.autoShowArena || AiGuidePopLayer.bopen) return;
    if (!hasWon || !isBeyondTutorial() || !checkFunctionIsOpen(OpenFunctionName_LuckySupply))
      return;
    if (Role.Instance.FightType === PvP) LuckySupply.last().isGivenUp = false;
    this.asksForSupply = true;
    Net.request(Ptl.LuckySupplyReq);
  }
}

function playOnce(node: Node | null | undefined): void {
  node?.get(Skeleton)?.play("idle");
}

/** Turns what flies straight up towards a place, however far that is on this screen. */
function aim(flight: Node, target: Node): void {
  const from = flight.toWorld();
  const to = target.toWorld();
  flight.angle = angleTo(from, to) - 90;
  flight.setScale(distance(from, to) / FLIGHT);
}
