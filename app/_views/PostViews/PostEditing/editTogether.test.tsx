/*
 * Covers edits that meet a tenant which has moved on: somebody else has published meanwhile, or an
 * answer got lost and nobody knows whether the changes are out. `edit` opens the post in edit mode
 * and wraps `tenant.execute` in a `line` that the tests can take down and put up again. Others'
 * changes are written straight into `post`. The number of `publications` shows whether something
 * was sent too early or twice.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { loseAnswer } from 'tests/loseAnswer'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { FieldComponent } from '~/_components/Post/FieldComponent'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { usePost } from '~/graphql/hooks/posts/postsHooksIndex'
import { ActionButtonsVisibilityContextProvider } from '../PostDetails/ActionButtonsVisibilityContext'
import { PostHeader } from '../PostHeader/PostHeader'
import { PublishButtons } from './PublishButtons'
import { fetchWrittenParts } from './writtenParts'

// Fetches the code for editing ahead, with 30 seconds to do so, so that the waits in the first
// test aren't used up by it. `void` makes the hook return nothing, as Vitest would call a returned
// function as a clean-up.
beforeAll(async () => void (await fetchWrittenParts()), 30_000)

function ShipField() {
  const field = usePostContextState(({ form }) => form?.fields?.find(({ name }) => name === 'ship'))
  return field && <FieldComponent field={field} />
}
function Post() {
  const { data: post, refetch } = usePost({ postId: 50 })
  if (!post || 'cached' in post) return null
  return (
    <PostContextProvider mode="view" savedPost={post} refetchPost={() => refetch()}>
      <ActionButtonsVisibilityContextProvider>
        <PostHeader />
        <ShipField />
        <PublishButtons />
      </ActionButtonsVisibilityContextProvider>
    </PostContextProvider>
  )
}

/** An inspection in the "Dockyard", edited by Ada. What others publish meanwhile is written into the tenant's data. */
async function edit() {
  const tenant = createTenant()
  const { execute } = tenant
  /** With `breaksNext` the next publication arrives, and only its answer doesn't. */
  const line = { isUp: true, breaksNext: false }
  // With `breaksNext` the tenant carries out the next `PublishPost` first; then its answer is
  // dropped and the line stays down. From there on each operation fails until a test sets `isUp`
  // again.
  tenant.execute = async (operation, userId) => {
    if (line.isUp) {
      const answer = await execute(operation, userId)
      if (!line.breaksNext || operation.operationName !== 'PublishPost') return answer
      Object.assign(line, { isUp: false, breaksNext: false })
    }
    // `fetch` fails with a `TypeError` when the network is gone, so this passes for a lost
    // connection and not for a refusal by the server.
    throw new TypeError('Failed to fetch')
  }
  const post = tenant.data.posts.find(({ id }) => id === 50)!
  const drawn = renderWithTenant(<Post />, { tenant })
  await press('Edit')
  const title = await field('Title')
  await waitFor(() => expect(document.activeElement).toBe(title))
  const publications = () => drawn.sent.filter((operation) => 'PublishPost' in operation)
  // `network-only` asks the tenant although the post is in the cache already, and `act` lets React
  // finish the updates that follow before the test goes on.
  const readAgain = () =>
    act(
      async () =>
        void (await drawn.client.query({ query: GET_POST, variables: { postId: 50 }, fetchPolicy: 'network-only' })),
    )
  return { ...drawn, line, post, title, publications, readAgain }
}
type Edit = Awaited<ReturnType<typeof edit>>
/**
 * Tied to the beginning of the name alone, so whatever follows the label doesn't matter.
 */
const field = (name: string) => screen.findByRole<HTMLInputElement>('textbox', { name: new RegExp(`^${name}`) })
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))
/**
 * Leaving the field makes it hand over its text. After a change alone the text may still be held
 * back, which one test below makes use of.
 */
const enter = (input: HTMLInputElement, value: string) => {
  fireEvent.change(input, { target: { value } })
  fireEvent.blur(input)
}
const findQuestion = () => screen.findByRole('dialog', { name: /^Somebody else has changed the same/ })

test('who has changed the same as somebody else reads the other’s words, and decides', async () => {
  const { post, title, publications } = await edit()
  enter(title, 'Mine')
  enter(await field('Ship'), 'MS Mine')
  const others = post.content.form
  // Stored with an entity, but the question has to show a plain `&`.
  post.content.title = 'Theirs &amp; more'
  others.ship!.value = 'MS Theirs'
  // Changed by the others alone, so the question must leave it out, and publishing the member's
  // version must not undo it.
  others.due_date = { name: 'due_date', value: 2_000_000_000 }

  await press('Publish changes')
  let question = await findQuestion()
  for (const text of ['Title', 'Theirs & more', 'Ship', 'MS Theirs']) await within(question).findByText(text)
  expect(within(question).queryByText('Next inspection')).toBeNull()
  await press('Go on editing')
  await waitFor(() => expect(question.isConnected).toBe(false))
  expect([title.value, (await field('Ship')).value]).toEqual(['Mine', 'MS Mine'])
  expect(publications()).toEqual([])

  await press('Publish changes')
  question = await findQuestion()
  // Changed once more while the question is open. The answer holds for the title as it was shown,
  // so the new title is asked about again, but the ship isn't.
  post.content.title = 'Theirs again'
  await press('Publish mine')
  await waitFor(() => expect(question.isConnected).toBe(false))
  question = await findQuestion()
  within(question).getByText('Theirs again')
  expect(within(question).queryByText('MS Theirs'), 'answered already').toBeNull()
  await press('Publish mine')
  await screen.findByRole('heading', { name: 'Mine' })
  expect(post.content.title).toBe('Mine')
  expect(post.content.form).toMatchObject({ ship: { value: 'MS Mine' }, due_date: { value: 2_000_000_000 } })
  // Neither going back to the edit nor the first `Publish mine` sent anything; the one publication
  // follows the last answer.
  expect(publications()).toHaveLength(1)
})

test('what is being typed stays when somebody else publishes, and a single text of both is asked about', async () => {
  const { post, title, readAgain } = await edit()
  fireEvent.change(title, { target: { value: 'Half a wo' } }) // still held back
  post.content.title = 'Theirs'
  // Reading the post anew brings in `Theirs` while the field still holds unfinished text, which
  // must not be replaced.
  await readAgain()
  expect(title.value).toBe('Half a wo')
  fireEvent.change(title, { target: { value: 'Half a word' } })
  await press('Publish changes')
  await findQuestion()
})

// Two ways to learn that the changes are out. Both must end the edit with the new heading and
// without sending the changes again.
test.each([
  ['the member looks again', () => press('Publish changes')],
  ['the post is read again', ({ readAgain }: Edit) => readAgain()],
])('changes whose answer is lost are no failure, and are sent once: %s', async (_, lookAgain) => {
  const edited = await edit()
  const { post, line, title, publications } = edited
  enter(title, 'Once')
  line.breaksNext = true
  await press('Publish changes')
  const message = await screen.findByText(/isn’t clear yet/)
  // The tenant has the new title, although the member is told that the outcome isn't clear.
  expect(post.content.title).toBe('Once')
  await press('Publish changes')
  expect(message.isConnected, 'still out of reach').toBe(false)
  await screen.findByText(/isn’t clear yet/)
  line.isUp = true
  await lookAgain(edited)
  await screen.findByRole('heading', { name: 'Once' })
  expect(publications()).toHaveLength(1)
})

test('changes that may be out are not discarded before it is clear whether they are', async () => {
  const { line, title } = await edit()
  enter(title, 'Once')
  line.breaksNext = true
  await press('Publish changes')
  await press('Discard changes')
  // One message belongs to the publication, the other is the toast for the failed lookup by
  // `LeaveEditButton`, which has left the edit open.
  await waitFor(() => expect(screen.getAllByText(/isn’t clear yet/)).toHaveLength(2))
  expect(title.isConnected).toBe(true)
  line.isUp = true
  await press('Discard changes')
  // The lookup now finds the changes published. The member is told so, and the heading shows them
  // instead of the old title.
  await screen.findByText(/published already/)
  await screen.findByRole('heading', { name: 'Once' })
})

test('what has arrived without an answer is not taken for somebody else’s once the member writes on', async () => {
  const { tenant, line, title, publications } = await edit()
  enter(title, 'Once')
  // The line itself stays up here, so the outcome can be looked up at once and the edit ends
  // without another press.
  loseAnswer(tenant, 'PublishPost')
  await press('Publish changes')
  await screen.findByRole('heading', { name: 'Once' })

  await press('Edit')
  const next = await field('Title')
  enter(next, 'Twice')
  line.breaksNext = true
  await press('Publish changes')
  await screen.findByText(/isn’t clear yet/)
  // The tenant has `Twice` by now, which differs from the `Once` this edit began with. It must be
  // recognised as the member's own text; a question about it would keep the last heading from
  // appearing.
  enter(next, 'Twice and more')
  line.isUp = true
  await press('Publish changes')
  await screen.findByRole('heading', { name: 'Twice and more' })
  // `Once`, `Twice` and `Twice and more`, each sent a single time.
  expect(publications()).toHaveLength(3)
})
