import type { Locator, Page } from 'playwright-core'
import { commentAs } from 'tests/commentAs'
import { expect } from 'vitest'
import { conversationOf } from '../conversation'
import { drawMember, openAs } from '../member'
import { holdAnswer, watchQuestions } from '../page'
import { test } from '../test'
import { drawWords, writingOf } from '../writing'
import { endHidden } from './endHidden'

interface Edit {
  path: string
  open: (page: Page) => Promise<unknown>
  field: (page: Page) => Locator
  /** What the notice calls the form, unless it opens by itself. */
  form?: string | RegExp
  /** The member is at another screen first, and follows the notice. */
  comesFrom?: string
}

const textbox = (name: string) => (page: Page) => page.getByRole('textbox', { name, exact: true }).first()
const press = (name: string) => (page: Page) => page.getByRole('button', { name, exact: true }).first().click()
const textOf = (field: Locator) => field.evaluate((e: HTMLElement & { value?: string }) => e.value ?? e.textContent)

test('what stood half changed in a page that a phone has ended is there again, unless its member had agreed to lose it', {
  timeout: 180_000,
}, async ({ page: first, random, server: { tenant } }) => {
  const member = drawMember(tenant, random, { id: 1 })
  const said = drawWords(random)
  await commentAs(tenant, member.id, 51, said)
  const profile = { path: `/rooms/1/members/${member.id}`, open: press('Edit'), field: textbox('Last name') }
  const edits: Edit[] = [
    {
      path: '/posts/51',
      async open(page) {
        await conversationOf(page).comment(said).getByRole('button', { name: 'More' }).click()
        await page.getByRole('menuitem', { name: 'Edit comment' }).click()
      },
      field: (page) => conversationOf(page).editor,
      form: /: Comments$/,
      comesFrom: '/notifications',
    },
    { path: '/badges', open: press('New badge'), field: textbox('Name'), form: 'New badge' },
    profile,
  ]
  let page = first
  for (const { path, open, field, form, comesFrom } of edits) {
    const words = drawWords(random, 2)
    await openAs(page, tenant, member, path)
    await open(page)
    await field(page).press('ControlOrMeta+A')
    await page.keyboard.type(words)
    page = await endHidden(page)
    await page.goto(comesFrom ?? path)
    const notice = page.locator('.toast-container').getByRole('link', { name: form })
    if (comesFrom) await notice.click()
    else if (form) {
      await notice.waitFor()
      await open(page)
    }
    await expect.poll(() => textOf(field(page)), { message: path }).toBe(words)
  }

  const asked = watchQuestions(page)
  await profile.field(page).press('End')
  await page.reload()
  expect(asked).toEqual(['beforeunload'])
  await profile.open(page)
  await expect.poll(() => textOf(profile.field(page))).toBe(member.lastName)

  // the server has the new post, and the page never heard of that
  const heading = drawWords(random)
  const titles = () => tenant.data.posts.flatMap(({ content: { title } }) => (title?.startsWith(heading) ? title : []))
  const { begin, title } = writingOf(page)
  await page.goto('/')
  await begin('Lost and found')
  await holdAnswer(page, 'CreatePostDraft')
  await title.fill(heading)
  await expect.poll(titles).toEqual([heading])
  await title.press('End')
  await page.keyboard.type('!')
  page = await endHidden(page)
  await page.goto('/')
  await expect.poll(() => textOf(writingOf(page).title)).toBe(`${heading}!`)
  await expect.poll(titles).toEqual([`${heading}!`])
})
