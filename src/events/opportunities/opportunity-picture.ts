/*
 * Finds the loaded picture of a thing by its type, such as `opportunities/glowing_orb.svg` for
 * `glowing_orb`.
 */
import type Phaser from "phaser";
import { pictureKey } from "../../pictures/picture-catalogue";
import type { OpportunityType } from "./opportunity-catalogue";

export const pictureOf = ({ textures }: Phaser.Scene, type: OpportunityType): Phaser.Textures.Frame =>
  textures.get(pictureKey(`opportunities/${type}.svg`)).get();
