export interface StackFrame {
  function: string;
  filename: string;
  lineno: number;
  colno: number;
}

/** "at name (file:1:2)" of Chromium and Hermes, "name@file:1:2" of others. */
const FRAME = /^\s*(?:at )?(.*?)\s*[(@]?((?:https?|file|blob|address at )?[^\s()@]*?):(\d+):(\d+)\)?$/;

/** The calls of a stack trace, the outermost first. */
export function parseStack(stack = ""): StackFrame[] {
  return stack
    .split("\n")
    .flatMap((line) => {
      const [, name, filename, lineno, colno] = FRAME.exec(line) ?? [];
      return filename === undefined
        ? []
        : [{ function: name || "?", filename, lineno: Number(lineno), colno: Number(colno) }];
    })
    .reverse();
}
