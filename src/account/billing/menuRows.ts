import { _, addTestID } from "src/core";
import type { OptionRow } from "src/generic/rows";
import {
  useNavigateToBillingInformation,
  useNavigateToMyOrders,
  useNavigateToPayments,
} from "src/navigation";
import { createScreenTrackingEvent, EventName, PageType, useTrackedCallback } from "src/tracking";

const ordersEvent = createScreenTrackingEvent(PageType.INVOICES_BILLING, EventName.USER_BUY_HISTORY_CLICK);
const billingEvent = createScreenTrackingEvent(PageType.INVOICES_BILLING, EventName.USER_CLICK_BILLING_INFO);

export const useBillingAndPackagesData = (): OptionRow[] => [
  {
    ...addTestID("myOrders"),
    title: _("My Orders"),
    description: _("Active, scheduled and expired orders"),
    onPress: useTrackedCallback(useNavigateToMyOrders(), ordersEvent),
  },
  {
    ...addTestID("billingInformation"),
    title: _("Billing Information"),
    description: _("Edit your billing name, address, etc."),
    onPress: useTrackedCallback(useNavigateToBillingInformation(), billingEvent),
  },
];

export const usePaymentsOption = (): OptionRow => ({
  ...addTestID("payments"),
  title: _("Payments"),
  description: _("Payment history"),
  onPress: useNavigateToPayments(),
});
