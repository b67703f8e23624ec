/*
 * Checks that a reader who has scrolled up in a chat keeps their place while pictures load, older
 * pages arrive and the composer grows, and that a new message takes them to the end. Each change
 * is held back until `expectStill` has begun to record where one visible row stands, frame by
 * frame. The steps share one page and its scroll position, so their order matters.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { drawMember, openAs } from './member'
import { test } from './test'

const list = (page: Page) => page.getByRole('region', { name: 'Messages' })
/**
 * Zero at the newest message and negative further up, so older messages lie at lower numbers.
 */
const position = (page: Page) => list(page).evaluate(({ scrollTop }) => scrollTop)

/** Expects the messages in view to stand still in every frame while something changes around them. */
async function expectStill(page: Page, change: () => Promise<void>) {
  // The handle refers to the live array in the page, which `look` goes on filling after this call
  // has returned.
  const places = await list(page).evaluateHandle((list) => {
    const edge = list.getBoundingClientRect().top + 100
    const rows = [...list.querySelectorAll('.chat-message')]
    // Takes the first row that starts more than 100 px below the top of the list. With the list at
    // 60, a row at 150 is passed over and one at 210 is taken.
    const row = rows.find((each) => each.getBoundingClientRect().top > edge)!
    const places: number[] = []
    // a new observer tells where the row stands when the frame is drawn; measured earlier it might not be put right yet
    const look = () => {
      const frame = new IntersectionObserver(([entry]) => {
        places.push(entry!.boundingClientRect.top)
        frame.disconnect()
      })
      frame.observe(row)
      requestAnimationFrame(look)
    }
    look()
    return places
  })
  await change()
  // Goes on recording a little longer, to catch a shift that follows the change late.
  await page.waitForTimeout(200)
  const [low, high] = await places.evaluate((places) => [Math.min(...places), Math.max(...places)])
  // Allows for fractions of a pixel: tops of 310.2 and 310.6 pass, 310 and 312 do not.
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
  // Adds a number to each message so that similar ones can be told apart. Empty contents stay
  // empty.
  for (const message of chat.messages) message.content &&= `${message.content} ${draw()}`
  const texts = chat.messages.filter(({ deleted }) => !deleted).map(({ content }) => content)

  let showPictures = () => {}
  const arePicturesShown = new Promise<void>((done) => {
    showPictures = done
  })
  // The request for the picture stays open until `showPictures` is called, so the rows are first
  // laid out without it.
  await page.route('**/late.svg', async (route) => {
    await arePicturesShown
    const body = '<svg xmlns="http://www.w3.org/2000/svg" width="300" height="240"/>'
    await route.fulfill({ contentType: 'image/svg+xml', body })
  })
  // One picture near the end and one further up. `texts` was taken before, so it holds the words
  // without the tag.
  for (const fromEnd of [2, 30]) chat.messages.at(-fromEnd)!.content += `<img src="${tenant.data.origin}/late.svg">`

  await openAs(page, tenant, member, `/rooms/${chat.id}/chat`)
  await page.getByText(texts.at(-1)!).waitFor()
  await list(page).hover()
  await page.mouse.wheel(0, -1200)
  await expect.poll(() => position(page)).toBeLessThan(-1000)
  const before = await position(page)
  await expectStill(page, async () => {
    showPictures()
    // A picture of 240 px that opens below the reader has to move the position by about as much,
    // say from -1200 to -1440, for the rows in view to stand still.
    await expect.poll(() => position(page)).toBeLessThan(before - 200)
  })

  const rows = page.locator('.chat-message')
  // The number of rows expected after each of the two further pages.
  for (const count of [99, texts.length]) {
    const answer = tenant.hold('GetChatMessages')
    const asked = tenant.received('GetChatMessages').length
    // Scrolls until the page asks for more. The count must rise by exactly one, so a second
    // request during the hold fails.
    await expect
      .poll(async () => {
        await page.mouse.wheel(0, -5000)
        return tenant.received('GetChatMessages').length
      })
      .toBe(asked + 1)
    await page.waitForTimeout(200)
    await expectStill(page, async () => {
      answer()
      await expect.poll(() => rows.count()).toBe(count)
    })
  }
  const shown = await rows.allTextContents()
  // Compares place by place, so a gap, a repeated row or a wrong order shows.
  for (const [at, text] of texts.entries()) expect(shown[at]).toContain(text)
  await page.mouse.wheel(0, -50_000)
  await expect.poll(() => page.getByText('~ Showing All Messages ~').isVisible()).toBe(true)

  await page.mouse.wheel(0, 900)
  await page.getByPlaceholder('Type your message').click()
  await expectStill(page, async () => {
    // Each empty line makes the composer taller and takes height from the list.
    for (let line = 0; line < 4; line++) await page.keyboard.press('Shift+Enter')
  })

  const news = draw()
  // Sent as member 2 straight through the server's resolver, so for the reader it is someone
  // else's message.
  tenant.rootValue.sendChatMessage({ input: { roomId: chat.id, uuid: draw(), content: news } }, { userId: 2 })
  await page.getByText(news).waitFor()
  // Above -1 means at the newest message, although the reader was far up before.
  await expect.poll(() => position(page)).toBeGreaterThan(-1)
})
