/*
 * Walks through a member's own profile with the keyboard alone, once for every look that the
 * helper sets up. It opens the tabs one after the other, checks the accessibility of their
 * content, then fills in and saves the form. The watch on the focus starts before the first key
 * and is asked at the end of the round, so it covers all steps between.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { openAs } from '../member'
import { tabTo, watchFocus } from '../page'
import { test } from '../test'
import { inEveryLook } from '../workbench'
import { drawWords } from '../writing'

test('by keyboard a member goes through all tabs of the own profile, and changes a name', async ({
  page,
  random,
  server: { tenant },
}) => {
  const ben = tenant.data.members[1]!
  const tab = (name: string) => page.getByRole('tab', { name, exact: true })
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  await openAs(page, tenant, ben, `/members/${ben.id}/profile`)

  await inEveryLook(page, tenant, async (place) => {
    const unseenFocus = await watchFocus(page)
    await tabTo(page, tab('Profile'))
    // Profile comes last because the Edit button pressed next belongs to it.
    for (const [name, content] of [
      ['Home feed', page.getByRole('switch', { name: 'Harbour news' })],
      ['Notification settings', page.getByRole('switch').nth(5)],
      ['Subscriptions', page.getByRole('button', { name: /^End subscription/ })],
      ['Account', button('Set a new password')],
      ['Profile', button('Edit')],
    ] as const) {
      await tabTo(page, tab(name), 'ArrowRight')
      await page.keyboard.press('Enter')
      await content.first().waitFor()
      await expectSound(page, page.locator('main'), `${name}, ${place}`)
    }

    const name = drawWords(random, 1)
    await tabTo(page, button('Edit'))
    await page.keyboard.press('Enter')
    const field = page.getByRole('textbox', { name: 'First name' })
    // The field must take the focus by itself: the keys that follow go to whatever has it.
    await expect.poll(() => field.evaluate((each) => each === document.activeElement)).toBe(true)
    // With the old name selected, typing replaces it instead of adding to it.
    await page.keyboard.press('ControlOrMeta+a')
    await page.keyboard.type(name)
    await page.locator('[role=textbox][contenteditable]').first().waitFor() // comes late, and must be sound, too
    await expectSound(page, page.locator('main'), `form, ${place}`)
    // whatever is filled in stays above the buttons, which stand over the end of the form
    for (const label of ['Last name', 'Job', 'Mobile', 'On board since']) {
      const next = page.getByRole('textbox', { name: label })
      await tabTo(page, next)
      const [box, buttons] = [await next.boundingBox(), await button('Save changes').boundingBox()]
      // A field at y 500 that is 40 high ends at 540, so the buttons have to begin below 540.
      expect(box!.y + box!.height, `${label}, ${place}`).toBeLessThan(buttons!.y)
    }
    await tabTo(page, button('Save changes'))
    await page.keyboard.press('Enter')
    await button('Edit').waitFor()
    expect(ben.firstName).toBe(name)
    // the pressed button has gone: the member reads on from the top of the profile
    const reading = page.locator('main :focus').filter({ has: button('Edit') })
    await reading.waitFor()
    expect(await unseenFocus(), place).toEqual([])
  })
})
