/*
 * Follows one post from draft to schedule, with a refusal on the way. The draft is saved first, so
 * that scheduling has to update it; that update is held back, then refused, and the author types
 * one more character and tries again. In the end the post must hold the last text, and no save may
 * come after it.
 */
import { expect } from 'vitest'
import { openAs } from './member'
import { expectProblems, test } from './test'
import { draftsOf, drawWords, writingOf } from './writing'

test('a scheduled post has its last word and keeps its time, and a refusal leaves its author at work', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const [ada] = tenant.data.members
  const { newest } = draftsOf(tenant)
  const [heading, body, reason] = [drawWords(random), drawWords(random), drawWords(random)]
  await openAs(page, tenant, ada!)
  const { begin, press, title, text, expectClosed } = writingOf(page)
  await begin('Lost and found')
  await title.fill(heading)
  await expect.poll(newest).toMatchObject({ isDraft: true, title: heading })

  const dialog = page.getByRole('dialog', { name: 'When should this post appear?' })
  const schedule = async () => {
    await press('Schedule')
    await page.getByRole('menuitem', { name: 'Schedule' }).click()
    await dialog.getByRole('button', { name: 'Tomorrow morning' }).click()
  }
  const underWay = page.getByText('Scheduling the post...')
  // Holding the answer keeps the progress message on screen long enough to be seen. The refusal
  // arrives when release is called.
  const release = tenant.hold('UpdatePostDraft', { error: reason })
  await text.pressSequentially(body)
  await schedule()
  await underWay.waitFor()
  release()
  await dialog.getByText(reason).waitFor()
  await underWay.waitFor({ state: 'detached' })
  await expectProblems(problems, new RegExp(reason))
  await dialog.getByRole('button', { name: 'Close' }).click()

  await text.click()
  // The caret goes to the end of the text, so that the exclamation mark follows the body, as the
  // comparison further down expects.
  await page.keyboard.press('ControlOrMeta+End')
  await page.keyboard.type('!')
  await schedule()
  await expectClosed()
  const saved = tenant.received('UpdatePostDraft').length
  await page.reload() // a save that still waited would have been sent
  await page.getByRole('article').getByText(body).waitFor()
  expect(tenant.received('UpdatePostDraft')).toHaveLength(saved)
  expect(newest()).toEqual({ isDraft: false, title: heading, body: `<p>${body}!</p>` })
  // The stored time is in seconds, while Date takes milliseconds. Hours are read in local time, so
  // “tomorrow morning” means eight o'clock where the test runs.
  const morning = new Date(1000 * tenant.data.posts.at(-1)!.scheduledTime!)
  expect([morning.getHours(), morning > new Date()]).toEqual([8, true])
})
