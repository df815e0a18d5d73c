import { _ } from "src/core";
import { type DeliveryOrderStatus, DeliveryServiceType } from "src/domain";

/** Names of theme colours. */
const COLORS = {
  underWay: { text: "color-basic-default", border: "teal_03", tag: "yellow_02" },
  confirmed: { text: "green_06", border: "teal_03", tag: "green_02" },
  paid: {
    text: "color-basic-default",
    border: "color-info-transparent-600",
    tag: "color-primary-transparent-300",
  },
  resting: { text: "color-basic-default", border: "color-info-transparent-600", tag: "grey_02" },
} as const;

interface StatusLook {
  label: string;
  description?: string;
  colors: (typeof COLORS)[keyof typeof COLORS];
}

const lookIn =
  (colors: StatusLook["colors"]) =>
  (label: string, description?: string): StatusLook => ({ label, description, colors });
const underWay = lookIn(COLORS.underWay);
const confirmed = lookIn(COLORS.confirmed);
const paid = lookIn(COLORS.paid);
const resting = lookIn(COLORS.resting);

export interface ViewedStatus {
  status: DeliveryOrderStatus;
  deliveryType?: DeliveryServiceType;
  isBuyer?: boolean;
}

function describeAccepted({ deliveryType, isBuyer }: ViewedStatus): StatusLook {
  if (deliveryType !== DeliveryServiceType.SELF_DELIVERY) {
    return underWay(_("Pending verification"), _("Address details are being verified."));
  }
  return isBuyer
    ? confirmed(_("Confirmed"), _("Did you received the item?"))
    : confirmed(_("Accepted"), _("Order accepted! After sending it, please mark it as Out for delivery."));
}

const LOOKS: Record<DeliveryOrderStatus, (viewed: ViewedStatus) => StatusLook> = {
  new: () => underWay(_("Pending confirmation")),
  verified: () => underWay(_("Processing delivery")),
  accepted: describeAccepted,
  await_pickup: () => resting(_("Awaiting pickup")),
  out_for_delivery: () => underWay(_("In delivery"), _("Order is out for delivery.")),
  delivered: () => underWay(_("Delivered"), _("Order has been delivered successfully.")),
  payment_en_route: () => underWay(_("Payment in process"), _("Payment is in process.")),
  payment_delivered: () => paid(_("Payment delivered"), _("Payment has been received.")),
  return_en_route: () => underWay(_("Return in process"), _("Returned order is on its way.")),
  returned: () => resting(_("Returned"), _("Order has been returned successfully.")),
  not_verified: () => resting(_("Cancelled"), _("Order has been cancelled.")),
  closed_by_admin: () => resting(_("Cancelled"), _("Item can not be delivered.")),
  expired: () => resting(_("Expired"), _("Transaction has been expired.")),
  canceled_by_buyer: () => resting(_("Cancelled"), _("The buyer is no longer interested.")),
  canceled_by_seller: () => resting(_("Cancelled"), _("The item is no longer available.")),
  rejected: () => resting(_("Rejected"), _("Transaction has been rejected.")),
};

/** A status that the backend has added since gets an empty grey tag. */
export const describeStatus = (viewed: ViewedStatus): StatusLook =>
  LOOKS[viewed.status]?.(viewed) ?? resting("");
