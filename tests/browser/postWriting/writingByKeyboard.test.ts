/*
 * Writes and publishes a post twice in a window as small as a phone's with its keyboard open,
 * first in light and then in dark colours. Both passes go through one function, which fills in the
 * form by Tab, typing and Enter and checks the accessibility of the drawer before publishing. It
 * returns the words it drew, and another member then looks for those of the second pass in the
 * last post stored.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { openAs } from '../member'
import { showIn, tabTo } from '../page'
import { test } from '../test'
import { drawWords, readElsewhere, writingOf } from '../writing'

test('a post with a file is written and published on a phone and by keyboard alone, in light and dark', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  const [ada, ben] = tenant.data.members
  const { drawer, title, text, uploads, expectClosed } = writingOf(page)
  const height = 450 // what a phone's keyboard leaves
  await page.setViewportSize({ width: 390, height })

  async function publish(colorScheme: 'light' | 'dark') {
    const [heading, words, name] = [drawWords(random), drawWords(random), `${drawWords(random, 1)}.pdf`]
    const pick = async (label: string, option: string) => {
      await tabTo(page, drawer.getByRole('combobox', { name: label }))
      // Typing filters the list. The option must be there before ArrowDown, or Enter would have
      // nothing to choose.
      await page.keyboard.type(option)
      await page.getByRole('option', { name: option }).waitFor()
      await page.keyboard.press('ArrowDown')
      await page.keyboard.press('Enter')
    }
    // Registered before the button that opens the chooser is pressed, and for one chooser only, so
    // each pass hands over its own file.
    page.once('filechooser', (chooser) =>
      chooser.setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.from(name) }),
    )
    await tabTo(page, page.getByRole('button', { name: 'New post' }))
    await page.keyboard.press('Enter')
    await pick('Room', 'Crew lounge')
    await pick('Folder', 'Noticeboard')
    await tabTo(page, title)
    await page.keyboard.type(heading)
    await tabTo(page, text)
    await page.keyboard.type(words)
    // Measured with the text filled in: the button must end above the lower edge of the window at
    // 450 px, without any scrolling by the test.
    const end = await drawer.getByRole('button', { name: 'Publish', exact: true }).boundingBox()
    expect(end!.y + end!.height).toBeLessThan(height)
    await tabTo(page, drawer.getByRole('button', { name: 'Click to select' }))
    await page.keyboard.press('Enter')
    await drawer.getByTitle(name).waitFor()
    // The file's name can show while it is still being sent, so the check of the drawer waits
    // until no upload is left.
    await expect.poll(() => uploads.count()).toBe(0)
    await expectSound(page, drawer, colorScheme)
    await tabTo(page, drawer.getByRole('button', { name: 'Publish', exact: true }))
    await page.keyboard.press('Enter')
    await expectClosed()
    await page.getByRole('article').getByRole('heading', { name: heading }).waitFor()
    return [heading, words, name]
  }

  await showIn(page, tenant, 'light')
  await openAs(page, tenant, ada!)
  await publish('light')
  await showIn(page, tenant, 'dark')
  // Loads the page again, so the second pass starts from a fresh start page in dark colours.
  await page.goto('/')
  const written = await publish('dark')

  const post = await readElsewhere(browser, tenant, ben!, tenant.data.posts.at(-1)!.id)
  for (const piece of written) await post.getByText(piece).waitFor()
})
