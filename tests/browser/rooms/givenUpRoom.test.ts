/*
 * Covers giving up a room or chat, by deletion or by leaving, when answers, news and the member's
 * own writing cross each other. Who gave it up is led home without an error; other pages are told
 * the reason. Words written in the meantime must not be lost to that way home. The tests first
 * rewrite the owners and members of a room in the tenant's data, then open the page, and control
 * when the answer to the request arrives.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { breakLine } from '../breakLine'
import { chatOf } from '../chatting'
import { conversationOf } from '../conversation'
import { openAs, openElsewhere } from '../member'
import { follow, holdAnswer } from '../page'
import { expectProblems, forgiveProblems, test, UNREACHABLE } from '../test'
import { copyAll } from '../unsent'
import { drawWords } from '../writing'

const pathOf = (page: Page) => new URL(page.url()).pathname
/**
 * Hidden alerts are left out, so an empty list means that the member is shown none.
 */
const alertsOf = (page: Page) => page.locator('[role=alert]:visible').allInnerTexts()

test.for([
  { option: 'Delete this room', path: '/rooms/1/details', reason: 'room_not_found' },
  { option: 'Leave this room', path: '/rooms/4/details', reason: 'room_not_found' },
  { option: 'Delete the chat', path: '/rooms/101/chat', reason: 'err_removed' },
  { option: 'Leave the chat', path: '/rooms/105/chat', reason: 'err_removed' },
])(
  '$option leads home without an error, though the news come before the answer; other pages tell why',
  async ({ option, path, reason }, { browser, page, problems, random, server: { tenant } }) => {
    const { members, rooms, chats, languageMap } = tenant.data
    const [, ben, , dmitri] = members
    const [isDeletion, isChat] = [option.startsWith('Delete'), path.endsWith('chat')]
    const operation = isDeletion ? 'DeleteRoom' : 'LeaveRoom'
    // The slash behind the number matters: /rooms/101/chat must not be taken for room 1.
    const room = [...rooms, ...chats].find(({ id }) => path.startsWith(`/rooms/${id}/`))!
    const ids = [ben!.id, dmitri!.id]
    // Two owners, so that one can leave and the room still has another. It is private in each case
    // but "Delete this room", where isChat is false and isDeletion true.
    Object.assign(room, { ownerIds: ids, memberIds: ids, byGroup: undefined, isPrivate: isChat || !isDeletion })
    const refusal = drawWords(random, 2)

    await openAs(page, tenant, ben!, path)
    // A deletion is watched by another member. Leaving concerns only the one who leaves, so there
    // the second page belongs to the same member.
    const otherPage = await openElsewhere(browser, tenant, isDeletion ? dmitri! : ben!, path)
    await otherPage.getByRole('heading', { name: room.name }).first().waitFor()
    const dialog = page.getByRole('dialog')
    const confirm = () => dialog.getByRole('button', { name: 'Confirm' }).click()
    if (isChat) await page.getByRole('main').getByRole('button', { name: 'More', exact: true }).click()
    await page.getByRole(isChat ? 'menuitem' : 'button', { name: option }).click()

    // The first try is refused once: the dialog must give the reason and stay open, and the
    // address must not change. A chat has a message of its own, with its name in it.
    tenant.reply(operation, { error: refusal, times: 1 })
    await confirm()
    await dialog.getByText(isChat ? `"${room.name}" has failed.` : refusal).waitFor()
    await expectProblems(problems, new RegExp(refusal))
    expect(pathOf(page)).toBe(path)

    // The server does its work, but the answer is kept from this page. So the news arrives first:
    // the other page is sent home and the link leaves the menu, while this page has to wait where
    // it is.
    const answer = await holdAnswer(page, operation)
    await confirm()
    await otherPage.getByText(languageMap[reason]!).waitFor()
    await expect.poll(() => pathOf(otherPage)).toBe('/')
    await page
      .getByRole('navigation', { name: 'Menu' })
      .getByRole('link', { name: room.name })
      .waitFor({ state: 'detached' })
    expect(pathOf(page)).toBe(path)
    answer()
    await dialog.waitFor({ state: 'detached' })
    await expect.poll(() => pathOf(page)).toBe('/')
    // The room was gone before the answer came, and still nothing may be shown as an error to the
    // one who wanted it so.
    expect(await alertsOf(page)).toEqual([])

    // Going back to the room is a different matter: now exactly one alert explains why it can not
    // be shown, and the way leads home again.
    await page.goBack()
    await expect.poll(() => alertsOf(page), { message: 'why it does not show' }).toHaveLength(1)
    await expect.poll(() => pathOf(page)).toBe('/')
    forgiveProblems(problems, /Room Not found or unauthorized/)
    await otherPage.context().close()
  },
)

test('who deletes a room, and writes below one of its posts meanwhile, keeps that and reads why', async ({
  page,
  problems,
  random,
  server: { tenant },
}) => {
  const { members, rooms, posts, languageMap } = tenant.data
  const [, ben] = members
  const room = rooms.find(({ id }) => id === 5)!
  Object.assign(room, { ownerIds: [ben!.id], memberIds: [ben!.id] })
  const post = posts.find(({ roomId, draft, deleted }) => roomId === room.id && !draft && !deleted)!
  const words = drawWords(random)
  await openAs(page, tenant, ben!, `/rooms/${room.id}/details`)
  // Holds the deletion, so there is time to close the dialog, go to a post of the room and write
  // there before it takes effect.
  const answer = tenant.hold('DeleteRoom')
  await page.getByRole('button', { name: 'Delete this room' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click()
  await page.keyboard.press('Escape')
  await follow(page, `/rooms/${room.id}/posts/${post.id}`)
  const { editor, thread, write } = conversationOf(page)
  await write(words)
  answer()
  // The deletion leaves the comment nowhere to go, so the member is told that it stays unsent,
  // beside the reason that the room is gone.
  await thread.getByRole('alert').filter({ hasText: languageMap.comment_stays_unsent }).waitFor()
  await page.getByText(languageMap.room_not_found!).waitFor()
  await editor.click()
  // The words must still be there to be copied in full, as they can no longer be posted.
  expect(await copyAll(page)).toBe(words)
  forgiveProblems(problems, /Room Not found or unauthorized|No such post|takes no comments|navigate for route/)
})

test('a deletion whose answer got lost leads home once the line is back, but not from words written since', async ({
  page,
  problems,
  random,
  server: { tenant },
}) => {
  const { members, rooms, chats, languageMap } = tenant.data
  const [, ben] = members
  const [room, chat] = [rooms.find(({ id }) => id === 10)!, chats.find(({ id }) => id === 102)!]
  // A room and a chat are both given up through DeleteRoom, so one helper can break the line for
  // either of them.
  for (const each of [room, chat]) Object.assign(each, { ownerIds: [ben!.id], memberIds: [ben!.id] })
  const dialog = page.getByRole('dialog')
  const loseAnswer = async (reason: string) => {
    // The line is broken before the press, and the caller gets the function that mends it, to
    // choose what happens in between.
    const mendLine = await breakLine(page, 'DeleteRoom', true)
    await dialog.getByRole('button', { name: 'Confirm' }).click()
    await dialog.getByText(reason).waitFor()
    return mendLine
  }

  await openAs(page, tenant, ben!, `/rooms/${room.id}/details`)
  await page.getByRole('button', { name: 'Delete this room' }).click()
  const mendLine = await loseAnswer(languageMap.failure_unreachable!)
  await mendLine()
  // Nothing is pressed after the line is mended: the page has to find out by itself that the
  // deletion went through, close the dialog and go home.
  await dialog.waitFor({ state: 'detached' })
  await expect.poll(() => pathOf(page)).toBe('/')
  expect(await alertsOf(page)).toEqual([])

  const words = drawWords(random)
  await follow(page, `/rooms/${chat.id}/chat`)
  await page.getByRole('main').getByRole('button', { name: 'More', exact: true }).click()
  await page.getByRole('menuitem', { name: 'Delete the chat' }).click()
  const mendLineAgain = await loseAnswer('has failed.')
  // This time the dialog is closed and something is written before the line is back. The page must
  // then stay with an alert instead of going home, and the field must keep its words.
  await page.keyboard.press('Escape')
  await chatOf(page).field.fill(words)
  await mendLineAgain()
  await page.getByRole('alert').filter({ hasText: languageMap.chat_stays_unsent }).waitFor()
  expect(await chatOf(page).field.inputValue()).toBe(words)
  forgiveProblems(problems, UNREACHABLE)
  // What the screen shows is read again after a lost answer, and may be refused before the way home.
  forgiveProblems(problems, /Room Not found or unauthorized|There is no such room|navigate for route/)
})
