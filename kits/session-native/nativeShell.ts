/**
 * What the client asks of the phone shell that hosts it. The shell puts one object with these services on the window
 * before the page's first script runs; a service that a build of the shell leaves out is absent.
 */
export interface NativeShell {
  build?: { bundleId: string; version: string; debug: boolean }
  device?: { uuid: string; platform: string; osVersion: string; model: string }
  /** Lasting key-value store outside the web view's data. An absent key reads as nothing. */
  keyStore?: {
    get(key: string): Promise<string | null | undefined>
    set(key: string, value: string): Promise<void>
    remove(key: string): Promise<void>
  }
  statusBar?: {
    overlayWebView(overlay: boolean): void
    setContent(content: 'light' | 'default'): void
    setBackground(hex: string): void
  }
  splashScreen?: { show(): void; hide(): void }
  orientation?: { lock(orientation: 'portrait'): Promise<void> }
  /** `_system` opens the device's own browser, `_blank` a window over the client. */
  browser?: { open(address: string, target: '_system' | '_blank', options?: string): InAppWindow | undefined }
  files?: { openFileSystem(kind: 'persistent' | 'temporary', bytes: number): Promise<DeviceFileSystem> }
  fileOpener?: { open(address: string, mimeType: string): Promise<void> }
  capture?: { photo(): Promise<MediaFile[]>; video(): Promise<MediaFile[]> }
  fileTransfer?: { upload(transfer: FileTransfer): Promise<string> }
  push?: { start(options: PushOptions): PushService }
  hotUpdate?: HotUpdateService
  biometrics?: {
    /** How the device recognises its owner: "face", "finger" or another way. Fails where it can't. */
    kind(): Promise<string>
    verify(reason: string): Promise<void>
  }
}

/** The message handler through which a page in such a window reaches the client. */
export const IN_APP_WINDOW_CHANNEL = 'inAppWindow'

export interface InAppWindow {
  on(event: 'loadstart' | 'loadstop' | 'message' | 'exit', listener: (event: InAppWindowEvent) => void): void
  runScript(code: string): void
  close(): void
}
export interface InAppWindowEvent {
  url?: string
  /** What the page has posted as JSON text, decoded. */
  data?: unknown
}

export interface DeviceFileSystem {
  /** Creates the file when it is absent. */
  getFile(name: string): Promise<DeviceFile>
}
export interface DeviceFile {
  localAddress: string
  nativeAddress: string
  /** Replaces any earlier content. */
  write(data: Blob): Promise<void>
}

/** A photo or video that the shell's camera made; it lies on the device, not in the web view. */
export interface MediaFile {
  name: string
  type: string
  fullPath: string
  size?: number
}

/** The address under which the shell reads such a file. */
export const deviceAddress = ({ fullPath }: MediaFile) =>
  fullPath.startsWith('file://') ? fullPath : `file://${fullPath}`

export interface FileTransfer {
  source: string
  target: string
  method: 'POST'
  fileKey: string
  fileName: string
  mimeType: string
  chunked: boolean
  headers: Record<string, string | number | false>
  onProgress?: (event: { loaded: number; total: number }) => void
}

export interface PushOptions {
  android: { icon: string }
  ios: { alert: boolean; badge: boolean; sound: boolean }
}
export interface PushMessage {
  title?: string
  message?: string
  count?: number | string
  'gcm.message_id'?: string
  additionalData?: Record<string, unknown> & { content_url?: string; id?: string; foreground?: boolean }
}
export interface PushService {
  on(event: 'registration', listener: (registration: { token: string }) => void): void
  on(event: 'notification', listener: (message: PushMessage) => void): void
  on(event: 'error', listener: (error: unknown) => void): void
  setBadge(count: number): void
}

/** A release of the client's files. */
export interface HotUpdatePackage {
  /** Of the app that it is made for. */
  appVersion: string
  label: string
}
export type HotUpdateStatus =
  | 'checking'
  | 'downloading'
  | 'installing'
  /** With `immediate` the app starts anew by itself. */
  | 'installed'
  | 'upToDate'
  /** The newer release has failed on this device before. */
  | 'ignored'
  | 'error'
type HotUpdateInstall = 'onNextRestart' | 'immediate'
export interface HotUpdateOptions {
  install: HotUpdateInstall
  installMandatory: HotUpdateInstall
  ignoreFailedUpdates: boolean
  /** Whether the service asks the member first. */
  updateDialog?: boolean
  /** The first status that is no step on the way is the last. */
  onStatus?: (status: HotUpdateStatus) => void
  onProgress?: (progress: { receivedBytes: number; totalBytes: number }) => void
  /** May come in place of a last status. */
  onError?: (error: unknown) => void
}
export interface HotUpdateService {
  /** Keeps the release that runs: one that never says so is taken back. */
  notifyReady(): void
  /** The newer release that is to be had, if any. */
  check(): Promise<HotUpdatePackage | null>
  /** Nothing while the client runs that the shell was built with. */
  getInstalled(): Promise<HotUpdatePackage | null>
  sync(options: HotUpdateOptions): void
  restart(): void
}

declare global {
  interface Window {
    nativeShell?: NativeShell
    handleOpenURL?: (url: string) => void
  }
}

/** Tested at every call: a test may put the shell on the window after this module has loaded. */
export const isNativeShell = () => typeof window !== 'undefined' && window.nativeShell !== undefined

/** Whether only a developer sees this page. That of the phone shell lies on localhost, too. */
export const isDevelopersPage = () => window.location.hostname === 'localhost' && !isNativeShell()

/** The shell's services; an empty record in a browser, so that a caller asks only for the service. */
export const nativeShell = (): NativeShell => (typeof window === 'undefined' ? {} : (window.nativeShell ?? {}))
