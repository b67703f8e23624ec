/*
 * Edits a stored task form by key presses, once in each color scheme, and compares the stored
 * fields at the end. Apart from the starting focus, which is set directly, controls are reached
 * and used with keys, so the steps have to follow the way the focus takes through the page. The
 * watch on the focus starts before the first key and is asked for its findings last, so it covers
 * the whole way in between.
 */
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { administratorOf, openAs } from '../member'
import { showIn, tabTo, watchFocus } from '../page'
import { test } from '../test'
import { drawWords } from '../writing'

test.for(['light', 'dark'] as const)(
  'by keyboard alone a form gets labels, another order and a new field: %s',
  async (colorScheme, { page, random, server: { tenant } }) => {
    const [label, added] = [drawWords(random), drawWords(random, 1)]
    const form = tenant.data.forms.find(({ type }) => type === 'task')!
    // Taken before the editing, because Save changes the fields of this same form.
    const before = form.fields.map(({ name }) => name)
    // Shift+Tab is for elements that lie before the current focus.
    const press = async (element: Locator, key?: 'Shift+Tab') => {
      await tabTo(page, element, key)
      await page.keyboard.press('Enter')
    }
    const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
    await showIn(page, tenant, colorScheme)
    await page.setViewportSize({ width: 1280, height: 560 })
    await openAs(page, tenant, administratorOf(tenant), '/forms')
    await page.getByPlaceholder('Search by name, type or id').focus()
    const unseen = await watchFocus(page)
    await page.keyboard.type('task')
    await press(button(`Edit: ${form.name}`))
    await press(page.getByRole('dialog').getByRole('button', { name: 'Confirm' }))

    // The third field: two presses of ArrowUp take it from place 3 over 2 to 1.
    const moved = before[2]!
    const card = page.getByRole('group', { name: moved, exact: true })
    await press(button(`Details of ${moved}`))
    await tabTo(page, card.getByRole('textbox').first())
    await page.keyboard.press('ControlOrMeta+A')
    await page.keyboard.type(label)
    const handle = card.locator('[data-drag-handle]')
    const placeholder = page.locator('[data-dnd-placeholder]')
    // Being attached is enough, as the announcement need not be visible.
    const expectSaid = (place: number) =>
      page.getByRole('status').getByText(`${moved}: place ${place}`, { exact: true }).waitFor({ state: 'attached' })
    await tabTo(page, handle, 'Shift+Tab')
    // The first round is called off with Escape, which puts the field back at place 3. Only so can
    // the second round make the same two steps up, and Space then drops the field at place 1.
    for (const end of ['Escape', 'Space']) {
      await page.keyboard.press('Space')
      await placeholder.waitFor()
      for (const key of ['ArrowUp', 'ArrowUp']) await page.keyboard.press(key)
      await expectSaid(1)
      // The focus has to stay on the handle during the move, or the key that ends it would go
      // elsewhere.
      expect(await handle.evaluate((element) => element === document.activeElement)).toBe(true)
      if (end === 'Space') await expectSound(page, page.getByRole('main'), `a field on its way, ${colorScheme}`)
      await page.keyboard.press(end)
      await expectSaid(end === 'Escape' ? 3 : 1)
      await placeholder.waitFor({ state: 'detached' })
      // The next round begins with Space on the handle, so the focus has to be there again.
      await handle.and(page.locator(':focus')).waitFor()
    }

    await press(button('Add a field'))
    await page.keyboard.press('Space') // from scratch
    await press(page.getByRole('combobox', { name: 'Select field type' }))
    await page.keyboard.type('Drop')
    await page.keyboard.press('Enter')
    await tabTo(page, page.getByRole('textbox', { name: /^Input name/ }))
    await page.keyboard.type(added)
    await page.keyboard.press('Enter')
    await press(button(`Details of ${added}`), 'Shift+Tab')
    await expectSound(page, page.getByRole('main'), `a new field, ${colorScheme}`)
    await press(button('Save'))
    await page.getByText('Form successfully updated').waitFor()
    // From a, b, c, d this expects c, a, b, d and then the added field: the cancelled move leaves
    // no trace, and what is new goes last.
    expect(form.fields.map(({ name }) => name)).toEqual([moved, ...before.filter((name) => name !== moved), added])
    expect(form.fields.find(({ name }) => name === moved)!.label.input).toBe(label)
    expect(await unseen()).toEqual([])
  },
)
