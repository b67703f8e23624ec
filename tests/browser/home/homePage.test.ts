/*
 * Changes a home page while a member has it open, and checks its greeting, the height of its
 * frames, scrolling and a link. The new content has two designs: the first must get a frame as
 * high as its text, the last grows with whatever frame it gets and must scroll. Both are measured
 * inside the frames' own documents.
 */
import { expect } from 'vitest'
import { openAs } from '../member'
import { watchReloads } from '../page'
import { test } from '../test'
import { drawWords } from '../writing'

test('a composed home page greets its reader, follows changes, fits any pane and leads on', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { members, plugins, rooms, origin } = tenant.data
  const [ada, ben] = members
  const room = rooms[0]!
  const [notice, button, end] = [drawWords(random), drawWords(random, 2), drawWords(random)]
  // The greeting is looked up by this very text, so the ampersand and the tag have to appear as
  // written and not as markup.
  ben!.displayName = `R&D <i>${drawWords(random, 1)}</i>`
  const home = plugins.find(({ type }) => type === 'HomePage')!
  home.active = true
  await openAs(page, tenant, ben!)
  const isReloaded = await watchReloads(page)
  const frame = page.getByTitle('HomeScreen')
  await frame.first().contentFrame().getByText(`, ${ben!.displayName}.`).waitFor()

  await page.route('**/slow.png', () => {}) // never comes
  // The 200 words wrap differently at each width, so the height needed changes, and the 10px of
  // padding are the gap expected below the last words. The image never arrives, so the height
  // can't wait for the frame's load event.
  const design = `<!doctype html><body style="margin: 0"><div style="min-height: 100vh; padding: 10px"><img src="/slow.png">
    <a href="${origin}/rooms/${room.id}">${button}</a> <p>${'harbour '.repeat(200)}</p> The end</div>`
  const content = [
    { id: 'a', type: 'richTextContent', props: { textContent: `<p>${notice}</p>` } },
    { id: 'b', type: 'builderContent', props: { htmlTemplate: design } },
    {
      id: 'c',
      type: 'builderContent',
      props: { htmlTemplate: `<div style="height: 100vh">${notice}</div><p>${end}</p>` },
    },
  ]
  const options = { isNewDesign: true, background: {}, content }
  tenant.rootValue.updatePlugin({ input: { pluginId: home.id, options } }, { userId: ada!.id })
  await page.getByText(notice).waitFor()
  /** How far below its last line the page ends. */
  const getGap = () =>
    frame.first().evaluate((element: HTMLIFrameElement) => {
      // A bare text node has no rectangle of its own, so a range around it is measured.
      const text = element.contentDocument!.createRange()
      text.selectNode(element.contentDocument!.querySelector('div')!.lastChild!)
      return Math.round(element.clientHeight - text.getBoundingClientRect().bottom)
    })
  // The way back to 1280 tests the opposite change: 100vh follows the frame, so a frame once too
  // high could otherwise keep itself that way.
  for (const width of [1280, 1500, 1280]) {
    await page.setViewportSize({ width, height: 720 })
    await expect.poll(getGap).toBe(10)
  }

  // the end of a page that grows with its frame can be scrolled to
  await frame.last().hover()
  // Scrolls 50 px at each call, so it is the polling that moves the page down until the
  // paragraph's bottom edge is in view.
  const getRest = async () => {
    await page.mouse.wheel(0, 50)
    return frame.last().evaluate((element: HTMLIFrameElement) => {
      const { bottom } = element.contentDocument!.querySelector('p')!.getBoundingClientRect()
      return bottom - element.clientHeight
    })
  }
  await expect.poll(getRest).toBeLessThan(1)

  await frame.first().contentFrame().getByRole('link', { name: button }).click()
  await page.getByRole('heading', { name: room.name }).first().waitFor()
  expect([new URL(page.url()).pathname, await isReloaded()]).toEqual([`/rooms/${room.id}`, false])
})
