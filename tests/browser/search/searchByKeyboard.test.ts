/*
 * Takes a search from the quick dialog to an opened post and back, by keyboard on a narrow screen,
 * once in light and once in dark. On the way each screen is checked for accessibility, and a watch
 * on the focus collects the places where it couldn't be seen. The posts are published once, before
 * the loop, and serve both rounds.
 */
import type { Locator } from 'playwright-core'
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { listOf } from '../feed'
import { openAs } from '../member'
import { showIn, tabTo, watchFocus } from '../page'
import { test } from '../test'
import { drawWords } from '../writing'

test('a search is begun, narrowed and read on a phone and by keyboard alone, in light and dark', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { keyboard } = page
  const [ada, ben, chiara] = tenant.data.members
  const word = drawWords(random, 1)
  // Places 0 to 15 alternate between two authors: odd ones are Ben's, even ones Chiara's, eight
  // each. The full stop ends the number, so that a search for “1.” after the word doesn't match
  // place 10.
  for (let place = 0; place < 16; place++)
    await publishPost(tenant, { userId: place % 2 ? ben!.id : chiara!.id, title: `${word} ${place}.` })

  const press = async (element: Locator, key?: 'Shift+Tab' | 'ArrowRight') => {
    await tabTo(page, element, key)
    await keyboard.press('Enter')
  }
  const tab = (name: string) => page.getByRole('tab', { name })
  const article = page.getByRole('article')
  const { row, titles } = listOf(page)
  const found = async () => (await titles()).length
  await page.setViewportSize({ width: 390, height: 800 })

  for (const colorScheme of ['light', 'dark'] as const) {
    const expectAllSound = (part: Locator, name: string) => expectSound(page, part, `${name}, ${colorScheme}`)
    await showIn(page, tenant, colorScheme)
    await openAs(page, tenant, ada!)
    const unseen = await watchFocus(page)

    await press(page.getByRole('banner').getByRole('button', { name: 'Search' }))
    const dialog = page.getByRole('dialog')
    // The field must have the focus by itself, as the typing that follows goes wherever the focus
    // is.
    await dialog.getByRole('textbox').and(page.locator(':focus')).waitFor()
    await keyboard.type(word)
    await dialog.getByText(`${word} 0.`).waitFor()
    await expectAllSound(dialog, 'quick search')
    await press(dialog.getByRole('button', { name: 'Open advanced search' }), 'Shift+Tab')
    await expect.poll(found).toBe(16)

    await page.getByRole('search').getByRole('textbox').and(page.locator(':focus')).waitFor()
    await tabTo(page, tab('Results'))
    // The arrow leads from one tab to the other, and further down the same arrow leads back, so
    // the tabs have to go round.
    await press(tab('Filters'), 'ArrowRight')
    await tabTo(page, page.getByRole('switch', { name: 'More filters' }))
    await keyboard.press('Space')
    await tabTo(page, page.getByRole('combobox', { name: 'Written by' }))
    await keyboard.type(ben!.displayName)
    await page.getByRole('option', { name: ben!.displayName }).waitFor()
    await keyboard.press('ArrowDown')
    await keyboard.press('Enter')
    await expectAllSound(page.getByRole('main'), 'filters')
    await tabTo(page, tab('Filters'), 'Shift+Tab')
    await press(tab('Results'), 'ArrowRight')
    // Of the sixteen, Ben wrote places 1, 3, 5 and so on to 15, which makes eight.
    await expect.poll(found).toBe(8)
    await expectAllSound(page.getByRole('main'), 'results')

    const hit = row(`${word} 1.`)
    await tabTo(page, hit.getByRole('button').first())
    // The place is noted before the post is opened. Coming back must return both the focus and the
    // list's scroll position, or the hit would lie elsewhere.
    const place = await hit.boundingBox()
    await keyboard.press('Enter')
    await article.getByRole('heading', { name: `${word} 1.` }).waitFor()
    await page.goBack()
    await hit.locator(':focus').waitFor()
    await expect.poll(() => hit.boundingBox()).toEqual(place) // the list slides in
    // Read at the end of each round, so that it covers all the steps taken in this colour scheme.
    expect(await unseen()).toEqual([])
  }
})
