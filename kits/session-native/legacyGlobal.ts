/** The global object through which older embedded pages and plugins reach the client. */
export interface LegacyGlobal {
  appSettings?: Record<string, unknown>
  getCookie?: (key: string) => string | false
  ___?: { t: (...values: unknown[]) => string }
  ssoWindowRef?: unknown
  appRouter?: {
    navigate?: (path: string, options?: { trigger?: boolean }) => void
    getParameterByName?: (name: string) => string | null
  }
}

declare global {
  interface Window {
    VEXLO?: LegacyGlobal
  }
}

/** The object on the window, created when it is missing; a throw-away one where there is no window. */
export function legacyGlobal(): LegacyGlobal {
  if (typeof window === 'undefined') return {}
  window.VEXLO ??= {}
  return window.VEXLO
}
