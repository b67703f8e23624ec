import type { Locator, Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import type { Look } from './look'

type Member = Tenant['data']['members'][number]

/** Sends the sign-in form, which must be on the screen or come to it. */
export async function sendSignIn(
  page: Page,
  look: Look,
  { username, password }: Pick<Member, 'username' | 'password'>,
) {
  await page.getByPlaceholder(look.phrases.login_msg_email_or_usr).fill(username)
  await page.getByPlaceholder(look.phrases.login_password).fill(password)
  await page.getByRole('button', { name: look.phrases.log_in }).click()
}

/** The button of the member's menu, on every signed-in screen. */
export const profileButton = (page: Page, { displayName }: Pick<Member, 'displayName'>) =>
  page.getByRole('banner').getByRole('button', { name: displayName, exact: true })

/** By the form: for tests of the way in. All others begin with `openAs`. */
export async function signIn(page: Page, look: Look, member: Member) {
  await sendSignIn(page, look, member)
  await profileButton(page, member).waitFor()
}

/** Whoever is signed in, and whatever they read: without a name, the row that signs out. */
export async function chooseInProfileMenu(page: Page, name?: string) {
  await page.getByRole('banner').locator('[aria-haspopup=menu]').click()
  await page.getByRole('menuitem', { name }).last().click()
}
export const signOut = (page: Page) => chooseInProfileMenu(page)

/** Has the page drawn light or dark, at rest, in a tenant's colour that reads well on it: a drawn one may be as pale. */
export async function showIn(page: Page, { data }: Tenant, colorScheme: 'light' | 'dark') {
  data.appSettings.theme_color_a = colorScheme === 'light' ? '#1F7A6C' : '#5FC2B0'
  await page.emulateMedia({ colorScheme, reducedMotion: 'reduce' })
}

/** Moves within the page, as a link would. */
export const follow = (page: Page, path: string) =>
  page.evaluate((to) => window.VEXLO!.appRouter!.navigate!(to, { trigger: true }), path)

/** As when somebody switches to another app or tab, or comes back. */
export const setHidden = (page: Page, isHidden: boolean) =>
  page.evaluate((hidden) => {
    Object.defineProperty(document, 'hidden', { value: hidden, configurable: true })
    Object.defineProperty(document, 'visibilityState', { value: hidden ? 'hidden' : 'visible', configurable: true })
    document.dispatchEvent(new Event('visibilitychange'))
  }, isHidden)

/** Has a page believe that so much time has passed, in ms. */
export const letPass = (page: Page, ms: number) =>
  page.evaluate((more) => {
    const start = Date.now() + more - performance.now()
    Date.now = () => start + performance.now()
  }, ms)

/** Has the server do such an operation at once, while its answer waits until the returned function is called. */
export async function holdAnswer(page: Page, name: string) {
  let release = () => {}
  const released = new Promise<void>((done) => {
    release = done
  })
  await page.route(`**/graphql?op=${name}`, async (route) => {
    const response = await route.fetch()
    await released
    await route.fulfill({ response })
  })
  return release
}

/** Has a page read again what it shows. */
export const askServer = (page: Page) =>
  page.evaluate(() => {
    // biome-ignore lint/suspicious/noExplicitAny: the client that the page shows to developers
    void (window as any).__APOLLO_CLIENT__.refetchObservableQueries().catch(() => {})
  })

/** Notes what the browser asks on the way out of a page, and leaves; who `staysFirst` does so with the second question. */
export function watchQuestions(page: Page, { staysFirst = false } = {}) {
  const asked: string[] = []
  page.on('dialog', (dialog) => {
    asked.push(dialog.type())
    void (staysFirst && asked.length === 1 ? dialog.dismiss() : dialog.accept())
  })
  return asked
}

/** Has the server forget a member's session, which their pages notice with the next request. They must go unasked. */
export async function endSession(tenant: Tenant, look: Look, { id }: Member, ...pages: Page[]) {
  const asked = pages.map((page) => watchQuestions(page))
  tenant.sessions.revoke(id)
  for (const page of pages) {
    await askServer(page).catch(() => {}) // it may have noticed by itself, and be on its way
    await page.getByRole('button', { name: look.phrases.log_in }).waitFor()
  }
  expect(asked.flat()).toEqual([])
}

/** Brightness from 0 to 255 of a CSS colour, weighed as the eye does. */
export function brightness(color: string) {
  const [red = 0, green = 0, blue = 0] = color.match(/[\d.]+/g)?.map(Number) ?? []
  return (299 * red + 587 * green + 114 * blue) / 1000
}

/** The colour that lies behind an element's text: its own, or that of the nearest ancestor that has one. */
export const backgroundOf = (element: Locator) =>
  element.evaluate((start) => {
    for (let at: Element | null = start; at; at = at.parentElement) {
      const { backgroundColor } = getComputedStyle(at)
      if (!/^rgba.*, 0\)$/.test(backgroundColor)) return backgroundColor
    }
    return 'rgb(255, 255, 255)'
  })
export const textColorOf = (element: Locator) => element.evaluate((start) => getComputedStyle(start).color)

/** Notes on the page that only a new load would wipe away. */
export async function watchReloads(page: Page) {
  await page.evaluate(() => Object.assign(window, { isSamePage: true }))
  return () => page.evaluate(() => !('isSamePage' in window))
}

/** Goes on by keyboard until the element has the focus. */
export async function tabTo(
  page: Page,
  element: Locator,
  key: 'Tab' | 'Shift+Tab' | 'ArrowDown' | 'ArrowRight' = 'Tab',
) {
  await element.waitFor()
  for (let presses = 0; !(await element.evaluate((each) => each === document.activeElement)); presses++) {
    expect(presses, `on the way to ${element}`).toBeLessThan(40)
    await page.keyboard.press(key)
  }
}

/**
 * Presses what stands below a long list. Its rows get their height when they are first seen, and move the button in that moment:
 * a press that comes sooner than a person's would miss it.
 */
export async function clickBelowRows(button: Locator) {
  await button.scrollIntoViewIfNeeded()
  await button.click()
}

/** Notes whatever gets the focus where nobody sees it. */
export async function watchFocus(page: Page) {
  await page.evaluate(() => {
    const unseen: string[] = []
    Object.assign(window, { unseen })
    addEventListener('focusin', async ({ target }) => {
      await null // whoever moved it there may still scroll
      const element = target as Element
      const { left, right, top, bottom } = element.getBoundingClientRect()
      const isInView = right > 0 && left < innerWidth && bottom > 0 && top < innerHeight
      const isSeen = isInView && element.checkVisibility({ visibilityProperty: true })
      // around a dialog stand two elements that lead the focus back into it
      if (!isSeen && !element.matches('[data-testid^=sentinel]')) unseen.push(element.outerHTML.slice(0, 200))
    })
  })
  return () => page.evaluate(() => (window as unknown as { unseen: string[] }).unseen)
}

/** Pulls a finger down over an element. */
export async function pullDown(page: Page, element: Locator) {
  const finger = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints })
  await finger.send('Emulation.setTouchEmulationEnabled', { enabled: true })
  await expect.poll(() => page.evaluate('matchMedia("(pointer: coarse)").matches')).toBe(true)
  const { x, y } = (await element.boundingBox())!
  await touch('touchStart', { x: x + 50, y: y + 50 })
  for (let way = 60; way <= 170; way += 10) await touch('touchMove', { x: x + 50, y: y + way })
  await touch('touchEnd')
}

/** Sets the clock of a page as in another place; once more, and its member has travelled. */
export async function travelWith(page: Page) {
  const session = await page.context().newCDPSession(page)
  return (timezoneId: string) => session.send('Emulation.setTimezoneOverride', { timezoneId })
}

/** Takes a page as far from the server as a phone at the quay, until the returned function is called. */
export async function slowDown(page: Page) {
  const line = await page.context().newCDPSession(page)
  const conditions = { offline: false, latency: 250, downloadThroughput: 100_000, uploadThroughput: 50_000 }
  await line.send('Network.emulateNetworkConditions', conditions)
  return () => line.detach()
}
