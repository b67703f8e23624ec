// Tables and charts ask it whether there is a layout. It has to look before a test gives the page out for a phone.
import '@base-ui/utils/platform'
import { __unsafe_useEmotionCache as useEmotionCache } from '@emotion/react'
import { cleanup, configure, getConfig, renderHook } from '@testing-library/react'
import { forgetDeadSession } from 'kits/session-native/deadSession'
import { forgetWork } from 'kits/session-native/luggage'
import { forgetStay } from 'kits/session-native/stay'
import { afterAll, afterEach, vi } from 'vitest'
import { WebSocket } from 'ws'

// The page's own one throws here: its events are of another kind than those of Node.
globalThis.WebSocket = WebSocket as never

// The page has no layout, so there is never anything to report.
class SilentObserver {
  observe() {}
  unobserve() {}
  disconnect() {}
}
globalThis.ResizeObserver = SilentObserver
globalThis.IntersectionObserver = SilentObserver as never

// jsdom lays nothing out and has nothing to scroll.
Element.prototype.scrollIntoView ??= () => {}
Element.prototype.scrollTo ??= () => {}

// Its frames wait for an interval: one that begins while a test holds intervals up would never end, and no later frame come.
const { setTimeout, clearTimeout } = globalThis
globalThis.requestAnimationFrame = (draw) => Number(setTimeout(() => draw(performance.now()), 16))
globalThis.cancelAnimationFrame = clearTimeout

// Nor has it a layer above the page.
HTMLDialogElement.prototype.showModal ??= function () {
  this.open = true
}
HTMLDialogElement.prototype.close ??= function () {
  this.open = false
}

// It works an element's style out from all style sheets at each question, and a search by role asks about every element:
// most of a screen test's time. An answer holds until something in the page changes.
const { getComputedStyle } = window
let styles = new WeakMap<Element, CSSStyleDeclaration>()
const forgetStyles = () => {
  styles = new WeakMap()
}
const changes = new MutationObserver(forgetStyles)
changes.observe(document, { subtree: true, childList: true, attributes: true, characterData: true })
window.getComputedStyle = (element, pseudoElement) => {
  if (pseudoElement || !element.isConnected) return getComputedStyle(element, pseudoElement)
  if (changes.takeRecords().length) forgetStyles()
  const style = styles.get(element) ?? getComputedStyle(element)
  styles.set(element, style)
  return style
}

/** Where elements note which style sheets they have put into the page. */
const written = renderHook(useEmotionCache).result.current!

/** What asks before the page is left. Chats with unsent words do so as long as it lives, which is for many tests here. */
const askers: Parameters<typeof window.removeEventListener>[] = []
const { addEventListener } = window
window.addEventListener = (...args: Parameters<typeof addEventListener>) => {
  if (args[0] === 'beforeunload') askers.push(args)
  addEventListener.apply(window, args)
}

/** Some files bring their own. */
const localAddresses = { createObjectURL: URL.createObjectURL, revokeObjectURL: URL.revokeObjectURL }

// On a busy machine code that is fetched on first use may take longer than any wait: whoever waits in vain looks once more
// when it is there. The file before may have asked for strict drawing.
const { asyncWrapper } = getConfig()
configure({
  asyncUtilTimeout: 10_000,
  reactStrictMode: false,
  asyncWrapper: (wait) =>
    asyncWrapper(async () => {
      try {
        return await wait()
      } catch {
        await vi.dynamicImportSettled()
        return wait()
      }
    }),
})

// Test files share one page within a worker: each test leaves it as it found it.
afterEach(async () => {
  cleanup()
  for (const svg of document.querySelectorAll('body > svg')) svg.remove() // charts measure their texts there
  written.sheet.flush() // else a style would soon be worked out from thousands of them
  Object.assign(written, { inserted: {}, registered: {} })
  vi.useRealTimers()
  await new Promise((done) => setTimeout(done)) // a last answer would write into the next test's stores
  for (const asker of askers.splice(0)) window.removeEventListener(...asker)
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  forgetDeadSession()
  forgetWork()
  forgetStay()
  localStorage.clear()
  sessionStorage.clear()
  for (const cookie of document.cookie.split('; '))
    document.cookie = `${cookie.split('=')[0]}=; path=/; expires=Thu, 01 Jan 1970 00:00:01 GMT`
  delete window.nativeShell
  delete window.VEXLO?.appSettings
  history.replaceState(null, '', '/')
  document.body.hidden = false // as a page leaves it that was to be loaded anew
  // One that a test has left would take nothing along any more.
  window.dispatchEvent(new Event('pagehide'))
  window.dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }))
})

// They share its modules too: one that is still loading when a file ends would stay broken for the next.
afterAll(async () => {
  await vi.dynamicImportSettled()
  Object.assign(URL, localAddresses)
  // this file runs again for the next one
  changes.disconnect()
  configure({ asyncWrapper })
  Object.assign(window, { getComputedStyle, addEventListener })
}, 60_000)
