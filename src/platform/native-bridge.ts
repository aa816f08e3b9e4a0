/**
 * What a phone's shell offers the game. The shell sets `window.varoshtNative` before the page's script runs, with as
 * much of this as it has; in a browser nothing does. README tells what the game does without each of them.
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

export interface CrashReportPlugin {
  setCollectionEnabled(enabled: boolean): Promise<void>;
  setCustomKey(key: string, value: string, type: "string"): Promise<void>;
  /** An error that the game lives on after. */
  recordException(message: string): Promise<void>;
  /** Goes along with the next report. */
  addLog(message: string): Promise<void>;
  setUserId(id: string): Promise<void>;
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

/** What a shell tells of its videos. `video` is the name that `showVideo` gave the one in question. */
export interface VideoListener {
  prepared(): void;
  notPrepared(message?: string): void;
  shown(video: string): void;
  rewarded(video: string, reward?: { readonly type?: string; readonly amount?: number }): void;
  closed(video: string): void;
  notShown(video: string, message?: string): void;
}

export interface RewardedVideoPlugin {
  initialize(): Promise<void>;
  /** "notDetermined" while the player hasn't been asked whether the app may track them. */
  getTrackingStatus(): Promise<string>;
  requestTracking(): Promise<void>;
  /** A form is shown when there is one and the status says "REQUIRED". */
  getConsent(): Promise<{ readonly status: string; readonly hasForm: boolean }>;
  showConsentForm(): Promise<void>;
  listen(listener: VideoListener): Promise<void>;
  prepareVideo(ad: { readonly adId: string; readonly isTesting: boolean }): Promise<void>;
  showVideo(video: string): Promise<void>;
}

export interface NativeBridge {
  readonly isNative: boolean;
  /** Tells which of the build's ad units are this phone's. */
  readonly system?: "android" | "ios";
  onBackButton?(listener: (canGoBack: boolean) => void): void;
  minimizeApp?(): void;
  /** Ends the shell's own start picture. */
  hideStartOverlay?(): void;
  /** Where the page's own clipboard is refused. */
  writeClipboard?(text: string): Promise<void>;
  loadHaptics?(): Promise<HapticsPlugin>;
  loadAnalytics?(): Promise<AnalyticsPlugin>;
  loadCrashReports?(): Promise<CrashReportPlugin>;
  loadRewardedVideos?(): Promise<RewardedVideoPlugin>;
  /** These two let redeem codes be checked. */
  loadDocuments?(): Promise<DocumentPlugin | null>;
  loadSignIn?(): Promise<SignInPlugin>;
}

declare global {
  var varoshtNative: NativeBridge | undefined;
}

export const nativeBridge: NativeBridge = globalThis.varoshtNative ?? { isNative: false };
