import { _ } from "src/core";
import { BackHeader, ScreenHeader } from "src/generic";

export const FreeAdUndertakingHeader = () => <ScreenHeader title={_("Free Ad Undertaking")} />;

export const BillingAndPackagesHeader = () => <BackHeader title={_("Bought Packages & Billing")} />;

export const MyOrdersHeader = () => <BackHeader title={_("My Orders")} />;

export const InvoicesHeader = () => <BackHeader title={_("Invoices")} />;
