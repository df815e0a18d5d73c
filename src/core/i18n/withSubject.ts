import { _ } from "./i18n";

/** Says what a command is about, as in "Remove: Blue sofa". */
export const withSubject = (command: string, subject: string | undefined): string =>
  subject ? _("{label}: {value}", { label: command, value: subject }) : command;
