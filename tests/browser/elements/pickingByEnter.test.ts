/*
 * Types names into the field for members and presses Enter without waiting for the answers, at two
 * window sizes and three delays. A full name must be picked by that one Enter, while a beginning
 * that several members share just highlights the first of them and needs a second Enter. The
 * field's description lists who is picked, in order, and is compared with a list that the test
 * extends as it goes.
 */
import { expect } from 'vitest'
import { test } from '../test'
import { openWorkbench } from '../workbench'

const DESK = { width: 1280, height: 800 }
const PHONE = { width: 390, height: 800 }

test.for([
  ['at a desk, with answers after 60 ms', DESK, 60],
  ['at a desk, with answers after a second', DESK, 1000],
  ['on a phone', PHONE, 300],
] as const)(
  'who types full names picks each by one Enter, but nobody of several by it: %s',
  async ([, size, delay], { page, server: { tenant } }) => {
    const picked = ['Marit Solberg', 'Jonas Weidlich', 'Aiko Tanabe']
    for (const [place, name] of picked.entries()) tenant.data.members[place]!.displayName = name
    // Read after the renaming, so that it holds the names as the search will find them.
    const several = tenant.data.members.map(({ displayName }) => displayName).filter((name) => name.startsWith('Bao '))
    tenant.reply('SearchWithPagination', { delay })
    await page.setViewportSize(size)
    await openWorkbench(page, tenant, 'autocomplete')

    const place = size === PHONE ? page.getByRole('dialog') : page.getByRole('main')
    const field = place.getByRole('combobox', { name: 'Members' })
    const { keyboard } = page
    const expectPicked = () => expect.poll(() => field.getAttribute('aria-description')).toBe(picked.join(', '))
    /** What a screen reader says of the list. */
    const highlighted = () =>
      field.evaluate((each) => document.getElementById(each.getAttribute('aria-activedescendant') || '-')?.textContent)

    // On a phone the click opens a dialog with a field of its own, so the next line waits until
    // the field in the right place has the focus.
    await page.getByRole('combobox', { name: 'Members' }).click({ force: true })
    await field.and(page.locator(':focus')).waitFor()
    for (const [at, name] of picked.entries()) {
      await keyboard.type(name)
      await keyboard.press('Enter')
      await expect.poll(() => field.getAttribute('aria-description')).toBe(picked.slice(0, at + 1).join(', '))
    }
    await keyboard.type('bao')
    await keyboard.press('Enter')
    await expect.poll(highlighted).toBe(several[0])
    // The first Enter must not have picked anybody.
    await expectPicked()
    await keyboard.press('Enter')
    picked.push(several[0]!)
    await expectPicked()

    await keyboard.type('bao')
    // The first of them is picked already and no longer offered, so the highlight starts at the
    // second, and one step down leads to the third.
    await expect.poll(highlighted).toBe(several[1])
    await keyboard.press('ArrowDown')
    await keyboard.press('Enter')
    picked.push(several[2]!)
    await expectPicked()
  },
)
