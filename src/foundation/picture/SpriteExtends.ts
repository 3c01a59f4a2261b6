import type { Frame } from "@/engine/assets/Frame";
import { freeFrame, GIVEN_UP, useFrame } from "@/engine/assets/frames";
import { isAddress } from "@/engine/assets/webPicture";
import { Sprite } from "@/engine/components/Sprite";
import { TableConfig } from "@/foundation/config/TableConfig";
import { latest } from "@/foundation/service/latest";
import { tableRow } from "@/foundation/service/tables";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { fullPath } from "./fullPath";

/** Gets the frame that shows now; nothing when the picture was cleared. */
type Shown = (frame?: Frame) => void;

/** The head of whoever has none of his own, or none that can be had. */
const EVERYBODYS = "user_default";

/** Pictures by the names that the game's tables give them, and the heads of players. */
export class SpriteExtends extends Sprite {
  private path = "";
  private request = latest();
  private askAgain = () => {};

  /** Path of the loose picture, or of the frame's name in its atlas. */
  get src() {
    return this.path;
  }
  set src(path: string) {
    this.loadSpriteFrame(path);
  }

  /** Whether the picture shows without its colours. */
  get gray() {
    return this.grey;
  }
  set gray(on: boolean) {
    this.grey = on;
  }

  /** Another name of `gray`. */
  get grayscale() {
    return this.grey;
  }
  set grayscale(on: boolean) {
    this.grey = on;
  }

  /** Sets `gray`. */
  setGray(on: boolean) {
    this.grey = on;
  }

  /** Shows a frame of an atlas, or the picture at a path; without a name nothing. */
  loadSpriteFrame(name: string | undefined, atlasPath?: string, callback?: Shown) {
    this.path = name ?? "";
    this.request();
    this.put(name ? fullPath(atlasPath ? `${atlasPath}/${name}` : name) : "", callback);
  }

  /** Shows a player's head: by number from the game's own, by address from the web, else the one for everybody. */
  loadHeadSpriteFrame(avatar: string | number | undefined, callback?: Shown) {
    const address = avatar && avatar !== "item_5" ? String(avatar) : UrlConfig.headUrl;
    if (/^\d+$/.test(address)) this.loadOwnHead(address, callback);
    else if (isAddress(address)) this.loadRemote(address, callback);
    else this.loadSpriteFrame(EVERYBODYS, UrlConfig.GENERAL_HEAD_ATLAS, callback);
  }

  /** Shows nothing. */
  deletePre() {
    this.loadSpriteFrame("");
  }

  private loadOwnHead(avatar: string, callback?: Shown) {
    const row = tableRow<{ avatar: string }>(TableConfig.INFO_PLAYER_AVATAR, avatar);
    if (row) {
      this.loadSpriteFrame(row.avatar, UrlConfig.GENERAL_HEAD_ATLAS, callback);
      return;
    }
    console.log("---no config---", avatar);
    // In a list the cell has shown somebody else before, whose head must not stay.
    this.loadHeadSpriteFrame("", callback);
  }

  /** In a list the cell has shown somebody else before, whose head must not stay until this one has come. */
  private loadRemote(address: string, callback?: Shown) {
    if (address === this.path) return;
    const frame = useFrame(address, this.grey);
    if (!frame.ready) this.loadSpriteFrame(EVERYBODYS, UrlConfig.GENERAL_HEAD_ATLAS);
    this.path = address;
    const wanted = this.request();
    frame.whenReady(() => {
      if (!frame.width) console.log(`---- loadRemote fail ${address} ----`);
      if (wanted() && this.isValid) {
        if (frame.width) this.put(address, callback);
        else this.loadLater(address, callback);
      }
      freeFrame(frame);
    });
  }

  /** A slow network may have kept it back, as at the login: who goes on showing this player asks once more. */
  private loadLater(address: string, callback?: Shown) {
    this.loadSpriteFrame(EVERYBODYS, UrlConfig.GENERAL_HEAD_ATLAS);
    const wanted = this.request();
    this.unschedule(this.askAgain);
    this.askAgain = () => {
      if (wanted()) this.loadRemote(address, callback);
    };
    this.scheduleOnce(this.askAgain, GIVEN_UP + 1);
  }

  private put(picture: string, callback?: Shown) {
    this.picture = picture;
    if (!callback) return;
    if (!picture) {
      callback();
      return;
    }
    const frame = useFrame(picture, this.grey);
    frame.whenReady(() => {
      if (this.isValid && this.picture === picture) callback(frame);
      freeFrame(frame);
    });
  }
}
