import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useI18n } from "src/core";
import { Button, Text, useTheme } from "src/kit";
import { Dimensions } from "src/theme";
import { useOpenLink } from "../links";
import { parseYoutubeLink } from "./parseYoutubeLink";
import { YoutubePlayer } from "./YoutubePlayer";

interface VideoGalleryProps {
  videoURL: string;
}

function PlayElsewhere({ videoURL }: VideoGalleryProps) {
  const { _ } = useI18n();
  const open = useOpenLink(videoURL);
  return (
    <View style={styles.problem}>
      <Text category="h6" style={styles.message}>
        {_("Upss.. There is a problem playing this video.")}
      </Text>
      <Button appearance="outline" onPress={open}>
        {_("Open in external player")}
      </Button>
    </View>
  );
}

/** Plays an ad's video in the app, or offers to open it outside. */
export function VideoGallery({ videoURL }: VideoGalleryProps) {
  const theme = useTheme();
  const [hasFailed, setFailed] = useState(false);
  const videoID = parseYoutubeLink(videoURL);
  return (
    <View style={[styles.gallery, { backgroundColor: theme["background-basic-color-1"] }]}>
      {videoID && !hasFailed ? (
        <YoutubePlayer videoID={videoID} onError={() => setFailed(true)} />
      ) : (
        <PlayElsewhere videoURL={videoURL} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  gallery: { flex: 1 },
  problem: {
    alignItems: "center",
    gap: Dimensions.primarySpacing,
    marginTop: 100,
    paddingHorizontal: Dimensions.primarySpacing,
  },
  message: { textAlign: "center" },
});
