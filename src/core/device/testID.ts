/** Properties that let tests find an element. */
export const addTestID = (testID: string) => ({ testID });
