const HOUR = 60 * 60;

const match = (
  key: string,
  subtitle: string,
  city: string,
  [a, b]: [string, string],
  startsInHours: number,
) => ({
  key,
  subtitle,
  venue: { city },
  teams: { a: { code: a, country_code: a }, b: { code: b, country_code: b } },
  innings_a: {},
  innings_b: {},
  start_at: Math.floor(Date.now() / 1000) + startsInHours * HOUR,
});

export const sampleMatches = () => ({
  live: [
    {
      ...match("7", "2nd T20", "Lahore", ["PAK", "NZ"], -1),
      message: "PAK chose to bat",
      innings_a: { score_str: "120/3 in 15.2" },
      live: { batting_team: "a" },
    },
    {
      ...match("3", "1st ODI", "Sydney", ["AUS", "IND"], -6),
      message: "IND need 48 runs",
      innings_a: { score_str: "286/8 in 50.0" },
      innings_b: { score_str: "239/5 in 43.1" },
      live: { batting_team: "b" },
    },
  ],
  upcoming: match("8", "3rd T20", "Karachi", ["PAK", "NZ"], 24),
  completed: {
    ...match("2", "1st T20", "Multan", ["PAK", "NZ"], -48),
    message: "PAK won by 12 runs",
    innings_a: { score_str: "171/6 in 20.0" },
    innings_b: { score_str: "159/9 in 20.0" },
  },
});
