export { FirebaseAuth, useIsFirebaseLoggedIn } from "./auth";
export { ensureConsistentAuth, withFirebaseLoginSync } from "./ensureConsistentAuth";
export { FirebaseStorage } from "./storage";
