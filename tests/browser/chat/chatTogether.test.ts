/*
 * Two members on pages of their own write in one chat by turns, and after each message both pages
 * are compared with one growing list of the texts. Then a third member only watches while two
 * others type, send, edit and delete. Both tests wait until the tenant counts a listener for each
 * page before anybody types, as an earlier event could pass a page by. Reloads check that what the
 * tenant stores agrees with what came live.
 */
import { expect } from 'vitest'
import { CREW_CHAT, chatOf } from '../chatting'
import { drawMember, openAs, openElsewhere } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

test('two members read what they write in its order, and hear it, where each has ids from a block of their own', async ({
  browser,
  page,
  random,
  server: { tenant },
}) => {
  const [ada, ben] = [drawMember(tenant, random, { id: 1 }), drawMember(tenant, random, { id: 2 })]
  const { messages } = tenant.data.chats[0]!
  // Ids don't rise with time here: with 5 messages in the chat, Ben's next gets 2000005 and Ada's
  // answer 1000006, though hers is later. Only the timestamp, one above the last, tells the order,
  // so the chat must hold a message beforehand.
  messages.push = (message) => {
    const [id, timestamp] = [message.userId * 1e6 + messages.length, messages.at(-1)!.timestamp + 1]
    // The array's own push is called, since messages.push would land here again without end.
    return Array.prototype.push.call(messages, Object.assign(message, { id, timestamp }))
  }
  const adas = { ...chatOf(page), page, member: ada }
  await openAs(page, tenant, ada, CREW_CHAT)
  const bensPage = await openElsewhere(browser, tenant, ben, CREW_CHAT)
  const bens = { ...chatOf(bensPage), page: bensPage, member: ben }
  await expect.poll(() => tenant.events.count('chatMessageSent')).toBe(2)
  for (const { rows } of [adas, bens]) await rows.last().waitFor()

  const written: string[] = []
  const expectAll = async ({ list, rows, order }: typeof adas) => {
    await expect.poll(() => order(...written)).toEqual(written)
    expect(await rows.last().textContent()).toContain(written.at(-1))
    // Where a list scrolls from its end, scrollTop is 0 at the newest row and negative further up,
    // so this fails once the list is scrolled a pixel or more away from it.
    await expect.poll(() => list.evaluate(({ scrollTop }) => scrollTop), { message: 'in view' }).toBeGreaterThan(-1)
  }
  for (const [writer, reader] of [
    [bens, adas],
    [adas, bens],
    [bens, adas],
    [adas, bens],
  ] as const) {
    const text = drawWords(random, 3)
    await writer.write(text)
    written.push(text)
    const news = reader.page.getByRole('status').filter({ hasText: `${writer.member.displayName}: ${text}` })
    await news.waitFor({ state: 'attached' })
    await expectAll(writer)
    await expectAll(reader)
  }
  for (const each of [adas, bens]) {
    await each.page.reload()
    await expectAll(each)
    // Counted once the rows are there: messages read after a reload must not be announced as news.
    expect(
      await each.page
        .getByRole('status')
        .filter({ hasText: written.at(-1) })
        .count(),
      'nothing new',
    ).toBe(0)
  }
})

test('a reader sees who is typing, and what others mend and delete', async ({
  browser,
  page,
  random,
  server: { tenant },
}) => {
  const [text, more, file] = [drawWords(random, 2), drawWords(random, 2), `${drawWords(random, 1)}.txt`]
  const draw = (id: number) => drawMember(tenant, random, { id })
  const [ada, ben, reader] = [draw(1), draw(2), draw(3)]
  const adasPage = await openElsewhere(browser, tenant, ada, CREW_CHAT)
  const bensPage = await openElsewhere(browser, tenant, ben, CREW_CHAT)
  await openAs(page, tenant, reader, CREW_CHAT)
  const [adas, bens, own] = [chatOf(adasPage), chatOf(bensPage), chatOf(page)]
  const typing = page.locator('footer').getByText('is typing')
  await expect.poll(() => tenant.events.count('userIsTypingInRoom')).toBe(3)

  await adas.field.pressSequentially(text)
  await page.getByText(`${ada.displayName} is typing`).waitFor()
  await bens.field.pressSequentially(text)
  await page.getByText(`${ben.displayName} is typing`).waitFor()
  // Both texts still stand unsent in their fields, so the notices have to go by themselves.
  await expect.poll(() => typing.count()).toBe(0)

  await bens.field.clear()
  await bens.sendFile(file)
  await adas.field.press('Enter')
  await own.message(file).waitFor()
  await own.message(text).waitFor()
  // In the emptied field this key takes up Ada's last message again, with the caret at its end, so
  // what she types next is appended.
  await adas.field.press('ArrowUp')
  await adasPage.keyboard.type(more)
  await adasPage.keyboard.press('Enter')
  await own
    .message(text + more)
    .getByText('Edited')
    .waitFor()
  await bens.message(file).hover()
  await bens.message(file).getByRole('button', { name: 'Delete message' }).click()
  await bensPage.getByRole('dialog').getByRole('button', { name: 'Delete message' }).click()
  await own.message(file).waitFor({ state: 'detached' })

  await page.reload()
  await own.message(text + more).waitFor()
  expect(await own.order(text, file)).toEqual([text])
})
