/*
 * Walks an administrator through the manager of custom plugins by keyboard, once in a narrow light
 * window and once in a wide dark one. A plugin is made in a dialog, given an audience in its card
 * and deleted; then the tiles of another plugin are put in a new order. After saving and closing,
 * the test waits for the focus to land where the next step begins, because the tabbing goes on
 * from there. Results are read from the tenant's own plugin objects, and what watchFocus has
 * gathered on the way must be empty at the end.
 */
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound, settled } from '../accessibility'
import { administratorOf, openAs } from '../member'
import { showIn, tabTo, watchFocus } from '../page'
import { test } from '../test'
import { drawWords } from '../writing'

test.for([
  ['light', 390],
  ['dark', 1280],
] as const)(
  'by keyboard alone plugins are made, changed and deleted: %s, %i px',
  async ([colorScheme, width], { page, random, server: { tenant } }) => {
    const { plugins } = tenant.data
    const [name, text] = [drawWords(random, 2), drawWords(random)]
    // The element is reached from wherever the focus is, so these calls depend on their order.
    // What lies before the focus needs Shift+Tab.
    const press = async (element: Locator, key?: 'Shift+Tab') => {
      await tabTo(page, element, key)
      await page.keyboard.press('Enter')
    }
    await showIn(page, tenant, colorScheme)
    await page.setViewportSize({ width, height: 560 })
    await openAs(page, tenant, administratorOf(tenant), '/plugin-manager/custom')
    const list = page.getByRole('tabpanel')
    const search = list.getByRole('textbox', { name: 'Search' })
    // The search stays filled in while the plugin is made. Its type, SearchBlurb, matches, so the
    // new card shows in the filtered list.
    await search.fill('searchb')
    await search.press('Tab')
    const unseen = await watchFocus(page)

    await press(list.getByRole('button', { name: 'New plugin' }))
    const dialog = page.getByRole('dialog', { name: 'New plugin' })
    await press(dialog.getByRole('combobox', { name: 'Type of plugin' }))
    await page.keyboard.type('SearchB')
    await page.keyboard.press('Enter')
    await tabTo(page, dialog.getByRole('textbox', { name: 'Custom label' }))
    await page.keyboard.type(name)
    // With a label typed in, Escape asks before it closes. Cancel leads back to the dialog, and
    // the label checked below shows that nothing was lost.
    await page.keyboard.press('Escape')
    const question = page.getByRole('dialog', { name: 'Unsaved Content' })
    await press(question.getByRole('button', { name: 'Cancel' }))
    await question.waitFor({ state: 'detached' })
    await tabTo(page, dialog.locator('[contenteditable=true]'))
    await page.keyboard.type(text)
    await expectSound(page, dialog, `a new plugin, ${colorScheme}`)
    await press(dialog.getByRole('button', { name: 'Create plugin' }))
    await dialog.waitFor({ state: 'detached' })
    // The later checks of acl and deleted read this same object, so they rely on the server
    // changing it in place.
    const made = plugins.at(-1)!
    expect(made).toMatchObject({ type: 'SearchBlurb', label: name, options: { html: expect.stringContaining(text) } })

    const card = list.getByRole('group', { name })
    await card.and(page.locator(':focus')).waitFor()
    await press(card.getByRole('button', { name: /^Edit/ }))
    const audience = card.getByRole('switch', { name: 'Show security settings' })
    const cancel = card.getByRole('button', { name: 'Cancel' })
    await settled(page)
    const [begin, end] = [await audience.boundingBox(), await cancel.boundingBox()]
    // The whole form has to fit: its first switch ends above the Cancel button, and that button
    // ends above 560, the height the window was given. One at 510 that is 36 high ends at 546 and
    // passes.
    expect(begin!.y + begin!.height, 'the form begins above its buttons').toBeLessThan(end!.y)
    expect(end!.y + end!.height, 'and these are in view').toBeLessThan(560)
    await tabTo(page, audience)
    await page.keyboard.press('Space')
    await press(card.getByRole('combobox', { name: 'Who can see this plugin' }))
    await page.keyboard.type('Team')
    await page.keyboard.press('Enter')
    await expectSound(page, list, `the manager, ${colorScheme}`)
    await press(card.getByRole('button', { name: 'Save' }))
    const edit = card.getByRole('button', { name: /^Edit/ })
    await edit.and(page.locator(':focus')).waitFor()
    expect(made.acl).toMatchObject({ security: 'teamAdmin' })

    // Saving has put the focus on the Edit button, and Delete is looked for backwards from there.
    await press(card.getByRole('button', { name: /^Delete/ }), 'Shift+Tab')
    await press(page.getByRole('dialog').getByRole('button', { name: 'Delete' }))
    await page.getByRole('dialog').waitFor({ state: 'detached' }) // it hides the cards from who looks for their roles
    await card.waitFor({ state: 'detached' })
    expect(made.deleted).toBe(true)
    await list.getByRole('group').and(page.locator(':focus')).waitFor() // the next one, not the top of the list

    const tiles = plugins.find(({ type }) => type === 'HomeFeedApps')!
    // Taken before the move, to compare with afterwards. Stored options [a, b, c, …] have to
    // become [c, b, x, y], where x and y may be anything but null or undefined.
    const [, ofBridge, second] = tiles.options as unknown as object[]
    await tabTo(page, search, 'Shift+Tab')
    await page.keyboard.press('Control+A')
    await page.keyboard.type('feedapps')
    const tilesCard = list.getByRole('group', { name: tiles.label, exact: true })
    await press(tilesCard.getByRole('button', { name: /^Edit/ }))
    await tabTo(page, tilesCard.locator('[aria-roledescription=draggable]').first())
    // Space picks the first tile up, the arrow moves it one place, and the second Space drops it.
    for (const key of ['Space', 'ArrowRight', 'Space']) await page.keyboard.press(key)
    await expectSound(page, tilesCard, `apps being sorted, ${colorScheme}`)
    await press(tilesCard.getByRole('button', { name: 'Save' }))
    await expect.poll(() => tiles.options).toEqual([second, ofBridge, expect.anything(), expect.anything()])
    expect(await unseen()).toEqual([])
  },
)
