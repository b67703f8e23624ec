import { isDesktopShell } from './device'

declare global {
  interface Window {
    /** The desktop wrapper's message channel to its host process. */
    desktopShell?: { send(message: string, content: unknown): void }
  }
}

interface DesktopMessages {
  'refresh-app': { params: Record<string, never> }
  'download-btn': { url: string }
}

/** Whether the wrapper has taken the message: some offer no channel, and no browser does. */
export function sendToDesktopShell<Name extends keyof DesktopMessages>(name: Name, content: DesktopMessages[Name]) {
  const shell = isDesktopShell() ? window.desktopShell : undefined
  shell?.send(name, content)
  return !!shell
}
