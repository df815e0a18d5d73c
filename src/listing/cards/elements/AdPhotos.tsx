import { useCallback, useEffect, useMemo, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { selectEnableGalleryOnSearch } from "src/api";
import { _, addTestID, ThumbnailSize, useReduxSnapshot } from "src/core";
import type { ImageData, LiteAd } from "src/domain";
import { Gallery, PaginationType } from "src/generic";
import { Text } from "src/kit";
import { PageSection, PageType } from "src/tracking";
import useLatestCallback from "use-latest-callback";
import { useTrackAdGallery } from "../../hooks";
import { CoverPhoto } from "./CoverPhoto";

const SHOWN_PHOTOS = 5;
const TRACKED_PLACE = { page_type: PageType.SEARCH, page_section: PageSection.AD_BODY };

/** Tells once, when the gallery goes away, how far the user has swiped. */
function useSwipeTracking(ad: LiteAd): (index: number) => void {
  const { trackScrollEvent } = useTrackAdGallery(ad, TRACKED_PLACE);
  const swipes = useRef({ count: 0, current: 0, farthest: 0 });
  const report = useLatestCallback(() => {
    const { count, farthest } = swipes.current;
    if (count > 0) {
      trackScrollEvent({ value: count, image_position: farthest });
    }
  });
  useEffect(() => report, [report]);
  return useCallback((index) => {
    const { count, current, farthest } = swipes.current;
    if (index !== current) {
      swipes.current = { count: count + 1, current: index, farthest: Math.max(farthest, index) };
    }
  }, []);
}

interface Slide extends ImageData {
  isLast?: boolean;
}

const renderSlide = ({ item }: { item: Slide }) => (
  <>
    <CoverPhoto photo={item} size={ThumbnailSize.NORMAL} />
    {item.isLast && (
      <View style={styles.veil}>
        <Text category="s1" style={styles.seeMore}>
          {_("See more")}
        </Text>
      </View>
    )}
  </>
);

interface AdPhotosProps {
  ad: LiteAd;
  width: number;
}

function AdGallery({ ad, width }: AdPhotosProps) {
  const slides = useMemo((): Slide[] => {
    const photos = ad.photos.slice(0, SHOWN_PHOTOS);
    return [...photos, ...photos.slice(-1).map((photo) => ({ ...photo, isLast: true }))];
  }, [ad.photos]);
  return (
    <Gallery
      images={slides}
      width={width}
      windowSize={2}
      renderItem={renderSlide}
      pagination={PaginationType.BULLETS}
      onIndexChangeCallback={useSwipeTracking(ad)}
      containerStyle={styles.gallery}
      style={styles.gallery}
      {...addTestID("gallery")}
    />
  );
}

export function AdPhotos({ ad, width }: AdPhotosProps) {
  const hasGallery = useReduxSnapshot(selectEnableGalleryOnSearch) && ad.photos.length > 1;
  // With its key, the gallery of another ad in the same card begins anew and counts its own swipes.
  return hasGallery ? (
    <AdGallery key={ad.externalID} ad={ad} width={width} />
  ) : (
    <CoverPhoto photo={ad.coverPhoto} size={ThumbnailSize.NORMAL} />
  );
}

const styles = StyleSheet.create({
  gallery: { flex: 1 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(0, 0, 0, 0.7)",
  },
  seeMore: { color: "white", textDecorationLine: "underline" },
});
