const WILDCARD = ".*.";

/**
 * Whether one of the entries admits the host of a link. A plain entry admits itself and its sub-domains, one that begins
 * with ".*." only the sub-domains of what follows.
 */
export function isAllowedHost(host: string, allowedHosts: readonly string[]): boolean {
  const candidate = host.toLowerCase();
  return allowedHosts.some((entry) => {
    const isWildcard = entry.startsWith(WILDCARD);
    const domain = (isWildcard ? entry.slice(WILDCARD.length) : entry).toLowerCase();
    const isSubdomain = candidate.endsWith(`.${domain}`) && candidate.length > domain.length + 1;
    return isSubdomain || (!isWildcard && candidate === domain);
  });
}
