import type { ReactElement } from "react";
import { _ } from "src/core";
import {
  HeaderBackButton,
  HeaderCloseButton,
  NavigationScreenHeader,
  type NavigationScreenHeaderProps,
  ScreenHeader,
  TinyDivider,
} from "src/generic";
import { resetSellRoutesAction, useNavigation } from "src/navigation";
import { AddAddressNavigation } from "./AddAddressNavigation";

interface TitledHeaderProps extends Omit<NavigationScreenHeaderProps, "title"> {
  title: string;
}

const BackHeader = (props: TitledHeaderProps) => (
  <NavigationScreenHeader accessoryLeft={HeaderBackButton} {...props} />
);
const CloseHeader = (props: TitledHeaderProps) => (
  <NavigationScreenHeader accessoryLeft={HeaderCloseButton} {...props} />
);

export const ChatsHeader = () => <ScreenHeader title={_("Chats")} />;
export const MyAdsHeader = () => <ScreenHeader title={_("My Ads")} />;
export const FreeAdUndertakingHeader = () => <ScreenHeader title={_("Free Ad Undertaking")} />;

export const SettingsHeader = () => <BackHeader title={_("Settings")} />;
export const NotificationsSettingsHeader = () => <BackHeader title={_("Notifications")} />;
export const PrivacySettingsHeader = () => <BackHeader title={_("Privacy")} />;
export const UserPreferencesHeader = () => <BackHeader title={_("User Preferences")} />;
export const ManageAccountHeader = () => <BackHeader title={_("Manage account")} />;
export const AccountSuspensionHeader = () => <BackHeader title={_("Delete account")} />;

export const LoginHeader = () => <BackHeader title={_("Login")} />;
export const ForgetPasswordHeader = () => <BackHeader title={_("Forget password")} />;
export const ChangePasswordHeader = () => <BackHeader title={_("Change Password")} />;
export const CreatePasswordHeader = () => <BackHeader title={_("Create Password")} />;

export const BillingAndPackagesHeader = () => <BackHeader title={_("Bought Packages & Billing")} />;
export const BuyPackagesHeader = () => <BackHeader title={_("Buy Packages")} />;
export const MyOrdersHeader = () => <BackHeader title={_("My Orders")} />;
export const InvoicesHeader = () => <BackHeader title={_("Invoices")} />;
export const BillingInformationHeader = () => <BackHeader title={_("Billing Information")} />;

export const DeliveryOrdersEntryHeader = () => <BackHeader title={_("Delivery Orders")} />;
export const AddAddressInformationHeader = () => <BackHeader title={_("Address Information")} />;
export const AddressesListHeader = () => (
  <BackHeader title={_("Addresses List")} accessoryRight={AddAddressNavigation} />
);

/** Of the orders of one ad. */
export const SellingOrdersHeader = ({ adTitle }: { adTitle: string }) => <BackHeader title={adTitle} />;
/** The caller translates the title. */
export const DeliveryOrdersListHeader = ({ title }: { title: string }) => <BackHeader title={title} />;

export const SortHeader = () => <CloseHeader title={_("Change sort")} />;

export const SellHeader = (): ReactElement => (
  <>
    <CloseHeader title={_("What are you offering?")} titleProps={{ category: "h5" }} />
    <TinyDivider />
  </>
);

export const ReviewSellerDetailsHeader = () => <BackHeader title={_("Review your details")} />;
export const EditMakeModelFormHeader = () => <CloseHeader title={_("Select brand and model")} />;

/** Leaves the posting of the ad altogether. */
function ClosePosting() {
  const navigation = useNavigation();
  return <HeaderCloseButton onPress={() => navigation.dispatch(resetSellRoutesAction)} />;
}

export const MakeModelFormHeader = () => (
  <BackHeader title={_("Select brand and model")} accessoryLeft={ClosePosting} />
);

export const FavoritesAndSavedSearchesHeader = () => <BackHeader title={_("Favorites & Saved searches")} />;
