/*
 * Draws the split pane at faked window widths and checks which pane can be reached, whether it
 * slid there, and where the focus ends up. The phone tests start from open(), which puts a header,
 * PaneOfPath and both panes around one router; addresses are pushed through its history, while
 * rows and buttons are pressed as a member would. The desktop tests leave PaneOfPath out, since
 * both panes are in reach there. Focus is compared by element, so a row that was drawn anew in
 * place of the old one is looked up again.
 */
import { act, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { fakeMedia } from 'kits/settings-theme/fakeMedia'
import { Link, useLocation, useNavigate } from 'react-router'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { BlurContextProvider } from '../BlurContext'
import { DrawerContextProvider, useDrawerContext } from '../DrawerContext'
import { MobileNavMenu } from '../HeaderNav/MobileNavMenu'
import { ListItem, SplitPane, SplitPaneContextProvider, useSplitPaneContext } from '.'
import { PaneOfPath } from './PaneOfPath'

/**
 * Set anew whenever List is drawn, so that a test can open a drawer from outside the tree with the
 * latest context.
 */
let drawers: NonNullable<ReturnType<typeof useDrawerContext>>
function List() {
  drawers = useDrawerContext()!
  const navigate = useNavigate()
  const { pathname } = useLocation()
  const { setShowDetails } = useSplitPaneContext()
  // A plain button gets no help from ListItem, so it asks for the details itself. PaneOfPath then
  // finds them already shown when the new address arrives, and the change stays animated.
  const openPage = () => {
    setShowDetails(true)
    void navigate('/rooms/5?page=about')
  }
  return (
    <>
      <ListItem clickable selected={pathname.endsWith('7')} onClick={() => void navigate('/rooms/5/posts/7')}>
        Post
      </ListItem>
      <button type="button" onClick={openPage}>
        Page
      </button>
    </>
  )
}

/** Draws a room on a phone. */
function open() {
  const turn = fakeMedia({ width: 390 })
  // The header element matters: useSlides looks for it around the focused button to decide whether
  // going back should move the focus into the list.
  const { history } = renderWithTenant(
    <BlurContextProvider>
      <DrawerContextProvider>
        <SplitPaneContextProvider>
          <header>
            <MobileNavMenu />
          </header>
          <PaneOfPath />
          <SplitPane listComponent={<List />} detailsComponent={<input placeholder="Comment" />} />
        </SplitPaneContextProvider>
      </DrawerContextProvider>
    </BlurContextProvider>,
  )
  return { turn, go: (path: string) => act(() => history.push(path)) }
}
const comment = () => screen.getByPlaceholderText<HTMLInputElement>('Comment')
const row = () => screen.getByRole('button', { name: 'Post', hidden: true })
/**
 * Gives back a step instead of clicking, because the table below is built before anything is
 * drawn.
 */
const press = (name: string) => () => act(() => screen.getByRole('button', { name }).click())
const isReachable = (element: Element) => !element.closest('[inert]')

type Step = string | (() => void)
// The result is matched by toContain, so plain 'list' leaves open how it came: a first room
// changes no slide and reads 'list sliding'. The two cases with a page in the address differ by
// what PaneOfPath remembers. The members tab keeps '5 about', so coming back doesn't ask for the
// page again; a type empties it, so the same address shows the details once more.
test.each<[name: string, steps: Step[], shown: string]>([
  ['a room', ['/rooms/5'], 'list'],
  ['the address of a post', ['/rooms/5/posts/7'], 'details at once'],
  ['the address of a member', ['/search/members/7'], 'details at once'],
  ['a profile, which has no list', ['/members/7/profile'], 'list'],
  ['a row', ['/rooms/5', press('Post')], 'details sliding'],
  ['a page of the room, from another tab of the list', ['/rooms/5/details', press('Page')], 'details sliding'],
  ['the address of a page', ['/rooms/5?page=about'], 'details at once'],
  [
    'a tab of the list after that',
    ['/rooms/5?page=about', '/rooms/5/members?page=about', '/rooms/5?page=about'],
    'list',
  ],
  ['posts that a page leads to', ['/rooms/5?page=about', '/rooms/5?page=about&type=task'], 'list'],
  [
    'the way back from these',
    ['/rooms/5?page=about', '/rooms/5?page=about&type=task', '/rooms/5?page=about'],
    'details at once',
  ],
  ['a post, then another room', ['/rooms/5', press('Post'), '/rooms/6'], 'list at once'],
])('on a phone, %s shows its pane', (_, steps, shown) => {
  const { go } = open()
  for (const step of steps) typeof step === 'string' ? go(step) : step()
  // The input is a direct child of the details pane, so its parent is the slide that carries the
  // styles.
  const details = comment().parentElement!
  const isListShown = isReachable(row())
  expect(isReachable(comment())).toBe(!isListShown)
  const way = details.style.transition ? 'sliding' : 'at once'
  expect(`${isListShown ? 'list' : 'details'} ${way}`).toContain(shown)
})

test('what an address shows at once does so too where drawing takes long', () => {
  const { go } = open()
  let now = 0
  // Successive readings lie 200 ms apart, twice the time for which an unanimated change holds off
  // animation. Were that decided while drawing, the time would be over and the slide would move.
  vi.spyOn(performance, 'now').mockImplementation(() => (now += 200))
  go('/rooms/5/posts/7')
  expect(comment().parentElement!.style).toMatchObject({ transform: '', transition: '' })
})

test('the focus moves with the slides, and a phone can be turned while something is written', async () => {
  const { turn } = open()
  row().focus()
  await userEvent.keyboard('{Enter}')
  expect(document.activeElement).toBe(comment().parentElement)
  // In a text field the arrow moves the caret, so the slide must stay.
  await userEvent.type(comment(), 'Hello{ArrowLeft}')
  expect(isReachable(comment())).toBe(true)

  act(() => turn({ width: 844 }))
  expect([isReachable(row()), isReachable(comment()), comment().value]).toEqual([true, true, 'Hello'])
  act(() => turn({ width: 390 }))
  comment().blur()
  // The pane itself has to hold the focus now, since an arrow pressed in the input would be
  // ignored again.
  comment().parentElement!.focus()
  await userEvent.keyboard('{ArrowLeft}')
  expect(document.activeElement).toBe(row())
})

test('the button of the header leads back to the row that is open, and the menu’s leaves the focus where it is', async () => {
  const { turn, go } = open()
  const goBack = async () => {
    const back = await screen.findByRole('button', { name: 'Back to the list' })
    back.focus()
    await userEvent.keyboard('{Enter}')
  }
  // No row was focused before this address came, so the way back has to find the open one by
  // itself.
  go('/rooms/5/posts/7')
  await goBack()
  expect(document.activeElement).toBe(row())
  // The page's address selects no row, so the focus falls back to the button that opened it.
  screen.getByRole('button', { name: 'Page' }).focus()
  await userEvent.keyboard('{Enter}')
  await goBack()
  expect(document.activeElement?.textContent).toBe('Page')

  row().focus()
  await userEvent.keyboard('{Enter}')
  act(() => drawers.toggleRightDrawer({ type: 'addPost' })())
  await goBack()
  ;(await screen.findByRole('button', { name: 'Yes, close new post' })).focus()
  await userEvent.keyboard('{Enter}')
  // Polled, as the focus may come back some time after the answer.
  await expect.poll(() => document.activeElement).toBe(row())

  const menu = screen.getByRole('button', { name: 'Menu' })
  menu.focus()
  await userEvent.keyboard('{Enter}')
  // Turning runs the focus effect again, but the list was shown before and after. That is no
  // return from the details, so the menu keeps the focus.
  act(() => turn({ width: 844 }))
  act(() => turn({ width: 390 }))
  expect(document.activeElement).toBe(menu)
})

function Details() {
  // The link is gone as soon as it has been followed, and the focus with it.
  return useLocation().pathname === '/' ? <Link to="/home/posts/7">Featured</Link> : <button type="button">Like</button>
}

test('the keyboard goes on in the details when it has opened others there', async () => {
  fakeMedia({ width: 1280 })
  renderWithTenant(
    <BlurContextProvider>
      <DrawerContextProvider>
        <SplitPaneContextProvider>
          <SplitPane listComponent={<List />} detailsComponent={<Details />} />
        </SplitPaneContextProvider>
      </DrawerContextProvider>
    </BlurContextProvider>,
  )
  screen.getByRole('link').focus()
  await userEvent.keyboard('{Enter}')
  // The focus now rests on the start of the details, behind the first button back to the list, so
  // one Tab reaches Like.
  await userEvent.tab()
  expect(document.activeElement?.textContent).toBe('Like')
})

function Rows() {
  const { pathname } = useLocation()
  const navigate = useNavigate()
  return ['first', 'second', 'third'].map((name) => {
    // Opening either of the two selects both, so the path alone can't tell which row to return to.
    const path = name === 'third' ? '/posts/3' : '/posts/1' // two notices of one post
    return (
      <ListItem key={name} clickable selected={pathname === path} onClick={() => void navigate(path)}>
        {name}
      </ListItem>
    )
  })
}

test('beside each other, list and details lead to one another from the row that is open', async () => {
  const turn = fakeMedia({ width: 1280 })
  const { history } = renderWithTenant(
    <BlurContextProvider>
      <DrawerContextProvider>
        <SplitPaneContextProvider>
          <SplitPane listComponent={<Rows />} detailsComponent={<input placeholder="Comment" />} />
        </SplitPaneContextProvider>
      </DrawerContextProvider>
    </BlurContextProvider>,
  )
  const row = (name: string) => screen.getByRole('button', { name })
  const [toList] = screen.getAllByRole('button', { name: 'Back to the list' })
  for (const name of ['second', 'third']) {
    row(name).focus()
    // Enter opens the row, Tab reaches its skip button, Enter jumps to the start of the details,
    // and Tab goes on to the input. The next Tab finds the second button back, behind the details.
    await userEvent.keyboard('{Enter}{Tab}{Enter}{Tab}')
    expect(document.activeElement).toBe(comment())
    await userEvent.keyboard('{Tab}{Enter}')
    expect(document.activeElement).toBe(row(name))
  }
  act(() => history.push('/posts/4')) // which isn't in the list
  await userEvent.click(toList!)
  await userEvent.tab()
  expect(document.activeElement).toBe(row('first'))
  act(() => turn({ width: 390 }))
  // With hidden set, the query would also find buttons that are present but inaccessible, so null
  // means that none is drawn.
  expect(screen.queryByRole('button', { name: /details|Back/, hidden: true })).toBeNull()
})
