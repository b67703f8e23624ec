/*
 * Types into the rich text editor of the workbench and compares what reaches the tenant's data
 * after saving, or what the text area holds. The menus opened by typed signs come first, then the
 * emoji picker, a mention written before the editor has loaded, and the editing around a finished
 * mention. The tenant's data is prepared before the page opens. Most steps depend on where the
 * caret was left by the one before, so keys can't be reordered freely.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { conversationOf } from '../conversation'
import { drawMember, openAs } from '../member'
import { test } from '../test'
import { openWorkbench } from '../workbench'
import { drawWords } from '../writing'

const tabs = (count: number) => '\t'.repeat(count)

test('members, tags, emoji and code are chosen while typing, and stored in their forms', async ({
  page,
  random,
  server: { tenant, url },
}) => {
  const { data } = tenant
  const member = Object.assign(drawMember(tenant, random), { alias: 'r&d<lab>' })
  data.rooms.find(({ id }) => id === 1)!.memberIds.push(member.id)
  const tag = `pier${Math.floor(random() * 1e6)}`
  data.posts[0]!.content.tags = [tag]
  data.workbenchText.body = ''
  const elsewhere: string[] = []
  // Listens before the page opens, so that the first requests count too. Addresses that don't
  // begin with http, such as data and blob ones, are left out.
  page.on('request', (request) => {
    if (/^http/.test(request.url()) && !request.url().startsWith(url)) elsewhere.push(request.url())
  })

  await openWorkbench(page, tenant, 'richtext')
  await page.getByRole('button', { name: 'Edit' }).click()
  const text = page.locator('[role=textbox][contenteditable]')
  const menu = page.getByRole('listbox')
  const row = (name: string) => menu.getByRole('option', { name })
  const { keyboard } = page
  await text.click()

  // The @ inside a@b stays plain text to the end; the one after the blank is replaced by the
  // member.
  await keyboard.type('write to a@b, @')
  await menu.waitFor()
  await keyboard.type(member.displayName.split(' ')[1]!)
  await expect.poll(() => menu.getByRole('option').count()).toBe(1)
  await expectSound(page, menu, 'members')
  await row(member.displayName).click()
  await keyboard.type(`see #${tag}`)
  // Without this wait Enter could come before the menu and break the line instead.
  await row(tag).waitFor()
  await keyboard.press('Enter')

  await keyboard.type('<3')
  await row('heart').waitFor()
  await keyboard.press('Tab')
  // Undoing the choice brings back the two typed signs, which are then stored as &lt;3.
  await keyboard.press('ControlOrMeta+Z')
  await expect.poll(() => text.innerText()).toMatch(/<3$/)
  await keyboard.type(' :joy')
  await row('joy').first().waitFor()
  // Down and up again end on the first row, so Enter takes 😂.
  await keyboard.press('ArrowDown')
  await keyboard.press('ArrowUp')
  await keyboard.press('Enter')
  await keyboard.type(':tada')
  await row('party popper').waitFor()
  await keyboard.press('Enter')
  // A choice adds a blank behind itself. The first Backspace takes that, the second the whole
  // emoji, and nothing of it is stored.
  await keyboard.press('Backspace') // the blank
  await keyboard.press('Backspace')
  await keyboard.type('@a')
  await menu.waitFor()
  // Once dismissed, the menu stays away while the same word goes on.
  await keyboard.press('Escape')
  await keyboard.type('d')
  expect(await menu.count()).toBe(0)

  await keyboard.press('Enter')
  await keyboard.type('```a <b> c')
  await row('a <b> c').waitFor()
  await keyboard.press('Enter')
  // The caret stands inside the new code block, so the sign becomes part of the code: a <b> c!
  await keyboard.type('!')
  await page.getByRole('button', { name: 'Save' }).click()
  // The stored form indents the words with tabs: for a start of 13 they follow 13 tabs, and the
  // closing tag follows 12.
  const unit = (start: number, words: string) =>
    `<span class="fr-deletable fr-tribute">\n${tabs(start)}${words}\n${tabs(start - 1)}</span>&nbsp;`
  await expect
    .poll(() => data.workbenchText.body)
    .toBe(
      `<p>write to a@b, ${unit(13, '@r&amp;d&lt;lab&gt;')}see ${unit(12, `#${tag}`)}&lt;3 ` +
        '<span class="fr-deletable">😂</span>&nbsp;@ad</p>' +
        '<pre class="fr-deletable fr-tribute"><code>a &lt;b&gt; c!</code></pre>',
    )
  expect(elsewhere).toEqual([])
})

test('the emoji picker puts its choice where the caret was, and gives the focus back', async ({
  page,
  server: { tenant },
}) => {
  tenant.data.workbenchText.body = '<p>one two</p>'
  const member = tenant.data.members[0]!
  // The picker names its emoji in this member's language, though an English search word finds
  // them: "party popper" leads to "Konfettibombe".
  member.languageCode = 'de-DE'
  await openWorkbench(page, tenant, 'richtext')
  delete member.languageCode
  await page.getByRole('button', { name: 'Edit' }).click()
  const text = page.locator('[role=textbox][contenteditable]')
  await text.click()
  const { keyboard } = page
  await keyboard.press('ControlOrMeta+End')
  // Four steps, one for each character of " two", put the caret right behind "one".
  for (const _ of ' two') await keyboard.press('ArrowLeft')

  const open = () => page.getByRole('button', { name: 'Emoji', exact: true }).click()
  const picker = page.getByRole('dialog', { name: 'Emoji' })
  await open()
  await picker.getByRole('gridcell').first().waitFor()
  await keyboard.press('Escape')
  await picker.waitFor({ state: 'detached' })
  // Closing the picker without a choice must leave focus and caret as they were, so this lands
  // behind "one".
  await keyboard.type('!')
  await open()
  await picker.getByRole('textbox').fill('party popper')
  await picker.getByRole('gridcell', { name: 'Konfettibombe' }).click()
  await keyboard.type('and')

  // What is pasted at the edge of an emoji stands beside it.
  for (const _ of ' and') await keyboard.press('ArrowLeft')
  // The event is made by hand and carries its own data, so the real clipboard plays no part.
  await text.evaluate((area) => {
    const clipboardData = new DataTransfer()
    clipboardData.setData('text/plain', '?')
    area.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
  })
  await page.getByRole('button', { name: 'Save' }).click()
  await expect
    .poll(() => tenant.data.workbenchText.body)
    .toBe('<p>one!<span class="fr-deletable">🎉</span>?&nbsp;and two</p>')
})

test('who is mentioned while the editor still loads is offered once it is there', async ({
  page,
  random,
  server: { tenant },
}) => {
  const [, ben] = tenant.data.members
  const member = drawMember(tenant, random)
  tenant.data.rooms
    .find(({ id }) => id === tenant.data.posts.find(({ id }) => id === 51)!.roomId)!
    .memberIds.push(member.id)
  // The answer is held back until comeIn is called. It must be held before the page opens, or the
  // editor could be there before the mention is written.
  const comeIn = tenant.hold('GetEditorSettings')
  await openAs(page, tenant, ben!, '/posts/51')
  const { write, editor } = conversationOf(page)
  await write(`Ask @${member.alias}`)
  // Shows that the words above went in before the editor existed.
  expect(await editor.count()).toBe(0)
  comeIn()
  await page.getByRole('option', { name: member.displayName }).waitFor()
  await page.keyboard.press('Enter')
  await editor
    .filter({ hasText: `@${member.alias}` })
    .locator('.fr-tribute')
    .waitFor()
})

test('a mention takes in nothing that is typed, gives way to it, and is deleted as one word, also as WebKit tells of it', async ({
  page,
  random,
  server: { tenant },
}) => {
  const word = drawWords(random, 1)
  tenant.data.workbenchText.body = `<p>${word} <span class="fr-deletable">@ben</span></p>`
  await openWorkbench(page, tenant, 'richtext')
  await page.getByRole('button', { name: 'Edit' }).click()
  const text = page.locator('[role=textbox][contenteditable]')
  await text.and(page.locator(':focus')).waitFor()
  // Leaves out invisible U+FEFF characters and turns no-break spaces into plain ones, so that the
  // text can be compared as it looks.
  const read = () => text.evaluate((area) => area.textContent.replaceAll('\ufeff', '').replaceAll('\u00a0', ' '))
  const { keyboard } = page

  await keyboard.type(' ,')
  expect(await text.locator('.fr-deletable').textContent()).toBe('@ben')

  // Selects the whole line, mention included, for the next letter to replace.
  await keyboard.press('Shift+Home')
  await text.evaluate((area) => {
    // nothing follows if the text changes meanwhile
    const event = { inputType: 'insertText', data: 'n', bubbles: true, cancelable: true }
    // An event sent by script makes the browser insert nothing itself. The "n" of "new" can
    // therefore come only from the editor's own handling.
    area.dispatchEvent(new InputEvent('beforeinput', event))
  })
  await keyboard.type('ew')
  expect(await read()).toBe('new')
  await keyboard.press('ControlOrMeta+Z')
  expect(await read()).toBe(`${word} @ben ,`)

  // Shadows the method on this one element: after joining the text nodes, the caret is thrown to
  // the end of the first paragraph. The editor has to put it back where it was.
  await text.evaluate((area) => {
    area.normalize = () => {
      // the caret has gone with the text that it stood in
      Node.prototype.normalize.call(area)
      document.getSelection()!.selectAllChildren(area.firstElementChild!)
      document.getSelection()!.collapseToEnd()
    }
  })
  await keyboard.press('End')
  // Two steps left pass the comma and the blank, and Backspace then takes the whole mention.
  for (const key of ['ArrowLeft', 'ArrowLeft', 'Backspace']) await keyboard.press(key)
  await keyboard.type('you')
  expect(await read()).toBe(`${word} you ,`)
  // One undo is for the typed word, the other for the deleted mention.
  for (let step = 0; step < 2; step++) await keyboard.press('ControlOrMeta+Z')
  expect(await read()).toBe(`${word} @ben ,`)

  await text.evaluate((area) => {
    const selection = document.getSelection()!
    selection.selectAllChildren(area.firstElementChild!)
    selection.collapseToEnd()
    // the word before the mention is one with it
    selection.modify = () => selection.extend(area.firstElementChild!, 0)
  })
  // The replaced modify reaches back to the start of the paragraph, yet deleting must stop at the
  // front of the mention, so the word and its blank remain.
  await keyboard.press('Control+Backspace')
  expect(await read()).toBe(`${word} `)
})
