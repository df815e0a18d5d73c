import { lightTheme as baseTheme } from "../base";
import { avatars, tags } from "../base/features";
import { keepLightColours } from "../keepLightColours";
import * as dark from "./dark";
import * as light from "./light";

export const lightTheme = Object.freeze({
  ...baseTheme,
  ...light.palette,
  ...light.surfaces,
  ...light.controls,
  ...light.features,
  ...light.tags,
});

type LastingToken = keyof typeof tags | keyof typeof avatars;
/** Tags keep their colours in the dark, as do the faces and hair of drawn people. */
const lastingTokens = Object.keys({ ...tags, ...avatars }) as LastingToken[];

export const darkTheme = Object.freeze({
  ...lightTheme,
  ...dark.palette,
  ...dark.tokens,
  ...keepLightColours(lightTheme, lastingTokens),
});
