import { lightTheme as baseTheme } from "../base";
import { tags as baseTags } from "../base/features";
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

const tagTokens = Object.keys(baseTags) as (keyof typeof baseTags)[];

export const darkTheme = Object.freeze({
  ...lightTheme,
  ...dark.palette,
  ...dark.tokens,
  ...keepLightColours(lightTheme, tagTokens),
});
