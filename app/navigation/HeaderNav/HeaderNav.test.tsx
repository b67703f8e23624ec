import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { remove } from 'es-toolkit/array'
import { ConnectedFrame } from 'kits/connected-pages/ConnectedFrame'
import { setCookie } from 'kits/session-native/keyStore'
import { NativeContext } from 'kits/session-native/NativeContext/NativeContext'
import { fakeMedia } from 'kits/settings-theme/fakeMedia'
import type { MouseEvent } from 'react'
import type { Plugin } from 'tenant/src/data/plugins'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { ModalBodies } from '~/_components/Modals/ModalBodies'
import { OnlinePresenceContextProvider } from '~/graphql/hooks/user/OnlinePresenceContext'
import { BlurContextProvider } from '../BlurContext'
import { DrawerContextProvider } from '../DrawerContext'
import { SplitPaneContextProvider, useSplitPaneContext } from '../SplitPane'
import { HeaderNav } from '.'

const PHONE = 390
const TABLET = 1000

const OpenDetails = () => {
  const { showDetails, setShowDetails } = useSplitPaneContext()
  return (
    <button type="button" onClick={() => setShowDetails(true)}>
      {showDetails ? 'details' : 'list'}
    </button>
  )
}

const updateNativeStatusBar = vi.fn()
const services = { updateNativeStatusBar, capturePhoto: async () => [], captureVideo: async () => [] }
const Frame = () => (
  <NativeContext value={services}>
    <BlurContextProvider>
      <DrawerContextProvider>
        <SplitPaneContextProvider>
          <OnlinePresenceContextProvider>
            <HeaderNav />
            <OpenDetails />
          </OnlinePresenceContextProvider>
        </SplitPaneContextProvider>
      </DrawerContextProvider>
    </BlurContextProvider>
  </NativeContext>
)

const plugin = (type: string, typeSpecificProps = {}): Plugin => ({
  id: 901,
  type,
  label: type,
  typeSpecificProps,
  active: true,
  deleted: false,
})

interface Setting extends NonNullable<Parameters<typeof renderWithTenant>[1]> {
  width?: number
  plugins?: Plugin[]
}

/** Draws the bar and waits for the member. */
async function draw({ width, plugins = [], ...setting }: Setting = {}, elements = <Frame />) {
  fakeMedia({ width })
  const tenant = setting.tenant ?? createTenant()
  tenant.data.plugins.push(...plugins)
  const drawn = renderWithTenant(elements, { ...setting, tenant })
  const { displayName } = tenant.data.members.find(({ id }) => id === (setting.userId ?? 1))!
  const profile = () => screen.findByRole('button', { name: displayName })
  await profile()
  return { ...drawn, openMenu: async () => userEvent.click(await profile()) }
}
const button = (name: string) => screen.getByRole('button', { name })

const rows = () => [...screen.getByRole('menu').querySelectorAll('[role=group] > *')].map((row) => row.textContent)

const actAs = () => {
  for (const name of ['user_id', 'shared_key', 'session_key']) setCookie(`original_${name}`, '1')
}
test.each<[string, { hasDarkMode?: boolean; actsAsIds?: number[]; before?: () => void }, string[]]>([
  ['somebody alone', {}, []],
  ['somebody without dark mode', { hasDarkMode: false }, []],
  ['who may act as others', { actsAsIds: [3, 2] }, ['Switch account', 'Chiara Rossi', 'Ben Okafor']],
  ['who acts as another', { before: actAs }, ['Switch account', 'Back to my own account']],
  [
    'who acts as another and may go on',
    { before: actAs, actsAsIds: [2] },
    ['Switch account', 'Back to my own account', 'Ben Okafor'],
  ],
])('the menu of %s', async (_, { hasDarkMode = true, actsAsIds = [], before }, accounts) => {
  const tenant = createTenant()
  tenant.data.members[0]!.actsAsIds = actsAsIds
  before?.()
  const { openMenu } = await draw({ tenant, appSettings: { dark_mode_available: hasDarkMode } })
  await openMenu()
  const dark = hasDarkMode ? ['Switch to dark mode'] : []
  const others = ['Subscriptions', 'Notifications', ...accounts, 'Sign out']
  await expect.poll(rows).toEqual(['My profile', 'Set away', 'Set busy', ...dark, ...others])
})

test('a new status shows at once, and the server hears of it', async () => {
  const { openMenu, sent } = await draw()
  await openMenu()
  await userEvent.click(screen.getByText('Set busy'))
  await openMenu()
  expect(rows().slice(1, 3)).toEqual(['Set available', 'Set away'])
  expect(sent.find(({ UpdateUserActivity }) => UpdateUserActivity)).toMatchObject({
    UpdateUserActivity: { userId: 1, input: { action: 'busy' } },
  })
})

test('the menu makes way for a post that a notice has opened', async () => {
  const { openMenu, history } = await draw()
  await openMenu()
  await screen.findByRole('menu')
  act(() => history.push('/posts/1'))
  await waitFor(() => expect(screen.queryByRole('menu')).toBeNull())
})

test('a refused change of account is told, and the member stays', async () => {
  const tenant = createTenant()
  tenant.data.members[0]!.actsAsIds = [2]
  const { openMenu } = await draw({ tenant })
  let answer = (_: Response) => {}
  vi.stubGlobal('fetch', () => new Promise((resolve) => (answer = resolve)))
  await openMenu()
  await userEvent.click(await screen.findByText('Ben Okafor'))
  await screen.findByText('Changing accounts...')
  expect(screen.queryByRole('button', { name: 'Ada Lindqvist' })).toBeNull()
  answer(Response.json({ shared_key: 'half' }))
  await screen.findByText(/still signed in as before/)
  await screen.findByRole('button', { name: 'Ada Lindqvist' })
})

test('on a phone, what leads away from a half-written post asks first, but not the sign-out', async () => {
  const { openMenu, history } = await draw({ width: PHONE })
  act(() => history.push('/posts'))
  await userEvent.click(button('New post'))
  await openMenu()
  await userEvent.click(screen.getByText('My profile'))
  const confirm = await screen.findByRole('button', { name: 'Yes, close new post' })
  expect(history.location.pathname).toBe('/posts')
  await userEvent.click(confirm)
  await expect.poll(() => history.location.pathname).toBe('/members/1/profile')

  await userEvent.click(await screen.findByRole('button', { name: 'New post' }))
  await openMenu()
  await userEvent.click(screen.getByText('Sign out'))
  expect(history.location.pathname).toBe('/logout')
  act(() => history.goBack())
  await expect.poll(() => history.location.pathname).toBe('/posts')
})

const icon = 'http://tenant/icon.png'
const logo = 'http://tenant/logo.png'
const other = 'http://elsewhere/logo.png'
test.each<[string, Setting, string | undefined, boolean]>([
  ['a desk', {}, icon, false],
  ['a tablet', { width: TABLET }, icon, true],
  ['a desk, with a plugin', { plugins: [plugin('HeaderLeftLogo', { logoSrc: '' })] }, logo, false],
  ['a desk, with a logo of the plugin', { plugins: [plugin('HeaderLeftLogo', { logoSrc: other })] }, other, false],
  ['a phone', { width: PHONE }, undefined, true],
  ['a phone, with a plugin', { width: PHONE, plugins: [plugin('HeaderLeftLogo')] }, undefined, true],
  [
    'a phone, with a plugin for phones',
    { width: PHONE, plugins: [plugin('HeaderLeftLogo', { displayOnMobile: true })] },
    logo,
    true,
  ],
])('the left end on %s', async (_, setting, src, hasMenu) => {
  await draw({ ...setting, appSettings: { app_icon_url: icon, app_logo: logo, app_name: 'Crew' } })
  const image = () => screen.queryByAltText('AppName: Crew')?.getAttribute('src') ?? undefined
  await expect.poll(image).toBe(src)
  expect(Boolean(screen.queryByRole('button', { name: 'Menu' }))).toBe(hasMenu)
})

test('a logo that can’t be loaded gives way to the tenant’s own', async () => {
  const plugins = [plugin('HeaderLeftLogo', { logoSrc: other })]
  await draw({ plugins, appSettings: { app_icon_url: icon, app_logo: logo, app_name: 'Crew' } })
  const image = await screen.findByAltText('AppName: Crew')
  for (const next of [logo, icon]) {
    fireEvent.error(image)
    expect(image.getAttribute('src')).toBe(next)
  }
})

test('on a phone that shows details, the menu button and the way back lead to the list', async () => {
  const { history } = await draw({ width: PHONE })
  act(() => history.push('/posts/1'))
  await userEvent.click(screen.getByText('list'))
  await userEvent.click(button('Back to the list'))
  await userEvent.click(screen.getByText('list'))
  act(() => history.goBack())
  await screen.findByText('list')
  await userEvent.click(button('Menu'))
  expect(button('Menu').getAttribute('aria-expanded')).toBe('true')
})

test('the support sees what it needs to know of the tenant by a right click on the logo', async () => {
  const tenant = createTenant()
  tenant.data.members[0]!.alias = 'APPSupport'
  await draw({ tenant })
  expect(fireEvent.contextMenu(await screen.findByAltText(/^AppName/))).toBe(false)
  await screen.findByRole('dialog', { name: 'App information' })
})

const QuickSearch = (props: { handleAdvancedSearch: (event: MouseEvent, keyword: string) => void }) => (
  <button type="button" onClick={(event) => props.handleAdvancedSearch(event, 'R&D #5')}>
    Everything
  </button>
)
test('a search goes to its screen, at once or by way of the quick search, which hands over what was typed', async () => {
  const fetchCode = vi.fn(async () => {})
  const elements = (
    <ModalBodies value={{ keywordSearch: Object.assign(QuickSearch, { fetchCode }) }}>
      <Frame />
    </ModalBodies>
  )
  const tenant = createTenant()
  const [quickSearch] = remove(tenant.data.plugins, ({ type }) => type === 'KeywordSearch')
  const { history, unmount } = await draw({ tenant }, elements)
  await userEvent.click(button('Search'))
  expect(history.location).toMatchObject({ pathname: '/search', search: '?q=' })
  unmount()

  const { history: next } = await draw({ plugins: [quickSearch!], tenant }, elements)
  await waitFor(() => expect(fetchCode).toHaveBeenCalledOnce()) // who types at once loses no letter
  await userEvent.click(button('Search'))
  await userEvent.click(await screen.findByText('Everything'))
  expect(new URLSearchParams(next.location.search).get('q')).toBe('R&D #5')
})

test('a framed page switches elements off and on, and places a logo that is one link home', async () => {
  const { history } = await draw()
  render(<ConnectedFrame title="Page" src="https://pages.example/" />)
  const source = screen.getByTitle<HTMLIFrameElement>('Page').contentWindow
  const send = (data: object) =>
    act(() => {
      const origin = 'https://pages.example'
      const message = { action: 'headerUpdate', ...data }
      window.dispatchEvent(new MessageEvent('message', { source, origin, data: message }))
    })
  const names = ['Invite people', 'New post', 'Search', 'Home']
  const shown = () => names.filter((name) => screen.queryByLabelText(name))
  expect(shown()).toEqual(['Invite people', 'New post', 'Search'])

  vi.spyOn(console, 'error').mockImplementation(() => {})
  send({ hide: ['#searchIcon', null] })
  expect(shown()).toEqual(['Invite people', 'New post', 'Search'])
  const selectors = (...names: string[]) => names.map((selector) => ({ selector }))
  send({ hide: selectors('#searchIcon', '#invitePplButton'), show: selectors('#searchIcon') })
  expect(shown()).toEqual(['New post', 'Search'])
  send({
    show: [...selectors('#searchIcon'), { selector: '#rightLogo', html: '<a href="/x"><b>Partner</b></a><form>' }],
  })
  await screen.findByRole('link', { name: 'Home' })
  expect(shown()).toEqual(['New post', 'Search', 'Home'])
  send({ hide: selectors('#rightLogo') })
  send({ show: selectors('#rightLogo') })

  act(() => history.push('/posts'))
  const right = screen.getByRole('link', { name: 'Home' })
  expect(right.querySelector('form')).toBeNull()
  await userEvent.click(within(right).getByText('Partner'))
  expect(history.location.pathname).toBe('/')
})

test('the status bar of the phone takes the colour that a rule gives the bar', async () => {
  const tenant = createTenant()
  tenant.data.settings.showHide.settings['nav-header'] = { customCSS: 'background-color: rgb(1, 2, 3)' }
  updateNativeStatusBar.mockClear()
  window.nativeShell = {}
  await draw({ tenant })
  window.nativeShell = undefined
  expect(updateNativeStatusBar.mock.calls).toEqual([[{ color: 'rgb(1, 2, 3)' }]])
})
