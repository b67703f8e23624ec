/*
 * Types into the composer of a chat, plain and formatted, and compares the words with what
 * `SendChatMessage` brought to the tenant. The first test switches between the two modes in
 * mid-message and keeps typing while the editor is still loading. The second composes a Japanese
 * word through the browser's own input commands, as plain key presses can't, and watches from
 * another member's page who is shown as typing.
 */
import type { Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { drawMember, openAs, openElsewhere } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

const PATH = '/rooms/101/chat'

const composerOf = (page: Page) => ({
  footer: page.getByRole('main').locator('footer'),
  field: page.locator('footer').getByRole('textbox', { name: 'Type your message' }),
  // Without `exact`, "Format" would also match "UnFormat".
  press: (name: string) => page.locator('footer').getByRole('button', { name, exact: true }).click(),
})

type SentMessage = { variables: { input: { content: string } } }
/**
 * The contents in the order in which they were sent, so the tests can tell by position which
 * message is which.
 */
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
  // Matches the editor only while it has the focus, so waiting for it makes sure that the next
  // keys land there.
  const editor = page.locator('footer [contenteditable=true]:focus')
  const sent = () => readSent(tenant)
  const [word, second] = [drawWords(random, 1), drawWords(random, 1)]
  await field.and(page.locator(':focus')).waitFor()
  await expectSound(page, footer, 'composer')

  await keyboard.type(`if <${word}`)
  await keyboard.press('Shift+Enter')
  await keyboard.type('   & more,  much')
  await keyboard.press('Enter')
  await keyboard.type(`<${second}>`)
  await press('Send')
  // A lone space mustn't be sent: two messages arrive below, and the space is still in the field.
  await keyboard.type(' ')
  await keyboard.press('Enter')
  await expect.poll(sent).toEqual([`if &lt;${word}\n   &amp; more,  much`, `&lt;${second}&gt;`])
  await expect.poll(() => page.locator('.message-words').allInnerTexts()).toContain(`if <${word}\n   & more,  much`)
  expect(await field.inputValue()).toBe(' ')

  // The space has to go first, as the arrow opens the last message from an empty field.
  await keyboard.press('Backspace')
  await keyboard.press('ArrowUp')
  await page.locator('.chat-message textarea:focus').waitFor()
  await keyboard.press('Escape')
  await field.and(page.locator(':focus')).waitFor()
  await keyboard.type(` <${word}`)
  await keyboard.press('Shift+Enter')
  await keyboard.type('one two ')
  // The editor can't open until `comeIn` is called, and what is typed meanwhile must not get lost.
  // The caret has to come along too: "one two three " with the caret moved before "three" takes
  // "four and " there, which gives "one two four and three ".
  const comeIn = tenant.hold('GetEditorSettings')
  await press('Format')
  await keyboard.type('three ')
  await keyboard.press('Control+ArrowLeft')
  comeIn()
  await editor.waitFor()
  await keyboard.type('four and ')
  await keyboard.press('End')
  await keyboard.press('Control+B')
  await keyboard.type(second)
  await keyboard.press('Enter')
  await keyboard.type('1') // the editor tells of this later
  // Sent right after the key and followed at once by the next message: "1" and "2" have to arrive
  // separately, neither lost nor joined.
  await press('Send')
  await keyboard.type('2')
  await press('Send')
  await expect.poll(sent).toHaveLength(5)
  // The first two are the plain messages that were checked above.
  expect(sent().slice(2)).toEqual([
    `<p> &lt;${word}<br>one two four and three&nbsp;<strong>${second}</strong></p>`,
    '<p>1</p>',
    '<p>2</p>',
  ])
  await expectSound(page, footer, 'formatted composer')
  await keyboard.type('a')
  await keyboard.press('Shift+Enter')
  await keyboard.type('@ben')
  await page.getByRole('option').first().waitFor()
  // With the suggestions open, Enter takes the first of them and doesn't send.
  await keyboard.press('Enter')
  await keyboard.press('Control+B')
  // Types "b " and then "c ", the last two characters of each entry, so the field holds "b " and
  // later "b c ". The second round shows that bold survives the way through plain text and goes on
  // for new words.
  for (const words of ['b ', 'b c ']) {
    await keyboard.type(words.slice(-2))
    await press('UnFormat')
    expect(await field.inputValue()).toBe(`a\n@ben\u00A0${words}`)
    await press('Format')
    await editor.locator('strong').getByText(words.trim()).waitFor()
  }
  await press('UnFormat')
  await keyboard.press('Enter')
  await keyboard.type('a')
  await keyboard.press('Shift+Enter')
  await keyboard.type('b')
  await press('Format')
  await editor.waitFor()
  // The message before also began with "a" and a line break, but its mention and bold words
  // mustn't come back here.
  expect(await editor.innerHTML(), 'of another message').toBe('<p>a<br>b</p>')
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
  const browserTools = await page.context().newCDPSession(page)
  const { press, field, footer } = composerOf(page)
  await field.and(page.locator(':focus')).waitFor()
  // This Enter belongs to the composition, so it confirms the word and must not send the message.
  const confirm = () =>
    browserTools.send('Input.dispatchKeyEvent', { type: 'rawKeyDown', key: 'Enter', windowsVirtualKeyCode: 229 })

  const { height } = (await other.footer.boundingBox())!
  // Each round writes in the current mode, sends, and then switches: the first is plain, the
  // second formatted, and the last switch leads back to plain.
  for (const [mode, next] of [
    ['Format', '[contenteditable=true]'],
    ['UnFormat', 'textarea'],
  ] as const) {
    await browserTools.send('Input.imeSetComposition', { text: 'にほん', selectionStart: 3, selectionEnd: 3 })
    await confirm()
    await browserTools.send('Input.insertText', { text: '日本' })
    await confirm() // as one browser tells of it, when the word is there
    // The mark comes after both confirmations. Had one of them sent the message, it would have
    // arrived without it.
    await page.keyboard.type('!')
    await page.keyboard.press('Enter')
    await press(mode)
    await footer.locator(`${next}:focus`).waitFor()
  }
  await expect.poll(() => readSent(tenant).slice(-2)).toEqual(['日本!', '<p>日本!</p>'])
  const typing = other.footer.getByText(mia.displayName)
  await expect.poll(() => typing.count(), { message: 'what they typed has come' }).toBe(0)
  // The name is shown only for a while after a key, so each try types again before it looks.
  await expect
    .poll(async () => {
      await page.keyboard.type('!')
      return typing.count()
    })
    .toBe(1)
  // The line about who is typing has its room from the start, so the composer doesn't jump.
  expect((await other.footer.boundingBox())!.height).toBe(height)
  await typing.waitFor({ state: 'detached' })
})
