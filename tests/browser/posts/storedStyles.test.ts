/*
 * Checks what becomes of styles that come inside texts. The first test puts costly style sheets
 * into a post, a comment, chat messages and a notification, and needs each to be shown and the
 * stored ones to be deletable by their author. The second has two long texts whose elements carry
 * the color they should have, and compares it with what the browser computes. Both write straight
 * into the tenant's data before opening the page that reads it.
 */
import { range } from 'es-toolkit'
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { chatOf } from '../chatting'
import { conversationOf } from '../conversation'
import { openAs } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

/**
 * Puts the text inside 30 elements by default, so that rules for an element within an element have
 * many ancestors to be tried against.
 */
const nested = (html: string, depth = 30) => '<i>'.repeat(depth) + html + '</i>'.repeat(depth)
/**
 * Each property takes its value from the next: --a0 from --a1, and so on up to --a5999 from
 * --a6000, which has none. Reading --a0 thus means following 6000 steps. Among the texts below,
 * "lists within lists" grows by doubling instead: ten nested lists of two selectors stand for
 * 2^10, or 1024, combinations when written out.
 */
const chain = range(6000).map((place) => `--a${place}:var(--a${place + 1})`)

/** Texts that end the tab of whoever reads them, or hold it for good, where their styles are read as they stand. */
const endless: Record<string, (words: string) => string> = {
  'rules within rules': (words) => `<style>${'p{'.repeat(7000)}</style>${words}`,
  'values of values': (words) => `<p style="${chain.join(';')};color:var(--a0)">${words}</p>`,
  'lists within lists': (words) => `<style>.n{${'i,i{'.repeat(10)}color:red</style>${nested(words)}`,
  'rules for what stands deep': (words) => `<style>${'i{'.repeat(40)}color:red</style>${nested(words)}`,
}

// Each entry is one run, named by its key. The function beside it wraps the given words in the
// styles, so the words can still be looked for on the page.
test.for(Object.entries(endless))(
  'no text shuts its readers out by its styles, and who may delete it can: %s',
  async ([, write], { page, random, server: { tenant } }) => {
    const { data, events, rootValue } = tenant
    const [ada, ben] = data.members
    // Each place gets words of its own, so finding one text can't be mistaken for finding another.
    const [text, message, news, notice, comment] = range(5).map(() => drawWords(random))
    const chat = data.chats[0]!
    const post = data.posts.find(({ id }) => id === 1)!
    // The message must not be deleted yet, or the page would have nothing to show and the check at
    // the end would pass without a deletion.
    const own = { message: chat.messages.findLast(({ deleted }) => !deleted)!, comment: post.comments[0]! }
    Object.assign(own.message, { userId: ada!.id, content: write(message!) })
    Object.assign(own.comment, { userId: ada!.id, deleted: false }).content.body = write(comment!)
    Object.assign(post, { userId: ada!.id, deleted: false }).content.form.body!.value = write(text!)

    const confirm = async (name: string) => {
      const dialog = page.getByRole('dialog')
      await dialog.getByRole('button', { name, exact: true }).click()
      await dialog.waitFor({ state: 'detached' })
    }
    await openAs(page, tenant, ada!, `/rooms/${chat.id}/chat`)
    const messages = chatOf(page)
    await messages.message(message!).waitFor()
    const input = { roomId: chat.id, uuid: crypto.randomUUID(), content: write(news!) }
    // Sent as Ben while Ada has the chat open, so the text has to come through twice: as a message
    // in the chat and in the status line that announces it.
    rootValue.sendChatMessage({ input }, { userId: ben!.id })
    await messages.message(news!).waitFor()
    await page.getByRole('status').getByText(`${ben!.displayName}: ${news}`).waitFor()
    const about = { appId: data.appSettings.vapp_id, userId: ada!.id }
    // Published as an event, which brings the text to the open page as a notification.
    events.publish('notifyUser', { ...about, title: 'News', body: write(notice!), route: '/posts/1' })
    await page.getByText(notice!).waitFor()
    await messages.message(message!).hover()
    await messages.message(message!).getByRole('button', { name: 'Delete message' }).click()
    await confirm('Delete message')
    await messages.message(message!).waitFor({ state: 'detached' })

    await page.goto('/posts/1')
    const conversation = conversationOf(page)
    const article = page.getByRole('article').first()
    await article.getByText(text!).waitFor()
    // The menu item and the button that confirms it share one name, so a single argument serves
    // both steps.
    const choose = async (card: Locator, name: string) => {
      await card.getByRole('button', { name: 'More', exact: true }).first().click()
      await page.getByRole('menuitem', { name }).click()
      await confirm(name)
    }
    await choose(conversation.comment(comment!), 'Delete comment')
    await conversation.comment(comment!).waitFor({ state: 'detached' })
    await choose(article, 'Delete post')
    // These are the tenant's own objects, so the flags tell that the deletions were stored and not
    // just drawn.
    expect([own.message, own.comment, post].map(({ deleted }) => deleted)).toEqual([true, true, true])
  },
)

/** What word processors leave behind: a sheet for all texts, and a look of its own for each word. */
const pasted = `<style><!-- @font-face { font-family: "Cambria Math"; panose-1: 2 4 5 3 5 4 6 3 2 4; }
  ${range(300)
    .map((level) => `@list l${level}:level1 { mso-level-text: "%1)"; margin-left: ${level}pt; }`)
    .join(' ')}
  p.MsoNormal, li.MsoNormal { margin: 0cm; mso-style-qformat: yes; color: rgb(1, 2, 3); }
  @media only screen and (min-width: 1px) { table[class="body"] td { color: rgb(4, 5, 6) !important; } } --></style>
  <p class="MsoNormal" data-color="rgb(1, 2, 3)">Dear all</p>
  <table class="body"><tr><td style="color: red" data-color="rgb(4, 5, 6)">Offer</td></tr></table>
  ${range(1500)
    .map((word) => `rgb(${word % 256}, ${word >> 8}, 9)`)
    .map(
      (color) =>
        `<span lang="EN-US" style="mso-fareast-font-family: &quot;Times New Roman&quot;; color: ${color}" data-color="${color}">word</span>`,
    )
    .join(' ')}`

/** By hand, as somebody writes who knows how. */
const written = `<style>
  :scope { --sea: rgb(1, 2, 3); --sky: var(--sea); }
  .card { color: var(--sky);
    & :is(h2, h3) { color: rgb(4, 5, 6); }
    .list { color: rgb(7, 8, 9); li.new { color: rgb(10, 11, 12); } }
    @media (min-width: 1px) { .note, .tip { color: rgb(calc(8 + 8), 17, 18); } }
  }
  ${range(900)
    .map((at) => `.c${at} { color: rgb(${at % 256}, ${at >> 8}, 1); }`)
    .join(' ')}
  </style>
  <div class="card"><p data-color="rgb(1, 2, 3)">Sea</p><h3 data-color="rgb(4, 5, 6)">Sky</h3>
  <ul class="list"><li data-color="rgb(7, 8, 9)">One</li><li class="new" data-color="rgb(10, 11, 12)">Two</li></ul>
  <p class="tip" data-color="rgb(16, 17, 18)">Tip</p></div>
  ${range(3000)
    .map((place) => place % 900)
    .map((at) => `<p class="c${at}" data-color="rgb(${at % 256}, ${at >> 8}, 1)">Waves (${at})</p>`)
    .join('')}`

test('long texts keep the look that word processors and hands have given them', async ({
  page,
  server: { tenant },
}) => {
  const { members, posts } = tenant.data
  const post = posts.find(({ id }) => id === 52)!
  // Each marked element names its expected color in the form that getComputedStyle returns. For
  // word 300 of the pasted text that is rgb(44, 1, 9), from 300 % 256 and 300 >> 8.
  const colored = page.getByRole('article').first().locator('[data-color]')
  for (const text of [pasted, written]) {
    post.content.form.body!.value = text
    await openAs(page, tenant, members[0]!, `/posts/${post.id}`)
    await colored.first().waitFor()
    // Splitting at the attribute's name gives one piece more than there are marks: 1502 elements
    // are expected for the pasted text and 3005 for the written one. A text cut short would
    // otherwise go unnoticed, as the elements left could all look right.
    await expect.poll(() => colored.count()).toBe(text.split('data-color').length - 1)
    // Collects the markup of the elements that differ, so a failure shows which ones they are.
    const others = await colored.evaluateAll((elements) =>
      elements
        .filter((element) => getComputedStyle(element).color !== element.getAttribute('data-color'))
        .map(({ outerHTML }) => outerHTML),
    )
    expect(others).toEqual([])
  }
})
