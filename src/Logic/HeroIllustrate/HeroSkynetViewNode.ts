import type { Sprite } from "@/engine";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { HeroDrawWindow } from "./HeroDrawWindow";
import { countCards } from "./HeroGiftWindow";
import { heroIllustrateManager } from "./HeroIllustrateManager";
import type { HeroSkynetItem } from "./HeroSkynetItem";
import { placeInComb } from "./honeycomb";

const PICTURE = "HeroIllustrate/Skynet/twmf_beijing";

const inAnyOrder = (ids: readonly number[]): number[] =>
  ids
    .map((id) => ({ id, place: Math.random() }))
    .sort((a, b) => a.place - b.place)
    .map(({ id }) => id);

/** The skynet: some draws a day from a honeycomb, until all its cells are taken. */
export class HeroSkynetViewNode extends HeroDrawWindow {
  twmf_beijing!: Sprite;
  cells!: readonly HeroSkynetItem[];

  protected readonly type = tab.HeroGiftType.HeroGiftType_Skynet;
  protected readonly rules = tab.HelpTitleName.HelpTitleName_Skynet;
  protected readonly tips = {
    unbought: "HeroGiftSkyNet_unactive",
    noDraw: "HeroGiftSkyNet_lessCount",
    tooQuick: "HeroGiftSkyNet_TouchQuick",
  } as const;

  override onLoad(): void {
    super.onLoad();
    this.qv_Load(PICTURE);
    this.twmf_beijing.setTexture(PICTURE);
    const { LocalMsg_HeroGift_SkyNetAni_Start, LocalMsg_HeroGift_SkyNetAni_End } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_HeroGift_SkyNetAni_Start, this.light, this);
    Net.listenLoaclMessage(LocalMsg_HeroGift_SkyNetAni_End, this.showDraw, this);
  }

  override start(): void {
    const rows = heroIllustrateManager.getSkyNetTables();
    for (const [i, cell] of this.cells.entries()) {
      const row = rows[i];
      cell.node.active = row !== undefined;
      if (row) cell.setInfo(row);
      const [x, y] = placeInComb(i);
      cell.node.setPosition(x, y);
    }
    super.start();
  }

  protected countCards(quality: tab.ItemQuality): number {
    return countCards(
      quality,
      heroIllustrateManager
        .getSkyNetTables()
        .map(({ ActiveRewardId, ActiveRewardCount }) => [ActiveRewardId, ActiveRewardCount]),
    );
  }

  private get skynet(): proto.HeroGiftSkynetInfo | null | undefined {
    return heroIllustrateManager.getGiftInfo(this.type)?.skynet;
  }

  protected setList(): void {
    for (const cell of this.cells) cell.setGrey(this.skynet?.rewards ?? []);
    this.setDraws(this.skynet?.leftRewardCount ?? 0);
  }

  protected request(): void {
    heroIllustrateManager.req_Msg_HeroGiftSkynetRewardReq();
  }

  /** The manager has done so with the answer. */
  protected record(): void {}

  private light(answer: proto.Msg_HeroGiftSkynetRewardRsp): void {
    this.setDraws(answer.leftRewardCount);
    const drawn = this.skynet?.rewards ?? [];
    const way = heroIllustrateManager
      .getSkyNetTables()
      .map(({ ID }) => ID)
      .filter((id) => !drawn.includes(id) && id !== answer.rewardId);
    this.play(answer, [...inAnyOrder(way), answer.rewardId], 0.04, (id) =>
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroGift_SkyNetAni, id),
    );
  }

  /** The cell tells when it has stopped pulsing. */
  protected stopAt(rewardId: number): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroGift_SkyNetAni_Scalx, rewardId);
  }
}
