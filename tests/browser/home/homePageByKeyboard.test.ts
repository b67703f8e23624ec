/*
 * Composes a home page and aims a print button with keys alone, once light and narrow, once dark
 * and wide. The helpers press, edit and save rest on tabTo and start from wherever the focus was
 * left, so their order matters. What was saved is read from the plugins' options in the tenant's
 * data, and the print button is then looked for on a post of the chosen room. Accessibility is
 * checked at several stops, while watchFocus runs along from the start to the end.
 */
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { administratorOf, openAs } from '../member'
import { follow, showIn, tabTo, watchFocus } from '../page'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

const ofPosts = [
  ...['PostPrinter', 'PostLanguageTranslator', 'PostShareButton', 'SpecializedExtraAcknowledge'],
  ...['WhoViewedDownloader', 'SalesBoost', 'ShowApproval'],
]

test.for([
  ['light', 390],
  ['dark', 1280],
] as const)(
  'by keyboard alone a home page is composed, and a print button aimed: %s, %i px',
  async ([colorScheme, width], { page, problems, random, server: { tenant } }) => {
    const { plugins } = tenant.data
    const text = drawWords(random)
    for (const plugin of plugins) if (ofPosts.includes(plugin.type)) plugin.active = true
    const home = plugins.find(({ type }) => type === 'HomePage')!
    // Without any content at first, the saved page should hold just what is added here.
    Object.assign(home, { active: true, options: { isNewDesign: true, background: {} } })
    const printer = plugins.find(({ type }) => type === 'PostPrinter')!
    printer.options = {}
    await showIn(page, tenant, colorScheme)
    await page.setViewportSize({ width, height: 640 })
    await openAs(page, tenant, administratorOf(tenant), '/plugin-manager/custom')
    const list = page.getByRole('tabpanel')
    const search = list.getByRole('textbox', { name: 'Search' })
    // Pressing a key on the field focuses it first, which gives the keyboard its starting point
    // before the watch begins.
    await search.press('Tab')
    const unseen = await watchFocus(page)
    const press = async (element: Locator, key?: 'Shift+Tab') => {
      await tabTo(page, element, key)
      await page.keyboard.press('Enter')
    }
    // Goes backwards to the search field, so the focus must stand after it. Control+A lets the
    // typed name replace the previous search instead of adding to it.
    const edit = async ({ type, label }: (typeof plugins)[number]) => {
      await tabTo(page, search, 'Shift+Tab')
      await page.keyboard.press('Control+A')
      await page.keyboard.type(type)
      const card = list.getByRole('group', { name: label, exact: true })
      await press(card.getByRole('button', { name: /^Edit/ }))
      return card
    }
    const save = async (card: Locator) => {
      await press(card.getByRole('button', { name: 'Save' }))
      // Waits for the focus to be back on the card's Edit button, from where the next edit can
      // find its way to the search.
      await card.getByRole('button', { name: /^Edit/ }).and(page.locator(':focus')).waitFor()
    }

    const composed = await edit(home)
    for (const name of ['Site banner', 'Featured post', 'Rich text editor content']) {
      await press(composed.getByRole('button', { name: 'Add component' }))
      // Entries of the menu are reached with the arrow key, not with Tab.
      await tabTo(page, page.getByRole('menuitem', { name }), 'ArrowDown')
      await page.keyboard.press('Enter')
      await composed.getByRole('group', { name }).waitFor()
    }
    const written = composed.getByRole('group', { name: 'Rich text editor content' })
    await press(written.getByRole('button', { name: 'Edit', exact: true }), 'Shift+Tab')
    await tabTo(page, written.locator('[contenteditable=true]'))
    await page.keyboard.type(text)
    await expectSound(page, composed, `a text of the home page, ${colorScheme}`)
    await press(written.getByRole('button', { name: 'Done' }))
    await tabTo(page, written.locator('.drag-handle'), 'Shift+Tab')
    // Space lifts the text, the arrow moves it up by one and Space drops it: banner, featured
    // post, text becomes banner, text, featured post. With the banner removed, the text comes
    // first, as the saved content must show.
    for (const key of ['Space', 'ArrowUp', 'Space']) await page.keyboard.press(key)
    await press(composed.getByRole('button', { name: 'Remove: Site banner' }), 'Shift+Tab')
    await expectSound(page, composed, `the home page, ${colorScheme}`)
    await save(composed)
    expect(home.options).toMatchObject({
      content: [
        { type: 'richTextContent', props: { textContent: expect.stringContaining(text) } },
        { type: 'featuredPosts' },
      ],
    })

    const aimed = await edit(printer)
    await press(aimed.getByRole('combobox', { name: 'Which posts' }))
    await page.keyboard.type('Room')
    await page.keyboard.press('Enter')
    await tabTo(page, aimed.getByRole('textbox', { name: 'Room ID' }))
    await page.keyboard.type('72')
    await expectSound(page, aimed, `the print button's settings, ${colorScheme}`)
    await save(aimed)
    // toEqual allows no further options, and the room is kept as the text that was typed, not as a
    // number.
    expect(printer.options).toEqual({ type: 'roomId', roomId: '72' })

    await follow(page, '/rooms/72/posts/770')
    await expectProblems(problems, /appRouter.navigate/)
    // Found by its Print button, so the wait succeeds just when the button shows on a post here.
    const post = page.getByRole('article').filter({ has: page.getByRole('button', { name: 'Print' }) })
    for (const name of ['Acknowledge', 'Email to client', 'Preview']) await post.getByRole('button', { name }).waitFor()
    await expectSound(page, post, `a post with its plugins, ${colorScheme}`)
    expect(await unseen()).toEqual([])
  },
)
