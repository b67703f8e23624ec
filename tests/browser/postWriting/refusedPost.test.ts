/*
 * Publishes a post against three kinds of trouble in turn: a refusal that names a field, a
 * connection dropped without an answer, and a request that arrives while its answer is lost. The
 * same editor stays open throughout, so each attempt sends the post of the one before.
 */
import { expect } from 'vitest'
import { openAs } from '../member'
import { expectProblems, test } from '../test'
import { drawWords, writingOf } from '../writing'

test('who can not publish is led to the field that the server refuses, or told that it did not work', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const [ada] = tenant.data.members
  await openAs(page, tenant, ada!)
  const { begin, title, field, drawer, press, status, expectClosed } = writingOf(page)
  await begin('Dockyard', 'Inspections')
  const heading = drawWords(random)
  await title.fill(heading)
  for (const input of [field('Approved by'), field('Ship')]) await input.fill(drawWords(random))
  const reason = drawWords(random)
  // Refuses once, and with `fields` names the input that must get the focus and show the reason.
  tenant.reply('PublishPost', { status: 422, error: 'Refused', fields: { ship: reason }, times: 1 })
  await press('Publish')
  const message = drawer.getByText(reason)
  await message.waitFor()
  await expectProblems(problems, /Refused/, /a status of 422/, /status code 422/)
  expect(await field('Ship').evaluate((input) => input === document.activeElement)).toBe(true)
  const isInView = () =>
    message.evaluate((element) => {
      // Asks which element is on top just inside the message's corner. It is false if the message
      // is scrolled out of view or covered by something else.
      const { left, top } = element.getBoundingClientRect()
      return element.contains(document.elementFromPoint(left + 1, top + 1))
    })
  await expect.poll(isInView).toBe(true)

  const mend = tenant.reply('PublishPost', { drop: true })
  await press('Publish')
  await page.getByRole('alert').getByText('Error publishing post.').waitFor()
  await expectProblems(problems, /ERR_EMPTY_RESPONSE/, /Failed to fetch/)
  mend()

  // it arrives, but no answer does, and the line is down for a while
  let isDown = false
  await page.route('**/graphql*', async (route) => {
    if (!isDown && !route.request().postData()?.includes('PublishPost')) return route.continue()
    // The server carries out the publishing before its answer is thrown away. Once `isDown` is
    // set, requests are aborted without being sent.
    if (!isDown) await route.fetch()
    isDown = true
    await route.abort()
  })
  await press('Publish')
  const doubt = page.getByRole('alert').getByText('it isn’t clear yet whether this has arrived')
  await doubt.waitFor()
  await status.getByText('Not clear yet').waitFor()
  await press('Close')
  await page.unroute('**/graphql*')
  await expectClosed()
  await page.getByRole('article').getByText(heading).waitFor()
  await doubt.waitFor({ state: 'detached' })
  // The post went through at the first attempt, so clearing up the doubt must not publish it a
  // second time.
  expect(tenant.data.posts.filter(({ content }) => content.title === heading)).toHaveLength(1)
  await expectProblems(problems, /ERR_FAILED/, /Failed to fetch/)
})
