/*
 * Messages fail or hang while their author is on another screen, and notices must name each
 * affected chat once. Held requests let the test decide when an answer comes: first a refusal
 * after the author has left the chat, then a success after the app was restarted. Opening a chat
 * from its notice takes that notice away, and there the messages are sent again or arrive late. At
 * the end no notice may come back.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { CREW_CHAT, chatOf } from '../chatting'
import { drawMember } from '../member'
import { follow } from '../page'
import { openOnPhone, phonePlaces, restartOnPhone } from '../session/openOnPhone'
import { test } from '../test'
import { drawWords } from '../writing'

test.for(phonePlaces)(
  'in a phone’s %s, messages that fail behind their author are told of, once for each chat, until they have arrived',
  async (place, { browser, random, server: { tenant } }) => {
    const member = drawMember(tenant, random, { id: 1 })
    const [first, second, late, refusal] = [drawWords(random), drawWords(random), drawWords(random), drawWords(random)]
    const [crew, ben] = [tenant.data.chats[0]!.name, tenant.data.members[1]!.displayName]
    let page = await openOnPhone(place, browser, tenant, member, CREW_CHAT)
    const notices = () => page.locator('.toast-container').getByRole('button', { name: /may not have arrived/ })
    // Compares the first line of each notice with the chats, in order and in full. A second notice
    // for the same chat fails it, and no arguments mean that none may be left.
    const expectNotices = (...chats: string[]) =>
      expect.poll(async () => (await notices().allInnerTexts()).map((text) => text.split('\n')[0])).toEqual(chats)
    async function send(...texts: string[]) {
      const before = tenant.received('SendChatMessage').length
      for (const text of texts) {
        await chatOf(page).field.fill(text)
        await page.getByRole('button', { name: 'Send', exact: true }).tap()
      }
      // Both texts must have reached the tenant before the author moves on. From 0 received,
      // sending two waits for 2; leaving sooner would test requests that were never made.
      await expect.poll(() => tenant.received('SendChatMessage').length).toBe(before + texts.length)
    }

    const refuse = tenant.hold('SendChatMessage', { error: refusal })
    await send(first, second)
    // The author leaves first and the refusal comes after, or the messages would fail before their
    // eyes.
    await follow(page, '/rooms/102/chat')
    refuse()
    // Two messages failed in this chat, yet it is named once.
    await expectNotices(crew)
    const arrive = tenant.hold('SendChatMessage')
    await send(late)
    await follow(page, '/notifications')
    page = await restartOnPhone(page) // while that is on its way
    // The crew's notice outlives the restart, and the message without an answer now counts as one
    // that may be lost.
    await expectNotices(crew, ben)
    await expectSound(page, page.locator('.toast-container'), 'notices of failed messages')

    const retry = page.getByRole('button', { name: 'Retry' })
    await notices().last().tap()
    await expectNotices(crew)
    await chatOf(page).message(tenant.data.chats[1]!.messages[0]!.content).waitFor()
    await retry.waitFor()
    // The late message was shown with Retry, but now it arrives after all, and the button has to
    // go without a tap.
    arrive() // later than the page that the chat has read
    await retry.waitFor({ state: 'detached' })
    await chatOf(page).message(late).waitFor()
    await notices().tap()
    for (const text of [first, second]) {
      await chatOf(page).message(text).getByRole('button', { name: 'Retry' }).tap()
      await chatOf(page).message(text).locator('[data-is-waiting]').waitFor({ state: 'detached' })
    }
    await expect.poll(() => retry.count()).toBe(0) // on a busy machine both may still be there
    await follow(page, '/notifications')
    await page.getByRole('heading', { name: "What's new" }).waitFor()
    await expectNotices()
  },
)
