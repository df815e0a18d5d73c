/** The signal of a request that is given up after this time. Phones know no `AbortSignal.timeout`. */
export function limitTime(milliseconds: number): AbortSignal {
  const limit = new AbortController();
  setTimeout(() => limit.abort(), milliseconds);
  return limit.signal;
}
