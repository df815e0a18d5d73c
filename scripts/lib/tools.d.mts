/** The program and its arguments that run one of the project's own tools. */
export function toCommand(tool: string, args: readonly string[]): [string, string[]];
