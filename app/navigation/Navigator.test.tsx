import { act, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { legacyGlobal } from 'kits/session-native/legacyGlobal'
import { PushNotificationToast, useSnackbar } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { BlurContextProvider } from './BlurContext'
import { DrawerContextProvider } from './DrawerContext'
import { MainContainer } from './MainContainer'
import { NavigatorLegacyController } from './NavigatorLegacyController'
import { NavigatorModalController } from './NavigatorModalController'

test('older pages move the client, or its address alone, through the global object', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const { history } = renderWithTenant(<NavigatorLegacyController>{null}</NavigatorLegacyController>)
  const { navigate, getParameterByName } = legacyGlobal().appRouter!
  const at = () => [history.location.pathname, location.pathname]
  act(() => navigate!('/rooms/5'))
  expect(at()).toEqual(['/', '/rooms/5'])
  act(() => navigate!('/rooms/6?tab=members', { trigger: true }))
  expect(at()).toEqual(['/rooms/6', '/rooms/5'])
  expect([getParameterByName!('tab'), getParameterByName!('view')]).toEqual(['members', null])
  expect(warn.mock.calls.flat()).toEqual([
    'Vexlo.appRouter.navigate for route "/rooms/5" used',
    'Vexlo.appRouter.navigate for route "/rooms/6?tab=members" used',
    'Vexlo.appRouter.getParameterByName "tab" used for route /rooms/6',
    'Vexlo.appRouter.getParameterByName "view" used for route /rooms/6',
  ])
  warn.mockRestore()
})

let modals: ReturnType<typeof useModal>
function Opener() {
  modals = useModal()
  const open = (message: string) => modals.openModal(ModalTypes.confirmAction, { title: message }, { message })
  return ['first', 'second'].map((message) => (
    <button type="button" key={message} onClick={() => open(message)}>
      open {message}
    </button>
  ))
}

function Frame() {
  const [drawings, setDrawings] = useState(0)
  return (
    <NavigatorModalController>
      <Opener />
      <button type="button" onClick={() => setDrawings(drawings + 1)}>
        draw anew
      </button>
    </NavigatorModalController>
  )
}

test('only a frame that is drawn anew closes the modal over the old one', async () => {
  renderWithTenant(<Frame />)
  const press = (name: string) => act(() => screen.getByText(name).click())
  const titles = () => screen.queryAllByRole('heading', { hidden: true }).map(({ textContent }) => textContent)
  press('open first')
  expect(modals.isOpen).toBe(true)
  press('open second')
  await expect.poll(titles).toEqual(['first', 'second'])
  press('draw anew') // at the last drawing none was open
  expect(titles()).toEqual(['first', 'second'])
  press('draw anew')
  expect(titles()).toEqual(['first'])
})

function Notifier() {
  const { enqueueSnackbar } = useSnackbar()
  const data = { message: 'New post', additionalData: { content_url: '/posts/1' } }
  const notify = () => enqueueSnackbar('', { content: (key) => <PushNotificationToast id={key} data={data} /> })
  return (
    <button type="button" onClick={notify}>
      notify
    </button>
  )
}

test('the keyboard goes on in the screen that a notice has opened', async () => {
  const { history } = renderWithTenant(
    <BlurContextProvider>
      <DrawerContextProvider>
        <Notifier />
        <MainContainer>{null}</MainContainer>
      </DrawerContextProvider>
    </BlurContextProvider>,
  )
  await userEvent.click(screen.getByText('notify'))
  await userEvent.click(screen.getByRole('button', { name: 'New post' }))
  expect(history.location.pathname).toBe('/posts/1')
  expect(document.activeElement).toBe(screen.getByRole('main'))
})
