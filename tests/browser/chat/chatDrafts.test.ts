/*
 * Leaves chats with something unfinished in them and comes back to see what is kept. New messages
 * and changes of old ones are each tested, through switching chats, a new Apollo client, signing
 * out, refusals and lost answers. `twoChats` does the switching, and `asksToLeave` tells whether
 * the page still counts something as unsent. Answers are held and released by hand, so each test
 * decides whether the member is in the chat when one arrives.
 */
import type { Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { answerLate } from '../../answerLate'
import { breakLine } from '../breakLine'
import { CREW_CHAT, chatOf } from '../chatting'
import { drawLook } from '../look'
import { drawMember, openAs } from '../member'
import { signIn, signOut } from '../page'
import { expectProblems, forgiveProblems, test } from '../test'
import { asksToLeave } from '../unsent'
import { drawWords } from '../writing'

/** Two chats of a member, and the way from one to the other. */
function twoChats(page: Page, { data }: Tenant) {
  const chat = chatOf(page)
  const ready = chat.field.and(page.locator(':focus'))
  // Returns once the heading has changed and the new chat's field has the focus, so typing can
  // start at once and doesn't end up in the chat before.
  const open = async (id: number) => {
    const { name } = data.chats.find((each) => each.id === id)!
    // without the focus, which would have the editor tell of the last letters
    await page.getByRole('link', { name }).evaluate((link: HTMLElement) => link.click())
    await page.getByRole('main').getByRole('heading', { name }).waitFor()
    await ready.waitFor()
  }
  return { ...chat, ready, openCrew: () => open(101), openDinner: () => open(105) }
}

test('half a message stays in its chat when the tenant gets another name', async ({
  page,
  random,
  server: { tenant },
}) => {
  await openAs(page, tenant, drawMember(tenant, random, { id: 1 }), CREW_CHAT)
  const { field, openCrew, openDinner } = twoChats(page, tenant)
  const half = drawWords(random, 2)
  await field.fill(half)
  await openDinner()
  // The page has to be listening for settings first, or the change would go by unheard.
  await expect.poll(() => tenant.events.count('appSettingsChanged')).toBe(1)
  const client = await page.evaluateHandle('__APOLLO_CLIENT__')
  tenant.changeSettings({ app_name: drawLook(random).name })
  // Another object under the same name means that the page has built a new client. Whatever was
  // kept in the old one is gone by now, and the draft has to have outlived it.
  await expect.poll(() => client.evaluate((before) => Reflect.get(window, '__APOLLO_CLIENT__') !== before)).toBe(true)
  await openCrew()
  expect(await field.inputValue()).toBe(half)
})

test('half a message waits in its chat, plain or formatted, until it is sent or its member signs out', async ({
  page,
  look,
  random,
  problems,
  server: { tenant },
}) => {
  const member = drawMember(tenant, random, { id: 1 })
  await openAs(page, tenant, member, CREW_CHAT)
  const { field, message, ready, openCrew, openDinner } = twoChats(page, tenant)
  const { keyboard } = page
  const [half, rest, other] = [drawWords(random, 2), drawWords(random, 1), drawWords(random, 2)]

  await ready.waitFor()
  // The space at the end belongs to the draft and is expected back with it.
  await keyboard.type(`<${half} `)
  await openDinner()
  expect(await field.inputValue()).toBe('')
  await keyboard.type(other)
  await openCrew()
  expect(await field.inputValue()).toBe(`<${half} `)
  await page.getByRole('button', { name: 'Format', exact: true }).click()
  await page.locator('footer [contenteditable=true]:focus').waitFor()
  await keyboard.press('Control+B')
  await keyboard.type(rest)
  await openDinner()
  expect(await field.inputValue()).toBe(other)
  // Both chats hold something unsent at this point.
  expect(await asksToLeave(page)).toBe(true)

  await keyboard.press('Enter')
  await message(other).waitFor()
  await openCrew()
  // The draft comes back in the editor with its bold word, not as plain text.
  await page.locator('footer strong').getByText(rest).waitFor()
  await keyboard.press('Enter')
  await message(`<${half} ${rest}`).waitFor()
  await openDinner()
  expect(await field.inputValue()).toBe('')
  await expect.poll(() => asksToLeave(page)).toBe(false)

  // Each chat gets a draft again, so signing out has two to forget.
  await keyboard.type(half)
  await openCrew()
  expect(await field.inputValue()).toBe('')
  await keyboard.type(other)
  const question = page.getByRole('dialog').filter({ hasText: 'A message in a chat hasn’t been sent' })
  await signOut(page)
  // Cancelling has to leave the draft as it was.
  await question.getByRole('button', { name: 'Cancel' }).click()
  await question.waitFor({ state: 'detached' })
  expect(await field.inputValue()).toBe(other)
  await signOut(page)
  await question.getByRole('button', { name: 'Confirm' }).click()
  await signIn(page, look, member)
  // The same member is back, yet neither chat may still hold what was dropped by confirming.
  for (const open of [openDinner, openCrew]) {
    await open()
    expect(await field.inputValue()).toBe('')
  }

  await keyboard.type(half)
  // The sign-out can't reach the login page now and fails. The draft was given up on confirming,
  // so the page no longer asks about it.
  await page.route('**/login*', (route) => route.abort())
  await signOut(page)
  await question.getByRole('button', { name: 'Confirm' }).click()
  await page.getByRole('button', { name: 'Try again' }).waitFor()
  expect(await asksToLeave(page), 'the sign-out has failed').toBe(false)
  await expectProblems(problems, /Failed to fetch/)
  forgiveProblems(problems, /ERR_FAILED/)
})

test('the change of a message waits in its chat until it is saved or dropped, also where the answer comes later', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const draw = () => drawWords(random, 1)
  const [text, first, second, refusal] = [draw(), draw(), draw(), draw()]
  await openAs(page, tenant, drawMember(tenant, random, { id: 1 }), CREW_CHAT)
  const { list, rows, message, ready, write, openCrew, openDinner } = twoChats(page, tenant)
  const { keyboard } = page
  const edit = rows.getByRole('textbox')
  // Works from an empty message field, and also leads back into a change that is already open.
  const beginEdit = async () => {
    await keyboard.press('ArrowUp')
    await edit.and(page.locator(':focus')).waitFor()
  }
  await write(text)
  await message(text).getByRole('button', { name: 'Edit message' }).waitFor()

  await beginEdit()
  await keyboard.type(first)
  await openDinner()
  await openCrew()
  await expect.poll(() => edit.inputValue()).toBe(text + first)
  // The change is open again, but the focus is in the field for new messages.
  expect(await ready.count(), 'new messages are written as ever').toBe(1)
  await beginEdit()
  // Escape drops the change for good: leaving asks nothing, and on return the message has its old
  // text.
  await keyboard.press('Escape')
  await ready.waitFor()
  await openDinner()
  expect(await asksToLeave(page)).toBe(false)
  await openCrew()
  await message(text).waitFor()
  expect(await edit.count()).toBe(0)

  // saved while its member is elsewhere
  await beginEdit()
  await keyboard.type(first)
  const answer = tenant.hold('UpdateChatMessage')
  await keyboard.press('Enter')
  // Leaving before the request has arrived would test another case, so the tenant has to have it
  // first.
  await expect.poll(() => tenant.received('UpdateChatMessage').length).toBe(1)
  await openDinner()
  answer()
  await expect.poll(() => asksToLeave(page)).toBe(false)
  await openCrew()
  await message(text + first).waitFor()
  expect(await edit.count()).toBe(0)

  // refused once they are back
  await beginEdit()
  await keyboard.type(second)
  const refuse = tenant.hold('UpdateChatMessage', { error: refusal })
  await keyboard.press('Enter')
  // The second one: the save above was the first.
  await expect.poll(() => tenant.received('UpdateChatMessage').length).toBe(2)
  await openDinner()
  await openCrew()
  await message(text + first).waitFor()
  // While the answer is outstanding the change counts as sent, so coming back doesn't open it
  // again.
  expect(await edit.count()).toBe(0)
  refuse()
  // The refusal opens the change again with the refused words, although its member has left the
  // chat and returned since.
  await expect.poll(() => edit.inputValue()).toBe(text + first + second)
  await page.getByText(refusal).waitFor()
  await expectProblems(problems, new RegExp(refusal))

  // saved just before its editor comes
  await edit.press('Escape')
  await beginEdit()
  // Two things are held: the editor's settings and then the save. Enter goes out from the plain
  // input and the editor replaces it afterwards, so the change has to close in an input other than
  // the one that sent it.
  const comeIn = tenant.hold('GetEditorSettings')
  await rows.getByRole('button', { name: 'Format', exact: true }).click()
  await keyboard.type(`${second} `)
  const save = tenant.hold('UpdateChatMessage')
  await keyboard.press('Enter')
  comeIn()
  await rows.locator('[contenteditable=true]:focus').waitFor()
  const arrive = answerLate(tenant, 'UpdateChatMessage')
  save()
  // The change has closed before its own answer is let through by `arrive`.
  await ready.waitFor()
  expect(await edit.count(), 'others have heard of it').toBe(0)
  arrive()

  // of an older message: the chat opens with the newest ones all the same
  await rows.getByRole('button', { name: 'Edit message' }).first().press('Enter')
  await edit.and(page.locator(':focus')).waitFor()
  await keyboard.type(second)
  await openDinner()
  await openCrew()
  await edit.waitFor()
  // At 0 the list stands at its newest messages; the open change further up mustn't pull it there.
  expect(await list.evaluate(({ scrollTop }) => scrollTop)).toBe(0)
})

test('words that follow a change stay, though its answer was lost, and it closes by itself where nothing follows', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const [text, first, second] = [drawWords(random, 1), drawWords(random, 1), drawWords(random, 1)]
  const member = drawMember(tenant, random, { id: 1 })
  const [crew] = tenant.data.chats
  // Makes the member the chat's owner for the renaming at the end.
  crew!.ownerIds = [member.id]
  await openAs(page, tenant, member, CREW_CHAT)
  const { rows, message, ready, write, openCrew, openDinner } = twoChats(page, tenant)
  const { keyboard } = page
  const edit = rows.getByRole('textbox')
  const told = page.getByText(/can’t be reached/)
  /** Sends what is written: it arrives, and the line stays down until the returned function is called. */
  const sendAndLose = async (operation: string) => {
    const mend = await breakLine(page, operation, true)
    const returnToSockets = tenant.loseSockets()
    await keyboard.press('Enter')
    await told.first().waitFor()
    return async () => {
      await mend()
      await expect.poll(() => told.count()).toBe(0)
      returnToSockets()
    }
  }
  await openDinner()
  await openCrew()
  await write(text)
  await message(text).getByRole('button', { name: 'Edit message' }).press('Enter')
  await edit.and(page.locator(':focus')).waitFor()

  await keyboard.type(first)
  const mend = await sendAndLose('UpdateChatMessage')
  await keyboard.type(second)
  await mend()
  // The tenant has `first` already, but `second` was typed after sending, so the input must stay
  // open with both.
  expect(await edit.inputValue()).toBe(text + first + second)
  const mendAgain = await sendAndLose('UpdateChatMessage')
  await openDinner()
  await openCrew()
  // With the line still down, nobody can tell whether the change was saved, so its words are kept
  // in the input.
  expect(await edit.inputValue()).toBe(text + first + second)
  // Nothing was typed after sending this time, so the change closes without another key.
  await mendAgain()
  await message(text + first + second).waitFor()
  expect(await edit.count()).toBe(0)
  expect(await asksToLeave(page)).toBe(false)
  await ready.waitFor()

  await page.getByRole('main').getByRole('button', { name: 'More', exact: true }).click()
  await page.getByRole('menuitem', { name: 'Rename the chat' }).click()
  const name = page.getByRole('dialog').getByRole('textbox')
  await name.fill(first)
  // The same for a chat's name: the lost renaming to `first` has gone through, while `second` is
  // written after it.
  const mendLast = await sendAndLose('EditRoomName')
  await name.fill(second)
  await mendLast()
  // The open dialog hides the page behind it from the accessibility tree, so the heading is found
  // only with `includeHidden`.
  await page.getByRole('heading', { name: first, includeHidden: true }).waitFor({ state: 'attached' })
  expect(await name.inputValue()).toBe(second)
  await name.press('Enter')
  await page.getByRole('heading', { name: second, level: 1 }).waitFor()
  forgiveProblems(problems, /WebSocket connection|ERR_FAILED|Failed to fetch|can’t be reached/)
})
