/*
 * Draws the fields for members and hashtags beside a button that acts as the text, all inside one
 * post, and compares two views of the same data: the chips on the screen and the post's
 * `state.content`. The saved post supplies the first chips, while `state.content` stays empty
 * until something changes. After a change it holds whole lists, saved entries included, joined by
 * commas. Names typed in a text reach the fields through the shared context.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTestPost } from 'tests/createTestPost'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { PostContext } from '~/_components/Post/PostContext/PostContext'
import { ActionTypes } from '~/_components/Post/PostContext/reducer'
import { getSearchHashtagEntity, getSearchUserEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { GlobalHashtag } from './GlobalHashtag'
import { GlobalMention } from './GlobalMention'
import {
  GlobalMentionAndHashtagContextProvider,
  useGlobalMentionHashtagContext,
} from './GlobalMentionAndHashtagContext'

const content = { mentions: [{ user_id: 3, alias: 'cleo' }], tags: ['tide'] }
const ben = getSearchUserEntity({ id: 2, displayName: 'Ben Okafor' })
/**
 * Cleo is saved already and Ben comes twice, so the ids 3, 2, 2 joined to the saved 3 must end as
 * `3,2`.
 */
const named = [getSearchUserEntity({ id: 3, displayName: 'Cleo' }), ben, ben]
const tagged = [getSearchHashtagEntity({ tag: 'tide' }), getSearchHashtagEntity({ tag: 'storm' })]

/** Stands for a text in which members and tags are typed. */
function Text() {
  const { addMentions, addTags } = useGlobalMentionHashtagContext()
  const name = () => {
    addMentions(named)
    addTags(tagged)
  }
  return (
    <button type="button" onClick={name}>
      Name them
    </button>
  )
}
function draw(mode: 'edit' | 'view', saved: object = { content }) {
  const post = createTestPost({ mode, saved })
  const page = renderWithTenant(
    <PostContext value={post}>
      <GlobalMentionAndHashtagContextProvider>
        <Text />
        <GlobalMention />
        <GlobalHashtag />
      </GlobalMentionAndHashtagContextProvider>
    </PostContext>,
  )
  return { post, ...page }
}
/**
 * Chips come in document order. Case matters in the pattern: Cleo is found by her alias `cleo`,
 * not by her display name.
 */
const chips = () => screen.queryAllByText(/^\W*(cleo|Ben Okafor|tide|storm)$/).map(({ textContent }) => textContent)

test('those named in a text join the saved ones, outlast the draft, and go with the changes', async () => {
  const { post } = draw('edit')
  await waitFor(() => expect(chips()).toEqual(['@cleo', '# tide']))
  expect(post.get().state.content).toEqual({})

  await userEvent.click(screen.getByText('Name them'))
  expect(post.get().state.content).toEqual({ mentions: '3,2', tags: 'tide,storm' })
  // The draft holds only ids, so Ben's name has to come from what `addMentions` was given.
  act(() => post.get().detachFromSaved())
  expect(chips()).toEqual(['@cleo', 'Ben Okafor', '# tide', '# storm'])

  act(() => post.set({ saved: { id: 1, content } as never }))
  act(() => post.get().dispatch({ type: ActionTypes.resetContent }))
  expect(chips()).toEqual(['@cleo', '# tide'])
})

test('tags typed as one are several, each of them once and without blanks', async () => {
  const { post } = draw('edit', { content: { tags: ['fog'] } })
  // The commas split this into fog, wind and fog again. Blanks and `#` are dropped, and the saved
  // fog counts too, which leaves `fog,wind`.
  await userEvent.type(await screen.findByRole('combobox', { name: 'Hashtags' }), ' fog, #wind ,fog{Enter}')
  expect(post.get().state.content).toEqual({ tags: 'fog,wind' })
  await waitFor(() => expect(screen.queryAllByText(/^\W*(fog|wind)\W*$/)).toHaveLength(2))
})

test('nobody and no tag have written forms of their own', async () => {
  const { post } = draw('edit')
  await waitFor(() => expect(chips()).toHaveLength(2))
  for (const field of screen.getAllByRole('combobox')) {
    field.focus()
    // With nothing typed, Backspace takes out the field's only chip.
    fireEvent.keyDown(field, { key: 'Backspace' })
  }
  expect(post.get().state.content).toEqual({ mentions: '', tags: [] })
})

test('a reader goes from a tag to its posts', async () => {
  const { history } = draw('view')
  expect(screen.getByRole('button', { name: '@ cleo' })).toBeTruthy()
  await userEvent.click(screen.getByRole('button', { name: '# tide' }))
  // The `#` has to be encoded as `%23`; bare, it would start the hash of the address and leave `q`
  // empty.
  expect(history.location).toMatchObject({ pathname: '/search', search: '?q=%23tide', hash: '' })
})
