import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { selectEnableVideoGallery } from "src/api";
import { _, useReduxSnapshot } from "src/core";
import { AdUtils } from "src/domain";
import { GridGallery, Screen, TOP_AND_BOTTOM_EDGES, VideoGallery } from "src/generic";
import { Icon, type LabelProps, Tab, TabView, Text, useTheme } from "src/kit";
import { MainRoutes, PhotoAndVideosRoutes, useRouteParams } from "src/navigation";
import { Dimensions, type IconName, Icons } from "src/theme";
import { AdBottomBar } from "../contact/bottomBars";
import { GridGalleryHeader } from "../headers/GridGalleryHeader";

const PHOTOS_IN_ROWS = [1, 2, 1, 3];

function TabTitle({ icon, text, style }: LabelProps & { icon: IconName; text: string }) {
  const theme = useTheme();
  const fill = StyleSheet.flatten(style)?.color ?? theme["color-primary-default"];
  return (
    <View style={styles.tab}>
      <Icon name={icon} width={Dimensions.iconPrimary} height={Dimensions.iconPrimary} fill={fill} />
      <Text style={style}>{text}</Text>
    </View>
  );
}

const titled = (icon: IconName, text: string) => (label: LabelProps) => (
  <TabTitle {...label} icon={icon} text={text} />
);

/** All photos of an ad at once, and its video. */
export default function GridGalleryScreen() {
  const { ad, screen } = useRouteParams(MainRoutes.GRID_GALLERY_SCREEN);
  const photos = AdUtils.getAdPhotos(ad);
  const playsVideos = useReduxSnapshot(selectEnableVideoGallery);
  const video = playsVideos && AdUtils.isFullAd(ad) ? ad.videos[0] : undefined;
  const [showsVideo, setShowsVideo] = useState(screen === PhotoAndVideosRoutes.VIDEOS);
  const grid = <GridGallery images={photos} ad={ad} rowConfig={PHOTOS_IN_ROWS} />;
  return (
    <Screen edges={TOP_AND_BOTTOM_EDGES} header={<GridGalleryHeader ad={ad} />}>
      {video ? (
        <TabView
          selectedIndex={Number(showsVideo)}
          onSelect={(index) => setShowsVideo(index === 1)}
          style={styles.tabs}
        >
          <Tab
            testID="photosTab"
            title={titled(Icons.CAMERA_OUTLINE, _("Photos ({0})", { 0: photos.length }))}
          >
            {grid}
          </Tab>
          <Tab testID="videoTab" title={titled(Icons.VIDEO, _("Video"))}>
            {/* Out of sight it would play on. */}
            {showsVideo && <VideoGallery videoURL={video.url} />}
          </Tab>
        </TabView>
      ) : (
        grid
      )}
      <AdBottomBar ad={ad} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  tabs: { flex: 1 },
  tab: { flexDirection: "row", alignItems: "center", gap: Dimensions.ternarySpacing },
});
