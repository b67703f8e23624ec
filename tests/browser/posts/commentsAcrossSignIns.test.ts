/*
 * Runs two browser tests on comment drafts that have to survive the end of a session. The helpers
 * drive the page while the assertions read the tenant's own data, so a draft counts as saved or
 * published only once the server holds it. In both tests the session ends after a first save and
 * further words are typed around that moment. After the next sign-in the text has to be back in
 * the editor and stand in the data exactly once.
 */
import { commentAs } from 'tests/commentAs'
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { conversationOf } from '../conversation'
import { drawMember, openAs } from '../member'
import { endSession, signIn, watchQuestions } from '../page'
import { expectProblems, forgiveProblems, test } from '../test'
import { drawWords } from '../writing'

const POST = 51
const PATH = `/posts/${POST}`

test('a comment whose author is signed out in mid-sentence is there after the next sign-in, and published once', {
  timeout: 90_000,
}, async ({ page, look, random, problems, server: { tenant } }) => {
  const mia = drawMember(tenant, random, { id: tenant.data.members[1]!.id })
  const [first, second, third, question, reply] = Array.from({ length: 5 }, () => drawWords(random))
  const [ada] = tenant.data.members
  const questionId = await commentAs(tenant, ada!.id, POST, question!)
  const replyId = await commentAs(tenant, ada!.id, POST, reply!, questionId)
  await openAs(page, tenant, mia, PATH)
  const asked = watchQuestions(page)
  const { write, editor, comment, press, answer } = conversationOf(page)
  const comeBack = async () => {
    await signIn(page, look, mia)
    await expect.poll(() => new URL(page.url()).pathname).toBe(PATH)
  }
  // Drafts are counted along with published comments, so a 1 before and after publishing means
  // that the draft itself became the comment and no copy was left beside it.
  const countOf = (text: string) =>
    tenant.data.posts.flatMap(({ comments }) => comments).filter(({ content }) => content.body.includes(text)).length

  await write(first!)
  await expect.poll(() => countOf(first!)).toBe(1)
  // The first words are already saved by now, so the letters typed next are the ones that meet the
  // missing session.
  tenant.sessions.revoke(mia.id)
  await page.keyboard.type(` ${second}`)
  await comeBack()
  await editor.filter({ hasText: first }).waitFor()
  await press('Comment')
  await comment(first!).waitFor()
  expect(countOf(first!)).toBe(1)

  // The answer to a reply, which the page doesn't show by itself.
  await comment(question!).getByRole('button', { name: 'Load replies' }).click()
  await answer(reply!)
  await editor.waitFor()
  tenant.sessions.revoke(mia.id)
  await page.keyboard.type(third!)
  await comeBack()
  // Sign-in may interrupt the typing, so the editor may hold just a part of the third text. The
  // filter waits for an editor with a w in it, which an empty one never matches.
  const begun = (await editor.filter({ hasText: /w/ }).textContent())!.trim()
  expect(third).toContain(begun)
  await comment(reply!).getByRole('textbox').waitFor()
  await press('Reply')
  // The parent has to be the reply, not the question above it, and a draft doesn't count.
  const isAnswer = ({ parentId, draft }: { parentId: number; draft: boolean }) => parentId === replyId && !draft
  await expect.poll(() => tenant.data.posts.flatMap(({ comments }) => comments).filter(isAnswer).length).toBe(1)
  expect(countOf(begun)).toBe(1)
  expect(asked).toEqual([])
  await expectProblems(problems, /Not signed in/)
  forgiveProblems(problems, /Not signed in/)
})

test('a draft has the words of two tabs after the next sign-in, also once its author writes on in one of them', async ({
  page,
  context,
  look,
  random,
  problems,
  server: { tenant },
}) => {
  const mia = drawMember(tenant, random, { id: 2 })
  const post = await publishPost(tenant, { title: drawWords(random) })
  const text = () => post.comments.map(({ content }) => content.body).join()
  const [start, ...words] = Array.from({ length: 4 }, () => drawWords(random, 1)) as [string, ...string[]]
  const path = `/posts/${post.id}`
  await openAs(page, tenant, mia, path)
  await conversationOf(page).write(start)
  await expect.poll(text).toContain(start)
  const second = await context.newPage()
  await second.goto(path)
  const refuse = tenant.reply('SavePostCommentDraft', { error: 'Not now' })
  const writeIn = async (tab: typeof page, word: string) => {
    // Waiting for the start word makes sure that this tab has loaded the draft. The caret then
    // goes to the end, so that the new word follows the text.
    await conversationOf(tab).editor.filter({ hasText: start }).press('ControlOrMeta+End')
    await tab.keyboard.type(` ${word}`)
  }
  await writeIn(second, words[0]!)
  await writeIn(page, words[1]!)
  await endSession(tenant, look, mia, page, second)
  refuse()
  await signIn(page, look, mia)
  for (const word of words.slice(0, 2)) await expect.poll(text).toContain(word)
  await writeIn(page, words[2]!)
  await expect.poll(text).toContain(words[2])
  // Splitting at a word that occurs once gives two pieces. A lost word would give one, a doubled
  // word three, even if its copy stood in another comment of the post.
  for (const word of [start, ...words]) expect(text().split(word)).toHaveLength(2)
  forgiveProblems(problems, /Not signed in|Not now|WebSocket/)
})
