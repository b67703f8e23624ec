/*
 * Holds uploads with Playwright routes to see what becomes of files while a page is busy with
 * other things, gets refusals or loses its line. Both tests send a known number of files, wait
 * until each upload is caught, and only then let the rest happen. Afterwards the held routes are
 * let through or broken off, and the tests compare the Attachments list in the page and the data
 * of the server with what should have come of them.
 */
import type { Route } from 'playwright-core'
import type { Chat } from 'tenant/src/data/chats'
import { addChatMessage } from 'tenant/src/resolvers/chat/chats'
import { commentAs } from 'tests/commentAs'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { CREW_CHAT, chatOf } from '../chatting'
import { drawMember, openAs } from '../member'
import { expectProblems, forgiveProblems, test } from '../test'
import { asksToLeave } from '../unsent'
import { drawWords, writingOf } from '../writing'

test('twelve files are on their way to a chat at once, and no news takes away what is told of them', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const ben = tenant.data.members[1]!
  const ada = drawMember(tenant, random, { id: 1 })
  const names = Array.from({ length: 12 }, (_, place) => `${drawWords(random, 1)} ${place}.txt`)
  const refused = [names[4]!, names[9]!]
  // The files at places 4 and 9 are answered with 413, so two of the twelve rows have to be left
  // when all uploads are done.
  for (const name of refused) tenant.reply(name, { status: 413, body: {} })
  const uploads: Route[] = []
  // A route that is neither continued nor aborted keeps its request pending, so the uploads stay
  // on their way until the loop below releases them.
  await page.route('**/chat.json*', (upload) => void uploads.push(upload))
  await page.setViewportSize({ width: 390, height: 844 })
  await openAs(page, tenant, ada, CREW_CHAT)
  const notice = page.getByRole('list', { name: 'Attachments' })
  const news = page.locator('.toast-container').getByRole('button', { name: `${ben.displayName} mentioned you` })
  const mention = () => commentAs(tenant, ben.id, 1, `@${ada.alias}`)

  await chatOf(page).sendFiles(...names)
  await expect.poll(() => uploads.length).toBe(names.length)
  await expectSound(page, notice, 'files on their way')
  expect(await notice.evaluate((list) => list.scrollHeight > list.clientHeight), 'it scrolls').toBe(true)
  const [{ y, height }, field] = [(await notice.boundingBox())!, (await chatOf(page).field.boundingBox())!]
  expect(y + height).toBeLessThan(field.y)

  await mention()
  await news.click()
  await news.waitFor({ state: 'detached' })
  await notice.getByText(names[0]!).waitFor()
  expect(await asksToLeave(page)).toBe(true)

  await page.getByRole('banner').getByRole('button', { name: 'New post' }).click()
  await notice.waitFor({ state: 'hidden' }) // it would cover what is to be filled in
  await writingOf(page).press('Close')
  await notice.waitFor()

  for (const upload of uploads) await upload.continue()
  await expect.poll(() => notice.getByRole('listitem').count()).toBe(refused.length)
  for (const name of refused) await notice.getByRole('alert').getByText(name).waitFor()
  expect(await asksToLeave(page)).toBe(false)
  await page.goBack()
  await mention()
  await news.waitFor()
  // Closing one refusal must leave the other, so the list goes from two rows to the second name
  // alone.
  await notice.getByRole('button', { name: `Close: ${refused[0]}` }).click()
  await expect.poll(() => notice.getByRole('listitem').allInnerTexts()).toEqual([expect.stringContaining(refused[1]!)])
  await expectProblems(problems, /413/)
})

test('after an outage all files that were on their way reach their chats by themselves, each once', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { chats } = tenant.data
  const [crew, dinner] = [101, 105].map((id) => chats.find((chat) => chat.id === id)!) as [Chat, Chat]
  const names = Array.from({ length: 15 }, (_, place) => `${drawWords(random, 1)} ${place}.txt`)
  const arrived = [names[2]!, names[11]!]
  const notices = page.getByRole('list', { name: 'Attachments' })
  const uploads: Route[] = []
  let isDown = false
  const lost: string[] = []
  await page.route(/graphql|chat\.json/, async (route) => {
    const url = route.request().url()
    // While the line is up, uploads are held and all else passes. Once isDown is set, both kinds
    // are recorded and aborted.
    if (!isDown && url.includes('chat.json')) return void uploads.push(route)
    if (!isDown) return route.continue()
    lost.push(route.request().postData() ?? '')
    await route.abort()
  })
  await openAs(page, tenant, drawMember(tenant, random, { id: 1 }), CREW_CHAT)
  await chatOf(page).sendFiles(...names.slice(0, 8))
  await page.getByRole('link', { name: 'Crew dinner' }).click()
  await page.getByText('No messages yet').waitFor()
  await chatOf(page).sendFiles(...names.slice(8))
  await expect.poll(() => uploads.length).toBe(names.length)

  isDown = true
  const returnToSockets = tenant.loseSockets()
  for (const upload of uploads) {
    // fetch() carries the request to the server without giving the page the answer, and the abort
    // then looks like a failure. Files 2 and 11, one for each chat, have thus arrived although the
    // page can't know it.
    if (arrived.some((name) => upload.request().postData()?.includes(name))) await upload.fetch()
    await upload.abort()
  }
  // the others go on talking, and the file is on no newest page any more
  for (let count = 0; count < 60; count++)
    addChatMessage(tenant, crew, { userId: 2, uuid: `${count}`, content: 'Ahoy' })
  // Both chats must have tried to read in vain before the line comes back, so that the outage is
  // felt in each.
  const isAskedFor = ({ id }: { id: number }) => lost.some((body) => new RegExp(`GetChatMessages.*${id}`).test(body))
  await expect.poll(() => [crew, dinner].every(isAskedFor)).toBe(true)
  expect(await notices.getByRole('img', { name: 'Uploading' }).count()).toBe(names.length)
  isDown = false
  await page.unrouteAll({ behavior: 'ignoreErrors' })
  returnToSockets()

  await notices.first().waitFor({ state: 'detached' })
  await notices.waitFor({ state: 'detached' })
  // Yields a name once for each attachment that bears it, so a file sent twice makes the list too
  // long. Sorting leaves the order of arrival open.
  const filesOf = ({ messages }: Chat) =>
    messages.flatMap(({ attachments }) => attachments.flatMap(({ name }) => names.filter((own) => own === name))).sort()
  expect(filesOf(crew)).toEqual(names.slice(0, 8).sort())
  expect(filesOf(dinner)).toEqual(names.slice(8).sort())
  // The two that had arrived may not be sent again, while the other thirteen get to the server
  // only with a new attempt.
  for (const name of names) expect(tenant.received(name), name).toHaveLength(1)
  expect(await asksToLeave(page)).toBe(false)
  forgiveProblems(problems, /WebSocket connection|net::ERR_FAILED|Failed to fetch/)
})
