import { AdUtils } from "src/domain";
import { useActiveChatRoomContactInfo } from "../hooks";

export const useAdPrice = (): number | undefined => AdUtils.getPrice(useActiveChatRoomContactInfo().ad);
