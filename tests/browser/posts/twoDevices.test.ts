/*
 * Plays one member at two devices: a comment draft is begun at one page, the laptop, then changed
 * or published at a second page or straight at the server, and the laptop goes on from what it
 * last knew. Delayed, held or refused answers and lost sockets make the two disagree. The tests
 * read the tenant's own post objects to see what is stored, and the pages to see what the member
 * sees. In each test the first words must have reached the server before the other device acts,
 * since that is where it finds the draft.
 */
import { mapAsync, partition } from 'es-toolkit'
import type { Tenant } from 'tenant/src/tenant'
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { conversationOf } from '../conversation'
import { openElsewhere } from '../member'
import { letPass, setHidden } from '../page'
import { forgiveProblems, test } from '../test'
import { drawWords } from '../writing'

/**
 * Also the op in the address that the laptop is expected to ask for when it comes back, so it has
 * to stay equal to the name in the request.
 */
const READ = 'GetPostCommentsPaginated'
const operations = [READ, 'CreatePostCommentDraft', 'SavePostCommentDraft', 'PublishPostComment', 'DeletePostComment']

/** With more pages that load at a time, each would be slower. */
const few = { concurrency: 5 }

/**
 * 2 ends × 2 states of the laptop × 3 presses give 12 cases. Each gets a post of its own, so they
 * can share one tenant without touching each other's comments.
 */
const cases = ['published', 'written on'].flatMap((end) =>
  ['asleep', 'without a line'].flatMap((laptopWas) =>
    ['Discard draft', 'Comment', 'more letters, then Comment'].map((press) => ({ end, laptopWas, press })),
  ),
)

// The order is the point here: the drafts are stored, the sockets go, the phone finishes, the
// answers are held, the sockets return, the laptop presses, and only then are the answers let go.
// So each press happens while the laptop has asked for the comments but has not yet heard what the
// phone did.
test('a comment that was finished at the phone is there once, whatever its author presses first when the laptop is back', {
  timeout: 240_000,
}, async ({ browser, random, server: { tenant } }) => {
  const ben = tenant.data.members[1]!
  // With random() from 0 to 1 the delay lies between 300 and 2500; a draw of 0.5 gives 300 + 1100
  // = 1400.
  const drawDelay = () => ({ delay: 300 + Math.round(random() * 2200) })
  const setDelays = () => {
    // Each operation draws its own delay, so a later request can be answered before an earlier
    // one.
    for (const name of operations) tenant.reply(name, drawDelay())
  }
  setDelays()

  const begun = await mapAsync(
    cases,
    async (each) => {
      const [title, start, there, here] = Array.from({ length: 4 }, () => drawWords(random, 2)) as [string, ...string[]]
      const post = await publishPost(tenant, { title })
      const laptop = await openElsewhere(browser, tenant, ben, `/posts/${post.id}`)
      await conversationOf(laptop).write(start!)
      // The phone opens the draft from the server, so it has to be stored before the phone is
      // opened.
      await expect.poll(() => post.comments.at(-1)?.content.body).toBe(`<p>${start}</p>`)
      // A hidden page stands for a sleeping laptop. The others stay visible and merely lose their
      // sockets.
      if (each.laptopWas === 'asleep') await setHidden(laptop, true)
      return { ...each, post, laptop, words: { start: start!, there: there!, here: here! } }
    },
    few,
  )
  /** Who does nothing at a page for half a minute counts as away. */
  const stayThere = () =>
    Promise.all(begun.map(({ laptopWas, laptop }) => laptopWas === 'asleep' || laptop.mouse.move(random() * 200, 10)))
  await stayThere()
  // Taken away before the phone writes, so that no news of its work reaches the laptops. The
  // returned function gives the sockets back.
  const returnToSockets = tenant.loseSockets()
  await mapAsync(
    begun,
    async ({ end, post, words: { start, there } }) => {
      const phone = await openElsewhere(browser, tenant, ben, `/posts/${post.id}`)
      const { editor, press } = conversationOf(phone)
      // The filter waits until the phone shows the stored draft. Without the jump to the end, the
      // new words could land before or inside the first ones.
      await editor.filter({ hasText: start }).press('ControlOrMeta+End')
      await phone.keyboard.type(` ${there}`)
      if (end === 'published') await press('Comment')
      // For the words "a b" and "c d" the last comment must hold <p>a b c d</p>, and be a draft
      // still unless the phone pressed "Comment".
      const finished = { draft: end !== 'published', content: { body: `<p>${start} ${there}</p>` } }
      await expect.poll(() => post.comments.at(-1)).toMatchObject(finished)
      await phone.context().close()
      // The phones take turns, five at a time, so the whole round can outlast half a minute.
      // Moving the mouse after each one keeps the waiting laptops from counting as away.
      await stayThere()
    },
    few,
  )

  // Must come before the sockets return: otherwise the laptop could read the finished comment
  // before its author presses anything, and the race would not take place.
  const releases = operations.map((name) => tenant.hold(name, drawDelay()))
  returnToSockets()
  await Promise.all(
    begun.map(async ({ laptopWas, press: first, laptop, words }) => {
      const { press, editor } = conversationOf(laptop)
      // The wait for the request starts together with the waking, because the page may ask as soon
      // as it is visible. For a laptop that was not asleep the second entry is just false, which
      // Promise.all passes through.
      await Promise.all([
        laptop.waitForRequest(`**/graphql?op=${READ}`),
        laptopWas === 'asleep' && setHidden(laptop, false),
      ])
      // What a discard leads to is awaited after the release, as the answers are still held here.
      if (first === 'Discard draft') return press(first)
      await editor.press('ControlOrMeta+End')
      if (first !== 'Comment') await laptop.keyboard.type(` ${words.here}`)
      await press('Comment')
      // Has to be seen before the release. Otherwise the later wait for its disappearance could
      // succeed before the posting had even begun.
      await laptop.getByText('Posting comment...').waitFor()
    }),
  )
  for (const release of releases) release()
  setDelays()
  // A discard may end in either of two messages, and both are accepted; whether the words are
  // rightly there or gone is checked by look.
  await Promise.all(
    begun.map(({ press, laptop }) =>
      press === 'Discard draft'
        ? laptop.getByText(/has been discarded|posted already/).waitFor()
        : laptop.getByText('Posting comment...').waitFor({ state: 'detached' }),
    ),
  )

  /** What readers find, and what there is beside that in the field. */
  const look = async ({ post, laptop, words }: (typeof begun)[number]) => {
    // Drafts and deleted comments are left out, as readers do not see them.
    const out = post.comments.flatMap(({ draft, deleted, content }) => (draft || deleted ? [] : content.body)).join()
    const field = (await conversationOf(laptop).editor.allInnerTexts()).join()
    // Splitting at the words yields one piece more than they occur, so a name is listed once for
    // each occurrence. A comment that was posted twice gives start, start, there, there and fails
    // the comparison.
    const find = (text: string) =>
      Object.entries(words).flatMap(([name, each]) => Array<string>(text.split(each).length - 1).fill(name))
    // The letters added at the laptop may end up in the published comment or stay in the field. So
    // they are dropped from what readers find, but must occur exactly once in both together.
    return { readers: find(out).filter((name) => name !== 'here'), all: find(out + field) }
  }
  const nameOf = ({ end, laptopWas, press }: (typeof cases)[number]) => `${end}, laptop ${laptopWas}: ${press}`
  const seen = async () =>
    Object.fromEntries(await Promise.all(begun.map(async (each) => [nameOf(each), await look(each)])))
  const expected = cases.map((each) => {
    // Words may vanish in one combination only: the phone left a draft and the laptop discards it.
    // What the phone has published survives a discard.
    const isDropped = each.end === 'written on' && each.press === 'Discard draft'
    const readers = isDropped ? [] : ['start', 'there']
    return [nameOf(each), { readers, all: each.press.startsWith('more') ? [...readers, 'here'] : readers }]
  })
  // Compares the 12 cases as one object keyed by name, so a failure shows which of them differ.
  await expect.poll(seen).toEqual(Object.fromEntries(expected))
})

/** What the member does at another device. */
const doElsewhere = (
  { execute }: Tenant,
  name: string,
  post: Awaited<ReturnType<typeof publishPost>>,
  text: string,
) => {
  const query = `mutation ($input: UpdateCommentInput!) { ${name}(input: $input) { id } }`
  // Takes the last comment of the post, so the draft must be stored already; on a post without
  // comments this throws.
  const { id: commentId } = post.comments.at(-1)!
  return execute({ query, variables: { input: { commentId, content: { body: text, attachments: [] } } } }, 2)
}

test('a comment that was published elsewhere stays whole, though no news tell the laptop, and whatever is pressed there', async ({
  browser,
  random,
  problems,
  server: { tenant },
}) => {
  // The labels are read by pressIn: from "after 15 s" it cuts the first six characters, parses 15
  // and lets 15,000 ms pass. A new moment must keep that form or get its own branch.
  const moments = ['after 1 s', 'after 15 s', 'after 60 s', 'as the news return'] as const
  const all = moments.flatMap((moment) => (['Discard draft', 'Comment'] as const).map((press) => ({ moment, press })))
  const begun = await mapAsync(
    all,
    async (each) => {
      const [title, start, there] = Array.from({ length: 3 }, () => drawWords(random, 1)) as [string, string, string]
      const post = await publishPost(tenant, { title })
      const laptop = await openElsewhere(browser, tenant, tenant.data.members[1]!, `/posts/${post.id}`)
      await conversationOf(laptop).write(start)
      await expect.poll(() => post.comments.at(-1)?.content.body).toBe(`<p>${start}</p>`)
      return { ...each, post, laptop, out: `<p>${start} ${there}</p>` }
    },
    few,
  )
  const returnToSockets = tenant.loseSockets()
  // Comes after the loss of the sockets, so the laptops still show a draft where the server has a
  // published comment.
  for (const { post, out } of begun) await doElsewhere(tenant, 'publishPostComment', post, out)
  const pressIn = async ({ moment, press, laptop }: (typeof begun)[number]) => {
    if (moment === 'as the news return') {
      // Catches the new socket as it opens, then waits for the frame that acknowledges the
      // connection, so that the press falls into the moment when news can begin to arrive.
      const socket = await laptop.waitForEvent('websocket')
      await socket.waitForEvent('framereceived', ({ payload }) => `${payload}`.includes('connection_ack'))
    } else await letPass(laptop, Number.parseInt(moment.slice(6), 10) * 1000)
    // at once: the way there would have told that its author is back
    await conversationOf(laptop).thread.getByRole('button', { name: press, exact: true }).dispatchEvent('click')
    if (press === 'Discard draft') await laptop.getByText(/posted already/).waitFor()
    else await laptop.getByText('Posting comment...').waitFor({ state: 'detached' })
  }
  // The others must be through with their presses while there are still no sockets. The returning
  // ones start to listen before returnToSockets is called, since a socket opened earlier would be
  // missed and the wait would run out.
  const [returning, others] = partition(begun, ({ moment }) => moment === 'as the news return')
  await Promise.all(others.map(pressIn))
  const pressed = Promise.all(returning.map(pressIn))
  returnToSockets()
  await pressed
  const nameOf = ({ moment, press }: (typeof begun)[number]) => `${press} ${moment}`
  // Lists all comments of a post, so a second copy would show up too. One comment with the text
  // from elsewhere is expected, also after "Discard draft".
  const found = begun.map((each) => [nameOf(each), each.post.comments.map(({ content }) => content.body)])
  expect(found).toEqual(begun.map((each) => [nameOf(each), [each.out]]))
  forgiveProblems(problems, /WebSocket connection/)
})

test('a draft has what was written at the phone, and at the laptop some seconds later', async ({
  browser,
  random,
  server: { tenant },
}) => {
  // The sockets stay up here. The laptop keeps its focus in the field and types on without a
  // click, so its words must follow those that arrived meanwhile: start, there, here.
  const play = async (seconds: number) => {
    const [title, start, there, here] = Array.from({ length: 4 }, () => drawWords(random, 1)) as [string, ...string[]]
    const post = await publishPost(tenant, { title })
    const laptop = await openElsewhere(browser, tenant, tenant.data.members[1]!, `/posts/${post.id}`)
    const text = () => post.comments.at(-1)?.content.body
    await conversationOf(laptop).write(start!)
    await expect.poll(text).toBe(`<p>${start}</p>`)
    await doElsewhere(tenant, 'savePostCommentDraft', post, `<p>${start} ${there}</p>`)
    await letPass(laptop, seconds * 1000)
    await laptop.keyboard.type(` ${here}`)
    await expect.poll(text, { message: `after ${seconds} s` }).toBe(`<p>${start} ${there} ${here}</p>`)
  }
  await Promise.all([5, 12, 27].map(play))
})

test('who types elsewhere on the page stays there while a comment that is out at the phone moves below', async ({
  browser,
  random,
  server: { tenant },
}) => {
  const post = await publishPost(tenant, { title: drawWords(random) })
  const [begun, more, wanted] = Array.from({ length: 3 }, () => drawWords(random, 1)) as [string, string, string]
  const open = () => openElsewhere(browser, tenant, tenant.data.members[1]!, `/posts/${post.id}`)
  const phone = await open()
  await conversationOf(phone).write(begun)
  await expect.poll(() => post.comments.at(-1)?.content.body).toBe(`<p>${begun}</p>`)
  const laptop = await open()
  const { editor, comment } = conversationOf(laptop)
  await editor.filter({ hasText: begun }).press('ControlOrMeta+End')
  // Saves are refused from here on, so the additional words exist at the laptop alone when the
  // phone publishes the shorter text.
  tenant.reply('SavePostCommentDraft', { error: 'Not now' })
  await laptop.keyboard.type(` ${more}`)
  const filter = laptop.getByPlaceholder('Filter').first()
  await filter.click()
  await conversationOf(phone).press('Comment')
  await comment(begun)
    .getByRole('button', { name: /^Comment: / })
    .waitFor()
  // The published comment now stands on the page by itself, and the field must still hold the
  // words that were never saved.
  await editor.filter({ hasText: more }).waitFor()
  // Typed to whatever has the focus. Had the field taken it while the comment moved, these letters
  // would be missing from the filter and show up in the draft.
  await laptop.keyboard.type(wanted)
  expect([await filter.inputValue(), await editor.innerText()]).toEqual([wanted, `${begun} ${more}`])
})
