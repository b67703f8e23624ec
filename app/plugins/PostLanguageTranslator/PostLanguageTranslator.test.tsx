import { act, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { LazyOpenPost } from '~/_views/PostViews/PostDetails/LazyOpenPost'
import { PostDetailsComponent } from '~/_views/PostViews/PostDetails/PostDetailsComponent'

beforeAll(() => Promise.all([LazyOpenPost.fetchCode(), import('./PostLanguageTranslatorContent')]), 30_000)

/** Post 1 is the "Winter timetable"; 2 has another title. */
function draw() {
  const tenant = createTenant()
  tenant.data.plugins.find(({ type }) => type === 'PostLanguageTranslator')!.active = true
  const drawn = renderWithTenant(<PostDetailsComponent postId={1} />, { tenant })
  const picker = () => screen.findByRole('combobox', { name: 'Read in another language' })
  const choose = async (language: string) => {
    await waitFor(async () => expect((await picker()).ariaDisabled).not.toBe('true'))
    await userEvent.click(await picker())
    await userEvent.click(await screen.findByRole('option', { name: language }))
  }
  return { ...drawn, tenant, picker, choose }
}
const title = (language = '') => screen.findByRole('heading', { name: `${language}Winter timetable` })
const underWay = () => screen.queryByText('The post is being translated...')

test('of two quick choices the last one counts, and after a failure the picker goes back', async () => {
  const { tenant, picker, choose } = draw()
  await title()
  const answerFirst = tenant.hold('GetPostLanguageTranslation', { times: 1 })
  await choose('English')
  await choose('Español')
  await title('[es] ')
  await waitFor(() => expect(underWay()).toBeNull())
  await act(async () => answerFirst())
  await title('[es] ')

  tenant.reply('GetPostLanguageTranslation', { body: { data: { getPostLanguageTranslation: null } }, times: 1 })
  await choose('English')
  expect(await screen.findAllByText('The post could not be translated.')).toHaveLength(1)
  await title('[es] ')
  expect((await picker()).textContent).toBe('Español')

  await choose('Original text')
  await title()
  expect((await picker()).textContent).toBe('Read in another language')
})

test('a comment that is edited meanwhile shows its new text, until the language is chosen again', async () => {
  const { tenant, choose } = draw()
  await title()
  await choose('Español')
  await screen.findByText('[es] Does the 6:40 still sail on Sundays?')
  const { id, userId } = tenant.data.posts.find((post) => post.id === 1)!.comments[0]!
  const query = 'mutation ($input: UpdateCommentInput!) { publishPostComment(input: $input) { id } }'
  const input = { commentId: id, content: { body: '<p>And the 7:10?</p>', attachments: [] } }
  await act(() => tenant.execute({ query, variables: { input } }, userId))
  await screen.findByText('And the 7:10?')
  await choose('Español')
  await screen.findByText('[es] And the 7:10?')
})

test('without its plugin any more, a post is read as it was written', async () => {
  const { tenant, client, choose } = draw()
  await title()
  await choose('Español')
  await title('[es] ')
  tenant.data.plugins.find(({ type }) => type === 'PostLanguageTranslator')!.active = false
  await act(() => client.refetchQueries({ include: ['GetPlugins'] }))
  await title()
})

test('who has left the post hears no more of its translation', async () => {
  const { tenant, choose, rerender } = draw()
  await title()
  const refuse = tenant.hold('GetPostLanguageTranslation', { error: 'Too late' })
  await choose('Español')
  expect(underWay()).not.toBeNull()
  rerender(<PostDetailsComponent postId={2} />)
  await waitFor(() => expect(underWay()).toBeNull())
  await act(async () => refuse())
  expect(screen.queryByText('The post could not be translated.')).toBeNull()
})
