/*
 * Follows one focused row while buttons of the workbench change the list around it. Near the top
 * the row has to glide from its old place to the new one; further down it has to stay where it is,
 * without animation, and keep the focus. At the end the same page is switched to reduced motion,
 * where a change of style must apply at once.
 */
import { expect } from 'vitest'
import { test } from '../test'
import { openWorkbench } from '../workbench'

test('rows glide to their new places, and whoever has scrolled on stays where they are', async ({
  page,
  server: { tenant },
}) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' })
  await page.setViewportSize({ width: 1280, height: 600 })
  await openWorkbench(page, tenant, 'rows')
  const post = page.getByRole('button', { name: /Featured, and much discussed/ }).first()
  await post.focus()

  /** By how much a change moves the focused row, and from how far away it glides there. */
  const watch = (button: string, scrollTop: number) =>
    page.evaluate(
      async ([button, scrollTop]) => {
        const frame = () => new Promise((next) => requestAnimationFrame(next))
        const row = document.activeElement!.parentElement!
        const place = () => Math.round(row.getBoundingClientRect().top)
        document.querySelector('main')!.scrollTop = scrollTop
        // Two frames let the page respond to the scrolling before the place is measured.
        await frame()
        await frame()
        const before = place()
        ;[...document.querySelectorAll('button')].find(({ textContent }) => textContent === button)!.click()
        await Promise.resolve() // the list has been drawn anew
        const animations = row.getAnimations()
        // Without an animation there is no first keyframe, and start is undefined.
        const [start] = animations.map(({ effect }) => (effect as KeyframeEffect).getKeyframes()[0]!.translate)
        // While the row glides, its measured place lies between old and new, so the end is
        // awaited.
        await Promise.all(animations.map(({ finished }) => finished))
        await frame()
        return { moved: place() - before, start, hasFocus: row.contains(document.activeElement) }
      },
      [button, scrollTop] as const,
    )

  const { moved, start } = await watch('Publish a post', 0)
  expect(moved).toBeGreaterThan(50)
  // The glide starts at the old place: a row that moves down by 72 pixels begins at "0px -72px".
  expect(start).toBe(`0px -${moved}px`)

  expect(await watch('Publish a post', 400)).toEqual({ moved: 0, start: undefined, hasFocus: true })
  expect((await watch('Turn the order', 0)).hasFocus).toBe(true)

  await page.emulateMedia({ reducedMotion: 'reduce' })
  const atOnce = await page.evaluate(() => {
    const look = getComputedStyle(document.body)
    const before = look.opacity
    document.body.style.opacity = '0'
    // The computed style is live, so this reads the opacity after the change. A transition would
    // still be at its start and give 1.
    return [before, look.opacity]
  })
  expect(atOnce, 'no half of a change for who has asked for less motion').toEqual(['1', '0'])
})
