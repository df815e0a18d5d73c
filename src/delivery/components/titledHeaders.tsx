import { _ } from "src/core";
import { BackHeader } from "src/generic";
import { AddAddressNavigation } from "./AddAddressNavigation";

export const DeliveryOrdersEntryHeader = () => <BackHeader title={_("Delivery Orders")} />;

export const AddAddressInformationHeader = () => <BackHeader title={_("Address Information")} />;

export const AddressesListHeader = () => (
  <BackHeader title={_("Addresses List")} accessoryRight={AddAddressNavigation} />
);

/** The header above the orders of one ad. */
export const SellingOrdersHeader = ({ adTitle }: { adTitle: string }) => <BackHeader title={adTitle} />;

/** The caller translates the title. */
export const DeliveryOrdersListHeader = ({ title }: { title: string }) => <BackHeader title={title} />;
