/*
 * Leaves unsent words in three tabs at once, a post's title, a comment and a chat message, and
 * then ends the session of their author. When the same member returns, each tab must give its
 * words back. When somebody else signs in first, the words must vanish from the pages and the
 * stores for good. Refused saves and messages make sure that the browser holds the only copy at
 * that moment.
 */
import { expect } from 'vitest'
import { CREW_CHAT, chatOf } from '../chatting'
import { conversationOf } from '../conversation'
import { drawMember, openAs, storedBy } from '../member'
import { askServer, endSession, follow, profileButton, sendSignIn, signIn, signOut } from '../page'
import { expectProblems, forgiveProblems, test } from '../test'
import { draftsOf, drawWords, writingOf } from '../writing'

const POST = '/posts/51'

test('who was signed out with several tabs open signs in once, at the provider, and finds all words in each', {
  timeout: 120_000,
}, async ({ context, page, look, random, problems, identityProvider, server: { tenant, url } }) => {
  const { members, chats } = tenant.data
  const ada = drawMember(tenant, random, { id: 1 })
  // Borrowing the kind of sign-in from a member who has one sends Ada to the provider instead of
  // letting her in by password.
  ada.authType = members.find(({ authType }) => authType)!.authType
  const [heading, comment, unsent, begun] = Array.from({ length: 4 }, () => drawWords(random))

  await openAs(page, tenant, ada, POST)
  const post = writingOf(page)
  await post.begin('Lost and found')
  const { newest, replyToSaves } = draftsOf(tenant)
  // Saves are refused until the returned function is called, which happens only after the session
  // has ended.
  const takeSaves = replyToSaves({ error: 'Not now' })
  await post.title.fill(heading!)
  const [second, third] = [await context.newPage(), await context.newPage()]
  await second.goto(POST)
  const { write, editor, press } = conversationOf(second)
  await write(comment!)
  await third.goto(CREW_CHAT)
  const chat = chatOf(third)
  const retry = third.getByRole('button', { name: 'Retry' })
  // Only the first message is refused. It stays in the chat with its Retry button, and the later
  // attempt goes through.
  tenant.reply('SendChatMessage', { error: 'Not now', times: 1 })
  await chat.write(unsent!)
  await retry.waitFor()
  await chat.field.fill(begun!)
  // The last tab asks the server for nothing before somebody has signed in again, or notices by itself.
  await third.evaluate(() => Object.assign(window, { isOld: true }))
  // The third tab is left out on purpose, as it is to find out later.
  await endSession(tenant, look, ada, page, second)
  takeSaves()

  await sendSignIn(page, look, ada)
  await page.waitForURL(`${identityProvider.origin}/**`)
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.waitForURL(`${url}/**`)
  await expect.poll(() => post.title.inputValue()).toBe(heading)
  await expect.poll(newest).toMatchObject({ isDraft: true, title: heading })
  await profileButton(second, ada).waitFor()
  await editor.filter({ hasText: comment }).waitFor()
  await press('Comment')
  // The tab may reload in the middle of this request, which would reject the call.
  await askServer(third).catch(() => {})
  // The mark on the window does not survive a load, so its absence shows that the tab has started
  // anew.
  await third.waitForFunction(() => !('isOld' in window))
  await retry.click()
  await retry.waitFor({ state: 'detached' })
  expect(await chat.field.inputValue()).toBe(begun)
  await chat.field.press('Enter')
  // The slashes keep a chat with id 1 from matching a path that contains 12.
  const { messages } = chats.find(({ id }) => CREW_CHAT.includes(`/${id}/`))!
  // The retried message comes before the one that was only begun, in the order in which they were
  // sent.
  await expect.poll(() => messages.slice(-2).map(({ content }) => content)).toEqual([unsent, begun])
  await expectProblems(problems, /Not signed in/, /Not now/)
  forgiveProblems(problems, /Not signed in|WebSocket/)
})

test('once somebody else signs in, no tab knows what was written there, nor after its author is back', {
  timeout: 120_000,
}, async ({ context, page, look, random, problems, server: { tenant } }) => {
  const [mia, ben] = [drawMember(tenant, random, { id: 2 }), drawMember(tenant, random, { id: 3 })]
  const words = drawWords(random, 1)
  await openAs(page, tenant, mia, POST)
  const post = writingOf(page)
  await post.begin('Lost and found')
  const { replyToSaves } = draftsOf(tenant)
  const takeSaves = replyToSaves({ error: 'Not now' })
  tenant.reply('CreatePostCommentDraft', { error: 'Not now' })
  await post.title.fill(words)
  const [second, third] = [await context.newPage(), await context.newPage()]
  await second.goto(POST)
  const { write, composer, editor } = conversationOf(second)
  await write(words)
  await third.goto(CREW_CHAT)
  const { field, rows, message, write: send } = chatOf(third)
  tenant.reply('SendChatMessage', { error: 'Not now', times: 1 })
  await send(words)
  await third.getByRole('button', { name: 'Retry' }).waitFor()
  await field.fill(words)
  const tabs = [page, second, third]
  await endSession(tenant, look, mia, ...tabs)
  // Every tab must hold the words in its store at this point, or their absence later would prove
  // nothing.
  for (const tab of tabs) expect(await storedBy(tab)).toContain(words)
  takeSaves()

  // Ben's sign-in has to clear everything. Mia's shows that nothing was merely hidden from him.
  for (const member of [ben, mia]) {
    await signIn(page, look, member)
    for (const tab of tabs) {
      if (member === mia && tab !== page) await tab.reload() // nobody has left it in mid-sentence
      await profileButton(tab, member).waitFor()
      expect(await storedBy(tab)).not.toContain(words)
    }
    expect(await post.title.count()).toBe(0)
    await follow(second, POST)
    await composer.waitFor()
    expect(await editor.count()).toBe(0)
    await follow(third, CREW_CHAT)
    await rows.first().waitFor()
    expect(await field.inputValue()).toBe('')
    expect(await message(words).count()).toBe(0)
    // Ben signs out so that Mia finds the form in the next round. She is the last and stays signed
    // in.
    if (member === ben) await signOut(page)
  }
  await expectProblems(problems, /Not signed in/, /Not now/)
  forgiveProblems(problems, /Not signed in|WebSocket/)
})
