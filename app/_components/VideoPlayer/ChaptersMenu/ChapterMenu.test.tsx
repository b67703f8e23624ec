import { act, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { GET_CHAPTERS } from '~/graphql/gql/src/attachment/query/getChapters'
import { useUpdateVideoChapters } from '~/graphql/hooks/attachments/mutation/useUpdateVideoChapters'
import { useVideoChapters } from '~/graphql/hooks/attachments/query/useVideoChapters'
import { ChaptersMenuContextProvider } from '../ChaptersMenuContext'
import { ChapterMenu, type ChapterMenuProps } from './ChapterMenu'

const [BEN, attachmentId] = [2, 20]

/** The tray beside Ben's film, which nobody has started. */
async function openTray(props: Partial<ChapterMenuProps> = {}) {
  const tenant = createTenant()
  const film = tenant.data.films.get(attachmentId)!
  Object.assign(film, {
    chapterType: 'dropdown',
    chapters: [
      { label: 'Sea', time: 90 },
      { label: 'Harbour', time: 30 },
    ],
  })
  const start = vi.fn()
  const { client } = renderWithTenant(
    <ChaptersMenuContextProvider onStart={start}>
      <ChapterMenu
        attachmentId={attachmentId}
        useVideoChaptersHook={useVideoChapters}
        useUpdateVideoChaptersHook={useUpdateVideoChapters}
        userCanEdit
        {...props}
      />
    </ChaptersMenuContextProvider>,
    { tenant, userId: BEN },
  )
  const user = userEvent.setup()
  const press = async (name: string | RegExp) => user.click(await screen.findByRole('button', { name }))
  await press('Chapters')
  await screen.findByText('Sea')
  return {
    tenant,
    film,
    start,
    user,
    press,
    shown: () => screen.queryAllByRole('listitem', { hidden: true }).map(({ textContent }) => textContent),
    async add(label: string, time: string) {
      await press('Add chapter')
      const [labelField, timeField] = await within(await screen.findByRole('dialog')).findAllByRole('textbox')
      await user.type(labelField!, label)
      await user.clear(timeField!)
      await user.type(timeField!, `${time}{Enter}`)
      await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
    },
    /** Another part of the page reads the chapters. */
    readAgain: () =>
      act(() => client.query({ query: GET_CHAPTERS, variables: { attachmentId }, fetchPolicy: 'network-only' })),
  }
}

test('a chapter starts the film where it begins, and makes way for it', async () => {
  const { start, press, shown, user } = await openTray({ userCanEdit: false })
  expect(shown()).toEqual(['00:01:30Sea', '00:00:30Harbour'])
  expect(screen.queryByRole('button', { name: /Edit/ })).toBeNull()
  await press(/Harbour/)
  expect(start).toHaveBeenCalledExactlyOnceWith(30)
  expect(shown()).toEqual([])
  expect(document.activeElement).toBe(screen.getByRole('button', { name: 'Chapters' }))
  await user.keyboard('{Enter}{Escape}')
  expect(shown()).toEqual([])
})

test('an edit starts from what the server has by then, and leaves nothing of it out', async () => {
  const { film, press, shown, add, readAgain } = await openTray()
  film.chapters.push({ label: 'Island', time: 45 })
  await press('Edit chapters')
  await add('Lighthouse', '1:00')
  expect(shown()).toEqual(['00:00:30Harbour', '00:00:45Island', '00:01:00Lighthouse', '00:01:30Sea'])

  film.chapters = []
  await readAgain()
  await press('Remove: Sea')
  await press('Confirm')
  expect(shown()).toHaveLength(3)
  await press('Save changes')
  await screen.findByRole('button', { name: 'Edit chapters' })
  expect(film).toMatchObject({
    chapterType: 'dropdown',
    chapters: [
      { label: 'Harbour', time: 30 },
      { label: 'Island', time: 45 },
      { label: 'Lighthouse', time: 60 },
    ],
  })
  film.chapters = film.chapters.slice(1)
  await readAgain()
  await waitFor(() => expect(shown()).toEqual(['00:00:45Island', '00:01:00Lighthouse']))
})

test('a refusal is told, and takes no change away', async () => {
  const { tenant, press, shown, add } = await openTray()
  tenant.reply('GetChapters', { error: 'Not now', times: 1 })
  await press('Edit chapters')
  await screen.findByText('Not now')
  expect(shown()).toHaveLength(2)
  expect(screen.queryByRole('button', { name: 'Add chapter' })).toBeNull()

  await press('Edit chapters')
  await add('Lighthouse', '60')
  tenant.reply('UpdateChapters', { error: 'Not allowed', times: 1 })
  await press('Save changes')
  await screen.findByText('Not allowed')
  expect(shown()).toHaveLength(3)
  await press('Save changes')
  await screen.findByRole('button', { name: 'Edit chapters' })
  await waitFor(() => expect(screen.queryByText('Not allowed')).toBeNull())
})

test('the tray closes over unsaved changes only once it is clear what becomes of them', async () => {
  const { film, user, press, shown, add } = await openTray()
  await press('Edit chapters')
  await add('Lighthouse', '60')
  await press('Chapters')
  await screen.findByRole('button', { name: 'Discard changes' })
  await user.keyboard('{Escape}')
  expect(shown()).toHaveLength(3)

  await press('Cancel')
  await press('Discard changes')
  expect(shown()).toEqual([])
  await press('Chapters')
  expect(shown()).toEqual(['00:01:30Sea', '00:00:30Harbour'])

  await press('Edit chapters')
  await add('Lighthouse', '60')
  await press('Chapters')
  await user.click(within(await screen.findByRole('dialog')).getByRole('button', { name: 'Save changes' }))
  await screen.findByRole('button', { name: 'Edit chapters' })
  expect([shown().length, film.chapters.length]).toEqual([3, 3])
})
