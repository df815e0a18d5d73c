export { FirebaseAuth, useIsFirebaseLoggedIn } from "./auth";
export { ensureConsistentAuth, withFirebaseLoginSync } from "./ensureConsistentAuth";
export {
  FirebaseStorage,
  type StorageMetadata,
  type StorageReference,
  type UploadSnapshot,
  type UploadTask,
} from "./storage";
