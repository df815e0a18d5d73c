/** A refusal as the real clusters word it. */
export class ClusterError extends Error {
  constructor(
    readonly status: number,
    readonly type: string,
    reason: string,
  ) {
    super(reason);
  }

  toJSON() {
    const cause = { type: this.type, reason: this.message };
    return { error: { root_cause: [cause], ...cause }, status: this.status };
  }
}

export const refuse = (reason: string, type = "parsing_exception"): never => {
  throw new ClusterError(400, type, reason);
};
