/*
 * Plays two ways in which publishing fails: the server names a field, or the connection is dropped
 * without an answer. After the first the focus and the message must lead to the field, after the
 * second an alert is enough. The form keeps its content throughout, so the last press publishes
 * without anything being filled in again.
 */
import { expect } from 'vitest'
import { openAs } from './member'
import { expectProblems, test } from './test'
import { drawWords, writingOf } from './writing'

test('who can not publish is led to the field that the server refuses, or told that it did not work', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const [ada] = tenant.data.members
  await openAs(page, tenant, ada!)
  const { begin, title, field, drawer, press, expectClosed } = writingOf(page)
  await begin('Dockyard', 'Inspections')
  for (const input of [title, field('Approved by'), field('Ship')]) await input.fill(drawWords(random))
  const reason = drawWords(random)
  // Holds for one request only, whereas the dropped connection below lasts until mend is called.
  tenant.reply('PublishPost', { error: 'Refused', fields: { ship: reason }, times: 1 })
  await press('Publish')
  const message = drawer.getByText(reason)
  await message.waitFor()
  await expectProblems(problems, /Refused/)
  expect(await field('Ship').evaluate((input) => input === document.activeElement)).toBe(true)
  const isInView = () =>
    message.evaluate((element) => {
      // Asks what lies one pixel inside the corner of the message: for a corner at 100, 40 that is
      // the point 101, 41. If the message is covered or scrolled out of view, another element or
      // null comes back, and contains gives false.
      const { left, top } = element.getBoundingClientRect()
      return element.contains(document.elementFromPoint(left + 1, top + 1))
    })
  await expect.poll(isInView).toBe(true)

  const mend = tenant.reply('PublishPost', { drop: true })
  await press('Publish')
  await page.getByRole('alert').getByText('Error publishing post.').waitFor()
  await expectProblems(problems, /ERR_EMPTY_RESPONSE/, /Failed to fetch/)
  mend()
  await press('Publish')
  await expectClosed()
})
