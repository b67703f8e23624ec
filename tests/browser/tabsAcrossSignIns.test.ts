/*
 * Follows a member whose session ends while several tabs hold unsaved words. In the first test one
 * sign-in through the identity provider brings back a post's title, a comment, a failed chat
 * message and one not yet sent, each in its own tab. In the second somebody else signs in, and the
 * words must vanish from the field and from storage. The tabs share one browser context, so a
 * sign-in in one reaches the others.
 */
import { expect } from 'vitest'
import { CREW_CHAT, chatOf } from './chatting'
import { conversationOf } from './conversation'
import { drawMember, openAs, openElsewhere, storedBy } from './member'
import { askServer, endSession, profileButton, sendSignIn, signIn } from './page'
import { expectProblems, forgiveProblems, test } from './test'
import { draftsOf, drawWords, writingOf } from './writing'

const POST = '/posts/51'

test('who was signed out with several tabs open signs in once, at the provider, and finds all words in each', {
  timeout: 120_000,
}, async ({ browser, context, page, look, random, problems, identityProvider, server: { tenant, url } }) => {
  const { members } = tenant.data
  const ada = drawMember(tenant, random, { id: 1 })
  // Borrowed from a member who has one, so that signing in leads to the identity provider.
  ada.authType = members.find(({ authType }) => authType)!.authType
  const [heading, comment, unsent, begun] = Array.from({ length: 4 }, () => drawWords(random))
  // A second member in a browser of his own, who later shows in which order the messages arrived.
  const bens = chatOf(await openElsewhere(browser, tenant, members[1]!, CREW_CHAT))

  await openAs(page, tenant, ada, POST)
  const post = writingOf(page)
  await post.begin('Lost and found')
  const { newest, replyToSaves } = draftsOf(tenant)
  // Refuses draft saves from here until takeSaves is called, so the title exists in the tab alone
  // when the session ends.
  const takeSaves = replyToSaves({ error: 'Not now' })
  await post.title.fill(heading!)
  const [second, third] = [await context.newPage(), await context.newPage()]
  await second.goto(POST)
  const { write, editor, press } = conversationOf(second)
  await write(comment!)
  await third.goto(CREW_CHAT)
  const chat = chatOf(third)
  const retry = third.getByRole('button', { name: 'Retry' })
  // One refusal leaves the message in the list with a Retry button; the next text stays in the
  // field.
  tenant.reply('SendChatMessage', { error: 'Not now', times: 1 })
  await chat.write(unsent!)
  await retry.waitFor()
  await chat.field.fill(begun!)
  // The last tab asks the server for nothing before somebody has signed in again.
  await endSession(tenant, look, ada, page, second)
  // Saves may succeed again, which lets the restored title reach the server after the sign-in.
  takeSaves()

  await sendSignIn(page, look, ada)
  await page.waitForURL(`${identityProvider.origin}/**`)
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.waitForURL(`${url}/**`)
  await expect.poll(() => post.title.inputValue()).toBe(heading)
  await expect.poll(newest).toMatchObject({ isDraft: true, title: heading })
  // This tab shows the member without having signed in itself.
  await profileButton(second, ada).waitFor()
  await editor.filter({ hasText: comment }).waitFor()
  await press('Comment')
  // Listening starts before the request, because the tab reloads in answer to it.
  const reloaded = third.waitForEvent('load')
  await askServer(third)
  await reloaded
  // The failed message has outlived the reload and goes first, so that it arrives ahead of the one
  // still in the field.
  await retry.click()
  await retry.waitFor({ state: 'detached' })
  expect(await chat.field.inputValue()).toBe(begun)
  await chat.field.press('Enter')
  await expect.poll(() => bens.order(unsent!, begun!)).toEqual([unsent, begun])
  await expectProblems(problems, /Not signed in/, /Not now/)
  forgiveProblems(problems, /Not signed in|session has ended|WebSocket/)
})

test('all tabs of a member who was signed out forget their words once somebody else signs in', {
  timeout: 90_000,
}, async ({ context, page, look, random, problems, server: { tenant } }) => {
  const [ada, ben] = [drawMember(tenant, random, { id: 1 }), drawMember(tenant, random, { id: 2 })]
  const words = drawWords(random)
  await openAs(page, tenant, ada, POST)
  const second = await context.newPage()
  await second.goto(CREW_CHAT)
  const { field, rows } = chatOf(second)
  await field.fill(words)
  await endSession(tenant, look, ada, page, second)
  // Proves that the words were stored at all and outlast the end of the session; without this the
  // check for their absence would prove nothing.
  expect(await storedBy(second)).toContain(words)
  await signIn(page, look, ben)
  // Waits until the second tab has noticed the new member before it is loaded again.
  await profileButton(second, ben).waitFor()
  await second.goto(CREW_CHAT)
  await rows.first().waitFor()
  // Read after the rows have appeared, so that an empty field is not just one that has yet to
  // load.
  expect(await field.inputValue()).toBe('')
  expect(await storedBy(second)).not.toContain(words)
  await expectProblems(problems, /Not signed in/)
  forgiveProblems(problems, /Not signed in|WebSocket/)
})
