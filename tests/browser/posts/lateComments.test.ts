/*
 * Tries the comment field of one post when drafts, saves and deletions cross each other on their
 * way. The tests drive a real page, play another device by running mutations on the tenant
 * directly, and hold or slow answers so that typing falls into the gap. What the editor shows is
 * then compared with the drafts in the tenant's data. The post is the same throughout, so what one
 * test leaves has to be cleared before the next.
 */
import type { Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { conversationOf } from '../conversation'
import { openAs } from '../member'
import { holdAnswer, setHidden } from '../page'
import { test } from '../test'
import { drawWords } from '../writing'

const POST = 51
const PATH = `/posts/${POST}`

/** The comments of a post that somebody would find, also as drafts. */
const commentsOf = (tenant: Tenant) =>
  tenant.data.posts.find(({ id }) => id === POST)!.comments.filter(({ deleted }) => !deleted)

/** Whether such comments are drafts, by the words in them. */
const findDrafts = (tenant: Tenant, text: string) =>
  commentsOf(tenant).flatMap(({ content, draft }) => (content.body.includes(text) ? draft : []))

/** What a member writes at another device: a new draft, or the text of the one that they have. */
async function draftAs({ execute }: Tenant, userId: number, text: string, commentId?: number) {
  // Without a commentId a new draft is created at the post, with one the text of that draft is
  // replaced. The input must carry the matching id, commentId or postId.
  const [name, type] = commentId
    ? ['savePostCommentDraft', 'UpdateCommentInput']
    : ['createPostCommentDraft', 'CreateCommentInput']
  // The text goes into the paragraph unescaped, so a caller can pass markup as well as plain
  // words. The composing test needs that.
  const input = { ...(commentId ? { commentId } : { postId: POST }), content: { body: `<p>${text}</p>` } }
  await execute(
    { query: `mutation ($input: ${type}!) { ${name}(input: $input) { id } }`, variables: { input } },
    userId,
  )
}

/** Has the server do everything at once, and answer a second later. */
const answerLate = (page: Page) =>
  page.route('**/graphql?op=*', async (route) => {
    // The request goes through before the wait, so the tenant's data has changed while the page
    // still knows nothing of it. Waiting first would delay the change too and leave no such gap.
    const response = await route.fetch()
    await new Promise((done) => setTimeout(done, 1000))
    await route.fulfill({ response }).catch(() => {}) // the page may have gone
  })

test.beforeEach(({ server: { tenant } }) => {
  // Drafts are marked as deleted, which hides them from commentsOf, and published comments stay as
  // they are.
  for (const comment of commentsOf(tenant)) comment.deleted ||= comment.draft // those of the last test
})

test('an old draft that comes late leaves the field to who types there, and opens once that is published', async ({
  page,
  random,
  server: { tenant },
}) => {
  const ben = tenant.data.members[1]!
  const [old, words, more] = Array.from({ length: 3 }, () => drawWords(random, 2))
  await draftAs(tenant, ben.id, old!)
  // Held from before the page opens, so the member can start typing while the page has not yet
  // heard of the old draft.
  const comeIn = tenant.hold('GetPostCommentsPaginated')
  await openAs(page, tenant, ben, PATH)
  const { write, editor, press, comment } = conversationOf(page)
  await write(words!)
  comeIn()
  await editor.and(page.locator(':focus')).waitFor()
  await page.keyboard.type(` ${more}`)
  // One true stands for one comment with both parts in it, still a draft. Had the late answer
  // split the typing into two drafts, neither would hold the whole text.
  await expect.poll(() => findDrafts(tenant, `${words} ${more}`)).toEqual([true])
  await press('Comment')
  await editor.filter({ hasText: old }).waitFor()
  await comment(old!).and(page.locator(':focus')).waitFor() // the next Tab goes on from there
  // The same comment is found, now published, while the old draft next to it is still one.
  expect(findDrafts(tenant, `${words} ${more}`)).toEqual([false])
  expect(findDrafts(tenant, old!)).toEqual([true])
})

test('an old draft waits while its author stands in the empty field, and opens once they have pressed something else', async ({
  page,
  random,
  server: { tenant },
}) => {
  const ben = tenant.data.members[1]!
  const old = drawWords(random)
  await draftAs(tenant, ben.id, old)
  const comeIn = tenant.hold('GetPostCommentsPaginated')
  await openAs(page, tenant, ben, PATH)
  const { write, editor, thread } = conversationOf(page)
  await write('')
  comeIn()
  // The comments have to be there before the field is looked at. Otherwise it would be found empty
  // simply because the answer had not come.
  await thread.getByRole('article').first().waitFor()
  await editor.and(page.locator(':focus')).waitFor()
  expect((await editor.innerText()).trim()).toBe('')
  await thread.getByRole('button', { name: 'Like' }).first().click()
  await editor.filter({ hasText: old }).waitFor()
})

test('a draft that was written on at another device has the words of both', async ({
  page,
  random,
  server: { tenant },
}) => {
  const ben = tenant.data.members[1]!
  const [first, there, here] = Array.from({ length: 3 }, () => drawWords(random, 2))
  await openAs(page, tenant, ben, PATH)
  const { write, editor } = conversationOf(page)
  await write(first!)
  // The draft must exist in the tenant's data by now, since its id is taken from the last comment
  // there.
  await expect.poll(() => findDrafts(tenant, first!)).toEqual([true])
  await setHidden(page, true)
  await draftAs(tenant, ben.id, `${first} ${there}`, commentsOf(tenant).at(-1)!.id)
  // Slowed only after the first save is done and before the page shows again, so that what it asks
  // for on its return is late while the next letters are typed.
  await answerLate(page)
  await setHidden(page, false)
  await page.keyboard.type(` ${here}`, { delay: 100 })
  await editor.filter({ hasText: there }).waitFor()
  await page.keyboard.type('!')
  // The words of the other device come straight after those that both had, and the ones typed here
  // follow. From "a b", with "c d" there and "e f" here, comes "a b c d e f!".
  const all = `${first} ${there} ${here}!`
  await expect.poll(() => findDrafts(tenant, all)).toEqual([true])
  expect((await editor.innerText()).trim()).toBe(all)
})

test('a draft whose post is left and opened again before its save is answered stays one', async ({
  page,
  random,
  server: { tenant },
}) => {
  const ben = tenant.data.members[1]!
  const [old, words, more] = Array.from({ length: 3 }, () => drawWords(random, 2))
  await draftAs(tenant, ben.id, old!)
  await openAs(page, tenant, ben, PATH)
  const { editor } = conversationOf(page)
  await editor.filter({ hasText: old }).press('ControlOrMeta+End')
  // From here on a save takes effect at once but is answered a second later, which leaves time to
  // go to another post in between.
  await answerLate(page)
  await page.keyboard.type(` ${words}`)
  await page.getByRole('main').getByText('Night ferry').first().click()
  // The field has to be gone before going back, or the next lines might find the one that was
  // never left.
  await editor.filter({ hasText: old }).waitFor({ state: 'detached' })
  await page.goBack()
  await editor.filter({ hasText: words }).press('ControlOrMeta+End')
  // Slow typing stretches over the late answer, so letters come both before and after it.
  await page.keyboard.type(` ${more}`, { delay: 200 })
  await expect.poll(() => findDrafts(tenant, `${old} ${words} ${more}`)).toEqual([true])
  // A second draft made from the same text would contain the old words too and give two entries
  // here.
  expect(findDrafts(tenant, old!)).toEqual([true])
})

test.for(['Discard draft', 'a tap that leaves the caret in the text', 'a question that is closed'] as const)(
  'what is typed while a draft is discarded stays, as a new one: by %s',
  async (way, { page, random, server: { tenant } }) => {
    const ben = tenant.data.members[1]!
    const [old, words, more] = Array.from({ length: 3 }, () => drawWords(random, 2))
    await openAs(page, tenant, ben, PATH)
    const { write, editor, press, thread } = conversationOf(page)
    await write(old!)
    await expect.poll(() => findDrafts(tenant, old!)).toEqual([true])
    await answerLate(page)
    // The requests are counted from here, so that exactly one further deletion can be asked for
    // below, whatever came before.
    const deletions = tenant.received('DeletePostComment').length
    if (way === 'a tap that leaves the caret in the text') {
      // A dispatched click does not move the focus as a real one would, so the keys that follow
      // still go into the text.
      await thread.getByRole('button', { name: 'Discard draft' }).dispatchEvent('click')
      await page.keyboard.type(words!)
    } else {
      if (way === 'Discard draft') await press(way)
      else {
        await thread
          .getByRole('button', { name: /^Comment: / })
          .first()
          .click()
        const question = page.getByRole('dialog')
        await question.getByRole('button', { name: 'Discard draft' }).click()
        // The question is closed while the answer to the deletion is still under way.
        await question.getByRole('button', { name: 'Cancel' }).click()
      }
      await write(words!)
    }
    await expect.poll(() => tenant.received('DeletePostComment').length).toBe(deletions + 1)
    await expect.poll(() => findDrafts(tenant, words!)).toEqual([true]) // follows the answer
    // The letters after the answer must go into the new draft. If they started another one, no
    // draft would hold both parts.
    await page.keyboard.type(` ${more}`)
    await expect.poll(() => findDrafts(tenant, `${words} ${more}`)).toEqual([true])
    expect((await editor.innerText()).trim()).toBe(`${words} ${more}`)
    expect(findDrafts(tenant, old!)).toEqual([])
  },
)

test('a comment takes no more letters while it is published: they would go with its field', async ({
  page,
  random,
  server: { tenant },
}) => {
  const words = drawWords(random, 2)
  await openAs(page, tenant, tenant.data.members[1]!, PATH)
  const { write, editor, thread } = conversationOf(page)
  await write(words)
  const comeIn = await holdAnswer(page, 'PublishPostComment')
  await thread.getByRole('button', { name: 'Comment', exact: true }).dispatchEvent('click') // a tap leaves the caret in the text
  // The field counts as locked once it lies inside an inert element. Letters typed before that
  // would rightly belong to the comment.
  await editor.and(page.locator('[inert] *')).waitFor()
  await page.keyboard.type(' more')
  expect((await editor.innerText()).trim()).toBe(words)
  comeIn()
  await editor.waitFor({ state: 'detached' })
  expect(findDrafts(tenant, words)).toEqual([false])
})

test('what is written at another device leaves the word whole that is being composed, and who comes back goes on behind it', async ({
  page,
  random,
  server: { tenant },
}) => {
  const ben = tenant.data.members[1]!
  await openAs(page, tenant, ben, PATH)
  const { write, editor } = conversationOf(page)
  await write('')
  await editor.and(page.locator(':focus')).waitFor()
  // Playwright's keyboard has no call for composing a word, so the browser is driven through its
  // DevTools protocol, which needs Chromium.
  const phone = await page.context().newCDPSession(page)
  const compose = (text: string) =>
    phone.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length })
  // Line breaks, paragraphs, blanks and zero-width marks all become one blank, so that the
  // different forms below can be compared as plain words.
  const read = async () => (await editor.innerText()).replace(/[\s\uFEFF]+/g, ' ').trim()
  /** Has another device put something into the draft once that has all that was typed. A blank may follow the last letters. */
  async function changeElsewhere(last: string, added: string) {
    // A few letters can also occur in other comments, so one draft among the matches is enough.
    await expect.poll(() => findDrafts(tenant, last)).toContain(true)
    const countSaves = () => tenant.received('SavePostCommentDraft').length
    let saves = 0 // and not so by now: the editor reports a moment after the last key
    // Quiet means that two looks in a row count the same number of saves. Counts of 3, 4 and 4
    // give false, false and true.
    const isQuiet = () => {
      const before = saves
      saves = countSaves()
      return before === saves
    }
    await expect.poll(isQuiet, { interval: 700 }).toBe(true)
    const { id, content } = commentsOf(tenant).find(({ draft }) => draft)!
    // The last occurrence is taken, as the same letters may stand earlier in the text. In "sun
    // sea", putting "fog sea" for "sea" gives "sun fog sea".
    const at = content.body.lastIndexOf(last)
    const changed = content.body.slice(0, at) + added + content.body.slice(at + last.length)
    // draftAs puts its own paragraph around the text, so the outer tags are cut off first: three
    // characters in front and four behind.
    await draftAs(tenant, ben.id, changed.slice('<p>'.length, -'</p>'.length), id)
    await setHidden(page, false) // the page reads the draft before it saves the next letter
  }

  const written: string[] = []
  // The sign stands for the word from the other device, which comes before the begun one as plain
  // text, bold, a link, or with a line or paragraph break behind it.
  for (const form of ['@ ', '<b>@</b> ', '<a href="/">@</a> ', '@<br>', '@</p><p>']) {
    const [theirs, own] = drawWords(random, 2).split(' ') as [string, string]
    const begun = own.slice(0, 3)
    await compose(begun)
    await changeElsewhere(begun, form.replace('@', theirs) + begun)
    // Composing goes on with one more letter after the change elsewhere. For "harbour" the steps
    // are "har", "harb" and "harbour", each replacing the one before.
    await compose(own.slice(0, 4))
    await editor.filter({ hasText: theirs }).waitFor()
    await compose(own)
    // Inserting the text ends the composition and leaves the word with a blank behind it, ready
    // for the next round.
    await phone.send('Input.insertText', { text: `${own} ` })
    written.push(theirs, own)
    expect(await read(), form).toBe(written.join(' '))
  }

  const [last, end] = drawWords(random, 2).split(' ') as [string, string]
  await editor.blur()
  await changeElsewhere(written.at(-1)!, `${written.at(-1)} ${last}`)
  await editor.filter({ hasText: last }).waitFor()
  await editor.focus()
  // Nothing places the caret here. The word lands at the end only if the field has moved it behind
  // what came in meanwhile.
  await page.keyboard.type(` ${end}`)
  expect(await read()).toBe([...written, last, end].join(' '))
})
