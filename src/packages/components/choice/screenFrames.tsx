import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { useIsBTTFeaturedEnabledForCategory } from "src/categories";
import { useBackButtonHandler } from "src/core/screen";
import { type Ad, AdUtils } from "src/domain";
import { BackHeader, CenteredScreenHeader, Screen, ScrollArea } from "src/generic";
import { Dimensions } from "src/theme";
import { PageSection, PageType } from "src/tracking";

interface FrameProps {
  title: string;
  footer: ReactNode;
  children: ReactNode;
}

export const AFTER_POSTING_PARAMETERS = {
  page_type: PageType.ADD_LISTING_SUCCESS,
  page_section: PageSection.BODY,
};

export const useCanBoostWhileFeatured = (ad: Ad): boolean =>
  useIsBTTFeaturedEnabledForCategory({ categoryID: AdUtils.getLeafCategory(ad)?.id });

export const SellFasterFrame = ({ title, footer, children }: FrameProps) => (
  <Screen header={<BackHeader title={title} />}>
    <ScrollArea bounces={false} contentContainerStyle={styles.content}>
      {children}
    </ScrollArea>
    {footer}
  </Screen>
);

/** There is no way back from it: the footer's buttons are the only ways on. */
export function OneWayFrame({ title, footer, children }: FrameProps) {
  useBackButtonHandler();
  return (
    <Screen header={<CenteredScreenHeader level="1" title={title} />}>
      <ScrollArea bounces={false}>{children}</ScrollArea>
      {footer}
    </Screen>
  );
}

const styles = StyleSheet.create({ content: { paddingVertical: Dimensions.primarySpacing } });
