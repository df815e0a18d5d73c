import { report } from "src/platform/reports";

/** Starts device attestation. Phones attest by their app's signature and have no use for a site key. */
export function activateAppCheck(): void {
  const value = { siteKey: "ignored", refreshesToken: true };
  report({ service: "attestation", action: "setting", name: "activation", value });
}
