import type { Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { CopyTeamSelect } from "./CopyTeamSelect";

type Deck = Pick<proto.FightData, "deckData" | "lordData" | "talent">;

/** Whoever has all of another player's cards can copy the deck. */
export const canCopyDeck = ({ deckData, lordData }: Deck): boolean =>
  [lordData, ...deckData].every(({ staticId }) =>
    Role.Instance.RoleItemAtrr.getItemByStaticID(staticId),
  );

/** Asks beside the button which of the player's own decks becomes like it. */
export function copyDeck(button: Node, deck: Deck): void {
  if (!canCopyDeck(deck)) {
    ShowTips("BattleLogCannotCopyTeam");
    return;
  }
  const { deckData: DeckData, lordData, talent } = deck;
  CopyTeamSelect.show(button, (deckIndex) =>
    Net.request(Ptl.CopyDeckReq, { talent, DeckData, lordData, deckIndex }),
  );
}
