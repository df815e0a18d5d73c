/** Each conversation is a screen of its own, so that going back from one leads to the one before. */
export const chatRoomIdentity = ({
  params = {},
}: {
  params?: { adXID?: string; contactXID?: string };
}): string => `${params.adXID}/${params.contactXID}`;
