import type { PushMessage } from 'kits/session-native/nativeShell'
import type { BrowserContext, Page } from 'playwright-core'
import { deliverReadyEvent, installNativeShell } from '../../nativeShell'

/**
 * Stands in for the phone shell on every page of the context. Its key store answers late and outlives the web view's
 * data; the link that launched the app comes before the client's code and only once.
 */
export async function installPhoneShell(context: BrowserContext, bundleId: string, launchLink: string) {
  const keyStore = new Map<string, string>()
  await context.exposeFunction('nativeStore', async (action: 'get' | 'set' | 'delete', key: string, value: string) => {
    await new Promise((done) => setTimeout(done, 150))
    const answer = keyStore[action](key, value)
    return action === 'get' ? answer : undefined
  })
  await context.addInitScript(installNativeShell, { bundleId })
  await context.addInitScript(deliverReadyEvent)
  await context.addInitScript(() => {
    const on = (event: string, listener: unknown) =>
      void (event === 'notification' && Object.assign(window, { listener }))
    window.nativeShell!.push = { start: () => ({ on, setBadge() {} }) }
  })
  await context.addInitScript((link) => {
    // The page's name lasts as long as its tab: it tells the launch from a reload.
    if (window.name === 'launched') return
    window.name = 'launched'
    document.addEventListener('readystatechange', () => {
      if (document.readyState === 'interactive') window.handleOpenURL?.(link)
    })
  }, launchLink)
  return keyStore
}

/** Has the phone receive a message of the tenant while the app is in front. */
export const receivePush = (page: Page, message: string, content_url: string) =>
  page.evaluate((push) => (window as unknown as { listener: (push: PushMessage) => void }).listener(push), {
    message,
    additionalData: { content_url, foreground: true },
  })
