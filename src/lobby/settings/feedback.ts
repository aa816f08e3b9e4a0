/*
 * Offers feedback by mail if an address is configured, by opening a mail link with subject and
 * body filled in.
 */
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { say } from "../../ui/say";

/** Without an address there is nobody to write to. */
export const takesFeedback = (): boolean => GameConfig.FEEDBACK_EMAIL !== "";

export function writeFeedback(): void {
  const email = GameConfig.FEEDBACK_EMAIL;
  // Encoded, because spaces, line breaks or an `&` in a translation would otherwise break the link
  // apart.
  const subject = encodeURIComponent(translate("settings.feedbackSubject"));
  const body = encodeURIComponent(translate("settings.feedbackBody"));
  try {
    window.location.assign(`mailto:${email}?subject=${subject}&body=${body}`);
  } catch {
    // If the link cannot be opened, the address is shown instead.
    say(translate("settings.feedbackEmail", { email }));
  }
}
