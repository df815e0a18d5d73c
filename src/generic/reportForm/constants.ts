/** Names the form of a report, in which one that could not be sent is found again. */
export const placeOfReport = (subject: string | number): string => `report/${subject}`;
