import { expect } from 'vitest'
import { CREW_CHAT, chatOf } from '../chatting'
import { drawMember, openAs, openElsewhere } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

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
  await bens.field.pressSequentially(text)
  for (const { displayName } of [ada, ben]) await page.getByText(`${displayName} is typing`).waitFor()
  await expect.poll(() => typing.count()).toBe(0)

  await bens.field.clear()
  await bens.sendFile(file)
  await adas.field.press('Enter')
  await own.message(file).waitFor()
  await own.message(text).waitFor()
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
