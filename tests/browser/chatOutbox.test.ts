/*
 * Follows one author's messages through a refusal, a visit to another chat and a lost connection,
 * and compares the order of rows on the author's page with that on a second member's. Three sends
 * are held open together, and the refused one has to sink below the others and stay there until it
 * is retried. A fourth message then reaches the server while its author hears nothing of it, and
 * must still end up there once. `expectOrder` makes these comparisons on both pages.
 */
import { expect } from 'vitest'
import { CREW_CHAT, chatOf } from './chatting'
import { drawMember, openAs, openElsewhere } from './member'
import { expectProblems, forgiveProblems, test } from './test'
import { drawWords } from './writing'

test('a message that fails waits for its author, and each that arrives is there once', async ({
  browser,
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const draw = () => drawWords(random, 2)
  const [first, second, third, lost, refusal] = [draw(), draw(), draw(), draw(), draw()]
  const texts = [first, second, third, lost]
  await openAs(page, tenant, drawMember(tenant, random, { id: 1 }), CREW_CHAT)
  const bensPage = await openElsewhere(browser, tenant, drawMember(tenant, random, { id: 2 }), CREW_CHAT)
  const own = chatOf(page)
  const bens = chatOf(bensPage)
  // Looks for all four texts whatever is expected, so one that appears too early or twice fails as
  // well.
  const expectOrder = async (chat: typeof own, ...expected: string[]) =>
    expect.poll(() => chat.order(...texts)).toEqual(expected)
  const retry = page.getByRole('button', { name: 'Retry' })

  const answers: (() => void)[] = []
  for (const text of [first, second, third]) {
    // The hold is placed before the message is written, and the loop goes on only when the request
    // has come in. That ties each answer to its own message: the second gets the error.
    answers.push(tenant.hold('SendChatMessage', text === second ? { error: refusal } : {}))
    await own.write(text)
    await expect.poll(() => tenant.received('SendChatMessage').length).toBe(answers.length)
  }
  await expectOrder(own, first, second, third)
  for (const answer of answers) answer()
  await expectOrder(own, first, third, second)
  await own.rows.last().getByRole('button', { name: 'Retry' }).waitFor()
  await expectProblems(problems, new RegExp(refusal))

  await page.getByRole('link', { name: 'Crew dinner' }).click()
  await page.getByText('No messages yet').waitFor()
  // Fakes the event with which a browser wakes a frozen page, here while another chat than that of
  // the failed message is open.
  await page.evaluate(() => document.dispatchEvent(new Event('resume')))
  await page.getByRole('button', { name: 'Attach file' }).click()
  await page.getByRole('dialog').waitFor()
  await page.goBack()
  await retry.waitFor()
  // Retry shows that the first chat is back, so by now the dialog opened in the other one must be
  // gone.
  expect(await page.getByRole('dialog').count(), 'over another chat').toBe(0)
  const reads = () => tenant.received('GetChatMessages').length
  // Counted before the event, so that the poll proves a fresh read. The refused message has to
  // outlast it, though the other member's list does not have it.
  const before = reads()
  await page.evaluate(() => document.dispatchEvent(new Event('resume')))
  await expect.poll(reads).toBeGreaterThan(before)
  await expectOrder(own, first, third, second)
  await expectOrder(bens, first, third)
  await retry.click()
  await retry.waitFor({ state: 'detached' })
  await expectOrder(bens, first, third, second)

  // neither the answer nor the news reach the author
  const returnToSockets = tenant.loseSockets()
  // Requests that carry the lost text are passed to the server, but their answer is thrown away.
  // Others go through untouched.
  await page.route('**/graphql*', async (route) => {
    if (!route.request().postData()?.includes(lost)) return route.continue()
    await route.fetch()
    await route.abort()
  })
  await own.write(lost)
  await retry.waitFor()
  // Nobody presses Retry this time. The route still cuts off requests with this text, so the
  // button has to go by what the page learns otherwise once the sockets are back.
  returnToSockets()
  await retry.waitFor({ state: 'detached' })
  for (const chat of [own, bens]) await expectOrder(chat, first, third, second, lost)
  forgiveProblems(problems, /WebSocket connection|net::ERR_FAILED|Failed to fetch/)
})
