/*
 * Pastes single words, one-cell spreadsheet tables and pictures by turns into a new post and keeps
 * a list of what should stand there. The order read from the DOM has to match that list after each
 * addition, each undo, the whole redo, the reopening of the draft and the publishing. Nothing
 * moves the caret between the additions, so the list holds only if the caret ends up behind a
 * pasted table.
 */
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { copyElsewhere } from '../copyElsewhere'
import { openAs } from '../member'
import { pastePictures } from '../pastePictures'
import { test } from '../test'
import { drawWords, readPost, writingOf } from '../writing'

/** The texts and pictures of an element, in their order. */
const orderIn = (element: Locator) =>
  element.evaluate((root) => {
    const found: string[] = []
    const walker = document.createTreeWalker(root, NodeFilter.SHOW_TEXT | NodeFilter.SHOW_ELEMENT)
    while (walker.nextNode()) {
      const { nodeName, nodeValue } = walker.currentNode
      // An element's nodeValue is null, so a paragraph or cell adds nothing itself and its words
      // come up later as text nodes. Nodes of blanks or byte order marks end up empty and are
      // skipped.
      const text = nodeName === 'IMG' ? 'picture' : nodeValue?.replaceAll('\ufeff', '').trim()
      if (text) found.push(text)
    }
    return found
  })

const tableOf = (cell: string) => `<html><head><style>.xl65 { color: black }</style></head><body>
<table border="0"><colgroup><col width="64"></colgroup><tbody><!--StartFragment-->
 <tr height="20">
  <td class="xl65">${cell}</td>
 </tr>
<!--EndFragment--></tbody></table>
</body></html>`

test('what comes behind a table of a spreadsheet stays there in the draft and the published post, and goes step by step', async ({
  page,
  random,
  server: { tenant },
}) => {
  const [heading, ...words] = Array.from({ length: 6 }, () => drawWords(random, 1)) as [string, ...string[]]
  await openAs(page, tenant, tenant.data.members[0]!)
  const { begin, close, expectClosed, open, press, text, title } = writingOf(page)
  await begin('Lost and found')
  await title.fill(heading)
  await text.click()

  const { keyboard } = page
  const paste = async (html: string) => {
    await copyElsewhere(page, html)
    await keyboard.press('ControlOrMeta+V')
  }
  const order: string[] = []
  // Compares once, without polling, so the change must be in the text when the promise of `act`
  // resolves.
  const add = async (shown: string, act: () => Promise<unknown>) => {
    await act()
    order.push(shown)
    expect(await orderIn(text)).toEqual(order)
  }
  const addText = (word: string) => add(word, () => paste(`<p>${word}</p>`))
  const addTable = (word: string) => add(word, () => paste(tableOf(word)))
  const addPicture = () => add('picture', () => pastePictures(page, ['chart.svg']))
  await addText(words[0]!)
  await addTable(words[1]!)
  await addText(words[2]!)
  await addPicture()
  await addTable(words[3]!)
  await addPicture()
  await addTable(words[4]!)
  await add('x', () => keyboard.press('x'))
  // The order alone would also accept an x in a second text node of the last cell; this asks for a
  // paragraph of its own.
  expect(await text.locator('p', { hasText: /^x$/ }).count()).toBe(1)

  // With eight entries `at` runs from 7 down to 0: the first undo must leave seven entries, the
  // last none, so an undo may take back no more and no less than one addition.
  for (const at of [...order.keys()].reverse()) {
    await keyboard.press('ControlOrMeta+Z')
    expect(await orderIn(text)).toEqual(order.slice(0, at))
  }
  for (const _ of order) await keyboard.press('ControlOrMeta+Shift+Z')
  expect(await orderIn(text)).toEqual(order)

  await close('Keep draft')
  await expectClosed()
  await open(heading)
  await expect.poll(() => orderIn(text)).toEqual(order)
  await press('Publish')
  await expectClosed()
  const article = await readPost(page, tenant.data.posts.at(-1)!.id)
  await expect.poll(() => orderIn(article.locator('.fr-view').first())).toEqual(order)
})
