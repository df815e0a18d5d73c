import { useEffect, useEffectEvent } from "react";
import { StyleSheet } from "react-native";
import { _, addTestID } from "src/core";
import { Slider, TouchableIcon, useAudioPlayer } from "src/generic";
import { Layout, Spinner, Text, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";

export function LeadRecording({ recordingURL, autoplay }: { recordingURL: string; autoplay?: boolean }) {
  const fill = useTheme()["text-primary-color"];
  const player = useAudioPlayer({ source: recordingURL });
  const { isLoaded, isPlaying, progress } = player;
  const elapsedTime = progress === 0 ? "00:00" : player.currentTime;
  const play = useEffectEvent(player.onPlayPressed);
  useEffect(() => {
    if (isLoaded && autoplay) {
      play();
    }
  }, [isLoaded, autoplay]);

  if (!isLoaded) {
    return (
      <Layout level="3" style={styles.player}>
        <Spinner status="primary" />
      </Layout>
    );
  }
  if (player.error) {
    return <Text status="danger">{_("There was a problem downloading the audio.")}</Text>;
  }
  return (
    <Layout level="3" style={styles.player}>
      <TouchableIcon
        testID="playOrStop"
        accessibilityLabel={isPlaying ? _("Stop") : _("Play")}
        name={isPlaying ? Icons.STOP : Icons.PLAY}
        width={actionIcon}
        height={actionIcon}
        fill={fill}
        onPress={isPlaying ? player.onStopPressed : player.onPlayPressed}
      />
      <Text {...addTestID("elapsedTime")} category="p2">
        {elapsedTime}
      </Text>
      <Slider
        accessibilityLabel={_("Phone recording")}
        value={progress}
        valueText={elapsedTime}
        onSlidingStart={player.onSlidingStart}
        onSliding={player.onSliding}
        onSlidingComplete={player.onSlidingComplete}
        style={styles.slider}
      />
      <Text category="p2">{player.totalTime}</Text>
    </Layout>
  );
}

const { actionIcon, ternarySpacing, secondarySpacing, primaryBorderRadius } = Dimensions;
const styles = StyleSheet.create({
  player: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: ternarySpacing,
    minHeight: 60,
    paddingHorizontal: secondarySpacing,
    borderRadius: primaryBorderRadius,
  },
  slider: { flex: 1 },
});
