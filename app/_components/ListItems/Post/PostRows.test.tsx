/*
 * Tests rows inside real navigation: which rows are drawn again when a post opens, where it opens,
 * what happens to dialogs around it, and how a failing row affects the others. The posts record
 * their own drawing through a getter, and a small frame prints the state of the split pane and the
 * drawer as text.
 */
import { act, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { type ModalOperations, useModalContext } from 'kits/editor/modals/modalIndex'
import { Route, Switch } from 'kits/router/Switch'
import { fakeMedia } from 'kits/settings-theme/fakeMedia'
import type { ReactNode } from 'react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import type { ListedPost } from '~/graphql/gql/src/posts/fragments/postListFields'
import { BlurContextProvider } from '~/navigation/BlurContext'
import { DrawerContextProvider, useDrawerContext } from '~/navigation/DrawerContext'
import { LocalReadPostContextProvider } from '~/navigation/LocalReadPostContext'
import { SplitPaneContextProvider, useSplitPaneContext } from '~/navigation/SplitPane'
import { PostRows } from './postItemIndex'

/** The titles of the rows drawn since the last look. */
let drawn: string[] = []
/**
 * The record stays the same object through a test, as a cached one would, so the rows' memo can
 * take effect.
 */
const post = (id: number, title: string, rest?: Partial<ListedPost>) =>
  ({
    id,
    // `PostItem` reads `content` once each time it is drawn, which makes reading it a sign of
    // drawing.
    get content() {
      drawn.push(title)
      return { title }
    },
    ...rest,
  }) as ListedPost
const posts = [
  post(1, 'Tides'),
  post(2, 'Gone', { deleted: true }),
  post(3, 'Engines'),
  post(4, 'Sketch', { draft: true }),
  post(5, 'Bridge &amp; deck'),
]

/**
 * Stands beside the list and reads the contexts itself, so its own updates leave the rows alone.
 */
function Frame() {
  const { showDetails } = useSplitPaneContext()
  const { isRightDrawerOpen, rightDrawerType, rightDrawerProps } = useDrawerContext()!
  return (
    <output>
      {showDetails ? 'details' : 'list'} {isRightDrawerOpen && `${rightDrawerType} ${JSON.stringify(rightDrawerProps)}`}
    </output>
  )
}
const row = (name: RegExp) => screen.getByRole('button', { name })
/**
 * Clears the record, acts, and returns the titles in order. A row drawn twice counts once, because
 * the question is which rows were drawn, not how often.
 */
const rowsDrawnBy = async (action: () => Promise<unknown>) => {
  drawn = []
  await action()
  return [...new Set(drawn)].sort()
}

test('opening posts draws the rows that change and no others, and a draft opens over its list', async () => {
  // At the width of a phone, details would cover the list, which makes "list" below a real
  // statement about the draft.
  fakeMedia({ width: 390 })
  const { history } = renderWithTenant(
    <BlurContextProvider>
      <DrawerContextProvider>
        <SplitPaneContextProvider>
          <LocalReadPostContextProvider>
            <Switch>
              <Route path={['/rooms/:roomId/posts/:postId', '/rooms/:roomId']}>
                <PostRows posts={posts} />
              </Route>
            </Switch>
          </LocalReadPostContextProvider>
          <Frame />
        </SplitPaneContextProvider>
      </DrawerContextProvider>
    </BlurContextProvider>,
  )
  // The query has to survive opening a post, as the checks on the address show.
  act(() => history.push('/rooms/5?q=sea'))
  // Five posts, less the deleted one.
  expect(screen.getAllByRole('button')).toHaveLength(4)

  // The draft becomes read, so its row alone changes. The address stays, and the drawer gets the
  // id.
  expect(await rowsDrawnBy(() => userEvent.click(screen.getByText('Sketch')))).toEqual(['Sketch'])
  expect(history.location.pathname).toBe('/rooms/5')
  expect(screen.getByRole('status').textContent).toBe('list draftPost {"postId":4}')

  // The second click finds the post already open and adds no step to the history; going back at
  // the end depends on that.
  expect(await rowsDrawnBy(() => userEvent.dblClick(screen.getByText('Tides')))).toEqual(['Tides'])
  expect(history.location.pathname + history.location.search).toBe('/rooms/5/posts/1?q=sea')
  expect(screen.getByRole('status').textContent).toContain('details')

  row(/Engines/).focus()
  // Engines becomes the selected row and Tides stops being it, so these two are drawn and the
  // other two are not.
  expect(await rowsDrawnBy(() => userEvent.keyboard('{Enter}'))).toEqual(['Engines', 'Tides'])
  expect(row(/Engines/).ariaCurrent).toBe('true')
  // The row must still be the same element: one mounted anew would have lost the focus.
  expect(document.activeElement).toBe(row(/Engines/))

  // One step leads back to Tides and the next to the room. Had the double click added two entries,
  // the second step would still end at Tides.
  act(() => history.goBack())
  await waitFor(() => expect(history.location.pathname).toBe('/rooms/5/posts/1'))
  act(() => history.goBack())
  await waitFor(() => expect(history.location.pathname).toBe('/rooms/5'))
})

/**
 * Taken from the context while `Opener` is drawn, so that the test can open dialogs from outside
 * the components.
 */
let openModal: ModalOperations['openModal']
function Opener() {
  openModal = useModalContext().openModal
  return null
}

test('opening a post closes the dialog around its row and no other, whatever stands on top', async () => {
  const { history } = renderWithTenant(
    <>
      <Opener />
      <PostRows posts={[post(1, 'Tides')]} />
    </>,
  )
  const open = async (title: string, Body: () => ReactNode) => {
    // `void` drops the result of the call: `act` treats a returned promise as asynchronous work
    // that must be awaited. The dialog is awaited by its title instead.
    act(() => void openModal(undefined, { title }, {}, Body))
    await screen.findByRole('dialog', { name: title })
  }
  // Includes hidden headings, since a dialog beneath another may be hidden from the accessibility
  // tree.
  const dialogs = () => screen.queryAllByRole('heading', { hidden: true }).map(({ textContent }) => textContent)
  // This dialog contains a list of its own, and the next one lies on top without any.
  await open('Events', () => <PostRows posts={[post(3, 'Engines')]} />)
  await open('Still there?', () => null)

  // This row belongs to the page and has no dialog around it, so both stay open.
  act(() => screen.getByText('Tides').click()) // before the page has drawn what covers it
  expect([history.location.pathname, dialogs()]).toEqual(['/home/posts/1', ['Events', 'Still there?']])
  // This row stands in 'Events', which closes although the other dialog is on top of it.
  act(() => screen.getByText('Engines').click())
  expect([history.location.pathname, dialogs()]).toEqual(['/home/posts/3', ['Still there?']])
})

test('a post that can’t be drawn costs its own row alone', () => {
  // React logs errors thrown while drawing; this keeps the expected one out of the output.
  vi.spyOn(console, 'error').mockReturnValue()
  // The company of a speaker goes into the row as text, and React throws when given a plain object
  // as a child.
  const odd = post(6, 'Captain', { type: 'speaker', typeSpecificProps: { company: { name: 'Nordlicht' } } })
  renderWithTenant(<PostRows posts={[post(1, 'Tides'), odd, post(3, 'Engines')]} />)
  // The neighbours keep their rows, and the message of the error stands where the third would be.
  expect(screen.getAllByRole('button')).toEqual([row(/Tides/), row(/Engines/)])
  screen.getByText(/Objects are not valid/)
})
