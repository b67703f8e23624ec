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

export const sendToDesktopShell = <Name extends keyof DesktopMessages>(name: Name, content: DesktopMessages[Name]) =>
  window.desktopShell?.send(name, content)
