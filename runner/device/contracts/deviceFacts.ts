export interface DeviceFacts {
  /** The operating system's name as the services know it. */
  readonly platform: 'android' | 'ios' | 'web';
  /** What tracing reports tell of the phone; nothing in the browser. */
  getAndroidDiagnosticInfo(): Promise<AndroidDiagnosticInfo | null>;
  /** The page runs as an installed web app; false on phones. */
  isPWA(): boolean;
  /** An editor shows the app in a frame of its page; false on phones. */
  hasPreviewFrame(): boolean;
}

export interface AndroidDiagnosticInfo {
  readonly apiLevel: number;
  readonly deviceID: string;
  readonly brand: string | null;
  /** In bytes. */
  readonly usedMemory: number | null;
  readonly totalMemory: number | null;
}
