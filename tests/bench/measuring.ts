import type { Page } from 'playwright-core'
import type { Form } from 'tenant/src/data/forms'
import type { listen } from 'tenant/src/listen'
import { rememberMember } from '../browser/member'

export const paragraph = (words: number, seed: number) =>
  Array.from(
    { length: words },
    (_, at) => ['harbour', 'crew', 'tide', 'engine', 'watch', 'bridge'][(at * seed) % 6],
  ).join(' ')

export type Server = Awaited<ReturnType<typeof listen>>
export interface Measure {
  name: string
  limit: number
  unit?: string
  run: (page: Page, server: Server) => Promise<number>
}

export async function signIn(page: Page, { url, tenant }: Server) {
  const { username, password } = tenant.data.members[0]!
  await page.goto(url)
  await page.locator('input[name=username]').fill(username)
  await page.locator('input[type=password]').fill(password)
  await page.keyboard.press('Enter')
  await page.getByRole('banner').locator('[aria-haspopup=menu]').waitFor()
}

/** Notes the gaps between frames from now on; what comes back tells the longest. */
export async function watchFrames(page: Page) {
  const gaps = await page.evaluateHandle(() => {
    const gaps = { longest: 0 }
    let last = performance.now()
    const note = (now: number) => {
      gaps.longest = Math.max(gaps.longest, now - last)
      last = now
      requestAnimationFrame(note)
    }
    requestAnimationFrame(note)
    return gaps
  })
  return () => gaps.evaluate(({ longest }) => longest)
}

/** What home shows at first: so many elements of each kind. */
const home = { 'nav a': 1, '[role=tabpanel] [data-rows] > *': 25 }

/**
 * Opens home for a member who has signed in before, in a browser that has nothing of the client yet: when these parts have
 * been drawn, in ms, and what it has cost until the page is at rest.
 */
export async function openHome(
  page: Page,
  { url, tenant }: Server,
  slowdown = 1,
  parts: Record<string, number> = home,
) {
  await rememberMember(page, tenant, tenant.data.members[0]!)
  const processor = await page.context().newCDPSession(page)
  await processor.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  let requests = 0
  page.on('request', () => requests++)
  await page.addInitScript((parts) => {
    const opening = { shown: 0, longTasks: 0 }
    Object.assign(window, { opening })
    new PerformanceObserver((list) => (opening.longTasks += list.getEntries().length)).observe({ type: 'longtask' })
    const look = () => {
      if (parts.some(([part, count]) => document.querySelectorAll(part).length < count)) requestAnimationFrame(look)
      else setTimeout(() => (opening.shown = performance.now())) // after this frame has been drawn
    }
    requestAnimationFrame(look)
  }, Object.entries(parts))
  await page.goto(url)
  await page.waitForFunction('opening.shown')
  await page.waitForTimeout(1000 * slowdown)
  return { ...(await page.evaluate<{ shown: number; longTasks: number }>('opening')), requests }
}

/** Opens home with a page that an administrator has composed: when it stands beside the rows, in ms. */
export async function openComposedHome(page: Page, server: Server, slowdown?: number) {
  const composed = server.tenant.data.plugins.find(({ type }) => type === 'HomePage')!
  composed.active = true
  const parts = { ...home, 'iframe[title=HomeScreen]': 2, 'section[aria-labelledby] [data-rows] > *': 3 }
  const { shown } = await openHome(page, server, slowdown, parts)
  composed.active = false
  return shown
}

export const FIELDS = 40

/** Gives a form so many fields; the new ones are called "field_1" and so on. */
export function lengthen({ fields }: Form, count = FIELDS) {
  const [field] = fields
  for (let at = 1; fields.length < count; at++) {
    const name = `field_${at}`
    fields.push({ ...field!, id: 90_000 + at, name, type: 'input', label: { input: name, post: name } })
  }
}

/** Notes how long frames are held from now on; what comes back tells the longest. The browser reports none below 50 ms. */
export async function watchHeldFrames(page: Page) {
  const held = await page.evaluateHandle(() => {
    const held: number[] = []
    new PerformanceObserver((list) => held.push(...list.getEntries().map((frame) => frame.duration))).observe({
      type: 'long-animation-frame',
    })
    return held
  })
  return () => held.evaluate((held) => Math.max(0, ...held))
}

/**
 * Types words into the field that has the focus, each after the one before is gone. A search that waits for the end of
 * typing needs a pause after each, in ms.
 */
export async function typeAndErase(page: Page, pause = 0) {
  for (const word of ['harbour', '102', 'nothing']) {
    await page.keyboard.type(word, { delay: 60 })
    await page.waitForTimeout(pause)
    for (const _ of word) await page.keyboard.press('Backspace', { delay: 60 })
    await page.waitForTimeout(Math.max(pause, 500))
  }
}
