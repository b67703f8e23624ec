/*
 * Checks how a menu link opens, be it in a window, in a frame in place of a screen or in a modal
 * over the home screen, and how often that is reported. `open` puts the settings on a single
 * plugin of the fresh tenant, draws the view in StrictMode and goes to its path. The tests then
 * drive it with new visits, refetched settings and answers to the sign-on. Windows, form posts and
 * requests are caught before each test and noted in `opened`, `forms` and `reports`, which the
 * expectations read.
 */
import { act, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { ConnectedFrame } from 'kits/connected-pages/ConnectedFrame'
import { leaveUnasked } from 'kits/router/LeaveGate'
import { StrictMode } from 'react'
import { useLocation } from 'react-router'
import { createTenant, type Tenant } from 'tenant/src/tenant'
import { installNativeShell } from 'tests/nativeShell'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { useVFrameChangeHash } from '~/plugins/vFrame/useVFrameChangeHash'
import { BlurContextProvider } from '../BlurContext'
import { DrawerContextProvider } from '../DrawerContext'
import { SplitPaneContextProvider } from '../SplitPane'
import { PluginView } from './PluginView'

const page = 'https://page.example'
let tenant: Tenant
let opened: unknown[]
/** As browsers do while nobody has clicked. */
let holdsWindowsBack: boolean
/**
 * The `target` of each submitted form, or null where a form has none.
 */
let forms: (string | null)[]
let reports: string[]
/** How the server answers the exchange of a single sign-on. */
let exchange: () => Promise<Response>

// The spies read these variables at the time of each call, so a test may still change `exchange`
// or `holdsWindowsBack` after the view is drawn.
beforeEach(() => {
  tenant = createTenant()
  ;[opened, forms, reports] = [[], [], []]
  holdsWindowsBack = false
  exchange = async () => Response.json({ url: `${page}/in` })
  vi.spyOn(window, 'open').mockImplementation((address) => {
    opened.push(address)
    // Callers see from null that no window came. Any object counts as an opened one, and it must
    // be writable, since `openForeignPage` sets its `opener`.
    return holdsWindowsBack ? null : ({} as Window)
  })
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    forms.push(this.getAttribute('target'))
  })
  vi.stubGlobal('fetch', async (address: string, { method }: RequestInit) => {
    // The method tells the requests apart: a PUT is the report of a view, and anything else is
    // answered as the exchange.
    if (method !== 'PUT') return exchange()
    reports.push(address)
    return Response.json({}, { status: 500 }) // nobody hears of it
  })
})

/**
 * Gives the bare path wherever the link isn't shown, so that going to another path unmounts the
 * view and coming back mounts a new one.
 */
function Screen() {
  const { pathname } = useLocation()
  const { data: user } = useUser()
  const { data } = usePlugins({ type: PluginType.MenuLink })
  useVFrameChangeHash()
  return user && data[0] && pathname === '/apps/page' ? <PluginView plugin={data[0]} /> : pathname
}

/** Shows the screen of a menu link with these settings. */
async function open(typeSpecificProps: Record<string, unknown>) {
  const [plugin] = tenant.data.plugins
  // The settings come last and so win over the default address, even with `url: undefined`.
  plugin!.typeSpecificProps = { url: `${page}/a`, ...typeSpecificProps }
  tenant.data.plugins = [plugin!]
  const drawn = renderWithTenant(
    <StrictMode>
      <BlurContextProvider>
        <DrawerContextProvider>
          <SplitPaneContextProvider>
            <Screen />
          </SplitPaneContextProvider>
        </DrawerContextProvider>
      </BlurContextProvider>
    </StrictMode>,
    { tenant },
  )
  // Pushing the path that is already shown still makes a new location, which `useVisit` takes for
  // a new visit although the view stays mounted.
  const goTo = (path: string) => act(async () => leaveUnasked(() => drawn.history.push(path)))
  // Alters the settings under a view that stays mounted, as when the server's answer changes
  // during a visit.
  const change = async (settings: object) => {
    plugin!.typeSpecificProps = { ...plugin!.typeSpecificProps, ...settings }
    await act(() => drawn.client.refetchQueries({ include: ['GetPlugins'] }))
  }
  await goTo('/apps/page')
  return { ...drawn, goTo, change }
}

test('an external page opens once for each visit, and once for each change of its link', async () => {
  const { goTo, change, history } = await open({})
  await screen.findByText('This link has opened in an external window')
  // One window and one report, although StrictMode runs the effects twice: `useOpening` remembers
  // the last opening in a ref.
  expect([opened, reports]).toEqual([[`${page}/a`], [`${location.origin}/pluginlink/1/track.json`]])

  // Neither `title` nor `nested` is part of the `link` that goes into `opening`, so the string
  // stays the same and nothing opens again.
  await change({ title: 'Another', nested: [{}] })
  const frame = render(<ConnectedFrame title="Roster" src={page} />)
  const source = screen.getByTitle<HTMLIFrameElement>('Roster').contentWindow
  for (const value of ['friday', '']) {
    const note = { source, origin: page, data: { action: 'changeHash', value } }
    await act(async () => window.dispatchEvent(new MessageEvent('message', note)))
    // For "friday" the hash is "#friday"; for the empty value `value && …` is the empty string
    // itself, so no hash is left. The counts stay at 1 because a noted place is no new visit.
    expect([history.location.hash, opened.length, reports.length]).toEqual([value && `#${value}`, 1, 1])
  }
  frame.unmount()

  await goTo('/apps/page')
  expect([opened.length, reports.length]).toEqual([2, 2])
  await change({ url: `${page}/b` })
  // The address is part of `opening`, so its change alone makes the third report, without a new
  // visit.
  await waitFor(() => expect([opened.at(-1), reports.length]).toEqual([`${page}/b`, 3]))

  await userEvent.click(screen.getByRole('button', { name: 'Open Link again' }))
  // The button opens a fourth window but adds no report: a repeat belongs to the same opening.
  expect([opened.length, reports.length]).toEqual([4, 3])
})

// The three settings take the three branches of `useOpenOutside`: a connected page, a sign-on and
// an address from the profile. Each has to pass on that no window came.
test.each([{}, { isSSOLink: true }, { isLinkInUserProfile: true, profileFieldName: 'site' }])(
  'with %j, a window that the browser holds back has not opened',
  async (settings) => {
    tenant.data.members[0]!.customFormFields = { site: { name: 'site', value: page } }
    holdsWindowsBack = true
    await open(settings)
    const button = await screen.findByRole('button', { name: 'Open Link again' })
    expect(screen.queryByText(/has opened/)).toBeNull()
    holdsWindowsBack = false
    await userEvent.click(button)
    await screen.findByText(/has opened/)
  },
)

describe('a link in the profile', () => {
  // With `url` undefined the address can come from the profile field alone. The field is set
  // before the view is drawn, since the link opens at once.
  const inProfile = (value: unknown) => {
    tenant.data.members[0]!.customFormFields = { site: { name: 'site', value } }
    return open({ isLinkInUserProfile: true, profileFieldName: 'site', url: undefined })
  }
  test.each([
    ['Write to ada@page.example or see www.example.com/ada.', ['http://www.example.com/ada'], []],
    ['javascript:alert(1)', [], ['Link not found in user profile.']],
    ['', [], []],
  ])('%j opens %j and says %j', async (value, addresses, messages) => {
    await inProfile(value)
    await screen.findByText('Open Link again')
    expect(opened).toEqual(addresses)
    expect(screen.queryAllByRole('alert').map(({ textContent }) => textContent)).toEqual(messages)
    expect(screen.queryAllByText(/has opened/)).toHaveLength(addresses.length)
    // The view is reported even where nothing opened, because `useOpenOutside` turns a failure
    // into false instead of throwing.
    expect(reports).toHaveLength(1)
  })

  // Without a sign-on the error itself is shown and not `NO_ACCESS`, and the spinner must end
  // after a failure too.
  test('says why the profile could not be fetched', async () => {
    tenant.reply('GetMemberProfile', { error: 'Out of order' })
    await inProfile(page)
    await screen.findByText('Out of order')
    expect(screen.queryByRole('status', { name: 'Loading...' })).toBeNull()
  })
})

describe('a single sign-on', () => {
  test('of an external page that is refused is told, and can be tried again', async () => {
    exchange = async () => Response.json({}, { status: 403 })
    await open({ isSSOLink: true })
    await screen.findByText("You don't have access to this link")
    exchange = async () => Response.json({ url: `${page}/in` })
    await userEvent.click(screen.getByRole('button', { name: 'Open Link again' }))
    await screen.findByText('This link has opened in an external window')
    // The refused try never came to submit a form, so the one form is from the button. The one
    // report is from the first opening.
    expect([forms, reports.length]).toEqual([[expect.stringMatching(/^brevanto-link-/)], 1])
  })

  test('fills the frame of a wide page, which stands from the start', async () => {
    // Keeps the resolver of the pending exchange, so that the test can look at the screen before
    // it lets the answer come.
    let answer = (_: Response) => {}
    exchange = () => new Promise((resolve) => (answer = resolve))
    await open({ isSSOLink: true, screenType: 'wide', title: 'Roster' })
    const frame = await screen.findByTitle<HTMLIFrameElement>('Roster')
    // The frame has its name before the answer, as the form needs it for a target, and no `src`,
    // as the form is what fills it.
    expect([frame.name, frame.getAttribute('src')]).toEqual(['brevanto-link-frame', null])
    expect(screen.getByRole('status')).toBeTruthy()
    await act(async () => answer(Response.json({ url: `${page}/in` })))
    await waitFor(() => expect(screen.queryByRole('status')).toBeNull())
    expect([forms, frame.name, reports.length]).toEqual([
      [expect.stringMatching(/^brevanto-link-/)],
      'brevanto-link-frame',
      1,
    ])
  })

  test('of a wide page that comes late does nothing to a member who has gone on', async () => {
    let answer = (_: Response) => {}
    exchange = () => new Promise((resolve) => (answer = resolve))
    const { goTo, history } = await open({ isSSOLink: true, screenType: 'wide' })
    await screen.findByRole('status')
    await goTo('/rooms/5')
    // This answers the exchange of the first visit, whose frame is gone by now. The second visit
    // puts its own resolver into `answer`, so the later call settles that one.
    await act(async () => answer(Response.json({}, { status: 403 })))
    await goTo('/apps/page')
    await goTo('/rooms/5')
    await act(async () => answer(Response.json({ url: `${page}/in` })))
    // A late refusal would have led to "/" with an alert, and a late success would have submitted
    // a form. `isStillWanted` prevents both once the frame has left the document.
    expect([history.location.pathname, forms, screen.queryAllByRole('alert')]).toEqual(['/rooms/5', [], []])
  })
})

// It is fetched when it is first shown, which takes a while on a busy machine.
beforeAll(async () => void (await import('~/_views/HomeView')), 60_000)

test('a page over the home screen opens once for each visit, in place of the one before', async () => {
  const { goTo, change } = await open({ screenType: 'modal', title: 'Lunch' })
  // Reads the document anew at each call, since every opening brings another frame.
  const frames = () => screen.queryAllByTitle<HTMLIFrameElement>('Lunch').map(({ src }) => src)
  await waitFor(() => expect(frames()).toEqual([`${page}/a`]))
  await screen.findByText('Home')
  await change({ nested: [{}] })
  expect([frames().length, reports.length]).toEqual([1, 1])
  await goTo('/apps/page')
  await change({ url: `${page}/b` })
  // The first visit, the second and the new address make three reports, yet one frame is left,
  // because `ModalPage` closes the last modal before it opens the next.
  await waitFor(() => expect([frames(), reports.length]).toEqual([[`${page}/b`], 3]))
})

test('a wide page hears that it is about to be left', async () => {
  await open({ screenType: 'wide', title: 'Roster' })
  const frame = await screen.findByTitle<HTMLIFrameElement>('Roster')
  const heard = vi.spyOn(frame.contentWindow!, 'postMessage').mockImplementation(() => {})
  // The source must be the window itself: `WidePage` ignores the same words from elsewhere.
  window.dispatchEvent(new MessageEvent('message', { source: window, data: 'delayed-route-redirect' }))
  expect(heard.mock.calls).toEqual([['widePluginViewClosing', '*']])
})

// The phone address needs both the flag and a text. An empty `mobileUrl` falls back to `url`, and
// so does one without `hasCustomMobileUrl`.
test.each([
  [{ hasCustomMobileUrl: true, mobileUrl: `${page}/phone` }, `${page}/phone`],
  [{ hasCustomMobileUrl: true, mobileUrl: '' }, `${page}/a`],
  [{ mobileUrl: `${page}/phone` }, `${page}/a`],
])('with %j the phone shell opens %s in the system browser', async (settings, address) => {
  const { requests } = installNativeShell()
  await open(settings)
  await screen.findByText('Open Link again')
  expect(requests.filter(([service]) => service === 'open')).toEqual([['open', address, '_system', undefined]])
})

// `PluginView` returns its message before it draws one of the three pages, so `useOpening` never
// runs and there is neither a window nor a report.
test.each(['wide', 'modal', 'external'])(
  'a script as the address of a link that opens "%s" leads home',
  async (screenType) => {
    const { history } = await open({ screenType, url: 'javascript:alert(1)' })
    await screen.findByText('This link leads nowhere.')
    expect([history.location.pathname, opened, reports]).toEqual(['/', [], []])
  },
)
