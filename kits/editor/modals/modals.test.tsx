/*
 * Drives the modal stack as a member would, by clicks, keys and calls, and checks which titles are
 * shown, where the focus lies and where the router stands. `draw` has to come first: it renders
 * the providers with an `Opener` inside, which puts the current operations into `modals` at each
 * of its renders. `open` and `shown` then work on that rendered page. The router is made once and
 * shared by the tests, so its path is set anew before each of them.
 */
import { act, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { FieldName } from 'kits/form-controls/FieldName'
import { AppRouter, createAppRouter } from 'kits/router/AppRouter'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { ToastProvider, useSavedToast } from 'kits/toasts/toastIndex'
import { createContext, useContext } from 'react'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import {
  BaseModalType,
  lazyModalBody,
  MissingBodyWithWayOut,
  type ModalBodyProps,
  type ModalOperations,
  ModalProvider,
  useAskBeforeClosing,
  useModalContext,
} from './modalIndex'

/**
 * A body prints this value, which shows where in the tree it is rendered: under the opener it
 * would read "around the opener".
 */
const Place = createContext('around the stack')
let modals: ModalOperations
let tellSaved: (message: string) => void
/**
 * Holds each distinct operations object that `Opener` has received, so its size tells how often
 * the context value was replaced, not how often `Opener` rendered.
 */
const records = new Set<ModalOperations>()
function Opener() {
  modals = useModalContext()
  tellSaved = useSavedToast().tellSaved
  records.add(modals)
  return <button type="button">Opener</button>
}

const { router, history } = createAppRouter({ inMemory: true })
const draw = () =>
  render(
    <ThemeProvider theme={defaultTheme}>
      <AppRouter router={router} history={history} getUserConfirmation={() => {}}>
        <ToastProvider>
          <FieldName value=", named after a field">
            <ModalProvider history={history}>
              <Place value="around the opener">
                <Opener />
              </Place>
            </ModalProvider>
          </FieldName>
        </ToastProvider>
      </AppRouter>
    </ThemeProvider>,
  )

/**
 * Prints both contexts after its name. An exact match on "second around the stack" therefore also
 * proves that the field name set around the provider does not reach into a modal.
 */
const Body = ({ name, closeModal }: { name: string; closeModal: () => void }) => (
  <button type="button" onClick={closeModal}>
    {name} {useContext(Place)}
    {useContext(FieldName)}
  </button>
)
/**
 * The string passed as `closeModal` must lose to the stack's own function, or a click on the
 * body's button could not close anything. Waiting for the dialog by its name also proves that the
 * title names it.
 */
const open = async (name: string, modalProps = {}) => {
  act(() => modals.openModal(undefined, { title: name, ...modalProps }, { name, closeModal: 'the caller’s' }, Body))
  return screen.findByRole('dialog', { name })
}
/**
 * Modals beneath the top one are hidden from screen readers, so `hidden: true` is needed to find
 * their titles too. They come in page order, the lowest first.
 */
const shown = () => screen.queryAllByRole('heading', { hidden: true }).map(({ textContent }) => textContent)

// A test may leave the shared router elsewhere, and the path matters to the tests that expect
// `/rooms/5`.
beforeEach(() => {
  records.clear()
  act(() => history.push('/rooms/5'))
})

test('closing takes the top modal; one that closes itself below keeps its place unseen', async () => {
  draw()
  for (const name of ['first', 'second', 'third']) await open(name)
  // The second closes from beneath the third: its title goes, but its place in the stack remains
  // until it is on top.
  act(() => screen.getByText('second around the stack').click())
  expect(shown()).toEqual(['first', 'third'])
  // Two calls take away the third and then the unseen second, so the first is still there
  // afterwards.
  act(() => modals.closeModal())
  act(() => modals.closeModal())
  expect(shown()).toEqual(['first'])
  // One call closes the first; the other meets an empty stack and must do nothing.
  act(() => modals.closeModal())
  act(() => modals.closeModal())
  expect(shown()).toEqual([])
})

test('a double click opens one modal', async () => {
  draw()
  const open = () => act(() => modals.openModal(undefined, { title: 'first' }, { name: 'first' }, Body))
  // The double click delivers two clicks, so `openModal` runs twice with equal arguments and only
  // one title may appear.
  document.body.addEventListener('click', open)
  await userEvent.dblClick(document.body)
  document.body.removeEventListener('click', open)
  expect(shown()).toEqual(['first'])
})

test('that something is saved shows once at a time, until the next modal opens', async () => {
  draw()
  act(() => {
    tellSaved('Saved')
    tellSaved('Saved')
  })
  expect(screen.getAllByText('Saved')).toHaveLength(1)
  // Opening any modal clears the toast, but it may take a moment to leave the page, hence the wait
  // below.
  await open('first')
  await waitFor(() => expect(screen.queryByText('Saved')).toBeNull())
})

test('the record stays the same one but for framed pages, which also say where they were opened', async () => {
  draw()
  await open('first')
  act(() => modals.closeModal())
  // Opening and closing a plain modal has not replaced the object, yet `isOpen` read from it is up
  // to date.
  expect([records.size, modals.isOpen]).toEqual([1, false])
  act(() => modals.openModal(BaseModalType.iframe, { fullScreen: true }, { src: 'about:blank' }))
  // A framed page brings a second object, which carries the path it was opened on. The plain modal
  // on top of it brings a third, with an empty route.
  expect([records.size, modals.isOpen, modals.modalHasRoute]).toEqual([2, true, '/rooms/5'])
  await open('second')
  expect([records.size, modals.isOpen, modals.modalHasRoute]).toEqual([3, true, ''])
})

test('Escape closes the top modal only, unless it is permanent, and the focus goes back', async () => {
  draw()
  await userEvent.click(screen.getByText('Opener'))
  const first = await open('first')
  await open('second')
  await userEvent.keyboard('{Escape}')
  expect(shown()).toEqual(['first'])
  // The second modal was opened while the focus was in the first, so that is where the focus
  // returns; the next Escape leads on to the button outside.
  expect(first.contains(document.activeElement)).toBe(true)
  await userEvent.keyboard('{Escape}')
  expect(document.activeElement).toBe(screen.getByText('Opener'))

  const permanent = await open('third', { permanent: true })
  await userEvent.keyboard('{Escape}')
  expect(shown()).toEqual(['third'])
  expect(permanent.querySelector('[aria-label=Close]')).toBeNull()
})

test('the focus goes back past a modal that has made way for the next one', async () => {
  const { container } = draw()
  await userEvent.click(screen.getByText('Opener'))
  const question = await open('question')
  await open('next')
  // The selector passes over buttons with a label, such as Close, and finds the one in the body.
  // The question thus closes beneath "next", and the element that had the focus when "next" opened
  // is gone.
  act(() => question.querySelector<HTMLElement>('[type=button]:not([aria-label])')!.click())
  await userEvent.keyboard('{Escape}')
  expect(shown()).toEqual([])
  // The focus may move a little later, so this waits until it has left `body` and then checks that
  // it landed inside the rendered page.
  await waitFor(() => expect(document.activeElement).not.toBe(document.body))
  expect(container.contains(document.activeElement)).toBe(true)
})

test('the focus stays near an opener that has gone', async () => {
  draw()
  const list = document.body.appendChild(document.createElement('ul'))
  list.innerHTML = '<li><button>Delete</button></li>'
  list.querySelector('button')!.focus()
  await open('first')
  // Removes the focused button's whole row while the modal is open. The list is the nearest
  // ancestor left, and has to receive the focus.
  list.innerHTML = ''
  await userEvent.keyboard('{Escape}')
  await waitFor(() => expect(document.activeElement).toBe(list))
  list.remove()
})

const always = () => true
function Draft({ closeModal }: { closeModal: () => void }) {
  // The question guards closing by the member only: the button below calls `closeModal` directly
  // and is not asked about.
  useAskBeforeClosing({ message: 'Drop the text?', when: always })
  return (
    <button type="button" onClick={closeModal}>
      Published
    </button>
  )
}

test('what is written in a modal is asked about before the member closes it', async () => {
  draw()
  const write = () => act(() => modals.openModal(undefined, { title: 'Text' }, {}, Draft))
  write()
  await userEvent.click(await screen.findByRole('button', { name: 'Close' }))
  await screen.findByText('Drop the text?')
  // Escape first answers the question with a no, and the draft stays. The next Escape reaches the
  // draft and asks again; only Confirm closes both.
  await userEvent.keyboard('{Escape}')
  expect(shown()).toEqual(['Text'])
  await userEvent.keyboard('{Escape}')
  await userEvent.click(await screen.findByRole('button', { name: 'Confirm' }))
  expect([shown(), modals.isOpen]).toEqual([[], false])

  write()
  await userEvent.keyboard('{Escape}')
  await screen.findByText('Drop the text?')
  // The draft closes itself while its question is still open, and must take the question along, as
  // there is nothing left to ask about.
  act(() => screen.getByText('Published').click())
  expect(shown(), 'it has closed by itself').toEqual([])
})

test('a body that fails leaves the other modals and the page alone', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  draw()
  await open('first')
  // This body throws while it is rendered. Its frame keeps the title, and neither the modal
  // beneath nor the page is torn down with it.
  act(() => modals.openModal(undefined, { title: 'broken' }, {}, () => JSON.parse('')))
  expect(shown()).toEqual(['first', 'broken'])
  expect(screen.getByText('Opener')).toBeTruthy()
})

test('a permanent modal can be left while its code does not come', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  // The import is rejected, so the fallback is drawn in place of the body. It has to offer Cancel,
  // since a permanent modal has no close button and ignores Escape.
  const Missing = lazyModalBody<ModalBodyProps>(() => Promise.reject(new Error('offline')), {
    Missing: MissingBodyWithWayOut,
  })
  draw()
  act(() => modals.openModal(undefined, { title: 'report', permanent: true }, undefined, Missing))
  await userEvent.click(await screen.findByRole('button', { name: 'Cancel' }))
  expect(shown()).toEqual([])
})

test('a full-screen modal can be closed while its code does not come', async () => {
  draw()
  // A promise that never settles keeps the body loading for the whole test.
  const Late = lazyModalBody<ModalBodyProps>(() => new Promise(() => {}))
  act(() => modals.openModal(undefined, { title: 'picker', fullScreen: true }, undefined, Late))
  await userEvent.click(await screen.findByRole('button', { name: 'Close' }))
  expect(screen.queryByRole('dialog')).toBeNull()

  // With `permanent` the way out while loading is withheld as well.
  act(() => modals.openModal(undefined, { title: 'lock', fullScreen: true, permanent: true }, undefined, Late))
  await screen.findByRole('dialog', { name: 'lock' })
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull()
})

const Field = () => <textarea aria-label="Text" />

test('a modal that nobody has asked for leaves the focus in the field where somebody writes', async () => {
  draw()
  await userEvent.click(screen.getByText('Opener'))
  act(() => modals.openModal(undefined, { title: 'report' }, {}, Field))
  const field = await screen.findByRole('textbox')
  await userEvent.type(field, 'not ')
  await open('notice', { permanent: true, unasked: true })
  // Clicking the notice's heading must not take the focus from the field beneath.
  await userEvent.click(screen.getByRole('heading', { name: 'notice' })) // by chance
  // Leaves time for a delayed focus move, which would send the next keys elsewhere and spoil the
  // expected "not there!".
  await new Promise((done) => setTimeout(done, 100))
  await userEvent.keyboard('there')
  act(() => modals.closeModal())
  await userEvent.keyboard('!')
  expect(field).toHaveProperty('value', 'not there!')

  const notice = await open('notice', { permanent: true, unasked: true })
  // Tab leaves the field on purpose, and now the notice does take the focus.
  await userEvent.tab()
  expect(notice.contains(document.activeElement), 'left by keyboard').toBe(true)
})

test.each([
  ['a question', BaseModalType.confirmAction, { message: 'Sure?', details: 'The whole post' }],
  ['a notice', BaseModalType.information, { paragraphs: ['Sure?'] }],
])('%s is read out behind the title, or in its place', async (_, type, body) => {
  draw()
  act(() => modals.openModal(type, { title: 'Delete' }, body))
  // With a title, the message becomes the description; the question's `details` are not part of
  // it.
  await screen.findByRole('dialog', { name: 'Delete', description: 'Sure?' })
  act(() => modals.closeModal())
  act(() => modals.openModal(type, {}, body))
  const untitled = await screen.findByRole('dialog', { name: 'Sure?' })
  // Untitled, the message is already the name, so a description would have it read out twice.
  expect(untitled.getAttribute('aria-describedby')).toBeNull()
})

describe('a confirmation', () => {
  const confirm = async (confirmAction: () => unknown) => {
    draw()
    act(() => modals.openModal(BaseModalType.confirmAction, { title: 'Delete' }, { message: 'Sure?', confirmAction }))
    return screen.findByRole('button', { name: 'Confirm' })
  }

  test('runs its action once however often it is pressed, then closes', async () => {
    let finish = () => {}
    // The action stays pending until `finish` is called, so the second click of the double click
    // arrives while it is running.
    const action = vi.fn(() => new Promise<void>((resolve) => (finish = resolve)))
    const button = await confirm(action)
    await userEvent.dblClick(button)
    expect(action).toHaveBeenCalledTimes(1)
    finish()
    await waitFor(() => expect(shown()).toEqual([]))
  })

  test('stays open with the reason of a failure, and can be tried again', async () => {
    // Three outcomes for three presses: a rejection shows its own message, a result with `error`
    // set counts as a failure with a general text, and a plain result closes the dialog.
    const action = vi
      .fn()
      .mockRejectedValueOnce(new Error('Not allowed'))
      .mockResolvedValueOnce({ error: true })
      .mockResolvedValueOnce({})
    const button = await confirm(action)
    await userEvent.click(button)
    expect(await screen.findByText('Not allowed')).toBeTruthy()
    await userEvent.click(button)
    expect(await screen.findByText('Error ocurred')).toBeTruthy()
    await userEvent.click(button)
    await waitFor(() => expect(shown()).toEqual([]))
  })

  test('tells of a failure also when it was left before', async () => {
    let refuse = (_: Error) => {}
    // Hands out `reject`, so that the action can fail after Escape has closed the dialog. The
    // reason must then show outside it.
    await userEvent.click(await confirm(() => new Promise((_, reject) => (refuse = reject))))
    await userEvent.keyboard('{Escape}')
    expect(shown()).toEqual([])
    refuse(new Error('Not allowed'))
    expect(await screen.findByText('Not allowed')).toBeTruthy()
  })
})

test('a framed page leads to paths of the client only, and nobody else speaks for it', async () => {
  draw()
  const pages = 'https://pages.example'
  const frame = async () => {
    act(() => modals.openModal(BaseModalType.iframe, { fullScreen: true }, { src: `${pages}/lunch` }))
    const found = await screen.findByTitle<HTMLIFrameElement>('Embedded page')
    // A message sent before the listener is attached would be lost, and the test would fail for
    // that reason alone.
    await act(async () => {}) // it listens only once its effects have run
    return found.contentWindow
  }
  const send = (source: Window | null, url: string, origin = pages) =>
    act(() => window.dispatchEvent(new MessageEvent('message', { source, origin, data: { action: 'changeUrl', url } })))

  const page = await frame()
  // Neither message counts: the first has the right origin but comes from another window, the
  // second comes from the frame but with a foreign origin. The path stays `/rooms/5`.
  send(window, '/rooms/6')
  send(page, '/rooms/6', 'https://elsewhere.example') // a page that it has led on to
  expect(history.location.pathname).toBe('/rooms/5')
  send(page, '/rooms/7')
  expect(history.location.pathname).toBe('/rooms/7')
  expect(screen.queryByTitle('Embedded page')).toBeNull()
  const nextPage = await frame()
  await open('Still there?')
  // An address outside the client leads to `/` instead of being followed. The framed page closes
  // although another modal stands above it, and that one stays.
  send(nextPage, 'https://elsewhere.example/rooms/8')
  expect(history.location.pathname).toBe('/')
  expect([screen.queryByTitle('Embedded page'), shown()]).toEqual([null, ['Still there?']])
})
