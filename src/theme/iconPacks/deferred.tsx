import { useEffect, useSyncExternalStore } from "react";
import { View } from "react-native";
import type { Drawing, DrawingProps } from "src/kit";
import { createValue } from "src/platform/signal";

type Drawings = Readonly<Record<string, Drawing>>;

/**
 * Drawings that are loaded together, when the first of them is shown or when the app has time for it. Until then
 * each keeps its place.
 */
export class DrawingGroup {
  private readonly drawings = createValue<Drawings>({});
  private loading: Promise<void> | undefined;

  constructor(private readonly read: () => Promise<Drawings>) {}

  load = (): Promise<void> => {
    this.loading ??= this.read().then(this.drawings.set, () => {
      // Without a connection now; whoever shows one of them next tries again.
      this.loading = undefined;
    });
    return this.loading;
  };

  create(name: string): Drawing {
    const find = () => this.drawings.get()[name];
    return (props) => {
      const Loaded = useSyncExternalStore(this.drawings.subscribe, find, find);
      useEffect(() => {
        void this.load();
      }, []);
      return Loaded ? <Loaded {...props} /> : <Place {...props} />;
    };
  }
}

function Place({ width, height, style, testID }: DrawingProps) {
  const size = { width: Number(width) || undefined, height: Number(height) || undefined };
  return <View style={[size, style]} testID={testID} />;
}
