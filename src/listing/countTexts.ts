import { _ } from "src/core";

const HIGHEST_SHOWN_COUNT = 10_000;

const describeResults = (count: number): string =>
  count > HIGHEST_SHOWN_COUNT
    ? _("10,000+ Results")
    : _(
        "{count, plural, one {# Result} two {# Results} other {# Results} few {# Results} many {# Results}}",
        { count },
      );

interface Searched {
  query?: string;
  category?: string;
  place: string;
}

/** A count of 0 is not told. */
export function getSearchTitle(count: number, { query, category, place }: Searched): string {
  const resultsText = count === 0 ? _("Results") : describeResults(count);
  if (query) {
    return _("{resultsText} for {query}", { resultsText, query });
  }
  return category
    ? _("{resultsText} in {category}", { resultsText, category })
    : _("{resultsText} in {place}", { resultsText, place });
}

export function getRemarketingTitle(count: number): string {
  const resultsText =
    count > HIGHEST_SHOWN_COUNT
      ? _("10,000+ similar results")
      : _(
          "{count, plural, one {# similar result} two {# similar results} other {# similar results} few {# similar results} many {# similar results}}",
          { count },
        );
  return _("Showing {resultsText}", { resultsText });
}

export function getApplyButtonText(count: number | undefined): string {
  if (count === undefined) {
    return _("See results");
  }
  const hitsText =
    count > HIGHEST_SHOWN_COUNT
      ? _("10,000+ results")
      : _(
          "{count, plural, one {# result} two {# results} other {# results} few {# results} many {# results}}",
          { count },
        );
  return _("See {hitsText}", { hitsText });
}
