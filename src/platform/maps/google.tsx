export { tileKit as kit } from "./tileMap/googleLike.tsx";
