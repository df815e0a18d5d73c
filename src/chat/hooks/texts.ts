import { RoomDisabledReason } from "src/chatsdk";
import { _, formatNumber, withCurrency } from "src/core";

export const useFormattedPrice = (price: number): string => withCurrency(formatNumber(price));

export function useDisabledChatMessage({ reason }: { reason?: RoomDisabledReason }): string {
  switch (reason) {
    case RoomDisabledReason.INACTIVE_AD:
      return _("Ad inactive.");
    case RoomDisabledReason.DELETED_AD:
      return _("Ad deleted.");
    case RoomDisabledReason.SOLD_AD:
      return _("Ad sold.");
    default:
      return _("Conversation with this user is blocked.");
  }
}
