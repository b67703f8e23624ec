/*
 * Types into the chat's composer as people do and compares what the tenant received. The first
 * test covers plain and formatted texts and the change between both, the second a word built with
 * an input method while another member looks on, and the third a phone shell with touch. Keys go
 * to whatever has the focus, so the tests wait for the focus before typing. Sent texts are read
 * from the tenant in the order they came, which makes each expected list build on the messages
 * before it.
 */
import { devices, type Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { deliverReadyEvent, installNativeShell } from '../nativeShell'
import { expectSound } from './accessibility'
import { drawMember, openAs, openElsewhere } from './member'
import { test } from './test'
import { drawWords } from './writing'

const PATH = '/rooms/101/chat'

const composerOf = (page: Page) => ({
  footer: page.getByRole('main').locator('footer'),
  field: page.locator('footer').getByRole('textbox', { name: 'Type your message' }),
  // The name must match in full, or "Format" would also find the "UnFormat" button.
  press: (name: string) => page.locator('footer').getByRole('button', { name, exact: true }).click(),
})

type SentMessage = { variables: { input: { content: string } } }
const readSent = (tenant: Tenant) =>
  tenant.received('SendChatMessage').map(({ body }) => (body as SentMessage).variables.input.content)

test('texts arrive as they were typed, plain or formatted, by key or by button', async ({
  page,
  random,
  server: { tenant },
}) => {
  await openAs(page, tenant, drawMember(tenant, random, { id: 1 }), PATH)
  const { field, footer, press } = composerOf(page)
  const { keyboard } = page
  const sent = () => readSent(tenant)
  const [word, second] = [drawWords(random, 1), drawWords(random, 1)]
  // The page must set the focus by itself, as nothing has clicked the field.
  await field.and(page.locator(':focus')).waitFor()
  await expectSound(page, footer, 'composer')

  await keyboard.type(`if <${word}`)
  await keyboard.press('Shift+Enter')
  await keyboard.type('& more')
  await keyboard.press('Enter')
  await keyboard.type(`<${second}>`)
  await press('Send')
  // A lone space isn't sent: the list below still has two entries, and the space stays in the
  // field.
  await keyboard.type(' ')
  await keyboard.press('Enter')
  // Markup characters arrive escaped, "<" as "&lt;" and "&" as "&amp;", while Shift+Enter stays a
  // plain line break.
  await expect.poll(sent).toEqual([`if &lt;${word}\n&amp; more`, `&lt;${second}&gt;`])
  expect(await field.inputValue()).toBe(' ')

  // This follows the space left from before, which is why the formatted message begins with one.
  await keyboard.type(`<${word}`)
  await keyboard.press('Shift+Enter')
  await press('Format')
  await page.locator('footer [contenteditable=true]:focus').waitFor()
  await keyboard.press('Control+B')
  await keyboard.type(second)
  await keyboard.press('Enter')
  await keyboard.type('1') // the editor tells of this later
  await press('Send')
  await keyboard.type('2')
  await press('Send')
  await expect.poll(sent).toHaveLength(5)
  // The line break typed in the plain field became a <br>, and only the text after Control+B is
  // bold. The next messages start without bold again.
  expect(sent().slice(2)).toEqual([`<p> &lt;${word}<br><strong>${second}</strong></p>`, '<p>1</p>', '<p>2</p>'])
  await expectSound(page, footer, 'formatted composer')
  await keyboard.type('a')
  await keyboard.press('Shift+Enter')
  await keyboard.type('b')
  await press('UnFormat')
  expect(await field.inputValue()).toBe('a\nb')
})

test('a Japanese word is confirmed before it is sent, and the others see who is typing', async ({
  browser,
  page,
  random,
  server: { tenant },
}) => {
  const mia = drawMember(tenant, random, { id: 1 })
  await openAs(page, tenant, mia, PATH)
  const other = composerOf(await openElsewhere(browser, tenant, drawMember(tenant, random, { id: 2 }), PATH))
  // Composition can't be played with ordinary key presses, so it goes through the browser's own
  // protocol, which Chromium offers.
  const browserTools = await page.context().newCDPSession(page)
  const { press, field, footer } = composerOf(page)
  await field.and(page.locator(':focus')).waitFor()
  // Browsers give the code 229 to keys that an input method handles, so this Enter confirms the
  // word and must not send it.
  const confirm = () =>
    browserTools.send('Input.dispatchKeyEvent', { type: 'rawKeyDown', key: 'Enter', windowsVirtualKeyCode: 229 })

  // Measured before anybody types, to show later that the typing notice doesn't move the composer.
  const { height } = (await other.footer.boundingBox())!
  // The first round writes plainly and then switches to formatting, the second does the reverse.
  // So one word arrives bare and the other in a paragraph.
  for (const mode of ['Format', 'UnFormat']) {
    await browserTools.send('Input.imeSetComposition', { text: 'にほん', selectionStart: 3, selectionEnd: 3 })
    await confirm()
    await browserTools.send('Input.insertText', { text: '日本' })
    await confirm() // as one browser tells of it, when the word is there
    await page.keyboard.type('!')
    await page.keyboard.press('Enter')
    await press(mode)
    await footer.locator(':is(textarea, [contenteditable=true]):focus').waitFor()
  }
  await expect.poll(() => readSent(tenant).slice(-2)).toEqual(['日本!', '<p>日本!</p>'])
  await other.footer.getByText(mia.displayName).waitFor()
  expect((await other.footer.boundingBox())!.height).toBe(height)
  await other.footer.getByText(mia.displayName).waitFor({ state: 'detached' })
})

test('in the phone shell Enter breaks the line, and a tap chooses files', async ({
  browser,
  random,
  server: { tenant, url },
}) => {
  // A context made by hand doesn't get the address of the test's server by itself.
  const context = await browser.newContext({ ...devices['Pixel 7'], baseURL: url })
  const keys = { ...tenant.sessions.open(2), main_domain: url }
  await context.addInitScript(installNativeShell, { keys })
  await context.addInitScript(deliverReadyEvent)
  // Runs before the page's own scripts, so the app finds the session when it starts and needs no
  // login.
  await context.addInitScript((stored) => {
    for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, value)
  }, keys)
  const page = await context.newPage()
  await page.goto('/')
  await page.getByRole('banner').getByRole('button', { name: 'Menu' }).tap()
  await page.getByRole('link', { name: 'Football on Thursdays' }).tap()
  const { field, footer, press } = composerOf(page)
  await field.tap()
  await page.keyboard.type('one')
  await page.keyboard.press('Enter')
  await page.keyboard.type('two')
  await press('Send')
  await expect.poll(() => readSent(tenant).at(-1)).toBe('one\ntwo')
  // The field must keep the focus after a tap on Send, or the phone's keyboard would close between
  // messages.
  expect(await field.and(page.locator(':focus')).inputValue()).toBe('')

  // Waiting begins before the tap and is awaited after it, or the event could be over before
  // anybody listens.
  const chooser = page.waitForEvent('filechooser')
  await footer.getByLabel('Attach file').tap()
  const names = [1, 2, 3].map(() => `${drawWords(random, 1)}.txt`)
  // The files exist in memory only, each with its own name as content, and are chosen in one go.
  const files = names.map((name) => ({ name, mimeType: 'text/plain', buffer: Buffer.from(name) }))
  await (await chooser).setFiles(files)
  for (const name of names) await page.getByRole('dialog').getByText(name).waitFor()
  await context.close()
})
