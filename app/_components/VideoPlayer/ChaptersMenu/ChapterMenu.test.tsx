/*
 * Runs the chapter tray against a test tenant whose film record plays the server's part.
 * `openTray` renders the tray, opens it and returns helpers that press buttons and fill in the
 * chapter dialog. The tests change the `film` record directly to act as other people, edit in the
 * tray, then compare its rows with what the record holds. The order of steps matters: chapters are
 * read anew when an edit starts and again before a save, so a change to `film` counts from the
 * next of those readings.
 */
import { act, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { cutLine } from 'tests/cutLine'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { GET_CHAPTERS } from '~/graphql/gql/src/attachment/query/getChapters'
import { useUpdateVideoChapters } from '~/graphql/hooks/attachments/mutation/useUpdateVideoChapters'
import { useVideoChapters } from '~/graphql/hooks/attachments/query/useVideoChapters'
import { ChaptersMenuContextProvider } from '../ChaptersMenuContext'
import { ChapterMenu, type ChapterMenuProps } from './ChapterMenu'

const [BEN, attachmentId] = [2, 20]

const seaAndHarbour = [
  { label: 'Sea', time: 90 },
  { label: 'Harbour', time: 30 },
]

/** The tray beside Ben's film, which nobody has started. */
async function openTray(props: Partial<ChapterMenuProps> = {}, tenant = createTenant(), chapters = seaAndHarbour) {
  // The tenant's own record, not a copy: what a test changes in it is what the next query answers,
  // and a save shows up in it.
  const film = tenant.data.films.get(attachmentId)!
  // Cloned because tests push to the chapters and rename them in place, which would otherwise leak
  // through `seaAndHarbour` into the tests after.
  Object.assign(film, {
    chapterType: 'dropdown',
    chapters: structuredClone(chapters),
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
  // Takes the dialog's text boxes by position, the label first and the time second. It ends only
  // once the dialog has gone, so that the next press can't land in it.
  const write = async (button: string, label: string, time: string) => {
    await press(button)
    const fields = await within(await screen.findByRole('dialog')).findAllByRole('textbox')
    for (const [at, text] of [label, time].entries()) {
      await user.clear(fields[at]!)
      await user.type(fields[at]!, text)
    }
    await user.keyboard('{Enter}')
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  }
  await press('Chapters')
  // Waits until the first answer is on the screen. Chapters passed in must therefore include 'Sea'
  // or be empty.
  await screen.findByText(chapters.length ? 'Sea' : /^There are no chapters/)
  return {
    tenant,
    film,
    start,
    user,
    press,
    // The texts of time and label run together, as in '00:01:30Sea'. With `hidden` the rows count
    // as well while an open dialog hides the page behind it from assistive technology.
    shown: () => screen.queryAllByRole('listitem', { hidden: true }).map(({ textContent }) => textContent),
    add: (label: string, time: string) => write('Add chapter', label, time),
    change: (chapter: string, label: string, time: string) => write(`Edit: ${chapter}`, label, time),
    /** Another part of the page reads the chapters. */
    readAgain: () =>
      act(() => client.query({ query: GET_CHAPTERS, variables: { attachmentId }, fetchPolicy: 'network-only' })),
  }
}

test('a chapter starts the film where it begins, and makes way for it', async () => {
  const { start, press, shown, user } = await openTray({ userCanEdit: false })
  // Without changes the rows keep the server's order, so Sea at 90 seconds stands before Harbour
  // at 30.
  expect(shown()).toEqual(['00:01:30Sea', '00:00:30Harbour'])
  expect(screen.queryByRole('button', { name: /Edit/ })).toBeNull()
  await press(/Harbour/)
  expect(start).toHaveBeenCalledExactlyOnceWith(30)
  expect(shown()).toEqual([])
  // The pressed row has gone with the tray, so focus must have been handed to the toggle.
  expect(document.activeElement).toBe(screen.getByRole('button', { name: 'Chapters' }))
  // Enter opens the tray from the focused toggle and Escape closes it, which leaves no rows again.
  await user.keyboard('{Enter}{Escape}')
  expect(shown()).toEqual([])
})

test('an edit starts from what the server has by then, and takes along what others make of it meanwhile', async () => {
  const { film, press, shown, add, change, readAgain } = await openTray()
  // Added after the tray has read the chapters: they can only show up below because starting an
  // edit reads anew.
  film.chapters.push({ label: 'Island', time: 45 }, { label: 'Fog', time: 70 })
  await press('Edit chapters')
  await add('Lighthouse', '1:00')
  // A changed list is sorted by time: 30, 45, 60, 70, 90 seconds.
  expect(shown()).toEqual(['00:00:30Harbour', '00:00:45Island', '00:01:00Lighthouse', '00:01:10Fog', '00:01:30Sea'])
  await press('Remove: Island')
  await press('Confirm')
  await change('Sea', 'Sea', '1:35')

  // Others rename Harbour and Sea, add Pier and drop Fog. Home port is still Harbour by its time
  // of 30. Open sea is still Sea by its 90, so it takes their label and the 95 seconds set here.
  // Island goes, as it was removed here.
  film.chapters = [
    { label: 'Home port', time: 30 },
    { label: 'Island', time: 45 },
    { label: 'Pier', time: 60 },
    { label: 'Open sea', time: 90 },
  ]
  await press('Save changes')
  await screen.findByRole('button', { name: 'Edit chapters' })
  expect(film).toMatchObject({
    chapterType: 'dropdown',
    chapters: [
      { label: 'Home port', time: 30 },
      { label: 'Pier', time: 60 },
      { label: 'Lighthouse', time: 60 },
      { label: 'Open sea', time: 95 },
    ],
  })
  // Leaves Lighthouse and Open sea. The tray has to pick this up from a query that it did not send
  // itself.
  film.chapters = film.chapters.slice(2)
  await readAgain()
  await waitFor(() => expect(shown()).toEqual(['00:01:00Lighthouse', '00:01:35Open sea']))
})

test.each([null, { chapters: null, type: 'dropdown' }])(
  'chapters that are known don’t go with a save whose answer before it has none: %j',
  async (getChapters) => {
    const { tenant, film, press, shown, add } = await openTray()
    await press('Edit chapters')
    await add('Lighthouse', '1:00')
    // Answers just the reading that comes before the first save. The second save gets the real
    // chapters and goes through.
    tenant.reply('GetChapters', { body: { data: { getChapters } }, times: 1 })
    await press('Save changes')
    await screen.findByText(/^This is gone/)
    // The tray still has its three chapters, and the server keeps the two it had, as nothing was
    // sent.
    expect([shown().length, film.chapters.length]).toEqual([3, 2])
    await press('Save changes')
    await screen.findByRole('button', { name: 'Edit chapters' })
    expect(film.chapters.map(({ label }) => label)).toEqual(['Harbour', 'Lighthouse', 'Sea'])
  },
)

test('a film gets its first chapter where the server answers null for none', async () => {
  const tenant = createTenant()
  // Null is taken as an empty list here because no chapters have been read before; otherwise it
  // would be passed over.
  tenant.reply('GetChapters', { body: { data: { getChapters: null } } })
  const { film, press, add } = await openTray({}, tenant, [])
  await press('Edit chapters')
  await add('Lighthouse', '1:00')
  await press('Save changes')
  await waitFor(() => expect(film.chapters.map(({ label }) => label)).toEqual(['Lighthouse']))
})

test('who has renamed the same chapter as somebody else is asked first', async () => {
  const { film, press, shown, change } = await openTray()
  await press('Edit chapters')
  // Plain seconds are accepted as a time: '90' is shown as 00:01:30 below.
  await change('Sea', 'Ocean', '90')
  // Same time, other label: it is recognised as the chapter that was renamed here, and the two
  // labels conflict.
  film.chapters[0]!.label = 'Skagerrak'
  await press('Save changes')
  await screen.findByText(/to “00:01:30 Skagerrak”/)
  await press('Cancel')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  // Cancelling decides nothing: the tray keeps Ocean and the server keeps Skagerrak, so the next
  // save asks again.
  expect([shown(), film.chapters[0]!.label]).toEqual([['00:00:30Harbour', '00:01:30Ocean'], 'Skagerrak'])
  await press('Save changes')
  await press('Use mine')
  await screen.findByRole('button', { name: 'Edit chapters' })
  expect(film.chapters.map(({ label }) => label)).toEqual(['Harbour', 'Ocean'])
})

test('chapters whose save went through without an answer are there once, whatever became of them since', async () => {
  const { tenant, film, press, shown, add, change } = await openTray()
  await press('Edit chapters')
  await add('Lighthouse', '60')
  await change('Sea', 'Ocean', '90')
  // The save still reaches the server, as the three chapters in `film` show; only its answer is
  // lost. The returned function restores the line.
  let mend = cutLine(tenant, 'UpdateChapters')
  await press('Save changes')
  await screen.findByText(/can’t be reached/)
  expect(film.chapters).toHaveLength(3)
  // Both chapters are already on the server under their former labels. The next save has to match
  // them with those and replace them, or Lighthouse and Beacon would both be there.
  await change('Lighthouse', 'Beacon', '61')
  await change('Ocean', 'Atlantic', '90')
  mend()
  await press('Save changes')
  await screen.findByRole('button', { name: 'Edit chapters' })
  expect(film.chapters.map(({ label }) => label)).toEqual(['Harbour', 'Beacon', 'Atlantic'])

  await press('Edit chapters')
  await press('Remove: Harbour')
  await press('Confirm')
  mend = cutLine(tenant, 'UpdateChapters')
  await press('Save changes')
  await screen.findAllByText(/can’t be reached/)
  await press('Cancel')
  // After a failed save, discarding also reads the chapters anew, since the removal of Harbour may
  // have arrived. It has, so Harbour must not come back.
  await press('Discard changes')
  mend()
  await press('Chapters')
  await waitFor(() => expect(shown()).toEqual(['00:01:01Beacon', '00:01:30Atlantic']))
})

test('a save without a change sends nothing: it could only take away what others add in that moment', async () => {
  const { tenant, film, press } = await openTray()
  await press('Edit chapters')
  // Holds back a save until `takeSave` is called, which leaves time for somebody else to add
  // Island. A list of two sent here would wipe it out.
  const takeSave = tenant.hold('UpdateChapters')
  await press('Save changes')
  film.chapters.push({ label: 'Island', time: 45 })
  takeSave()
  await screen.findByRole('button', { name: 'Edit chapters' })
  expect(film.chapters.map(({ label }) => label)).toEqual(['Sea', 'Harbour', 'Island'])
})

test('a refusal is told, and takes no change away', async () => {
  const { tenant, press, shown, add } = await openTray()
  tenant.reply('GetChapters', { error: 'Not now', times: 1 })
  await press('Edit chapters')
  await screen.findByText('Not now')
  expect(shown()).toHaveLength(2)
  // The refused reading has ended the start of the edit, so the tray is back to viewing with its
  // two rows.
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
  // Escape closes the question alone; the tray and its three rows stay.
  await user.keyboard('{Escape}')
  expect(shown()).toHaveLength(3)

  // The question is gone by now, so this is the cancel button of the header, which asks the same.
  await press('Cancel')
  await press('Discard changes')
  expect(shown()).toEqual([])
  await press('Chapters')
  expect(shown()).toEqual(['00:01:30Sea', '00:00:30Harbour'])

  await press('Edit chapters')
  await press('Remove: Sea')
  await press('Confirm')
  // The same label and time as the chapter just removed: this puts the old one back and leaves
  // nothing to save, so the tray closes without a question.
  await add('Sea', '90')
  await press('Chapters')
  expect(shown()).toEqual([])

  await press('Chapters')
  await press('Edit chapters')
  await add('Lighthouse', '60')
  await press('Chapters')
  // The header has a button of the same name, hence the search within the dialog.
  await user.click(within(await screen.findByRole('dialog')).getByRole('button', { name: 'Save changes' }))
  await screen.findByRole('button', { name: 'Edit chapters' })
  // Saving from the question leaves the tray open, with its three rows.
  expect([shown().length, film.chapters.length]).toEqual([3, 3])
})
