import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Circle, Map as LocationMap, MapPlaceholder, Marker, VideoGallery } from "src/generic";
import { Text } from "src/kit";
import type { MapPressEvent } from "src/platform/maps";
import { Section } from "../components/Section";
import type { ShowcasePage } from "../types";

const achrafieh = { lat: 33.8886, lng: 35.52 };
const jounieh = { lat: 33.9808, lng: 35.6178 };
const country = { latitude: 33.95, longitude: 35.8, latitudeDelta: 1.9, longitudeDelta: 1.6 };

function MovableMarker() {
  const [coordinates, setCoordinates] = useState(jounieh);
  const move = ({ nativeEvent: { coordinate } }: MapPressEvent) =>
    setCoordinates({ lat: coordinate.latitude, lng: coordinate.longitude });
  return (
    <>
      <View style={styles.map}>
        <LocationMap centerCoordinates={jounieh} onPress={move} onLongPress={move}>
          <Marker coordinates={coordinates} />
        </LocationMap>
      </View>
      <Text category="c1" appearance="hint">
        {`${coordinates.lat.toFixed(4)}, ${coordinates.lng.toFixed(4)}`}
      </Text>
    </>
  );
}

const Content = () => (
  <>
    <Section title="Map with a circle">
      <View style={styles.map}>
        <LocationMap centerCoordinates={achrafieh}>
          <Circle coordinates={achrafieh} />
        </LocationMap>
      </View>
    </Section>
    <Section title="A press moves the marker">
      <MovableMarker />
    </Section>
    <Section title="The country">
      <View style={styles.map}>
        <LocationMap region={country} />
      </View>
    </Section>
    <Section title="Placeholder">
      <View style={styles.small}>
        <MapPlaceholder centerCoordinates={jounieh}>
          <Marker coordinates={jounieh} />
        </MapPlaceholder>
      </View>
    </Section>
    <Section title="Video">
      <View style={styles.video}>
        <VideoGallery videoURL="https://www.youtube.com/watch?v=aqz-KE-bpKQ" />
      </View>
      <View style={styles.video}>
        <VideoGallery videoURL="https://www.youtube.com/watch?v=gone" />
      </View>
    </Section>
  </>
);

const styles = StyleSheet.create({
  map: { height: 420, marginHorizontal: -16 },
  small: { width: 200, height: 200, borderRadius: 12, overflow: "hidden" },
  video: { height: 420, marginHorizontal: -16 },
});

export default { title: "Maps and video", Content } satisfies ShowcasePage;
