/**
 * Holds the map's colours for each scheme, as a record from the scheme's name to a full set. The
 * tile route looks a scheme up by the name in its address, and a name without an entry here gets a
 * not-found answer.
 */
export interface Palette {
  sea: string;
  land: string;
  town: string;
  park: string;
  building: string;
  street: string;
  main: string;
  mainEdge: string;
  motorway: string;
  motorwayEdge: string;
  border: string;
  shore: string;
}

export const palettes: Readonly<Record<string, Palette>> = {
  light: {
    sea: "#a9d5e5",
    land: "#e6eedb",
    town: "#edebe5",
    park: "#c9e4b8",
    building: "#dedad1",
    street: "#ffffff",
    main: "#fdf0c4",
    mainEdge: "#d9c27e",
    motorway: "#f8c875",
    motorwayEdge: "#d89a3d",
    border: "#9b85ab",
    shore: "#8fc0d3",
  },
  dark: {
    sea: "#17263c",
    land: "#242f3e",
    town: "#2a3545",
    park: "#263c3f",
    building: "#313d4f",
    street: "#3d4858",
    main: "#56605f",
    mainEdge: "#212a37",
    motorway: "#746855",
    motorwayEdge: "#1f2835",
    border: "#8a7a9b",
    shore: "#20334f",
  },
};
