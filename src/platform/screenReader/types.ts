/** Whether somebody has the phone read aloud, as it is now. */
export type UseIsScreenReaderOn = () => boolean;
