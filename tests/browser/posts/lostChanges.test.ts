/*
 * Puts small changes, from likes to room members, through three rounds each: refused by the
 * server, done with the answer lost, and done with the line down. Each case says how to get ready,
 * what to press, how the page shows the change and how often the tenant's data has it. One loop
 * runs them and compares page and data. A refused change must count as not done in both, a lost
 * answer as done exactly once.
 */
import { expect } from 'vitest'
import { breakLine } from '../breakLine'
import { CREW_CHAT, chatOf } from '../chatting'
import { conversationOf } from '../conversation'
import { openAs } from '../member'
import { expectProblems, forgiveProblems, test } from '../test'
import { drawWords } from '../writing'

test('small changes whose answer gets lost count as done, once, and refused ones are taken back or stay open', {
  timeout: 300_000,
}, async ({ page, random, problems, server: { tenant } }) => {
  const [, ben] = tenant.data.members
  const liked = tenant.data.posts.find(({ id }) => id === 51)!
  const event = tenant.data.posts.find(({ content }) => content.title === 'A day on the water')!
  const chat = tenant.data.chats.find(({ id }) => id === 101)!
  // Ben is made an owner before the page loads, as the cases below have him rename this chat.
  chat.ownerIds = [ben!.id]
  const [harbour] = tenant.data.rooms
  const [eva, farid] = tenant.data.members.slice(4)
  event.content.form.viewer_input = { name: 'viewer_input', value: { max_responses: 40 } }
  await openAs(page, tenant, ben!)

  const post = page.getByRole('article').first()
  const dialog = page.getByRole('dialog')
  const { message, rows, write } = chatOf(page)
  /** The field of a message that is being changed. */
  const changed = rows.getByRole('textbox')
  // Only the whole text matches, so that "Subscribe" does not also find "Subscribed".
  const inMain = (text: string) => page.locator('main').getByText(text, { exact: true })
  const button = (place: typeof dialog, name: string) => place.getByRole('button', { name, exact: true })
  const like = button(post, 'Like')
  const comment = liked.comments.find(({ id }) => id === 5168)!
  const text = drawWords(random)
  // The comment gets words of its own before the page opens, by which it can be found there.
  comment.content.body = `<p>${text}</p>`
  const likeOfComment = button(conversationOf(page).comment(text), 'Like')
  const staysAway = button(post.getByRole('group', { name: 'Are you coming?' }), 'Not Attending')
  const isPressed = async (choice: typeof post) => (await choice.getAttribute('aria-pressed')) === 'true'

  const cases = [
    {
      operation: 'SubscribeToSearch',
      async begin(words: string) {
        await page.goto(`/search?q=${encodeURIComponent(words)}`)
        await inMain('Subscribe').click()
        await dialog.getByRole('textbox').fill(words)
      },
      press: () => button(dialog, 'Save').click(),
      isShown: () => inMain('Subscribed').isVisible(),
      // Counts the subscribed searches of this name, so that saving one twice would give 2 and not
      // pass as done.
      isTaken: ({ words }: { words: string }) =>
        tenant.data.savedSearches.filter(({ name, subscribed }) => subscribed && name === words).length,
      /** Nothing shows here before it is clear. */
      toldMeanwhile: /isn’t clear yet/,
      isPressedAgain: true,
    },
    {
      operation: 'LikePost',
      async begin() {
        // Each round starts again with one like. After the press there are two, and taking one off
        // leaves 1 for done. A like sent twice and stored twice would give 2.
        liked.likedBy = [1]
        await page.goto(`/posts/${liked.id}`)
      },
      press: () => like.click(),
      isShown: () => isPressed(like),
      isTaken: () => liked.likedBy.length - 1,
    },
    {
      operation: 'LikeComment',
      async begin() {
        comment.likedBy = [1]
        await page.goto(`/posts/${liked.id}`)
      },
      press: () => likeOfComment.click(),
      isShown: () => isPressed(likeOfComment),
      isTaken: () => comment.likedBy.length - 1,
    },
    {
      operation: 'setViewerInput',
      async begin() {
        // The opposite answer is put back first. Without that, the button would already be pressed
        // from the round before.
        event.answers = { [ben!.id]: { response: 'Attending', checkedIn: false } }
        await page.goto(`/posts/${event.id}`)
      },
      press: () => staysAway.click(),
      isShown: () => isPressed(staysAway),
      isTaken: () => Number(event.answers?.[ben!.id]?.response === 'Not Attending'),
    },
    {
      operation: 'AddNewEmail',
      async begin(words: string) {
        await page.goto(`/members/${ben!.id}/profile`)
        await page.getByRole('tab', { name: 'Account' }).click()
        await page.getByPlaceholder('Enter email address').fill(`${words.replaceAll(/\W/g, '.')}@example.org`)
      },
      press: () => button(page.getByRole('main'), 'Add').click(),
      // The field is emptied when the address has been accepted and keeps it when it was refused.
      isShown: async () => (await page.getByPlaceholder('Enter email address').inputValue()) === '',
      isTaken: ({ words }: { words: string }) =>
        ben!.emails.filter(({ address }) => address === `${words.replaceAll(/\W/g, '.')}@example.org`).length,
      toldMeanwhile: /can’t be reached/,
    },
    {
      operation: 'DeleteChatMessage',
      async begin(words: string) {
        await page.goto(CREW_CHAT)
        await write(words)
        await message(words).hover()
        await message(words).getByRole('button', { name: 'Delete message' }).click()
      },
      press: () => button(dialog, 'Delete message').click(),
      // The dialog closes once the deletion counts as done. While it is open, the change is still
      // pending or refused.
      isShown: async () => !(await dialog.count()),
      isTaken: ({ words }: { words: string }) =>
        chat.messages.filter(({ content, deleted }) => deleted && content.includes(words)).length,
      toldMeanwhile: /can’t be reached/,
    },
    {
      operation: 'UpdateChatMessage',
      async begin(words: string) {
        await page.goto(CREW_CHAT)
        await write(words)
        const edit = message(words).getByRole('button', { name: 'Edit message' })
        await edit.waitFor()
        // Only one such field may be open, or the locator for it would match two. Escape closes
        // the one left from the refused round.
        if (await changed.count()) await changed.press('Escape') // a refused change waits for its author
        await edit.press('Enter')
        await changed.fill(`${words}, mended`)
      },
      press: () => changed.press('Enter'),
      isShown: async () => !(await changed.count()),
      // The words alone would also match the message before its change, so the added ending is
      // looked for.
      isTaken: ({ words }: { words: string }) =>
        chat.messages.filter(({ content }) => content.includes(`${words}, mended`)).length,
      toldMeanwhile: /can’t be reached/,
    },
    {
      operation: 'EditRoomName',
      async begin(words: string) {
        await page.goto(CREW_CHAT)
        await button(page.getByRole('main'), 'More').click()
        await page.getByRole('menuitem', { name: 'Rename the chat' }).click()
        await dialog.getByRole('textbox').fill(words)
      },
      press: () => dialog.getByRole('textbox').press('Enter'),
      isShown: async () => !(await dialog.count()),
      isTaken: ({ words }: { words: string }) => Number(chat.name === words),
      toldMeanwhile: /can’t be reached/,
    },
    {
      operation: 'AddRoomMembers',
      async begin() {
        // Earlier rounds have added members, so the room is set back to two of them with one
        // owner.
        Object.assign(harbour!, { memberIds: [1, 2], ownerIds: [2], groupIds: undefined, byGroup: undefined })
        await page.goto(`/rooms/${harbour!.id}/members`)
        await button(page.getByRole('main'), 'Add members').click()
        for (const [field, { displayName }] of [
          ['Owners', eva!],
          ['Members', farid!],
        ] as const) {
          await page.getByRole('combobox', { name: field }).fill(displayName)
          // The same name can be offered more than once, and the last option is the one of the
          // field just filled.
          await page.getByRole('option', { name: displayName }).last().click()
        }
      },
      press: () => button(page.getByRole('main'), 'Save changes').click(),
      isShown: () => button(page.getByRole('main'), 'Add members').isVisible(),
      // One save carries both fields, so it counts only if the member and the owner have arrived.
      isTaken: () => Number(harbour!.memberIds.includes(farid!.id) && harbour!.ownerIds.includes(eva!.id)),
      toldMeanwhile: /can’t be reached/,
    },
  ]

  for (const { operation, begin, press, isShown, isTaken, toldMeanwhile, isPressedAgain } of cases) {
    // Waits for the page first and then reads the data once. Number turns the expected state into
    // a count, so done means exactly one.
    const expectState = async (words: string, isDone: boolean) => {
      await expect.poll(isShown, { message: operation }).toBe(isDone)
      expect(isTaken({ words }), operation).toBe(Number(isDone))
    }
    const reason = drawWords(random)
    await begin(reason)
    // The error is used up by one request, so the rounds after it reach the server normally.
    tenant.reply(operation, { error: reason, times: 1 })
    await press()
    // Some changes tell the server's own reason and others a general sentence. Either will do.
    await page.getByText(reason).or(page.getByText('An error occurred when trying to')).first().waitFor()
    await expectState(reason, false)
    await expectProblems(problems, new RegExp(reason))

    for (const isDown of [false, true]) {
      const words = drawWords(random)
      await begin(words)
      const mend = await breakLine(page, operation, isDown)
      const returnToSockets = isDown ? tenant.loseSockets() : () => {} // news would tell at once
      await press()
      if (isDown && toldMeanwhile) await page.getByText(toldMeanwhile).first().waitFor()
      // Changes without such a message show as done at once, even while the line is down, and the
      // server has them already.
      if (isDown && !toldMeanwhile) await expectState(words, true)
      await mend()
      // The member presses once more after the line is back. The count must still be one, so the
      // repeated press may not save a second time.
      if (isDown && isPressedAgain) await press()
      await expectState(words, true)
      await page.getByText(/have been reverted|can’t be reached|isn’t clear yet/).waitFor({ state: 'detached' })
      // The sockets return only at the end of the round, so what was checked above can't have come
      // from their news.
      returnToSockets()
    }
  }
  forgiveProblems(problems, /WebSocket connection|ERR_FAILED|Failed to fetch|can’t be reached|isn’t clear yet/)
})
