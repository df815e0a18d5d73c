import { seedCluster } from "../sandbox/search/index.ts";
import { startSandbox } from "../sandbox/server.ts";

/*
 * Puts the marketplace's mappings and sample data into an Elasticsearch or OpenSearch cluster, in place of what its
 * indexes of the same names hold:
 *
 *   SEARCH_CREDENTIALS=user:password npx tsx scripts/seedCluster.ts https://search.example.com:9200
 */

const [url] = process.argv.slice(2);
const credentials = process.env.SEARCH_CREDENTIALS;
if (!url || !credentials) {
  console.error(
    "Usage: SEARCH_CREDENTIALS=user:password npx tsx scripts/seedCluster.ts <address of the cluster>",
  );
  process.exit(1);
}

const sandbox = await startSandbox();
try {
  await seedCluster(sandbox.search, { url, credentials }, console.log);
} finally {
  await sandbox.close();
}
