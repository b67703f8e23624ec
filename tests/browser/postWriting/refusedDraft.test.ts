/*
 * Lets the server refuse the saves of a draft with a drawn reason and tries to close the editor,
 * leave the page and sign out, each of which has to warn first. Then saves work again, and the
 * draft must catch up with the text.
 */
import { expect } from 'vitest'
import { openAs } from '../member'
import { signOut } from '../page'
import { expectProblems, test } from '../test'
import { asksToLeave } from '../unsent'
import { draftsOf, drawWords, writingOf } from '../writing'

test('while the server refuses a draft, its editor stays open and says so', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const [ada] = tenant.data.members
  const { replyToSaves, newest } = draftsOf(tenant)
  const reason = drawWords(random)
  const [heading, body] = [drawWords(random), drawWords(random)]
  await openAs(page, tenant, ada!)
  const { begin, close, question, title, text, expectClosed, status } = writingOf(page)
  const recover = replyToSaves({ error: reason })
  await begin('Lost and found')
  await title.fill(heading)
  await text.pressSequentially(body)
  await close('Keep draft')
  await question.getByText(`could not be saved: ${reason}`).waitFor()
  await question.getByRole('button', { name: 'Cancel' }).click()
  await status.getByText(`could not be saved: ${reason}`).waitFor()
  expect(await asksToLeave(page)).toBe(true)
  await signOut(page)
  const warning = page.getByRole('dialog').filter({ hasText: 'what you wrote last is lost' })
  await warning.getByRole('button', { name: 'Cancel' }).click()
  await expectProblems(problems, new RegExp(reason))
  await text.press('ControlOrMeta+End')
  await page.keyboard.type('!')
  recover()
  // The mark was typed while saves were still refused, so the save that succeeds must carry the
  // whole text.
  await expect.poll(newest).toEqual({ isDraft: true, title: heading, body: `<p>${body}!</p>` })
  await page.keyboard.type('!')
  await close('Keep draft')
  await expectClosed()
  // Read once without polling: the editor may close only after the second mark is saved.
  expect(newest().body).toBe(`<p>${body}!!</p>`)
})
