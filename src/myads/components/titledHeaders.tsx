import { _ } from "src/core";
import { ScreenHeader } from "src/generic";

export const MyAdsHeader = () => <ScreenHeader title={_("My Ads")} />;
