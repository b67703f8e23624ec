/*
 * Drives the menu editor, the branding page and the languages page with keys alone, once in each
 * colour scheme. Saved changes are checked in the tenant's data, which the test holds directly,
 * and each of the three screens is searched for accessibility findings. The three parts run in one
 * page, one after the other, so a dialog or message left open by one would stand in the way of the
 * next. A watch on the focus runs from the first key to the last, and its result is read at the
 * very end.
 */
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { accessibilityFindings } from '../accessibility'
import { openAs } from '../member'
import { follow, showIn, tabTo, watchFocus } from '../page'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

// a page takes the colour scheme once, when it loads
test.for(['light', 'dark'] as const)(
  'by keyboard alone the menu, the shades of the tenant and a phrase are changed, %s',
  async (colorScheme, { page, problems, random, server: { tenant } }) => {
    const { data } = tenant
    const { menu } = data
    const [name, former, text] = [drawWords(random, 2), drawWords(random, 2), drawWords(random)]
    const formerId = 'former-section'
    // A copy of an existing section under its own id, without children, gives the test something
    // to delete that no other entry hangs on. It has to be in both the items and the order before
    // the page is opened.
    menu.menuItems[formerId] = { ...menu.menuItems.fleetSection!, id: formerId, value: former, children: [] }
    menu.order.push(formerId)
    // A grey drawn from 80 to DF, so there are always two hex digits to repeat: a draw of 0.5
    // gives 48 + 128 = 176, which is b0 and becomes #B0B0B0. Capitals matter, since the stored
    // settings are searched for this very text.
    const shade = `#${Math.floor(random() * 0x60 + 0x80)
      .toString(16)
      .repeat(3)
      .toUpperCase()}`
    const main = page.getByRole('main')
    const dialog = page.getByRole('dialog')
    const press = async (element: Locator) => {
      await tabTo(page, element)
      await page.keyboard.press('Enter')
    }
    const button = (label: string, within: Locator = main) => within.getByRole('button', { name: label, exact: true })
    // The options must be on screen before the name is typed, or the keys would come before there
    // is a list to search. Typing moves to the option, and Enter takes it.
    const choose = async (list: Locator, option: string) => {
      await press(list)
      await page.getByRole('option', { name: option }).first().waitFor()
      await page.keyboard.type(option)
      await page.keyboard.press('Enter')
    }
    // A soft expectation notes the findings and lets the test go on, so one run reports on every
    // screen.
    const check = async (part: Locator, what: string) =>
      expect.soft(await accessibilityFindings(page, part), what).toEqual([])
    await showIn(page, tenant, colorScheme)
    await openAs(page, tenant, data.members[0]!, '/menuEditor')
    await button('New category').waitFor()
    // Begins once the editor is there and before the first key. The function it returns is called
    // after the last step and has to give an empty list.
    const unseen = await watchFocus(page)

    await press(button('New category'))
    await tabTo(page, dialog.getByRole('textbox', { name: 'Name' }))
    await page.keyboard.type(name)
    await check(dialog, 'a category')
    await page.keyboard.press('Enter')
    await dialog.waitFor({ state: 'detached' })
    await press(button(`Edit: ${name}`))
    await choose(dialog.getByRole('combobox', { name: /^Parent/ }), 'Services')
    await press(button('Save', dialog))
    await dialog.waitFor({ state: 'detached' })
    // The search field lies before the edit button in the tab order, hence the way back with
    // Shift+Tab.
    await tabTo(page, main.getByPlaceholder('Find entries'), 'Shift+Tab')
    await page.keyboard.type(former)
    await button('Show All').waitFor()
    await press(button(`Edit: ${former}`))
    await press(button('Delete', dialog))
    await dialog.waitFor({ state: 'detached' })
    await check(main, 'the menu editor')
    await press(button('Save Changes'))
    await press(button('Confirm', dialog))
    await page.getByText('The menu has been saved for everybody.').waitFor()
    // The id of the new category isn't known beforehand, so it is found by its drawn name. Its
    // place under the parent and the loss of the former section are read after the confirmation,
    // when both have been stored.
    const created = Object.values(menu.menuItems).find(({ value }) => value === name)!
    expect(menu.menuItems.servicesSection!.children).toContain(created.id)
    expect(menu.menuItems).not.toHaveProperty(formerId)

    await follow(page, '/branding')
    await main.getByRole('combobox', { name: 'Neutral colors' }).waitFor()
    await check(main, 'a palette')
    await choose(main.getByRole('combobox', { name: 'Neutral colors' }), 'custom')
    await tabTo(page, main.getByRole('textbox', { name: '300', exact: true }))
    // Selects the value that is there, so that the typed shade replaces it instead of being added
    // to it.
    await page.keyboard.press('ControlOrMeta+A')
    await page.keyboard.type(shade)
    await check(main, 'the look')
    await press(button('Save'))
    await expect.poll(() => JSON.stringify(data.themeSettings)).toContain(shade)
    await page.getByText(/^Theme settings successfully set/).waitFor()

    await follow(page, '/languages')
    await tabTo(page, main.getByRole('textbox', { name: 'Find phrases' }))
    await page.keyboard.type('no_bookmarks')
    // The locator is resolved at each use, so it may be written down before the filter has left
    // the row of this phrase.
    const cells = main.getByRole('row', { name: /^no_bookmarks / }).getByRole('gridcell')
    await tabTo(page, main.getByRole('columnheader', { name: 'Key' }))
    // From the column header one step down enters the rows; the arrow to the right then goes on to
    // the third cell, which holds the text. Typing there starts the change and Enter stores it.
    await page.keyboard.press('ArrowDown')
    await tabTo(page, cells.nth(2), 'ArrowRight')
    await page.keyboard.type(text)
    await page.keyboard.press('Enter')
    await expect.poll(() => data.settings.languages[0]!.languageMap.no_bookmarks).toBe(text)
    await check(main, 'the phrases')
    await expectProblems(problems, /appRouter.navigate/)
    expect(await unseen()).toEqual([])
  },
)
