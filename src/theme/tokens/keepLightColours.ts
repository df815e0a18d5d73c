/** The named tokens with the colours that they refer to in the light theme, for use in its dark sister. */
export function keepLightColours<Token extends string>(
  lightTheme: Readonly<Record<Token, string>>,
  tokens: readonly Token[],
): Record<Token, string> {
  const palette: Readonly<Record<string, string>> = lightTheme;
  const entries = tokens.map((token) => {
    const value = lightTheme[token];
    return [token, value.startsWith("$") ? palette[value.slice(1)] : value];
  });
  return Object.fromEntries(entries);
}
