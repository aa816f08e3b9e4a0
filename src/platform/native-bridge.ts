/**
 * What a phone's shell offers the game. The shell sets `window.varoshtNative` before the page's script runs; in a
 * browser nothing does, and the web version below stands in.
 */

export interface HapticsPlugin {
  impact(style: "light" | "medium" | "heavy"): Promise<void>;
  notification(type: "success" | "warning" | "error"): Promise<void>;
}

export interface AnalyticsPlugin {
  setCollectionEnabled(enabled: boolean): Promise<void>;
  logEvent(name: string, params: Readonly<Record<string, unknown>>): Promise<void>;
  setUserProperty(key: string, value: string): Promise<void>;
  setUserId(id: string): Promise<void>;
  setCurrentScreen(name: string): Promise<void>;
}

/** Documents by their reference: "promo_codes/SPRING". */
export interface DocumentPlugin {
  /** Its fields; nothing when there is no such document. */
  getDocument(reference: string): Promise<Readonly<Record<string, unknown>> | null | undefined>;
  /** Fields that aren't given stay. */
  updateDocument(reference: string, fields: Readonly<Record<string, unknown>>): Promise<void>;
}

export interface SignInPlugin {
  getCurrentUser(): Promise<{ uid: string } | null | undefined>;
  signInAnonymously(): Promise<{ uid: string } | null | undefined>;
}

export interface NativeBridge {
  readonly isNative: boolean;
  onBackButton(listener: (canGoBack: boolean) => void): void;
  minimizeApp(): void;
  /** Ends the shell's own start picture. */
  hideStartOverlay(): void;
  /** Where the page's own clipboard is refused. */
  writeClipboard?(text: string): Promise<void>;
  loadHaptics(): Promise<HapticsPlugin>;
  loadAnalytics(): Promise<AnalyticsPlugin>;
  /** These two let redeem codes be checked. A shell without them has none. */
  loadDocuments?(): Promise<DocumentPlugin | null>;
  loadSignIn?(): Promise<SignInPlugin>;
}

declare global {
  var varoshtNative: NativeBridge | undefined;
}

const unavailable = (): Promise<never> => Promise.reject(new Error("Only a phone's shell offers this"));

const webBridge: NativeBridge = {
  isNative: false,
  onBackButton: () => {},
  minimizeApp: () => {},
  hideStartOverlay: () => {},
  loadHaptics: unavailable,
  loadAnalytics: unavailable,
};

export const nativeBridge: NativeBridge = globalThis.varoshtNative ?? webBridge;
