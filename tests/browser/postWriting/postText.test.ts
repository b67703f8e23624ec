/*
 * Types, pastes and deletes in the text editors of a post and its comments and compares the HTML
 * that results. One test follows an edit from the paste of two pictures to the stored body and the
 * page shown afterwards, another the download of a post's files. The last runs the rows of
 * `deletions` through the comment box and then the post editor: it writes the markup, places the
 * selection where the marks stood, presses the keys and reads the markup back.
 */
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { openAs } from '../member'
import { pastePictures } from '../pastePictures'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('what is typed while pictures upload and fail is published with those that arrive', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  // Written in base 36, the draws consist of digits and small letters, which HTML leaves as they
  // are: 0.5 gives 500000 and so "apsw".
  const [start, during, end] = [random, random, random].map((draw) => Math.floor(draw() * 1e6).toString(36))
  const post = tenant.data.posts.find(({ id }) => id === 1)!
  // The entity, the line break, the non-breaking space and the picture's style must come through
  // the edit unchanged, as the stored body is later compared with this very string.
  const old = '<p>R&amp;D<br>&nbsp;<img class="fr-dib" src="INLINE_IMAGE:1" style="width: 80px;"></p>'
  post.content.form.body = { name: 'body', value: old }
  await openAs(page, tenant, tenant.data.members[0]!, '/posts/1')
  await page.getByRole('article').getByRole('button', { name: 'Edit', exact: true }).click()
  const text = page.getByRole('textbox', { name: 'Text' })
  await text.click()
  await page.keyboard.press('ControlOrMeta+End')
  await page.keyboard.type(start!)

  // The answer for slow.svg waits for `arrive()`, which comes after the last typing, while
  // lost.svg fails twice: at the paste and at the retry.
  const arrive = tenant.hold('slow.svg')
  tenant.reply('lost.svg', { status: 500, body: {}, times: 2 })
  await pastePictures(page, ['slow.svg', 'lost.svg'])
  await page.keyboard.type(during!)
  await page.getByRole('button', { name: 'Retry upload' }).waitFor()
  await expectSound(page, page.locator('[data-upload=failed]'), 'a failed upload')
  await page.getByRole('button', { name: 'Retry upload' }).click()
  // The second request has to be in before the cancelling; otherwise the button could belong to a
  // retry that never reached the server.
  await expect.poll(() => tenant.received('lost.svg')).toHaveLength(2)
  await page.getByRole('button', { name: 'Cancel upload' }).click()
  // What remains is the picture that was there before and slow.svg, which is still on its way.
  await expect.poll(() => text.locator('img').count()).toBe(2)
  // The buttons took the focus with the click, and the keys pressed next go to whatever has it, so
  // cancelling must hand it back to the text.
  expect(await text.evaluate((element) => element === document.activeElement)).toBe(true)
  await page.keyboard.press('ControlOrMeta+End')
  await page.keyboard.type(end!)
  arrive()
  await page.locator('[data-upload]').waitFor({ state: 'detached' })
  const linesOf = async (paragraph: Locator) => (await paragraph.innerText()).replaceAll('\ufeff', '').split('\n')
  // Read once no upload is left, to compare the lines in the editor with those of the published
  // post further down.
  const written = await linesOf(text.locator('p'))
  await page.getByRole('button', { name: 'Publish changes' }).click()

  const { id } = tenant.data.attachments.find(({ name }) => name === 'slow.svg')!
  const picture = `<img class="fr-dii" src="INLINE_IMAGE:${id}">`
  // The picture keeps the place where it was pasted, and the lost one leaves no trace: with the
  // texts a, b and c the paragraph must end in a, the picture, then bc.
  await expect
    .poll(() => post.content.form.body?.value)
    .toBe(old.replace('</p>', `${start}${picture}${during}${end}</p>`))
  expect(post.content.attachments.map(({ id, inline }) => [id, inline])).toEqual([
    [1, true],
    [id, true],
  ])
  // A single request shows that neither the retry of the other picture nor the publishing uploads
  // this one again.
  expect(tenant.received('slow.svg')).toHaveLength(1)
  await page.getByRole('article').getByRole('button', { name: 'Edit', exact: true }).waitFor()
  await expect.poll(() => page.locator('img.inline-image').count()).toBe(2)
  expect(await linesOf(page.locator('p', { hasText: end }))).toEqual(written)
  await expectProblems(problems, /a status of 500/)
})

test("all files of a post come in one archive, whose address doesn't hold the member's keys", async ({
  page,
  server: { tenant },
}) => {
  const post = tenant.data.posts.find(({ id }) => id === 1)!
  const [file] = post.content.attachments
  // Two copies of the same file under ids of their own, neither of them inline, give the post more
  // than one attachment to pack.
  post.content.attachments = [2001, 2002].map((id) => ({ ...file!, id, inline: false, draft: false }))
  await openAs(page, tenant, tenant.data.members[0]!, '/posts/1')
  // Both waits start before the click, since an event that fires before anyone listens would be
  // missed.
  const request = page.waitForRequest(/\/zip\//)
  const download = page.waitForEvent('download')
  await page.getByRole('button', { name: 'Download all attachments' }).click()
  expect(new URL((await request).url()).search).toBe('')
  expect((await download).suggestedFilename()).toBe('attachments.zip')
})

/** Words are A and B, a mention is @, and the caret or what is selected stands between the marks. */
const deletions = [
  ['<p><b>A</b>&nbsp;B|</p>', 'Control+Backspace Backspace', '<p><b>A</b></p>'],
  ['<p><a href="/x">A</a> |B</p>', 'Backspace', '<p><a href="/x">A</a>B</p>'],
  ['<p><b>A</b>| <i>B</i></p>', 'Delete', '<p><b>A</b><i>B</i></p>'],
  ['<p><b>A|</b> <i>B</i></p>', 'Control+Delete', '<p><b>A</b></p>'],
  ['<p>A <code>B</code>&nbsp;|</p>', 'Backspace Control+Backspace Backspace', '<p>A</p>'],
  ['<p>A <img src="data:,">|B</p>', 'Backspace Backspace', '<p>AB</p>'],
  ['<p><b>A</b> @|</p>', 'Backspace Backspace', '<p><b>A</b></p>'],
  ['<p>A @ |B</p>', 'Control+Backspace', '<p>A B</p>'],
  ['<p>A| @</p>', 'Delete Delete', '<p>A</p>'],
  ['<p>A| @</p>', 'Control+Delete', '<p>A</p>'],
  ['<p>A @,|</p>', 'Control+Backspace', '<p>A @</p>'],
  ['<p>A 👩‍🚀|</p>', 'Backspace Backspace', '<p>A</p>'],
  ['<p>A |B| A</p>', 'Delete x', '<p>A x A</p>'],
  ['<p>A <i>B|</i></p>', 'Control+Backspace x', '<p>A <i>x</i></p>'],
  ['<p>A <code>B|</code></p>', 'Control+Backspace x', '<p>A x</p>'],
  ['<p>A @|</p>', 'Control+Shift+ArrowLeft Alt+x', undefined],
  ['<p>A @|</p>', 'Control+Shift+ArrowLeft x', '<p>A x</p>'],
  ['<p>A @|</p>', 'Control+Shift+ArrowLeft Backspace x', '<p>A x</p>'],
  ['<p>|@</p>', 'Enter x', '<p><br></p><p>x@</p>'],
  ['<p>A|\ufeff</p>', 'Space Enter Backspace x', '<p>A x</p>'],
  ['<p>A |B|</p>', 'ControlOrMeta+X x', '<p>A x</p>'],
  ['<p>A</p>\n  <p>|B</p>', 'Backspace', '<p>AB</p>'],
  ['<ul><li>A|</li><li>B</li></ul>', 'Delete', '<ul><li>AB</li></ul>'],
  ['<ul><li>|A</li></ul>', 'Backspace', '<p>A</p>'],
  ['<table><tbody><tr><td>A</td><td>|B</td></tr></tbody></table>', 'Backspace', undefined],
] as const

test('keys take what stands beside the caret, and undoing gives back what was typed, in posts and comments', async ({
  page,
  random,
  server: { tenant },
}) => {
  await openAs(page, tenant, tenant.data.members[0]!, '/posts/1')
  const { keyboard } = page
  // Composed input, as phone keyboards send it, can't be made with `keyboard.press`, so it goes
  // through the DevTools protocol.
  const phone = await page.context().newCDPSession(page)
  // Ways to remove or replace a selected word. The names serve as the messages of failed
  // expectations.
  const ways: Record<string, () => Promise<unknown>> = {
    Delete: () => keyboard.press('Delete'),
    Enter: () => keyboard.press('Enter'),
    'a letter': () => keyboard.press('x'),
    cutting: () => keyboard.press('ControlOrMeta+X'),
    "a phone's keyboard": async () => {
      // The composition grows by a letter at a time with the caret at its end; the insertion that
      // follows commits the whole word in its place.
      for (const text of ['o', 'ot', 'oth'])
        await phone.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length })
      await phone.send('Input.insertText', { text: 'other' })
    },
  }

  // The comment box is there when the page opens, but the post's editor appears only after the
  // click on Edit, so the comment has its turn first.
  for (const name of [/^Type your comment/, 'Text']) {
    if (name === 'Text') await page.getByRole('article').getByRole('button', { name: 'Edit', exact: true }).click()
    const text = page.getByRole('textbox', { name })
    await text.click()
    await page.locator('[contenteditable]:focus').waitFor()
    // Invisible marks are dropped and non-breaking spaces become plain ones, so the rows needn't
    // foresee which kind of blank the editor leaves behind.
    const read = () => text.evaluate((area) => area.innerHTML.replaceAll('\ufeff', '').replaceAll('&nbsp;', ' ').trim())

    // A row that ends in undefined expects an unchanged text, made by dropping the mark from
    // `before`. That `replace` drops just the first mark is enough, as those rows have a single
    // one.
    for (const [before, keys, after = before.replace('|', '')] of deletions) {
      const [a, b, alias] = drawWords(random, 3).split(' ')
      // The mention goes in last, so letters of its alias or markup are not taken for the
      // placeholders A and B.
      const fill = (html: string) =>
        html.replaceAll('A', a!).replaceAll('B', b!).replace('@', `<span class="fr-deletable">@${alias}</span>`)
      await text.evaluate((area, html) => {
        area.innerHTML = html
        // Keeps the text node and offset of each mark, in document order. The search starts anew
        // after a deletion, as that shifts what follows: if A and B were single letters, "A |B| A"
        // would give 2 and then, as "A B| A", 3.
        const marked: [Text, number][] = []
        const texts = document.createNodeIterator(area, NodeFilter.SHOW_TEXT)
        for (let node = texts.nextNode() as Text | null; node; node = texts.nextNode() as Text | null)
          for (let at = node.data.indexOf('|'); at >= 0; at = node.data.indexOf('|')) {
            node.deleteData(at, 1)
            marked.push([node, at])
          }
        // One mark makes a caret, because `to` falls back to `from`; two marks select what stands
        // between them.
        const [from, to = from] = marked
        document.getSelection()!.setBaseAndExtent(...from!, ...to!)
        // Setting `innerHTML` from a script fires no input event, so this one tells the editor
        // that its content has changed.
        area.dispatchEvent(new InputEvent('input', { bubbles: true }))
      }, fill(before))
      // Blanks part the presses, so "Control+Backspace Backspace" is two of them, one after the
      // other.
      for (const key of keys.split(' ')) await keyboard.press(key)
      // A soft expectation lets the remaining rows run after a failure, and the message names the
      // row.
      expect.soft(await read(), `${before}: ${keys}`).toBe(fill(after))
    }

    // Typing over the selected whole clears what the round before left. Then the last word is
    // selected and replaced in one of the ways; a single undo must bring back the full sentence,
    // and a single redo the result read before it.
    for (const [way, replace] of Object.entries(ways)) {
      const sentence = drawWords(random)
      await keyboard.press('ControlOrMeta+A')
      await keyboard.type(sentence)
      await keyboard.press('ControlOrMeta+Shift+ArrowLeft')
      await replace()
      const after = await read()
      await keyboard.press('ControlOrMeta+Z')
      expect.soft(await read(), way).toBe(`<p>${sentence}</p>`)
      await keyboard.press('ControlOrMeta+Shift+Z')
      expect.soft(await read(), way).toBe(after)
    }
  }
})
