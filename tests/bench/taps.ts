import type { Browser, Locator, Page } from 'playwright-core'
import { CREW_CHAT } from '../browser/chatting'
import { rememberMember } from '../browser/member'
import type { Server } from './measuring'

/** Elements that a selector finds, at least so many. */
type Parts = Record<string, number>

interface Tap {
  name: string
  path?: string
  /** Brings up what is tapped, in a page at rest. */
  before?: (page: Page, isPhone: boolean) => Promise<unknown>
  act: (page: Page, isPhone: boolean) => Promise<unknown>
  /** One of them is there with the first answer, and not before. */
  effect: string
  /** All of them fill the window once what was asked for is there. Without them, the effect is all. */
  whole?: Parts
  isOnPhoneOnly?: boolean
}

/** As many rows as a window holds. */
const ROWS = 5
const postText = '[data-details-start] ~ * article .fr-view'

const touch = (element: Locator, isPhone: boolean) => (isPhone ? element.tap() : element.click())
const press = (role: 'button' | 'tab' | 'link', name: string | RegExp) => (page: Page, isPhone: boolean) =>
  touch(page.getByRole(role, { name, exact: typeof name === 'string' }).first(), isPhone)
const pressFirst = (selector: string) => (page: Page, isPhone: boolean) =>
  touch(page.locator(selector).first(), isPhone)
const openPost = pressFirst('[role=tabpanel] [data-rows] > *')
const openMenu = async (page: Page, isPhone: boolean) => isPhone && press('button', 'Menu')(page, isPhone)

const taps: Tap[] = [
  {
    name: 'the tab "Notifications"',
    act: press('tab', 'Notifications'),
    effect: '[role=tab][aria-selected=true][id$="-tab-1"]',
    whole: { '[role=tabpanel][id$="-panel-1"] [data-rows] > *': ROWS },
  },
  {
    name: 'the tab "Home"',
    path: '/notifications',
    act: press('tab', 'Home'),
    effect: '[role=tab][aria-selected=true][id$="-tab-0"]',
    whole: { '[role=tabpanel][id$="-panel-0"] [data-rows] > *': ROWS },
  },
  {
    name: 'a post in the feed',
    act: openPost,
    effect: `[data-state=selected]`,
    whole: { [postText]: 1 },
  },
  {
    name: 'the way back from a post',
    isOnPhoneOnly: true,
    before: openPost,
    act: press('button', 'Back to the list'),
    effect: ':not([inert]) > * [role=tabpanel]',
    whole: { '[role=tabpanel] [data-rows] > *': ROWS },
  },
  {
    name: 'the menu',
    isOnPhoneOnly: true,
    act: press('button', 'Menu'),
    effect: '[role=dialog][aria-label=Menu]:not([inert])',
    whole: { '[aria-label=Menu] a': 8 },
  },
  {
    name: 'a room in the menu',
    before: openMenu,
    act: press('link', /Crew lounge/),
    effect: '[role=dialog][aria-label=Menu][inert], [aria-label=Menu] [aria-current][href$="/rooms/4"]',
    whole: { '[role=tabpanel] [data-rows] > *': ROWS },
  },
  {
    name: 'a chat in the menu',
    before: openMenu,
    act: pressFirst(`[aria-label=Menu] a[href$="${CREW_CHAT}"]`),
    effect: `[role=dialog][aria-label=Menu][inert], [aria-label=Menu] [aria-current][href$="${CREW_CHAT}"]`,
    whole: { '.chat-message': ROWS },
  },
  {
    name: '"Search"',
    act: press('button', 'Search'),
    effect: '[role=dialog]:not([aria-label=Menu])',
    whole: { '[role=dialog] input': 1 },
  },
  {
    name: 'the profile menu',
    act: pressFirst('header [aria-haspopup=menu]'),
    effect: '[role=menu]',
    whole: { '[role=menuitem]': 3 },
  },
  {
    name: '"Like"',
    path: '/posts/100',
    act: press('button', 'Like'),
    effect: 'article [aria-pressed=true]',
  },
  {
    name: 'the first letter of a comment',
    path: '/posts/100',
    before: (page) => page.getByRole('textbox', { name: /^Type your comment/ }).click(),
    act: (page) => page.keyboard.press('x'),
    effect: '[contenteditable] p:not(:has(br))',
  },
  {
    name: 'a day in the calendar',
    path: '/calendar',
    act: press('tab', 'Day'),
    effect: '[role=tab][aria-selected=true][id$="-tab-2"]',
    whole: { '.calendar-agenda-day, .calendar-no-events': 1 },
  },
]

/** How long a page is watched after a tap, in ms. */
const WATCHED = 2000

interface Times {
  shown: number
  whole: number
  work: number
}

/** Notes from the next tap or key on when its effect and all that it asks for are drawn, and the longest piece of work. */
const watchTap = (page: Page, { effect, whole = {} }: Tap) =>
  page.evaluate(
    ({ effect, whole }) => {
      const times = { start: 0, shown: 0, whole: 0, work: 0 }
      Object.assign(window, { times })
      new PerformanceObserver((list) => {
        for (const { startTime, duration } of list.getEntries())
          if (times.start && startTime + duration > times.start && startTime < times.start + 2000)
            times.work = Math.max(times.work, duration)
      }).observe({ type: 'longtask' })
      const note = (part: 'shown' | 'whole') =>
        requestAnimationFrame(() => {
          const { port1, port2 } = new MessageChannel()
          port1.onmessage = () => (times[part] ||= performance.now() - times.start) // after the frame that is being drawn
          port2.postMessage(null)
        })
      // Looking at each frame would cost the page a third of its time.
      const look = () => {
        if (!times.start || !document.querySelector(effect)) return
        if (!times.shown) note('shown')
        if (Object.entries(whole).some(([part, count]) => document.querySelectorAll(part).length < count)) return
        note('whole')
        changes.disconnect()
      }
      const changes = new MutationObserver(look)
      changes.observe(document, { subtree: true, childList: true, attributes: true, characterData: true })
      const begin = ({ timeStamp }: Event) => {
        times.start ||= timeStamp
      }
      for (const type of ['pointerup', 'keydown']) addEventListener(type, begin, { capture: true })
    },
    { effect, whole },
  )

async function measureTap(browser: Browser, { tenant, url }: Server, tap: Tap, isPhone: boolean): Promise<Times> {
  const size = isPhone ? { width: 390, height: 844 } : { width: 1440, height: 900 }
  const context = await browser.newContext({ viewport: size, hasTouch: isPhone, isMobile: isPhone })
  const page = await context.newPage()
  await rememberMember(page, tenant, tenant.data.members[0]!)
  for (const post of tenant.data.posts) post.likedBy = [] // as before each round
  await page.goto(url + (tap.path ?? '/'))
  await page.waitForLoadState('networkidle')
  await tap.before?.(page, isPhone)
  await page.waitForTimeout(1500)
  const processor = await context.newCDPSession(page)
  await processor.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  await page.waitForTimeout(500)
  await watchTap(page, tap)
  await tap.act(page, isPhone)
  await page.waitForTimeout(WATCHED) // to ask the page meanwhile would cost it a tenth of a second
  await page.waitForFunction('times.whole')
  const times = await page.evaluate<Times>('times')
  await context.close()
  return times
}

const middle = (numbers: number[]) => Math.round(numbers.sort((a, b) => a - b)[numbers.length >> 1]!)

/** Prints for each tap, with the processor four times slower, the middle one of five rounds. */
export async function measureTaps(browser: Browser, server: Server, wanted: string, rounds = 5) {
  for (const isPhone of [true, false])
    for (const tap of taps) {
      const name = `after a tap on ${tap.name}, ${isPhone ? 'on a phone' : 'in a wide window'}`
      if ((tap.isOnPhoneOnly && !isPhone) || !name.includes(wanted)) continue
      const all: Times[] = []
      for (let round = 0; round < rounds; round++) all.push(await measureTap(browser, server, tap, isPhone))
      const of = (part: keyof Times) => middle(all.map((times) => times[part]))
      const [shown, whole, work] = [of('shown'), of('whole'), of('work')]
      const isGood = shown <= 300 && work <= 200
      console.log(
        `${isGood ? 'good' : 'SLOW'} ${String(shown).padStart(5)} of 300 ms, whole after ${whole}, longest work ${work} of 200: ${name}`,
      )
    }
}
