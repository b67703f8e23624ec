/*
 * Takes one member through opening a post, its editor, its readers, a like, a comment and that
 * comment's editor by key presses alone, in a window 390 pixels wide, once in light and once in
 * dark. Several stops are also handed to the accessibility check. The post in the tenant's data is
 * prepared before each pass and read again at its end, to see that the like and the answer
 * arrived.
 */
import type { Locator } from 'playwright-core'
import { commentAs } from 'tests/commentAs'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { conversationOf } from '../conversation'
import { drawTitles, feedOf, listOf } from '../feed'
import { openAs } from '../member'
import { showIn, tabTo } from '../page'
import { test } from '../test'
import { drawWords } from '../writing'

test('a post is read, liked and answered on a phone and by keyboard alone, in light and dark', async ({
  page,
  random,
  server: { tenant },
}) => {
  drawTitles(tenant, random)
  const [ada, ben] = tenant.data.members
  const [title] = (await feedOf(tenant, ada!, 1)) as [string]
  const post = tenant.data.posts.find(({ content }) => content.title === title)!
  const article = page.getByRole('article').first()
  const button = (name: string | RegExp, part = article) =>
    part.getByRole('button', { name, exact: true, disabled: false })
  const { comment, editor, thread } = conversationOf(page)
  // Tabs to the element, backwards with Shift+Tab, and presses Enter there, so a control that
  // takes no focus or doesn't answer to Enter fails the test.
  const press = async (element: Locator, key?: 'Shift+Tab') => {
    await tabTo(page, element, key)
    await page.keyboard.press('Enter')
  }
  await page.setViewportSize({ width: 390, height: 800 })

  for (const colorScheme of ['light', 'dark'] as const) {
    const [asked, answer] = [drawWords(random), drawWords(random)]
    // Both passes use the same post. Without this reset, the like from the light pass would still
    // be there in the dark one.
    Object.assign(post, { comments: [], likedBy: [] })
    await commentAs(tenant, ben!.id, post.id, asked)
    await showIn(page, tenant, colorScheme)
    await openAs(page, tenant, ada!)

    const row = listOf(page).row(title).getByRole('button').first()
    await press(row)
    await press(button('Edit'))
    await editor.waitFor()
    await expectSound(page, article, `post that is edited, ${colorScheme}`)
    await press(button('View post'), 'Shift+Tab')

    await press(button(/^Views/))
    const readers = page.getByRole('dialog', { name: 'Views' })
    await readers.getByText(ada!.displayName).waitFor()
    await expectSound(page, readers, `readers, ${colorScheme}`)
    await page.keyboard.press('Escape')
    await press(button('Like'))
    await button('Likes 1').waitFor()

    await press(button(/^Comment: /, comment(asked)))
    await page.keyboard.type(answer)
    await editor.filter({ hasText: answer }).waitFor()
    await press(button('Reply', thread))
    await editor.waitFor({ state: 'detached' })
    await press(button('More', comment(answer)))
    // Enter goes to whatever has the focus, so the press has to wait until the menu has moved it
    // to this item.
    await page.getByRole('menuitem', { name: 'Edit comment' }).and(page.locator(':focus')).waitFor()
    await page.keyboard.press('Enter')
    await editor.filter({ hasText: answer }).waitFor()
    await expectSound(page, page.locator('main'), `comment that is edited, ${colorScheme}`)
    await press(button('Cancel', thread))
    await editor.waitFor({ state: 'detached' })

    await page.goBack()
    await expect.poll(() => row.evaluate((each) => each === document.activeElement)).toBe(true)
    expect(post.likedBy).toEqual([ada!.id])
    expect(post.comments.at(-1)!.content.body).toContain(answer)
  }
})
