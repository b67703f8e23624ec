import type { HotUpdatePackage, InAppWindow, InAppWindowEvent, NativeShell } from '../kits/session-native/nativeShell'

export interface ShellOptions {
  bundleId?: string
  /** What the native store holds. */
  keys?: Record<string, string>
  /** How long the native store takes for each request, in ms. */
  delay?: number
  /** How the device recognises its owner, such as "face"; it doesn't without a value. */
  recognition?: string
  /** A newer release of the client's files. */
  update?: HotUpdatePackage
  /** The release that runs, unless it is the one that the shell was built with. */
  installed?: HotUpdatePackage
}

declare global {
  interface Window {
    /** A store outside the page, which outlives it: a browser test exposes one. */
    nativeStore?: (action: 'get' | 'set' | 'delete', key: string, value?: string) => Promise<string | undefined>
  }
}

/**
 * Puts a phone shell on the window that notes what it is asked. Plain code without imports, so that a browser test can
 * also send it into its page: `page.addInitScript(installNativeShell, options)`.
 */
export function installNativeShell({
  bundleId = 'com.brevanto.all',
  keys = {},
  delay = 0,
  recognition,
  update,
  installed,
}: ShellOptions = {}) {
  const requests: [service: string, ...values: unknown[]][] = []
  const note =
    (service: string) =>
    (...values: unknown[]): void => {
      requests.push([service, ...values])
    }

  // One request after the other, as the real store does it. Without a delay no clock is asked: a test's false clock may
  // never strike, and who waits for the answer is shared with the next test file.
  let last: Promise<unknown> = Promise.resolve()
  const inTurn = <Answer>(work: () => Answer): Promise<Answer> => {
    const answer = last
      .then(() => (delay ? new Promise((done) => setTimeout(done, delay)) : undefined))
      .then(() => (window.nativeShell === shell ? work() : undefined) as Answer)
    last = answer
    return answer
  }
  type WindowEvent = Parameters<InAppWindow['on']>
  const windowListeners: WindowEvent[] = []
  const inAppWindow: InAppWindow = {
    on: (...listener) => void windowListeners.push(listener),
    runScript: note('runScript'),
    close: note('closeWindow'),
  }
  /** Lets something happen in the window over the client. */
  const inWindow = (event: WindowEvent[0], detail: InAppWindowEvent = {}) => {
    for (const [name, listener] of windowListeners) if (name === event) listener(detail)
  }

  const outside = window.nativeStore
  /** Settles the device's newest check of its owner: with the reason where it fails. */
  let recognise: (failure?: string) => void = () => {}
  const shell = {
    build: { bundleId, version: '1.0.0', debug: true },
    device: { uuid: 'phone-1', platform: 'Android', osVersion: '15', model: 'Stand-in' },
    keyStore: {
      get: async (key) => (outside ? outside('get', key) : inTurn(() => keys[key])),
      set: async (key, value) => {
        await (outside
          ? outside('set', key, value)
          : inTurn(() => {
              keys[key] = value
            }))
      },
      remove: async (key) => {
        await (outside ? outside('delete', key) : inTurn(() => delete keys[key]))
      },
    },
    statusBar: {
      overlayWebView: note('overlayWebView'),
      setContent: note('setContent'),
      setBackground: note('setBackground'),
    },
    splashScreen: { show: note('showSplash'), hide: note('hideSplash') },
    orientation: { lock: async (orientation) => note('lock')(orientation) },
    browser: {
      open: (address, target, options) => {
        note('open')(address, target, options)
        return target === '_blank' ? inAppWindow : undefined
      },
    },
    hotUpdate: {
      notifyReady: note('notifyReady'),
      check: async () => update ?? null,
      getInstalled: async () => installed ?? null,
      sync: note('sync'),
      restart: note('restart'),
    },
    biometrics: recognition
      ? {
          kind: async () => recognition,
          verify: (reason) => {
            note('verify')(reason)
            return new Promise<void>((succeed, fail) => {
              recognise = (failure) => (failure ? fail(new Error(failure)) : succeed())
            })
          },
        }
      : undefined,
  } satisfies NativeShell
  window.nativeShell = shell
  return { shell: shell as NativeShell, keys, requests, inWindow, recognise: (failure?: string) => recognise(failure) }
}

/** The shell's ready event reaches every listener, however late it comes. For pages of their own: it stays in force. */
export function deliverReadyEvent() {
  const add = document.addEventListener.bind(document) as Document['addEventListener']
  document.addEventListener = (event: string, listener: EventListenerOrEventListenerObject, options?: unknown) => {
    if (event === 'deviceready' && typeof listener === 'function') setTimeout(() => listener(new Event(event)), 50)
    else add(event, listener, options as AddEventListenerOptions)
  }
}
