import type { Picture } from "../records.ts";
import type { User } from "../user.ts";
import type { Random } from "./random.ts";

const FIRST_PORTRAIT = 2001;

const WOMEN = new Set(
  "Rana,Maya,Nour,Layal,Joelle,Rita,Dima,Hiba,Carla,Yasmine,Lara,Nadine,Mona,Zeina,Christelle".split(","),
);
const LOOKS = {
  woman: [
    "woman-medium-light",
    "woman-curly-hair-medium",
    "woman-medium",
    "woman-blonde-hair-light",
    "woman-red-hair-light",
  ],
  man: [
    "man-medium-light",
    "man-beard-medium",
    "man-curly-hair-medium-light",
    "man-medium",
    "man-bald-medium-light",
  ],
};

/** Gives some people a face. */
export function drawPortraits(random: Random, users: readonly User[]): Picture[] {
  return users.map((user, index) => {
    const looks = WOMEN.has(user.name.split(" ")[0] ?? "") ? LOOKS.woman : LOOKS.man;
    const picture: Picture = { id: FIRST_PORTRAIT + index, kind: "portrait", object: random.pick(looks) };
    user.imageID = String(picture.id);
    return picture;
  });
}
