export { PlayerCard } from "@/Logic/PlayerInfo/PlayerCard";
