import type { BrowserContext } from 'playwright-core'
import type { NativeShell } from '../../kits/session-native/nativeShell'

/**
 * Stands in for the phone shell on every page of the context. Its key store answers late and outlives the web view's
 * data; the link that launched the app comes before the client's code and only once.
 */
export async function installPhoneShell(context: BrowserContext, bundleId: string, launchLink: string) {
  const keyStore = new Map<string, string>()
  await context.exposeFunction('askKeyStore', async (action: 'get' | 'set' | 'delete', key: string, value: string) => {
    await new Promise((done) => setTimeout(done, 150))
    const answer = keyStore[action](key, value)
    return action === 'get' ? answer : undefined
  })
  await context.addInitScript(
    ([bundleId, launchLink]) => {
      const ask = (...request: string[]) =>
        (window as unknown as { askKeyStore(...request: string[]): Promise<string | undefined> }).askKeyStore(
          ...request,
        )
      window.nativeShell = {
        build: { bundleId, version: '1.0.0', debug: false },
        device: { uuid: 'phone-1', platform: 'Android', osVersion: '15', model: 'Stand-in' },
        keyStore: {
          get: (key) => ask('get', key),
          set: async (key, value) => void (await ask('set', key, value)),
          remove: async (key) => void (await ask('delete', key)),
        },
      } satisfies NativeShell

      // Late listeners hear of the ready event too.
      let isReady = false
      const addListener = document.addEventListener.bind(document)
      document.addEventListener = (type: string, listener: EventListener) => {
        addListener(type, listener)
        if (type === 'deviceready' && isReady) setTimeout(() => listener(new Event(type)))
      }
      addEventListener('load', () => {
        isReady = true
        document.dispatchEvent(new Event('deviceready'))
      })

      // The page's name lasts as long as its tab: it tells the launch from a reload.
      if (window.name === 'launched') return
      window.name = 'launched'
      addListener('readystatechange', () => {
        if (document.readyState === 'interactive') window.handleOpenURL?.(launchLink)
      })
    },
    [bundleId, launchLink] as const,
  )
  return keyStore
}
