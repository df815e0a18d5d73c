export { createTestSession } from "./testSession";
