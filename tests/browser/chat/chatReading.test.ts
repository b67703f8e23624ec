/*
 * Watches a chat from the reader's side: whether the view stands still while its content changes,
 * and whether the list catches up on what happened without news. The first test samples the place
 * of one row in each frame while pictures, older pages, changes and lines of input come in. The
 * others keep the page's socket from the server for a while, change the chat meanwhile and expect
 * the list to be right after the connection. Answers are held wherever the state before them has
 * to be seen.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { CREW_CHAT, chatOf } from '../chatting'
import { drawMember, openAs, openElsewhere } from '../member'
import { forgiveProblems, test } from '../test'
import { drawWords } from '../writing'

const list = (page: Page) => page.getByRole('region', { name: 'Messages' })
/**
 * Zero is the newest end of the list and older messages lie at negative values, so scrolling up
 * makes this number smaller.
 */
const position = (page: Page) => list(page).evaluate(({ scrollTop }) => scrollTop)

/** Expects the messages in view to stand still in every frame while something changes around them. */
async function expectStill(page: Page, change: () => Promise<void>) {
  const places = await list(page).evaluateHandle((list) => {
    const edge = list.getBoundingClientRect().top + 100
    const rows = [...list.querySelectorAll('.chat-message')]
    // Takes the first row that starts more than 100 px below the top of the list, and keeps to
    // that element however the rows around it change.
    const row = rows.find((each) => each.getBoundingClientRect().top > edge)!
    const places: number[] = []
    // a new observer tells where the row stands when the frame is drawn; measured earlier it might not be put right yet
    const look = () => {
      const frame = new IntersectionObserver(([entry]) => {
        places.push(entry!.boundingClientRect.top)
        frame.disconnect()
      })
      frame.observe(row)
      // The loop never stops, and the handle refers to the living array. What is read from it
      // after the change therefore covers each frame since the start.
      requestAnimationFrame(look)
    }
    look()
    return places
  })
  await change()
  // Leaves time for a late jump to be recorded too. The lowest and the highest place may then
  // differ by less than one pixel.
  await page.waitForTimeout(200)
  const [low, high] = await places.evaluate((places) => [Math.min(...places), Math.max(...places)])
  expect(high! - low!, 'px').toBeLessThan(1)
}

test('who reads a chat keeps the place while pages, pictures and lines come, until there is a new message', async ({
  page,
  random,
  server: { tenant },
}) => {
  const member = drawMember(tenant, random, { id: 1 })
  const chat = tenant.data.chats[0]!
  const draw = () => `${Math.floor(random() * 1e9)}`
  // A drawn number makes the texts distinct, so that a row can be found by its text alone.
  // Messages without content stay as they are.
  for (const message of chat.messages) message.content &&= `${message.content} ${draw()}`
  // Copied before the pictures are added, so these texts hold no markup.
  const texts = chat.messages.filter(({ deleted }) => !deleted).map(({ content }) => content)

  let showPictures = () => {}
  // Requests for the picture wait for this promise, so the pictures appear at a moment the test
  // chooses and not while the page loads.
  const arePicturesShown = new Promise<void>((done) => {
    showPictures = done
  })
  await page.route('**/late.svg', async (route) => {
    await arePicturesShown
    const body = '<svg xmlns="http://www.w3.org/2000/svg" width="300" height="240"/>'
    await route.fulfill({ contentType: 'image/svg+xml', body })
  })
  for (const fromEnd of [2, 30]) chat.messages.at(-fromEnd)!.content += `<img src="${tenant.data.origin}/late.svg">`

  await openAs(page, tenant, member, `/rooms/${chat.id}/chat`)
  await page.getByText(texts.at(-1)!).waitFor()
  await list(page).hover()
  // Not so far, nor so fast, that the browser lays out the row with the lower picture only when somebody comes back to it.
  for (let way = 100; way <= 700; way += 100) {
    await page.mouse.wheel(0, -100)
    await expect.poll(() => position(page)).toBeLessThanOrEqual(-way)
  }
  const before = await position(page)
  await expectStill(page, async () => {
    showPictures()
    // The lower picture is 240 px high and pushes the end of the list away. For the view to stand
    // still the position must fall, say from -700 to about -940.
    await expect.poll(() => position(page)).toBeLessThan(before - 200)
  })

  const rows = page.locator('.chat-message')
  for (const count of [99, texts.length]) {
    const answer = tenant.hold('GetChatMessages')
    const asked = tenant.received('GetChatMessages').length
    await expect
      .poll(async () => {
        // Scrolls up again with each poll until the page asks for older messages. As the answer is
        // held, a second request would go past asked + 1 and fail the test.
        await page.mouse.wheel(0, -5000)
        return tenant.received('GetChatMessages').length
      })
      .toBe(asked + 1)
    // Lets the scrolling come to rest, or its own movement would be taken for a jump.
    await page.waitForTimeout(200)
    await expectStill(page, async () => {
      answer()
      await expect.poll(() => rows.count()).toBe(count)
    })
  }
  const shown = await rows.allTextContents()
  for (const [at, text] of texts.entries()) expect(shown[at]).toContain(text)
  await page.mouse.wheel(0, -50_000)
  await page.getByText('~ Showing All Messages ~').waitFor()
  // With a scrollHeight of 5000 and a clientHeight of 600 the top lies at -4400, which gives 0
  // here.
  const wayToTop = () =>
    list(page).evaluate(({ scrollTop, scrollHeight, clientHeight }) => scrollTop + scrollHeight - clientHeight)
  await expect.poll(wayToTop).toBeLessThan(50) // but for the list's margin

  const start = await position(page)
  await page.mouse.wheel(0, 900)
  await expect.poll(() => position(page)).toBeGreaterThan(start)
  await expectStill(page, async () => {
    const first = await list(page).evaluate((list) => {
      const { top } = list.getBoundingClientRect()
      // Finds the first row that is at least partly in view. By now the list holds all the texts
      // in the same order, so the index of a row is also its index in texts.
      return [...list.querySelectorAll('.chat-message')].findIndex((row) => row.getBoundingClientRect().bottom > top)
    })
    // One change comes at the upper edge of the view and the other nine rows further down, so the
    // watched row is tried from both sides.
    const [gone, longer] = [first, first + 9].map((at) => chat.messages.find(({ content }) => content === texts[at])!)
    gone!.deleted = true
    longer!.content = `${draw()} `.repeat(99)
    await page.evaluate(() => document.dispatchEvent(new Event('resume'))) // no news have told of either
    await rows.filter({ hasText: longer!.content.trim() }).waitFor()
    await rows.filter({ hasText: gone!.content }).waitFor({ state: 'detached' })
  })
  await page.getByPlaceholder('Type your message').click()
  await expectStill(page, async () => {
    // Shift+Enter adds lines without sending, and the growing field takes room from the list.
    for (let line = 0; line < 4; line++) await page.keyboard.press('Shift+Enter')
  })

  const news = draw()
  tenant.rootValue.sendChatMessage({ input: { roomId: chat.id, uuid: draw(), content: news } }, { userId: 2 })
  await rows.filter({ hasText: news }).waitFor()
  // Somebody else's new message is what ends the standing still: the list goes to its newest end.
  await expect.poll(() => position(page)).toBeGreaterThan(-1)
})

test('who was cut off sees what others have changed, deleted and written meanwhile, and never a loader', async ({
  browser,
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const draw = () => drawWords(random, 2)
  const [mended, more, deleted, third, fourth] = [draw(), draw(), draw(), draw(), draw()]
  const adasPage = await openElsewhere(browser, tenant, drawMember(tenant, random, { id: 1 }), CREW_CHAT)
  const reads: string[] = []
  page.on('request', (request) => void (request.url().endsWith('op=GetChatMessages') && reads.push(request.url())))
  await openAs(page, tenant, drawMember(tenant, random, { id: 2 }), CREW_CHAT)
  const [adas, own] = [chatOf(adasPage), chatOf(page)]
  // The text to be mended is written last, since ArrowUp in the empty field opens the latest
  // message of the author.
  for (const text of [deleted, mended]) {
    await adas.write(text)
    await own.message(text).waitFor()
  }
  const newest = await own.rows.count()
  await own.list.getByRole('button', { name: 'Fetch more' }).press('Enter')
  await expect.poll(() => own.rows.count()).toBeGreaterThan(newest)
  // The newest page and an older one are both loaded, and this count is what the later checks are
  // measured by.
  const read = await own.rows.count()
  // once more as soon as news can come, which would tell of what others do from here on
  await expect.poll(() => reads.length).toBeGreaterThanOrEqual(3)

  const returnToSockets = tenant.loseSockets()
  await adas.field.press('ArrowUp')
  await adasPage.keyboard.type(more)
  await adasPage.keyboard.press('Enter')
  await adas.message(mended + more).waitFor()
  await adas.message(deleted).hover()
  await adas.message(deleted).getByRole('button', { name: 'Delete message' }).click()
  await adasPage.getByRole('dialog').getByRole('button', { name: 'Delete message' }).click()
  await adas.message(deleted).waitFor({ state: 'detached' })
  for (const text of [third, fourth]) {
    await adas.write(text)
    await adas.message(text).waitFor()
  }
  // The page without news still shows the old state, which proves that it was cut off while the
  // changes were made.
  expect(await own.order(deleted, mended, more, third, fourth)).toEqual([deleted, mended])

  // Held before the sockets return, so that the list can be looked at while the page is still
  // waiting for its read.
  const answer = tenant.hold('GetChatMessages')
  const asked = tenant.received('GetChatMessages').length
  returnToSockets()
  // both of them come back, and ask
  await expect.poll(() => tenant.received('GetChatMessages').length, { timeout: 20_000 }).toBeGreaterThan(asked + 1)
  expect(await own.rows.count(), 'no loader in their place').toBe(read)
  answer()
  await expect.poll(() => own.order(deleted, mended + more, third, fourth)).toEqual([mended + more, third, fourth])
  // One message was deleted and two were written, which makes one row more than before.
  expect(await own.rows.count()).toBe(read + 1)
  forgiveProblems(problems, /WebSocket connection/)
})

test('a message that is written before the reader gets any news is there all the same', async ({
  page,
  random,
  server: { tenant },
}) => {
  const text = drawWords(random)
  let connect = () => {}
  const isConnected = new Promise<void>((done) => {
    connect = done
  })
  // The page's socket isn't joined to the server until connect() is called, so no news can get
  // through before.
  await page.routeWebSocket(/graphql/, async (socket) => {
    await isConnected
    socket.connectToServer()
  })
  await openAs(page, tenant, drawMember(tenant, random, { id: 2 }), CREW_CHAT)
  const { rows, message } = chatOf(page)
  await rows.last().waitFor()
  // Written after the first read has been shown and before the socket is joined, so neither of
  // them can have told the page. It has to read once more when connected.
  tenant.rootValue.sendChatMessage({ input: { roomId: 101, uuid: text, content: text } }, { userId: 1 })
  connect()
  await message(text).waitFor()
})
