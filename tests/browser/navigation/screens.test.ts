/*
 * Opens a list of screens in four combinations of width and colours, and looks at each for
 * accessibility and for controls that lie under something else. An entry of screens brings the
 * page to its place and returns a locator that appears when it is ready. lookAround goes through
 * them in order on a page of its own, so the four rounds can run at once; the tenant's data is
 * changed before they start.
 */
import type { Locator, Page } from 'playwright-core'
import { createTenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { CREW_CHAT } from '../chatting'
import { conversationOf } from '../conversation'
import { openElsewhere } from '../member'
import { follow } from '../page'
import { test } from '../test'

/** Controls in full view that can't be pressed, since something else lies over them. */
const covered = (part: Locator) =>
  part.evaluate(async (root) => {
    const controls = [...root.querySelectorAll('button, a, input, textarea, [role=button], [contenteditable=true]')]
    // The observer's first call reports the controls together, with the share of each that is in
    // view. With no control at all it wouldn't call, so the part needs at least one.
    const entries = await new Promise<IntersectionObserverEntry[]>((done) => {
      const observer = new IntersectionObserver(done)
      for (const control of controls) observer.observe(control)
    })
    return entries.flatMap(({ target, intersectionRatio, boundingClientRect: { left, right, top, bottom } }) => {
      const { pointerEvents, clipPath } = getComputedStyle(target)
      const isPressed = intersectionRatio > 0.99 && pointerEvents !== 'none' && clipPath === 'none'
      if (!isPressed || !target.checkVisibility({ visibilityProperty: true, opacityProperty: true })) return []
      const hit = document.elementFromPoint((left + right) / 2, (top + bottom) / 2)
      // A hit inside the control or around it counts as reaching it; something else at its centre,
      // such as a bar lying over a button, yields the start of the control's markup.
      return !hit || target.contains(hit) || hit.contains(target) ? [] : target.outerHTML.slice(0, 200)
    })
  })

const EMPTY_ROOM = 990

/** How to get to each screen, and what is there then. */
const screens: Record<string, (page: Page) => Promise<Locator>> = {
  async feed(page) {
    return page.locator('.row-title').first()
  },
  async post(page) {
    await follow(page, '/posts/1')
    return conversationOf(page).composer
  },
  async comment(page) {
    // Opens no address of its own: it goes on from the post that the entry before has opened, so
    // the order matters.
    const { composer, editor } = conversationOf(page)
    await composer.click()
    return editor.and(page.locator(':focus'))
  },
  async 'profile over a post'(page) {
    await follow(page, '/posts/1')
    await page.getByRole('article').getByRole('button', { name: 'Ben Okafor' }).first().click()
    return page.getByRole('dialog').getByRole('heading', { name: 'Organisation' })
  },
  async chat(page) {
    await follow(page, CREW_CHAT)
    return page.locator('.chat-message').last()
  },
  async 'empty room'(page) {
    await follow(page, `/rooms/${EMPTY_ROOM}`)
    return page.getByText('No posts yet')
  },
  async calendar(page) {
    await follow(page, '/calendar')
    return page.getByRole('button', { name: 'Today', exact: true })
  },
  async 'new room'(page) {
    const menu = page.getByRole('button', { name: 'Menu', exact: true })
    // Where the page has no such button, the count is 0 and the click is left out.
    if (await menu.count()) await menu.click()
    await page.getByRole('button', { name: 'Create a room: Rooms' }).click()
    return page.getByRole('dialog', { name: 'Create a room' }).getByRole('radio').first()
  },
}

test('in the sample tenant, all can be read and pressed, narrow and wide, in light and in dark colours', async ({
  browser,
  server: { tenant },
}) => {
  const { data } = tenant
  const sample = createTenant().data
  data.themeSettings = sample.themeSettings
  data.appSettings.theme_color_a = sample.appSettings.theme_color_a
  data.rooms.push({ ...structuredClone(data.rooms[0]!), id: EMPTY_ROOM, name: 'Night watch' })

  async function lookAround(width: number, colorScheme: 'light' | 'dark') {
    const page = await openElsewhere(browser, tenant, data.members[1]!, '/', {
      viewport: { width, height: 900 },
      colorScheme,
      reducedMotion: 'reduce',
    })
    for (const [name, open] of Object.entries(screens)) {
      await (await open(page)).waitFor()
      await page.waitForLoadState('networkidle') // what comes late must be sound, too
      const place = `${name}, ${width} px, ${colorScheme}`
      // A dialog comes after body in the document, so last() picks it if one is open, and the
      // whole page otherwise.
      const part = page.getByRole('dialog').or(page.locator('body')).last()
      await expectSound(page, part, place)
      // Soft, so that a covered control doesn't end the round and the remaining screens are still
      // looked at.
      expect.soft(await covered(part), `${place}: covered`).toEqual([])
    }
  }
  await Promise.all([
    lookAround(390, 'light'),
    lookAround(390, 'dark'),
    lookAround(1440, 'light'),
    lookAround(1440, 'dark'),
  ])
})
