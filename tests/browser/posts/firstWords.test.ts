/*
 * Runs browser tests on the change from the plain field, in which a comment begins, to the rich
 * editor that takes its place. Holding the GetEditorSettings answer keeps the editor away while
 * text is typed, and releasing it starts the change at a chosen moment. The tests then check that
 * text, lines, caret, scroll position and an unfinished composition are carried over.
 */
import { expect } from 'vitest'
import { conversationOf } from '../conversation'
import { openAs } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

const POST = 51

test.for([
  ['a letter', '!'],
  ['a line break', '\n'],
])(
  'a comment goes on in order and in its lines where %s comes in the moment when its editor does',
  async ([, late], { page, random, server: { tenant } }) => {
    const ben = tenant.data.members[1]!
    const [first, last, next] = Array.from({ length: 3 }, () => drawWords(random, 2))
    const comeIn = tenant.hold('GetEditorSettings')
    await openAs(page, tenant, ben, `/posts/${POST}`)
    const { write, editor, press, composer } = conversationOf(page)
    await write(`${first} <&\n\n${last}`)
    await page.evaluate((text) => {
      const type = () => {
        if (!document.querySelector('[contenteditable=true]')) return
        // Disconnected before the insertion, whose own changes to the document would otherwise
        // call this again and insert the text twice.
        watch.disconnect()
        document.execCommand('insertText', false, text)
      }
      const watch = new MutationObserver(type)
      // Attributes are watched too, because an element may become editable some time after it was
      // added.
      watch.observe(document.body, { subtree: true, childList: true, attributes: true })
    }, late!)
    comeIn()
    await editor.and(page.locator(':focus')).waitFor()
    await page.keyboard.type(next!)
    await page.keyboard.press('Enter')
    await page.keyboard.type(first!)
    await press('Comment')
    await expect.poll(() => composer.textContent()).toBe('')
    const { content, draft } = tenant.data.posts.find(({ id }) => id === POST)!.comments.at(-1)!
    // The blank line becomes a paragraph with just a break, and the special characters are
    // escaped. The late text decides the third part: an exclamation mark joins last and next into
    // one line, so four paragraphs are expected, while a line break splits them and makes five.
    const lines = [`${first} &lt;&amp;`, '<br>', ...`${last}${late}${next}`.split('\n'), first]
    expect([draft, content.body]).toEqual([false, lines.map((line) => `<p>${line}</p>`).join('')])
  },
)

test.for<[string, number]>([
  ['a few lines', 5],
  ['more lines than the field has room for', 40],
])(
  'while the editor of a comment loads, %s show once, and it goes on at the same letter',
  async ([_, count], { page, random, server: { tenant } }) => {
    const lines = Array.from({ length: count }, () => drawWords(random, 1))
    const comeIn = tenant.hold('GetEditorSettings')
    await openAs(page, tenant, tenant.data.members[1]!, `/posts/${POST}`)
    const { write, editor, composer, thread, press } = conversationOf(page)
    await write(lines.join('\n'))
    // Moves the caret from the end of the last line to the start of the third from last: with 5
    // lines, from index 4 to index 2.
    for (const key of ['ArrowUp', 'ArrowUp', 'Home']) await page.keyboard.press(key)

    const zone = thread.getByRole('button', { name: /drop files/ })
    const boxOf = async (field: typeof zone) => (await field.boundingBox())!
    const { y, height } = await boxOf(composer)
    // The gap between the lower edge of the composer and the button below it: a field at 100 with
    // a height of 80 and a button at 185 leave 5 pixels.
    expect((await boxOf(zone)).y - y - height, 'no other field looks out from below').toBeLessThan(10)
    expect(
      await thread.getByText(lines.at(-1)!).filter({ visible: true }).and(thread.locator(':not(textarea)')).count(),
    ).toBe(0)
    const scrolled = await composer.evaluate(({ scrollTop }) => scrollTop)
    // Five lines fit and stay at 0, forty have to scroll; the editor must then take over this very
    // position.
    expect(scrolled > 0).toBe(count > 20)

    comeIn()
    await editor.and(page.locator(':focus')).waitFor()
    await expect.poll(() => editor.evaluate(({ scrollTop }) => scrollTop)).toBe(scrolled)
    await page.keyboard.type('+')
    // The plus typed after the change belongs where the caret was left, at index count - 3.
    lines[count - 3] = `+${lines[count - 3]}`
    // Paragraphs may be separated by more than one line break in innerText, so a run of them
    // counts as one.
    expect((await editor.innerText()).split(/\n+/)).toEqual(lines)
    await press('Comment')
    await expect.poll(() => composer.textContent()).toBe('')
  },
)

test('a word that is being composed when the editor comes is finished first', async ({ page, server: { tenant } }) => {
  const comeIn = tenant.hold('GetEditorSettings')
  await openAs(page, tenant, tenant.data.members[1]!, `/posts/${POST}`)
  const { write, editor } = conversationOf(page)
  await write('Hi ')
  const browserTools = await page.context().newCDPSession(page)
  // Sends the text as an input method does while a word is still unfinished; each call replaces
  // the composed text before it.
  const compose = (text: string) =>
    browserTools.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length })
  await compose('にほ')
  comeIn()
  await editor.filter({ hasText: 'にほ' }).waitFor()
  // on a busy machine, the next word begins before the page has turned to the end of the last one
  await page.evaluate(() => {
    for (const type of ['compositionend', 'compositionstart'])
      document.activeElement!.dispatchEvent(new CompositionEvent(type, { bubbles: true }))
  })
  // Gives the page time to act on the end of the first composition, although the next has already
  // begun.
  await page.evaluate(() => new Promise((done) => setTimeout(done, 50)))
  await compose('にほん')
  // Commits the word in place of the composed letters. The editor is expected to have the focus
  // only after this, so that the exclamation mark lands behind the finished word.
  await browserTools.send('Input.insertText', { text: '日本' })
  await editor.and(page.locator(':focus')).waitFor()
  await page.keyboard.type('!')
  expect(await editor.textContent()).toBe('Hi 日本!')
})
