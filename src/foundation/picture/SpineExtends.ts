import { Skeleton } from "@/engine/components/Skeleton";
import { fullPath } from "./fullPath";

/** A figure that moves, by the path that the game's tables give it. */
export class SpineExtends extends Skeleton {
  /** Shows the figure and plays one of its animations; a figure that shows already only changes its animation. */
  loadSpine(path: string, animation = "stand", loop = true, callback?: () => void) {
    if (!path) return;
    const skeleton = fullPath(path);
    if (skeleton !== this.skeleton) {
      this.animation = animation;
      this.loop = loop;
      this.skeleton = skeleton;
    } else {
      if (animation === this.animation && loop === this.loop) return;
      this.play(animation, loop);
    }
    if (callback) this.whenShown(callback);
  }
}
