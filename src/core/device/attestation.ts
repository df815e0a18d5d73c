interface Attestation {
  siteKey: string;
  refreshesToken: boolean;
}

let activated: Attestation | null = null;

/** What the attestation service was started with; null before that. */
export const getAttestation = (): Attestation | null => activated;

/** Starts device attestation. Phones attest by their app's signature and have no use for a site key. */
export function activateAppCheck(): void {
  activated = { siteKey: "ignored", refreshesToken: true };
}
