/*
 * Drags the last card of a form to the top with the mouse, then discards the change and checks
 * that the cards return in motion. The order is read from the text of the drag handles, and the
 * motion from the transitions that the browser reports.
 */
import { expect } from 'vitest'
import { settled } from '../accessibility'
import { openAs } from '../member'
import { test } from '../test'

test('an open card is dragged to the top, and the way back has all cards glide to their places', async ({
  page,
  server: { tenant },
}) => {
  const form = tenant.data.forms.find(({ type }) => type === 'task')!
  const stored = form.fields.map(({ name }) => name)
  const last = stored.at(-1)!
  await page.setViewportSize({ width: 1280, height: 1000 })
  await page.emulateMedia({ reducedMotion: 'no-preference' })
  await openAs(page, tenant, tenant.data.members[0]!, `/forms/${form.id}`)
  const heads = page.locator('[data-drag-handle]')
  // A handle's text starts with the field's name, so names with a space in them would be cut off.
  const names = async () => (await heads.allInnerTexts()).map((head) => head.split(' ')[0])
  await page.getByRole('button', { name: `Details of ${last}` }).click()
  // Positions are measured below, so the card has to have finished opening.
  await settled(page)

  await heads.last().hover()
  await page.mouse.down()
  const { x, y } = (await heads.first().boundingBox())!
  await page.mouse.move(x + 20, y + 5, { steps: 10 })
  // The order changes during the drag already, before the button is let go.
  await expect.poll(async () => (await names())[0]).toBe(last)
  await page.mouse.up()
  const moved = [last, ...stored.slice(0, -1)]
  await expect.poll(names).toEqual(moved)

  // Transitions left over from the drop would otherwise be counted as part of the way back.
  await settled(page)
  await page.evaluate(() => {
    const gliding = new Set<string>()
    // The set is kept on window, so that a later evaluate can read it.
    Object.assign(window, { gliding })
    addEventListener('transitionrun', ({ target }) => gliding.add((target as Element).id))
  })
  await page.getByRole('button', { name: 'Discard changes' }).click()
  await expect.poll(names).toEqual(stored)
  const gliding = () => page.evaluate(() => [...(window as unknown as { gliding: Set<string> }).gliding])
  // Taking the first card back to the end shifts every other card up by one, so each has a reason
  // to glide. Other elements may have moved too, hence arrayContaining.
  await expect.poll(gliding).toEqual(expect.arrayContaining(form.fields.map(({ id }) => `field-${id}`)))
})
