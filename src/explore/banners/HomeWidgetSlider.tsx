/*
 * Shows the home banners as a looping carousel that moves on by itself. The slider asks for the
 * banner resource through useFresh, reads the list from the store and hands each banner to a page
 * component. Pressing a page sends the click event, opens the banner's link in the way its action
 * names and dispatches a lead.
 */
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from "react-native";
import { useDispatch } from "react-redux";
import { selectEnableFullHomeBannerImage, selectHomeBannerImageSize, useIsAwaited } from "src/api";
import { useFresh } from "src/api/fresh";
import { addTestID, computeImageURL, Resource, useReduxSnapshot, useSelector } from "src/core";
import { type WidgetBanner, WidgetBannerAction } from "src/domain";
import { Image, LoopingCarousel, useOpenLink } from "src/generic";
import { Layout, Touchable } from "src/kit";
import { MainRoutes, useNavigation } from "src/navigation";
import { Dimensions } from "src/theme";
import {
  EventName,
  PageSection,
  PageType,
  type TrackedEvent,
  trackHomeBannerLead,
  useTrackedCallback,
} from "src/tracking";
import { selectWidgetBanners } from "./resource";

const AUTOPLAY_INTERVAL = 3000;

const bannerPressed: TrackedEvent = {
  event: EventName.HOME_BANNER_CLICK,
  parameters: { page_type: PageType.HOME, page_section: PageSection.HEADER },
};

const useWidgetBanners = () => useSelector(selectWidgetBanners);

function useBannerPressed(banner: WidgetBanner): () => void {
  const { action, url, title } = banner;
  const navigation = useNavigation();
  const dispatch = useDispatch();
  // Hooks must run on each render in the same order, so the opener is prepared even for a banner
  // that opens inside the app.
  const openOutside = useOpenLink(url);
  return () => {
    if (action === WidgetBannerAction.IN_APP) {
      navigation.navigate(MainRoutes.WEB_VIEW, { url, title });
    } else if (action === WidgetBannerAction.EXTERNAL) {
      void openOutside();
    }
    // Runs after either branch, and also for an action that matches neither, so a press counts as
    // a lead even when nothing opens.
    dispatch(trackHomeBannerLead(banner));
  };
}

function HomeWidgetBannerImage({ item }: { item: WidgetBanner }) {
  const wantsFullImage = useReduxSnapshot(selectEnableFullHomeBannerImage);
  const size = useReduxSnapshot(selectHomeBannerImageSize);
  // Null when the banner's image is 0 or full images are switched on; the picture then comes from
  // imageSource.
  const thumbnail = item.image && !wantsFullImage ? computeImageURL({ id: item.image }, { size }) : null;
  const onPress = useTrackedCallback(useBannerPressed(item), bannerPressed);
  return (
    <Touchable focusInside activeOpacity={1} accessibilityLabel={item.title} onPress={onPress}>
      <Layout level="2">
        <Image source={thumbnail || item.imageSource} style={styles.page} {...addTestID("homeWidgetImage")} />
      </Layout>
    </Touchable>
  );
}

export function HomeWidgetSlider({ style }: { style?: StyleProp<ViewStyle> }) {
  useFresh(Resource.WIDGET_BANNER);
  const banners = useWidgetBanners();
  const isLoading = useIsAwaited(Resource.WIDGET_BANNER);
  const { width } = useWindowDimensions();
  // An empty list has two meanings. While the answer is awaited, a placeholder of the banner's
  // height holds the room; once nothing is awaited, the slider disappears with its wrapper.
  if (banners.length === 0 && !isLoading) {
    return null;
  }
  return (
    <View style={style} {...addTestID("homeWidgetSlider")}>
      {banners.length === 0 ? (
        <Layout aria-busy level="2" style={styles.page} />
      ) : (
        <LoopingCarousel
          items={banners}
          width={width}
          autoplayInterval={AUTOPLAY_INTERVAL}
          renderPage={(banner) => <HomeWidgetBannerImage item={banner} />}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { width: "100%", height: Dimensions.homeWidget } });
