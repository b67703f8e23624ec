/*
 * Follows words that have not reached the server yet: messages on their way or refused, drafts and
 * edits. The tests hold, refuse or cut off answers at chosen moments, then change chats, sign in
 * again or bring the line back, and look at what the author still sees. Where a second member has
 * the chat open too, that page shows what has truly arrived. The order of steps matters, since a
 * hold or a refusal has to be in place before the message it is meant for is sent.
 */
import { expect } from 'vitest'
import { breakLine } from '../breakLine'
import { CREW_CHAT, chatOf } from '../chatting'
import { drawMember, openAs, openElsewhere } from '../member'
import { endSession, signIn } from '../page'
import { expectProblems, forgiveProblems, test } from '../test'
import { drawWords } from '../writing'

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
  const expectOrder = async (chat: typeof own, ...expected: string[]) =>
    expect.poll(() => chat.order(...texts)).toEqual(expected)
  const retry = page.getByRole('button', { name: 'Retry' })

  const answers: (() => void)[] = []
  for (const text of [first, second, third]) {
    // The answer is held before the text is written, and the next round waits until the server has
    // got this one. So each held answer belongs to its own text, and only the second is an error.
    answers.push(tenant.hold('SendChatMessage', text === second ? { error: refusal } : {}))
    await own.write(text)
    await expect.poll(() => tenant.received('SendChatMessage').length).toBe(answers.length)
  }
  await expectOrder(own, first, second, third)
  for (const answer of answers) answer()
  // The refused message moves behind those that arrived, so first, second, third becomes first,
  // third, second.
  await expectOrder(own, first, third, second)
  await own.rows.last().getByRole('button', { name: 'Retry' }).waitFor()
  await expectProblems(problems, new RegExp(refusal))

  await page.getByRole('link', { name: 'Crew dinner' }).click()
  await page.getByText('No messages yet').waitFor()
  await page.evaluate(() => document.dispatchEvent(new Event('resume')))
  // The dialog is opened in the other chat and then left by going back, to see that it doesn't
  // stay open over the chat with the failed message.
  await page.getByRole('button', { name: 'Attach file' }).click()
  await page.getByRole('dialog').waitFor()
  await page.goBack()
  await retry.waitFor()
  expect(await page.getByRole('dialog').count(), 'over another chat').toBe(0)
  const reads = () => tenant.received('GetChatMessages').length
  const before = reads()
  await page.evaluate(() => document.dispatchEvent(new Event('resume')))
  // Another read of the chat has to go out before the order is checked, because a list from the
  // server knows nothing of the failed message and might drop it.
  await expect.poll(reads).toBeGreaterThan(before)
  await expectOrder(own, first, third, second)
  await expectOrder(bens, first, third)
  await retry.click()
  await retry.waitFor({ state: 'detached' })
  await expectOrder(bens, first, third, second)

  // Neither the answer nor the news reach the author, nor what the chat reads half a second after it was opened again.
  const returnToSockets = tenant.loseSockets()
  const mendLine = await breakLine(page, 'SendChatMessage', true)
  await own.write(lost)
  await retry.waitFor()
  await mendLine()
  returnToSockets()
  // Nobody presses Retry this time. The button has to go by itself once the author's page learns
  // that the message had arrived.
  await retry.waitFor({ state: 'detached' })
  for (const chat of [own, bens]) await expectOrder(chat, first, third, second, lost)
  forgiveProblems(problems, /WebSocket connection|net::ERR_FAILED|Failed to fetch/)
})

test('the browser asks before words get lost with the page, and nobody does on the way to another chat', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  await openAs(page, tenant, drawMember(tenant, random, { id: 1 }), CREW_CHAT)
  const { field, message, write } = chatOf(page)
  const { keyboard } = page
  // dispatchEvent() returns false when a listener has called preventDefault(), which is how a page
  // requests the question. Negated, true means that the browser would ask.
  const asks = () => page.evaluate(() => !dispatchEvent(new Event('beforeunload', { cancelable: true })))
  const [text, refusal] = [drawWords(random, 2), drawWords(random, 2)]
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()

  await press('Format')
  await page.locator('footer [contenteditable=true]:focus').waitFor()
  await keyboard.press('Control+B')
  await keyboard.type(text)
  // Asked once and right after typing, without polling, because the tab could be closed at this
  // very moment.
  expect(await asks(), 'the editor has told nothing yet').toBe(true)
  await keyboard.press('Enter')
  await message(text).waitFor() // the list may still be on its way
  await message(text).locator('[data-is-waiting]').waitFor({ state: 'detached' })
  await expect.poll(asks).toBe(false)

  await press('UnFormat')
  await page.locator('footer [contenteditable=true]').waitFor({ state: 'detached' })
  await field.press('ArrowUp')
  const edited = message(text).getByRole('textbox', { name: 'Edit message' })
  await edited.and(page.locator(':focus')).waitFor()
  expect(await asks(), 'an edit without a change').toBe(false)
  await keyboard.type('!')
  expect(await asks()).toBe(true)
  const answer = tenant.hold('UpdateChatMessage')
  await keyboard.press('Enter')
  // With the change received and its answer held, the next check falls in the time when the edit
  // is sent but not confirmed.
  await expect.poll(() => tenant.received('UpdateChatMessage').length).toBe(1)
  expect(await asks()).toBe(true)
  answer()
  await edited.waitFor({ state: 'detached' })
  await expect.poll(asks).toBe(false)

  await field.fill(text)
  // The wait starts before the page is closed, or the question could come unheard. Dismissing it
  // keeps the page open, and the test goes on with it.
  const question = page.waitForEvent('dialog')
  await page.close({ runBeforeUnload: true })
  await (await question).dismiss()
  await page.getByRole('link', { name: 'Crew dinner' }).click()
  await page.getByText('No messages yet').waitFor()
  expect(await asks(), 'half a message waits in another chat').toBe(true)

  tenant.reply('SendChatMessage', { error: refusal, times: 1 })
  await write(text)
  await page.getByRole('button', { name: 'Retry' }).waitFor()
  await expectProblems(problems, new RegExp(refusal))
  await page.goBack()
  await message(text).waitFor()
  // The field still holds the draft from before. It is cleared so that only the failed message in
  // the other chat can make the browser ask.
  await field.clear()
  expect(await asks(), 'a message waits in another chat').toBe(true)

  await page.goForward()
  await page.getByRole('button', { name: 'Retry' }).waitFor()
  // Room 105 is the chat in which the failed message waits. With the room gone there is nothing to
  // retry, so the button and the question go, but the words stay.
  await tenant.execute({ query: 'mutation { deleteRoom(roomId: 105) { id } }' }, 5)
  await page.getByRole('button', { name: 'Retry' }).waitFor({ state: 'detached' })
  await message(text).waitFor() // to be copied
  expect(await asks(), 'the chat is gone').toBe(false)
  await expectProblems(problems, /Room Not found or unauthorized/)
})

test('who signs in again after the session has ended finds all unsent words of a chat, and each arrives once', async ({
  browser,
  page,
  look,
  random,
  problems,
  server: { tenant },
}) => {
  const draw = () => drawWords(random, 2)
  const [old, arrived, refused, edited, begun, refusal] = [draw(), draw(), draw(), draw(), draw(), draw()]
  const member = drawMember(tenant, random, { id: 1 })
  await openAs(page, tenant, member, CREW_CHAT)
  const bens = chatOf(await openElsewhere(browser, tenant, drawMember(tenant, random, { id: 2 }), CREW_CHAT))
  const own = chatOf(page)
  const retry = page.getByRole('button', { name: 'Retry' })
  const edit = own.rows.getByRole('textbox')

  await own.write(old)
  await bens.message(old).waitFor()
  await own.field.press('ArrowUp')
  await edit.fill(edited)
  tenant.reply('SendChatMessage', { error: refusal, times: 1 })
  await own.write(refused)
  await retry.waitFor()
  // it arrives, but neither the answer nor the news do
  const returnToSockets = tenant.loseSockets()
  // Settles when the server has answered the message. The route is never fulfilled, so the page
  // goes on waiting for an answer to a message that has in fact arrived.
  const arrival = new Promise<void>((done) => {
    void page.route('**/graphql*', async (route) => {
      if (!route.request().postData()?.includes(arrived)) return route.continue()
      await route.fetch()
      done()
    })
  })
  await own.write(arrived)
  await arrival
  await own.field.fill(begun)
  await endSession(tenant, look, member, page)
  // The sockets come back only after the session has ended, so no news can tell the author of the
  // arrival before signing in again.
  returnToSockets()

  await signIn(page, look, member)
  // The unsaved edit and the half-written message are both back, each in its own place.
  await expect.poll(() => edit.inputValue()).toBe(edited)
  expect(await own.field.inputValue()).toBe(begun)
  // Each of the unsent words needs its own act: Enter saves the edit, Retry sends the refused
  // message and Enter in the field sends the draft. Nothing is done for the one that had arrived.
  await edit.press('Enter')
  await retry.click()
  await retry.waitFor({ state: 'detached' })
  await own.field.press('Enter')
  // The old text is missing from the expected order because the edit replaced it.
  for (const chat of [own, bens])
    await expect.poll(() => chat.order(old, arrived, refused, edited, begun)).toEqual([edited, arrived, refused, begun])
  await expectProblems(problems, new RegExp(refusal), /Not signed in/)
  forgiveProblems(problems, /Not signed in|WebSocket connection|Failed to fetch/)
})
