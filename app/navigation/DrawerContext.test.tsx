/*
 * Drives the real providers of the frame through the values that their contexts hand out. Reader
 * sits inside them and copies the newest values into module variables at each render, so a test
 * calls `drawers` or `panes` directly and then reads the same variable again for the outcome. What
 * the right drawer shows is judged by the label of the dialog on the screen. Calls that change
 * state go through act, since the variables are renewed only when React has drawn again.
 */
import { act, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { BusMessageType, useSendBusMessage } from 'kits/message-bus/MessageBus'
import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { fakeMedia } from 'kits/settings-theme/fakeMedia'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { BlurContextProvider } from './BlurContext'
import { DrawerContextProvider, type ToggleRequest, useDrawerContext } from './DrawerContext'
import { RightDrawer } from './RightDrawer'
import { SplitPaneContextProvider, useSplitPaneContext } from './SplitPane'

/**
 * Written by Reader during render. A value taken out of one of these stays as it was at that
 * render, so read the variable again after each change.
 */
let drawers: NonNullable<ReturnType<typeof useDrawerContext>>
let panes: ReturnType<typeof useSplitPaneContext>
let sendBusMessage: ReturnType<typeof useSendBusMessage>
function Reader() {
  drawers = useDrawerContext()!
  panes = useSplitPaneContext()
  sendBusMessage = useSendBusMessage()
  return null
}
/** The screens in the drawer have a say in its closing, once their code is there. */
const draw = ({ hasScreens = true } = {}) =>
  renderWithTenant(
    <BlurContextProvider>
      <DrawerContextProvider>
        <SplitPaneContextProvider>
          <Reader />
          {hasScreens && <RightDrawer />}
        </SplitPaneContextProvider>
      </DrawerContextProvider>
    </BlurContextProvider>,
  )
const ask = (...requests: ToggleRequest[]) =>
  act(() => {
    // All requests of one call run before act lets React draw again, hence on the
    // toggleRightDrawer of one render. A pair such as addPost, addPost therefore ends closed only
    // if the second counts from the newest state and not from the drawn one.
    for (const request of requests) drawers.toggleRightDrawer(request)()
  })
const shown = () => screen.queryByRole('dialog')?.getAttribute('aria-label')

// Else it would depend on the files before whether the tests have the screens' code.
beforeAll(() => Promise.all([import('~/_views/AddPost/AddPost'), import('~/_views/AddPost/DraftPost')]), 60_000)

let resize: ReturnType<typeof fakeMedia>
beforeEach(() => {
  resize = fakeMedia({ width: 1300 })
})

test('a request opens the right drawer, changes what it shows, or closes it', () => {
  // Without `open`, a request for the type on show closes it and one for another type switches.
  // With `open: false` and another type it still switches: addPost, then addUser with false, ends
  // on 'Invite people'. An empty request brings back the last type. Rows without a label expect a
  // closed drawer.
  const cases: [ToggleRequest[], string?][] = [
    [[{ type: 'addPost' }], 'New post'],
    [[{ type: 'addPost' }, { type: 'addPost' }]],
    [[{ type: 'addPost' }, { type: 'addUser' }], 'Invite people'],
    [[{ type: 'addPost' }, { type: 'addUser', open: false }], 'Invite people'],
    [[{ type: 'addPost' }, { type: 'addPost', open: true }], 'New post'],
    [[{ type: 'addPost' }, { open: false }, {}], 'New post'],
    [[{ open: false }]],
  ]
  for (const [requests, expected] of cases) {
    // A new tree for each row, so that no row starts with the drawer that the one before has left
    // open.
    const { unmount } = draw()
    ask(...requests)
    expect(shown(), JSON.stringify(requests)).toBe(expected)
    unmount()
  }
})

test('who asked to be heard can keep the drawer open once, with all that it was given', () => {
  draw({ hasScreens: false })
  const drawerProps = { postId: 5 }
  ask({ type: 'addPost', drawerProps })
  const heard: string[] = []
  // push returns the new length; void drops it, so that the callback answers nothing and the
  // shouldClose it was registered with decides.
  const listen = (id: string, name: string, shouldClose = false) =>
    drawers.addOnCloseCallback(id, () => void heard.push(name), shouldClose)
  // This entry is to vanish altogether: a later one with the id 'a' takes its place, its wish to
  // close included, and is heard after 'b'.
  listen('a', 'replaced', true)
  listen('b', 'first')
  listen('a', 'second')
  ask({ type: 'addPost' })
  expect([heard, drawers.isRightDrawerOpen, drawers.rightDrawerProps]).toEqual([['first', 'second'], true, drawerProps])
  // The callbacks were used up by the first attempt, so this one meets none: the count stays at 2
  // and the drawer closes.
  ask({ open: false })
  expect([heard.length, drawers.isRightDrawerOpen]).toEqual([2, false])

  ask({ type: 'addPost' })
  listen('a', 'third')
  // An answer of `shouldClose: true` outweighs the false given beside it, and also the false with
  // which 'a' was registered.
  drawers.addOnCloseCallback('b', () => ({ shouldClose: true }), false)
  ask({ open: false })
  expect(drawers.isRightDrawerOpen).toBe(false)
})

test('another screen waits until what is written in the drawer is safe, and is not asked about when it closes', async () => {
  draw()
  const open = (postId: number) => ask({ type: 'draftPost', open: true, drawerProps: { postId } })
  // The last entry counts the screens built so far. It tells a screen built anew from one that
  // merely got other props.
  const state = () => [shown(), drawers.rightDrawerProps, drawers.rightDrawerScreen]
  open(1)
  const save = vi.fn(async () => false)
  const question = vi.fn()
  drawers.addOnReplaceCallback('writing', save)
  drawers.addOnCloseCallback('writing', question, false)
  // It names the type on show and brings no drawerProps, so there is nothing to replace and
  // nothing to save.
  ask({ type: 'draftPost', open: true })
  expect(save, 'for a request that changes nothing').not.toHaveBeenCalled()
  await act(async () => open(2))
  expect(state(), 'not saved').toEqual(['Draft', { postId: 1 }, 1])

  let answer = (_isSafe: boolean) => {}
  // From here on each call of save gets this one promise. The third call, further down, thus finds
  // it already fulfilled with true.
  save.mockReturnValue(
    new Promise((resolve) => {
      answer = resolve
    }),
  )
  // Three requests while one save is under way: the first starts it, the others only replace the
  // wish. Save has then run twice in all, and post 4 is built as screen 2, with posts 3 and the
  // invitation skipped.
  open(3)
  ask({ type: 'addUser' })
  open(4)
  expect([save.mock.calls.length, ...state()]).toEqual([2, 'Draft', { postId: 1 }, 1])
  await act(async () => answer(true))
  expect(state(), 'built once, for the last request').toEqual(['Draft', { postId: 4 }, 2])
  // The saved screen took its callback with it, so post 5 comes at once, without a wait.
  open(5)
  expect(state()).toEqual(['Draft', { postId: 5 }, 3])

  drawers.addOnReplaceCallback('writing', save)
  open(6)
  // Closing while a request waits does not cancel it: the drawer is shut first and then opens with
  // post 6.
  act(drawers.closeRightDrawer) // it was published meanwhile
  expect(shown()).toBeUndefined()
  await act(async () => answer(true))
  expect(state()).toEqual(['Draft', { postId: 6 }, 4])
  ask({ open: false })
  // The close callback went with the first screen when that was replaced. Had it stayed, its false
  // would have kept the drawer open here.
  expect([shown(), save.mock.calls.length, question.mock.calls.length]).toEqual([undefined, 3, 0])
})

test('every request closes the sidebar, but for keys that move the focus', () => {
  draw()
  act(() => drawers.toggleSidebar()())
  const state = () => [drawers.isSidebarOpen, drawers.isRightDrawerOpen]
  for (const key of ['Tab', 'Shift']) {
    const event = new KeyboardEvent('keydown', { key })
    act(() => drawers.toggleRightDrawer({ type: 'addPost' })(event))
    act(() => drawers.toggleSidebar()(event))
  }
  expect(state()).toEqual([true, false])
  // Enter is a press of the button and not a move of the focus, so the request goes through and
  // takes the sidebar away.
  act(() => drawers.toggleRightDrawer({ type: 'addPost' })(new KeyboardEvent('keydown', { key: 'Enter' })))
  expect(state()).toEqual([false, true])
})

test('those outside the frame ask by message', () => {
  draw()
  // The provider hands the params unchanged to toggleRightDrawer, so a message can carry whatever
  // a direct request can.
  act(() => sendBusMessage({ type: BusMessageType.openDrawer, params: { type: 'addUser' } }))
  expect(shown()).toBe('Invite people')
})

test('closing a draft that was chosen in the list leads back to the list', async () => {
  const { history } = draw()
  const close = async () => {
    ask({ type: 'draftPost', open: true, drawerProps: { postId: 1 } })
    act(() => panes.setShowDetails(true))
    await userEvent.click(screen.getByRole('button', { name: 'Close' }))
    // Reader has run again since the click, so this is the state after closing.
    return panes.showDetails
  }
  expect(await close()).toBe(true)
  ask({ open: true })
  act(() => history.push('/posts?status=draft'))
  expect(await close()).toBe(false)
})

test('the sidebar keeps the width that the member chose', () => {
  draw()
  // Taken once from the first render and used to the end. toggleLocked must therefore flip the
  // newest state: its first call unlocks, its second locks again.
  const { toggleLocked, setSidebarExpanded, setSidebarWidth } = drawers
  const width = (change: () => void) => {
    act(change)
    return drawers.sidebarWidth
  }
  expect(drawers.sidebarWidth).toBe(320)
  expect(width(() => setSidebarWidth(400))).toBe(400)
  expect(width(() => setSidebarExpanded(true))).toBe(400)
  // Unlocked, the sidebar shrinks to 52 px but keeps the 400 in mind: expanding it brings them
  // back without another setSidebarWidth.
  expect(width(toggleLocked)).toBe(52)
  expect(drawers.isMenuConditionalStyleVisible).toBe(false)
  expect(width(() => setSidebarExpanded(true))).toBe(400)
  expect(width(() => setSidebarExpanded(false))).toBe(52)
  expect(width(toggleLocked)).toBe(400)
  // In a window of 1000 px the sidebar takes no room from the frame, whatever width was chosen.
  expect(width(() => resize({ width: 1000 }))).toBe(0)
  expect(drawers.isMenuConditionalStyleVisible).toBe(true)
})

// Numbers are held between 200 and 600, and anything else gives the default of 320. The row with
// null shows that the type counts before the bounds: in arithmetic null is 0, which the lower
// bound would have turned into 200.
test.each([
  ['250', 250],
  ['20', 200],
  ['99999', 600],
  ['"wide"', 320],
  ['null', 320],
])('a stored sidebar width of %s makes %i px', (stored, expected) => {
  // Must be stored before the providers mount, as nothing tells them of it afterwards.
  localStorage.setItem(LocalStorageKey.sidebarWidth, stored)
  draw()
  expect(drawers.sidebarWidth).toBe(expected)
})

test('on a phone, another screen shows once the drawer has closed, and after a question where somebody writes', async () => {
  const { history } = draw({ hasScreens: false })
  const save = vi.fn(async () => true)
  const open = (isWritten: boolean) => {
    ask({ type: 'addPost', open: true })
    // The last argument is asked whether anything is written. If so, leaving takes a question
    // first; if not, the drawer just closes.
    drawers.addOnReplaceCallback('writing', save, () => isWritten)
  }
  const go = async (path: string) => {
    await act(async () => history.push(path))
    return [history.location.pathname, drawers.isRightDrawerOpen]
  }
  open(true)
  expect(await go('/posts/1')).toEqual(['/posts/1', true]) // it stands beside the screen
  act(() => resize({ width: 390 }))
  const answer = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))
  // Both ways of declining leave the path, the drawer and the text alone, and neither may start a
  // save.
  for (const no of ['Cancel', 'Close']) {
    expect(await go('/posts/2')).toEqual(['/posts/1', true])
    await answer(no)
  }
  expect(save).not.toHaveBeenCalled()
  // Going back is held up just like a push.
  await act(async () => history.goBack())
  // For one call only; the next save succeeds again. A yes that cannot be saved keeps both the old
  // path and the drawer.
  save.mockResolvedValueOnce(false)
  await answer('Yes, close new post')
  expect([history.location.pathname, drawers.isRightDrawerOpen]).toEqual(['/posts/1', true])
  await go('/posts/2')
  await answer('Yes, close new post')
  await expect.poll(() => [history.location.pathname, drawers.isRightDrawerOpen]).toEqual(['/posts/2', false])

  // its post was being published: the question goes, and the newest wish counts
  act(() => open(true))
  await go('/posts')
  await screen.findByRole('dialog')
  // Both happen in one act, so the new path arrives before React has drawn the closed drawer.
  // '/posts', which was waiting for an answer, gives way to '/posts/1'.
  await act(async () => {
    drawers.closeRightDrawer()
    history.push('/posts/1')
  })
  await expect.poll(() => [history.location.pathname, screen.queryByRole('dialog')]).toEqual(['/posts/1', null])

  act(() => open(false))
  expect(await go('/posts/3')).toEqual(['/posts/3', false])
  // what has just been opened belongs to the new screen
  await act(async () => {
    drawers.toggleRightDrawer({ type: 'draftPost', open: true })()
    history.push('/posts')
  })
  expect([history.location.pathname, drawers.isRightDrawerOpen]).toEqual(['/posts', true])
  expect(screen.queryByRole('dialog')).toBeNull()
})

test('on a phone the header asks before it leads away from the open drawer', async () => {
  draw({ hasScreens: false })
  const action = vi.fn()
  // Looks up the handler at each press, because it changes with the width and the state of the
  // drawer.
  const press = () => act(() => drawers.handleHeaderNavClickAction('event', action))
  ask({ type: 'addPost' })
  press()
  // At 1300 px the drawer is not in the way, so the action runs at once and gets the event
  // unchanged.
  expect(action).toHaveBeenCalledExactlyOnceWith('event')

  act(() => resize({ width: 390 }))
  press()
  await screen.findByRole('dialog', { name: /You have in the middle of creating your post/ })
  await userEvent.click(screen.getByRole('button', { name: 'Cancel' }))
  expect(drawers.isRightDrawerOpen).toBe(true)
  // The question is worded by the type on show, hence the other button below.
  ask({ type: 'addUser' })
  press()
  expect(action).toHaveBeenCalledTimes(1)
  await userEvent.click(await screen.findByRole('button', { name: 'Yes, close invite screen' }))
  await expect.poll(() => [action.mock.calls.length, drawers.isRightDrawerOpen]).toEqual([2, false])

  ask({ type: 'addPost' })
  const save = vi.fn(async () => true)
  const question = vi.fn()
  drawers.addOnReplaceCallback('writing', save)
  drawers.addOnCloseCallback('writing', question, false)
  press()
  await userEvent.click(await screen.findByRole('button', { name: 'Yes, close new post' }))
  // After a yes the text is saved through the replace callback, and the close callback stays
  // unheard; else the member would be asked twice.
  await expect.poll(() => [action, save, question].map(({ mock }) => mock.calls.length)).toEqual([3, 1, 0])
})
