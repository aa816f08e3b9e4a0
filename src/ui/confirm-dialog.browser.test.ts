/*
 * Plays taps on a running stage against an open ConfirmDialog and checks when it closes and which
 * callbacks run. One stage serves all the tests, while each begins with cleared mocks and a
 * freshly opened dialog. The touch points are fixed stage coordinates, so they depend on the
 * layout in ConfirmDialog.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { type Stage, startStage } from "../../test/stage";
import { ConfirmDialog } from "./confirm-dialog";

let stage: Stage;
let dialog: ConfirmDialog;
const onConfirm = vi.fn();
const onCancel = vi.fn();

beforeAll(async () => {
  stage = await startStage();
});
afterAll(() => stage.destroy());
beforeEach(() => {
  vi.clearAllMocks();
  // The first test has no dialog to destroy yet; later ones clear away what the test before left.
  dialog?.destroy();
  dialog = new ConfirmDialog(stage.scene, { message: "?", onConfirm, onCancel }).open();
  stage.run(300);
});

const INSIDE = [195, 400] as const;
const OUTSIDE = [195, 100] as const;
/** One line of text is 16 to 20 pixels high, so the buttons stand about 20 pixels under the middle. */
const CONFIRM = [265, 447] as const;
/**
 * Both buttons stand 70 to either side of the middle, as in ConfirmDialog: 195 + 70 = 265 and 195
 * - 70 = 125.
 */
const CANCEL = [125, 447] as const;

test("a tap beside it closes it and decides nothing", () => {
  stage
    .press(...INSIDE)
    .moveTo(...OUTSIDE)
    .lift();
  stage
    .press(...OUTSIDE)
    .moveTo(...INSIDE)
    .lift();
  expect(dialog.opened).toBe(true);
  stage.tap(...OUTSIDE);
  expect(dialog.opened).toBe(false);
  expect(onConfirm).not.toHaveBeenCalled();
  expect(onCancel).not.toHaveBeenCalled();
});

test("only a press and a release on the same button decide", () => {
  stage
    .press(...CANCEL)
    .moveTo(...CONFIRM)
    .lift();
  stage
    .press(...INSIDE)
    .moveTo(...CONFIRM)
    .lift();
  expect(onConfirm).not.toHaveBeenCalled();
  expect(dialog.opened).toBe(true);
  stage.tap(...CONFIRM);
  expect(onConfirm).toHaveBeenCalledOnce();
  expect(onCancel).not.toHaveBeenCalled();
});

test("a second tap while it fades away does nothing more", () => {
  stage.tap(...CONFIRM);
  expect(dialog.opened).toBe(false);
  stage.run();
  stage.tap(...CONFIRM);
  stage.tap(...CANCEL);
  expect(onConfirm).toHaveBeenCalledOnce();
  expect(onCancel).not.toHaveBeenCalled();
});

test("one that is asked only once leaves nothing behind", () => {
  // This is the scene's own array and not a copy, so its length at the end counts what is there
  // then.
  const { list } = stage.scene.children;
  const before = list.length;
  new ConfirmDialog(stage.scene, { message: "?" }).openOnce();
  stage.run(300);
  stage.tap(...OUTSIDE);
  stage.run(300);
  expect(list).toHaveLength(before);
});
