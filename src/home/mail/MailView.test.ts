/*
 * Tests the mail list and the opened letter in an empty scene with the real layouts. The tests
 * play the server: they hand lists to rpc_client_mail_list, which replaces the letters and makes
 * open views redraw. Spies on the requests show what the player's taps would send. Several tests
 * are about where the finger last was, since an opened letter keeps its button away from there.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { RichText } from "@/engine/components/RichText";
import { engine } from "@/engine/Engine";
import type { Point } from "@/engine/geometry";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { isRedDot } from "@/foundation/service/light";
import { openView } from "@/foundation/view/habits";
import { open, openEmptyScene, pass, press, whichShow } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { hearRequests } from "@/startup/rpc/testing";
import letterLayout from "../../../assets/res/prefab/mail/mail_desc_view.prefab";
import layout from "../../../assets/res/prefab/mail/mail_view.prefab";
import { MailPto } from "./MailPto";
import type { Mail } from "./protocol";

/** A letter on the second page, that of the rewards. */
const letter = (id: number, more: Partial<Mail> = {}): Mail => ({
  id,
  tag: 1,
  sender: { uid: 0, name: "系统" },
  message: { title: `${id}`, content: "" },
  time: id,
  isRead: 0,
  items: [{ id: 101000, amount: 5 }],
  isDrawn: 0,
  ...more,
});

let tips: string[];

beforeEach(async () => {
  tips = await openEmptyScene({
    "prefab/mail/mail_view": layout,
    "prefab/mail/mail_desc_view": letterLayout,
  });
  hearRequests();
});

test("the mail opens where something waits, takes all of it at once and throws only read letters away", async () => {
  const draw = vi.spyOn(MailPto, "rpc_server_mail_draw").mockReturnValue(true);
  const remove = vi.spyOn(MailPto, "rpc_server_mail_delete").mockReturnValue(true);
  const read = { isRead: 1, isDrawn: 1 };
  // Letter 1 lies on the other page with nothing waiting, so that page has no dot. Letter 2 is
  // done with, 3 and 4 hold gifts, and 5 is unread but empty.
  MailPto.rpc_client_mail_list([
    letter(1, { ...read, tag: 0 }),
    letter(2, read),
    letter(3),
    letter(4, { isRead: 1 }),
    letter(5, { items: [] }),
  ]);
  expect(isRedDot(RedDotConfig.MAIL_TAG_0)).toBe(false);
  expect(isRedDot(RedDotConfig.MAIL_TAG_1)).toBe(true);

  const view = await open(ViewConfig.MAIL);
  press("btnDraw");
  // Newest first, as the helper uses the id as time. Letter 5 brought nothing to take.
  expect(draw).toHaveBeenCalledWith([4, 3]);
  press("btnDelete");
  // Letter 4 is read too, but its gifts are still untaken.
  expect(remove).toHaveBeenCalledWith([2]);

  MailPto.rpc_client_mail_list([]);
  expect(view.seek("nodeEmpty")!.active).toBe(true);
  for (const name of ["btnDraw", "btnDelete"]) {
    const point = view.seek(name)!.toWorld();
    // Touches the buttons directly, with no time passing in between, just after the list has
    // become empty. Such a tap must not bring up a tip; the later presses do.
    engine.touches.begin(1, point);
    engine.touches.end(1, point);
  }
  expect(tips, "the second half of a double tap").toEqual([]);
  press("btnDraw");
  press("btnDelete");
  expect(tips).toEqual(["没有可领取的附件", "没有已读邮件"]);
});

test("a letter counts as read once it is open, and closes when it is gone", async () => {
  const read = vi.spyOn(MailPto, "rpc_server_mail_read").mockReturnValue();
  MailPto.rpc_client_mail_list([letter(1)]);
  await open(ViewConfig.MAIL_DESC, 1);
  expect(read).toHaveBeenCalledWith(1);
  const buttons = () => whichShow("btnDraw", "btnDelete");
  expect(buttons()).toEqual(["btnDraw"]);
  // The gifts are taken now, so deleting takes the place of drawing.
  MailPto.rpc_client_mail_list([letter(1, { isRead: 1, isDrawn: 1 })]);
  expect(buttons()).toEqual(["btnDelete"]);
  MailPto.rpc_client_mail_list([]);
  pass(0.5);
  expect(ViewManager.Instance.isOpen(ViewConfig.MAIL_DESC)).toBe(false);
});

/**
 * Leaves the finger's last place at this point, which the next opened letter reads. The half
 * second keeps the following touch apart from this one.
 */
function tapAt(point: Point) {
  engine.touches.begin(1, point);
  engine.touches.end(1, point);
  pass(0.5);
}

test("whoever taps on where he has opened a letter does not throw it away", async () => {
  const remove = vi.spyOn(MailPto, "rpc_server_mail_delete").mockReturnValue(true);
  MailPto.rpc_client_mail_list([letter(1, { items: [] })]);
  // Opened a first time just to learn where the delete button lies when no finger is in the way.
  const place = (await open(ViewConfig.MAIL_DESC, 1)).seek("btnDelete")!.toWorld();
  ViewManager.Instance.closeView(ViewConfig.MAIL_DESC);
  pass(0.5);
  tapAt(place);
  await open(ViewConfig.MAIL_DESC, 1);
  // The update lays the open letter out again, and the button must still keep clear of the finger.
  MailPto.rpc_client_mail_list([letter(1, { items: [], isRead: 1 })]);
  tapAt(place);
  expect(remove).not.toHaveBeenCalled();
  // Pressed where it now is, the button does delete.
  press("btnDelete");
  expect(remove).toHaveBeenCalledWith([1]);
});

test("a letter that makes room for the finger stays as it is when its gifts are taken", async () => {
  const heights = async (point: Point) => {
    tapAt(point);
    MailPto.rpc_client_mail_list([letter(1)]);
    const view = await open(ViewConfig.MAIL_DESC, 1);
    const place = view.seek("btnDraw")!.toWorld();
    press("btnDraw");
    const seen = [{ isRead: 1 }, { isRead: 1, isDrawn: 1 }, { isRead: 1, isDrawn: 1 }].map((state) => {
      // Read before the update, so the first value is the height at opening. The height after the
      // last update is added in the return below.
      const { height } = view;
      MailPto.rpc_client_mail_list([letter(1, state)]);
      return height;
    });
    ViewManager.Instance.closeView(ViewConfig.MAIL_DESC);
    pass(0.5);
    return { place, seen: [...seen, view.height] };
  };
  const { place, seen } = await heights({ x: 0, y: 0 });
  // The second round taps where the draw button was in the first, which forces the dialog to make
  // room.
  const raised = (await heights(place)).seen;
  expect(raised[0]).toBeGreaterThan(seen[0]);
  // One distinct height in each round means that no update has resized the dialog.
  expect([new Set(seen).size, new Set(raised).size]).toEqual([1, 1]);
});

test("a long letter makes room for the finger without leaving the screen", async () => {
  MailPto.rpc_client_mail_list([letter(1, { message: { title: "", content: "长\n".repeat(99) } })]);
  tapAt({ x: 0, y: 0 });
  const button = (await open(ViewConfig.MAIL_DESC, 1)).seek("btnDraw")!;
  const { x, y } = button.toWorld();
  ViewManager.Instance.closeView(ViewConfig.MAIL_DESC);
  pass(0.5);
  // With a button 100 high at y 300 the finger is at 210. The button then has to move to 310, a
  // full height away from it.
  tapAt({ x, y: y - button.height * 0.9 });
  const view = await open(ViewConfig.MAIL_DESC, 1);
  expect(view.height).toBeLessThan(view.parent!.height);
  expect(view.seek("btnDraw")!.toWorld().y).toBeCloseTo(y + button.height * 0.1);
});

test("only the game writes its letters in colours: a player's colours are words", async () => {
  const message = { title: "", content: "<color=#ff0000>红</color>" };
  const width = async (uid: number) => {
    MailPto.rpc_client_mail_list([letter(1, { sender: { uid, name: "" }, message })]);
    const view = await openView(ViewConfig.MAIL_DESC, 1);
    return view.seek("desc")!.getComponent(RichText)!.textWidth;
  };
  // From the game, uid 0, the tags are markup and one character is left to see. From a player they
  // are escaped, and all 24 characters show.
  expect(await width(7)).toBeGreaterThan(5 * (await width(0)));
});
