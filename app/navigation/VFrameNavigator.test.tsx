import { act, screen, waitFor } from '@testing-library/react'
import { ConnectedFrame } from 'kits/connected-pages/ConnectedFrame'
import { formOf } from 'tenant/src/data/forms'
import { createTenant } from 'tenant/src/tenant'
import { installNativeShell } from 'tests/nativeShell'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, it, vi } from 'vitest'
import { ModalBodies } from '~/_components/Modals/ModalBodies'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { BlurContextProvider } from './BlurContext'
import { DrawerContextProvider, useDrawerContext } from './DrawerContext'
import { RoutedIframeChecker } from './RoutedIframeChecker'
import { VFrameNavigator } from './VFrameNavigator'

const PAGE = 'https://pages.example'
const bodies = {
  viewPost: (props: object) => `post ${(props as { postId: number }).postId}`,
  UserProfileModalBody: (props: object) => `profile ${(props as { userId: number }).userId}`,
}

let drawer: NonNullable<ReturnType<typeof useDrawerContext>>
let modals: ReturnType<typeof useModal>
function Reader() {
  drawer = useDrawerContext()!
  modals = useModal()
  return null
}

/** The signed-in frame with a framed page in it, which sends messages to the client. */
function start(tenant = createTenant()) {
  const drawn = renderWithTenant(
    <ModalBodies value={bodies}>
      <BlurContextProvider>
        <DrawerContextProvider>
          <VFrameNavigator />
          <RoutedIframeChecker />
          <Reader />
        </DrawerContextProvider>
      </BlurContextProvider>
      <ConnectedFrame src={PAGE} title="Page" />
    </ModalBodies>,
    { tenant },
  )
  const send = (data: object, title = 'Page') => {
    const source = screen.getByTitle<HTMLIFrameElement>(title).contentWindow
    act(() => void window.dispatchEvent(new MessageEvent('message', { source, origin: PAGE, data })))
  }
  const paths: string[] = []
  drawn.history.listen(({ action, location }) =>
    paths.push(`${action} ${location.pathname}${location.search}${location.hash}`),
  )
  return { ...drawn, send, paths }
}

it('leads to paths and places of the client', async () => {
  const { send, paths } = start()
  send({ action: 'changeUrl', url: '/rooms/5?filter=x#top' })
  send({ action: 'changeUrl' })
  send({ action: 'changeHash' })
  send({ action: 'changeHash', value: 'tab2' })
  send({ action: 'changeHash', value: '' })
  send({ action: 'changeUrl', url: 'https://elsewhere.example/rooms/6' })
  await waitFor(() =>
    expect(paths).toEqual(['PUSH /rooms/5?filter=x#top', 'REPLACE /rooms/5#tab2', 'REPLACE /rooms/5', 'PUSH /']),
  )
})

it('hears the page of a modal too, but leaves its way out to that modal, so that one step leads back', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const { send, paths } = start()
  act(() => void modals.openModal(ModalTypes.iframe, {}, { src: PAGE }))
  await screen.findByTitle('Embedded page')
  await act(async () => {})
  send({ action: 'changeHash', value: 'friday' }, 'Embedded page')
  send({ action: 'changeUrl', url: '/rooms/5' }, 'Embedded page')
  await waitFor(() => expect(screen.queryByTitle('Embedded page')).toBeNull())
  expect(paths).toEqual(['REPLACE /#friday', 'PUSH /rooms/5'])
})

it('begins a private post', () => {
  const { send } = start()
  const sendingTo = [{ user_id: 3, display_user_name: 'Chiara', user_avatar_src: '/c.png' }]
  const content = (title: string, value: string) => ({ title, form: { body: { name: 'body', value } } })
  send({ action: 'privateMessages.loadInMember', sendingTo, title: 'Hello', body: '<b>x</b>' })
  expect(drawer).toMatchObject({ isRightDrawerOpen: true, rightDrawerType: 'addPost' })
  const privatePostRecipients = [{ id: 3, displayName: 'Chiara', avatarSrc: '/c.png' }]
  expect(drawer.rightDrawerProps).toEqual({
    type: 'Private',
    preFilledPost: { privatePostRecipients, content: content('Hello', '<b>x</b>') },
  })
  send({ action: 'privateMessages.loadInMember' })
  expect(drawer.rightDrawerProps).toEqual({
    type: 'Private',
    preFilledPost: { privatePostRecipients: [], content: content('', '') },
  })
})

it('puts the web view below the status bar', () => {
  const { send } = start()
  const { requests } = installNativeShell()
  send({ action: 'changeHash' })
  expect(requests).toEqual([])
  send({ action: 'adjustStatusBarOverlay' })
  expect(requests).toEqual([
    ['overlayWebView', true],
    ['overlayWebView', false],
  ])
})

const postsTenant = () => {
  const tenant = createTenant()
  const [post] = tenant.data.posts
  const posts = [
    { ...post!, id: 42, formId: formOf('profile').id, userId: 3 },
    { ...post!, id: 43, deleted: true },
  ]
  tenant.data.posts.push(...posts)
  return tenant
}
it.each([
  ['1', 'post 1'],
  [42, 'profile 3'],
  [43, 'Post has been deleted'],
])('opens post %j: %s', async (value, shown) => {
  const { send } = start(postsTenant())
  send({ action: 'openModalPost', value })
  expect(await screen.findByText(shown)).toBeTruthy()
})

it('tells why a post could not be loaded, and opens only the latest that was asked for', async () => {
  const tenant = postsTenant()
  const { send } = start(tenant)
  tenant.reply('GetPost', { error: 'No access', times: 1 })
  send({ action: 'openModalPost', value: 1 })
  expect(await screen.findByText('No access')).toBeTruthy()

  tenant.reply('GetPost', { delay: 400, times: 1 })
  send({ action: 'openModalPost', value: 1 })
  send({ action: 'openModalPost', value: 42 })
  expect(await screen.findByText('profile 3')).toBeTruthy()
  await new Promise((done) => setTimeout(done, 600))
  expect(screen.queryByText('post 1')).toBeNull()
})
