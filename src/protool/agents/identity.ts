import type { OfAgent } from "./types";

/** Each agent has a page of their own in the stack. */
export const getAgentDetailsID = ({ params }: { params?: Partial<OfAgent> }): string | undefined =>
  params?.agent?.externalID;
