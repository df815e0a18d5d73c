export { createTestSession, type TestSessionOptions } from "./testSession";
