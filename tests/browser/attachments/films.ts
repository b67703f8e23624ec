import { isEqual } from 'es-toolkit'
import type { Page } from 'playwright-core'
import { expect } from 'vitest'

/** The film that somebody has started on a page. Buttons and subtitles are the browser's own, which locators don't find. */
export function playerOf(page: Page) {
  const video = page.locator('video')
  const openSession = page.context().newCDPSession(page)

  /** What lies over the film, as screen readers get it. */
  async function read() {
    const session = await openSession
    const { root } = await session.send('DOM.getDocument', { depth: 0 })
    const film = await session.send('DOM.querySelector', { nodeId: root.nodeId, selector: 'video' })
    const { nodes } = await session.send('Accessibility.queryAXTree', film)
    return nodes
      .filter(({ ignored }) => !ignored)
      .map(({ role, name, properties = [], backendDOMNodeId }) => ({
        role: `${role?.value}`,
        name: `${name?.value ?? ''}`,
        hasFocus: properties.some((each) => each.name === 'focused' && each.value.value),
        backendNodeId: backendDOMNodeId,
      }))
  }

  /** The middle of a button, or of an entry in a menu. */
  async function findPlace(wanted: RegExp) {
    const control = (await read()).find(({ role, name }) => /^(button|menuitem)/.test(role) && wanted.test(name))
    if (!control) return
    const { model } = await (await openSession).send('DOM.getBoxModel', control)
    const [left, top, right, , , bottom] = model.content as [number, number, number, number, number, number]
    return [(left + right) / 2, (top + bottom) / 2] as const
  }

  return {
    video,
    /** In seconds. */
    position: () => video.evaluate((film: HTMLVideoElement) => film.currentTime),
    /** The lines that can be read at this moment. */
    subtitles: async () => (await read()).filter(({ role }) => role === 'StaticText').map(({ name }) => name),
    /** The name of the button that has the focus, or of the entry in a menu. */
    focused: async () => (await read()).findLast(({ hasFocus }) => hasFocus)?.name,
    /** Clicks on a button, or on an entry in a menu, once it has come to rest. */
    async press(name: RegExp) {
      let place: Awaited<ReturnType<typeof findPlace>>
      const isAtRest = async () => {
        const before = place
        place = await findPlace(name)
        return !!place && isEqual(place, before)
      }
      await expect.poll(isAtRest, { message: `${name} of the player` }).toBe(true)
      await page.mouse.click(...place!)
    },
  }
}
