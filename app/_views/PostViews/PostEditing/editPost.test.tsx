/*
 * Takes a post through editing as a member would, while the tenant accepts, refuses or holds back
 * its answers as each test asks. `open` renders the post with its header, chapters, publish bar
 * and comment switch, and returns what was sent and which lists were marked as stale. Chapters are
 * saved by an operation of their own, `UpdateChapters`, apart from `PublishPost`, so a test can
 * tell the two kinds of changes apart.
 */
import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import type { SavedPost } from '~/_components/Post/PostContext/types'
import { ChapterMenu } from '~/_components/VideoPlayer/ChaptersMenu/ChapterMenu'
import { ChaptersMenuContextProvider } from '~/_components/VideoPlayer/ChaptersMenuContext'
import { useUpdateVideoChapters } from '~/graphql/hooks/attachments/mutation/useUpdateVideoChapters'
import { useVideoChapters } from '~/graphql/hooks/attachments/query/useVideoChapters'
import { PostListRefetchContext } from '~/graphql/hooks/posts/PostListRefetchContext'
import { usePost } from '~/graphql/hooks/posts/postsHooksIndex'
import { ActionButtonsVisibilityContextProvider } from '../PostDetails/ActionButtonsVisibilityContext'
import { PostHeader } from '../PostHeader/PostHeader'
import { EnableCommentsToggle } from './EnableCommentsToggle'
import { PublishButtons } from './PublishButtons'

/** Of a film that the post shows in one way to readers, and in another to who edits it. */
const Chapters = () => (
  <ChaptersMenuContextProvider key={usePostContextState(({ mode }) => mode)} onStart={() => {}}>
    <ChapterMenu
      attachmentId={20}
      useVideoChaptersHook={useVideoChapters}
      useUpdateVideoChaptersHook={useUpdateVideoChapters}
      userCanEdit
    />
  </ChaptersMenuContextProvider>
)

/** `given` over what the tenant says of it. */
function Post({ given }: { given?: object }) {
  const { data: post, refetch } = usePost({ postId: 1 })
  if (!post || 'cached' in post) return null
  return (
    <PostContextProvider mode="view" savedPost={{ ...post, ...given } as SavedPost} refetchPost={() => refetch()}>
      <ActionButtonsVisibilityContextProvider>
        <PostHeader />
        <Chapters />
        <PublishButtons />
        <EnableCommentsToggle />
      </ActionButtonsVisibilityContextProvider>
    </PostContextProvider>
  )
}

/** Ada administers the tenant. */
function open(given?: object) {
  const tenant = createTenant()
  const staleLists: string[] = []
  const lists = {
    // Keeps the bare keys in the order in which they were marked, so that a test can compare them
    // with a list of strings.
    setShouldRefetchPostList: (changes: { key: string }[]) => void staleLists.push(...changes.map(({ key }) => key)),
    getPostListRefetchStatus: () => undefined,
  }
  const drawn = renderWithTenant(
    <PostListRefetchContext value={lists}>
      <Post given={given} />
    </PostListRefetchContext>,
    { tenant },
  )
  // Operations other than `PublishPost` give an empty array here, which `flatMap` drops; what
  // remains are the inputs in the order of sending, refused ones included.
  const published = () => drawn.sent.flatMap(({ PublishPost }) => (PublishPost as { input: object })?.input ?? [])
  return { ...drawn, tenant, staleLists, published }
}
const button = (name: string | RegExp) => screen.findByRole('button', { name })
const press = async (name: string | RegExp) => userEvent.click(await button(name))

async function edit(title: string) {
  await press('Edit')
  const field = await screen.findByLabelText<HTMLInputElement>(/^Title/)
  // The edit moves the focus into the title by itself. Waiting for that keeps the move from
  // falling into the middle of the typing.
  await waitFor(() => expect(document.activeElement).toBe(field))
  await userEvent.clear(field)
  await userEvent.type(field, title)
}

test('a refused publication says so and keeps the edit; then the post shows it, and its lists follow', async () => {
  const { tenant, published, staleLists } = open()
  await edit('Summer timetable')
  // `times: 1` refuses the first publication alone, so the same press succeeds the second time.
  tenant.reply('PublishPost', { error: 'Not now', times: 1 })
  await press('Publish changes')
  expect((await screen.findByRole('alert')).textContent).toBe('Error publishing post.Not now')

  await press('Publish changes')
  const heading = await screen.findByRole('heading', { name: 'Summer timetable' })
  // The title field is gone with the edit, so the focus has to land on the heading for keyboard
  // users to keep their place.
  expect(document.activeElement).toBe(heading)
  expect(screen.queryByRole('alert')).toBeNull()
  // Index 0 is the refused attempt, index 1 the one that went through.
  expect(published()[1]).toMatchObject({ roomId: 1, folderId: 2, isRecurringTemplateSaveType: false })
  expect(staleLists).toEqual(['rooms-1', 'home'])
})

test('a post without pickers keeps its folder, and a field shows what the server has against it', async () => {
  const { tenant, published } = open({ type: 'speaker' })
  await edit('Full speed')
  expect(screen.queryByText('Ben Okafor')).toBeNull()
  expect(screen.queryByLabelText(/^Folder/)).toBeNull()
  tenant.reply('PublishPost', { error: 'Not so', fields: { title: 'Too fast' }, times: 1 })
  await press('Publish changes')
  // The message of the field is shown, and not the general `Not so`; a second alert would make
  // `findByRole` fail.
  expect((await screen.findByRole('alert')).textContent).toBe('Too fast')
  // The form had no folder to choose, yet the input names the folder the post is in, so publishing
  // doesn't move it.
  expect(published()[0]).toMatchObject({ roomId: 1, folderId: 2 })
})

test('what was changed is discarded, and nothing of it comes back', async () => {
  const { tenant } = open()
  await edit('Never mind')
  // One refusal first, so that there is an error message to get rid of as well as a changed title.
  tenant.reply('PublishPost', { error: 'Not now', times: 1 })
  await press('Publish changes')
  await screen.findByRole('alert')
  await press('Discard changes')
  expect(await screen.findByRole('heading', { name: 'Winter timetable' })).toBe(document.activeElement)
  await press('Edit')
  expect((await screen.findByLabelText<HTMLInputElement>(/^Title/)).value).toBe('Winter timetable')
  // The button holds both texts at once, but hidden text doesn't count towards its accessible
  // name. `View post` therefore means that the new edit starts without changes.
  expect(await button('View post')).toBeTruthy()
  expect(screen.queryByRole('alert')).toBeNull()
})

const removeChapter = async (name: string) => {
  // One press after the other, since each step brings up the button for the next.
  for (const step of ['Chapters', 'Edit chapters', `Remove: ${name}`, 'Confirm']) await press(step)
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
}

test('a chapter that is put back while its removal is being saved is there after the edit', async () => {
  const { tenant, sent } = open()
  const film = tenant.data.films.get(20)!
  // A deep copy, so that saving chapters in the tenant can't alter what the end is compared with.
  const before = structuredClone(film.chapters)
  await press('Edit')
  await button('View post')
  await removeChapter('Noon')
  // Keeps the removal unfinished until `takeRemoval` is called, which leaves time to add the
  // chapter again meanwhile.
  const takeRemoval = tenant.hold('UpdateChapters')
  await press('Save changes')
  // Without this wait the chapter might be put back before the removal was sent, and the two would
  // not overlap.
  await waitFor(() => expect(sent.some((each) => 'UpdateChapters' in each)).toBe(true))
  await press('Add chapter')
  await userEvent.type(await screen.findByLabelText(/^Label/), 'Noon')
  const time = await screen.findByLabelText(/^Timestamp/)
  await userEvent.clear(time)
  // `Noon` at 20 is the removed chapter again, so the film must end up equal to the copy.
  await userEvent.type(time, '20{Enter}')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  // Pressed while the removal is still open. The edit may end only when the later addition has
  // been saved as well.
  await press('Publish changes')
  takeRemoval()
  await button('Edit')
  expect(film.chapters).toEqual(before)
})

test('changed chapters of a film are saved before their editor goes, unless the changes are discarded', async () => {
  const { tenant, published } = open()
  const film = tenant.data.films.get(20)!
  await press('Edit')
  await button('View post')
  await removeChapter('Noon')
  await press('Discard changes')
  await button('Edit')
  // All four chapters are there: a removal that is discarded with the edit never reaches the film.
  expect(film.chapters).toHaveLength(4)

  // Now removed in view mode. `Edit` changes the `key` of `Chapters` and so replaces the menu that
  // holds the removal, which has to be saved before that: four chapters become three.
  await removeChapter('Noon')
  await press('Edit')
  await button('View post')
  expect(film.chapters).toHaveLength(3)

  await removeChapter('Evening')
  tenant.reply('UpdateChapters', { error: 'Not allowed', times: 1 })
  await press('Publish changes')
  await screen.findByText('Not allowed')
  // Renaming the labels in the tenant plays the part of somebody else who changed the chapters, so
  // the next attempt asks whose version counts.
  film.chapters = film.chapters.map((chapter) => ({ ...chapter, label: `${chapter.label}!` }))
  const takeChapters = tenant.hold('UpdateChapters')
  await press('Publish changes')
  const isCovered = () => !!screen.queryByText('Saving...')
  const replace = await button('Use mine')
  // The saving message has to step aside while the question is open, or it would keep the member
  // from answering. It returns after the answer, while the held save is under way.
  await waitFor(() => expect(isCovered(), 'behind a question').toBe(false))
  await userEvent.click(replace)
  await waitFor(() => expect(isCovered()).toBe(true))
  takeChapters()
  await button('Edit')
  // Three less `Evening`. The refused attempt before has removed nothing.
  expect(film.chapters).toHaveLength(2)
  expect(published()).toEqual([]) // nothing of the post itself
})

test('an edit of a series asks first, and is published as one', async () => {
  const { published, staleLists } = open({ recurring: { isRecurring: true, isLeading: false } })
  await press('Edit')
  // For a post of a series `Edit` opens a menu instead of the edit, so the extent is settled
  // before anything can be typed.
  expect(screen.getAllByRole('menuitem').map(({ textContent }) => textContent)).toEqual([
    'Only this event',
    'All future occurrences ',
  ])
  await userEvent.click(screen.getByText(/^All future/))
  expect(await screen.findByText(/leaving older events untouched. Changing this event/)).toBeTruthy()
  await press('Confirm')
  const field = await screen.findByLabelText(/^Title/)
  await waitFor(() => expect(document.activeElement).toBe(field))
  await userEvent.type(field, ' II')
  await press('Publish changes')
  expect(await screen.findByText(/^Updating recurring event may take some time/)).toBeTruthy()
  expect(published()).toMatchObject([{ isRecurringTemplateSaveType: true }])
  // No list is marked here, whereas publishing a single post marks `rooms-1` and `home`.
  expect(staleLists).toEqual([])
})

test('comments are switched off at once, and are on again when the server refuses', async () => {
  const { tenant } = open()
  const toggle = await screen.findByRole<HTMLInputElement>('switch', { name: 'Allow comments' })
  // The refusal is held back, so that the switch can be seen off before the answer turns it on
  // again.
  const answer = tenant.hold('DisableComments', { error: 'Not now' })
  await userEvent.click(toggle)
  expect(toggle.checked).toBe(false)
  answer()
  expect(await screen.findByText(/Your changes have been reverted/)).toBeTruthy()
  expect(toggle.checked).toBe(true)
})
