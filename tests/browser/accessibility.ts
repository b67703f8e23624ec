import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import type { Locator, Page } from 'playwright-core'
import { expect } from 'vitest'

const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8')

interface AxeNode {
  html: string
  failureSummary?: string
}
declare const window: Window & {
  axe: {
    run(root: Element, options: object): Promise<{ violations: { id: string; impact: string; nodes: AxeNode[] }[] }>
  }
}

/** What fades in or glides is neither readable nor in its place yet. */
export const settled = (page: Page) =>
  page.evaluate(async () => {
    const nextFrame = () => new Promise((done) => requestAnimationFrame(done))
    await nextFrame()
    await nextFrame()
    const ending = document.getAnimations().filter(({ effect }) => effect?.getTiming().iterations !== Infinity)
    // what is scrolled away may not be drawn any more: its animation never tells that it has finished
    const isMoving = ({ playState, effect }: Animation) =>
      playState === 'running' &&
      (effect as KeyframeEffect | null)?.target?.checkVisibility({ contentVisibilityAuto: true })
    while (ending.some(isMoving)) await nextFrame()
  })

/** What keeps people from using this part of the page, each as one line; minor findings are left out. */
export async function accessibilityFindings(page: Page, part: Locator = page.locator('body')) {
  await settled(page)
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe)
  return part.evaluate(async (root) => {
    // a part of a page needs no landmarks of its own
    const { violations } = await window.axe.run(root, {
      rules: { region: { enabled: false } },
      resultTypes: ['violations'],
    })
    return violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .flatMap(({ id, nodes }) =>
        nodes.map(({ html, failureSummary }) => `${id}: ${html.slice(0, 200)} ${failureSummary}`),
      )
  })
}

/** Elements of a part that stick out of the window, or that cut off their text without saying so. */
export const cutOff = (part: Locator) =>
  part.evaluate((root) => {
    /** Within a box that scrolls or clips, only the box itself can stick out. */
    const isInBox = (element: Element) => {
      for (let at = element.parentElement; at && element !== root && at !== root; at = at.parentElement)
        if (getComputedStyle(at).overflowX !== 'visible') return true
      return false
    }
    return [root, ...root.querySelectorAll('*')]
      .filter((element) => {
        const box = element.getBoundingClientRect()
        // what only screen readers get is a pixel large
        if (box.width <= 1 || box.height <= 1 || !element.checkVisibility({ visibilityProperty: true })) return false
        if (box.right > document.documentElement.clientWidth + 1 || box.left < -1) return !isInBox(element)
        const { overflowX, textOverflow } = getComputedStyle(element)
        return (
          !!element.textContent &&
          overflowX === 'hidden' &&
          textOverflow !== 'ellipsis' &&
          element.scrollWidth > element.clientWidth + 1
        )
      })
      .map((element) => element.outerHTML.slice(0, 200))
  })

/** Nothing serious keeps anybody from using this part of the page, and all of it is in view. */
export async function expectSound(page: Page, part: Locator, message: string) {
  expect.soft(await accessibilityFindings(page, part), message).toEqual([])
  expect.soft(await cutOff(part), `${message}: cut off`).toEqual([])
}
