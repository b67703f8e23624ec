import { act, screen, waitFor } from '@testing-library/react'
import { type ModalOperations, useModalContext } from 'kits/editor/modals/modalIndex'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant, type Tenant } from 'tenant/src/tenant'
import { installNativeShell } from 'tests/nativeShell'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { AuthenticatedWrapper } from '../AuthenticatedWrapper'

let modals: ModalOperations
function Content() {
  modals = useModalContext()
  return 'The rooms'
}

/** Starts the client on an iPhone whose member chose this before. */
async function start({
  choice,
  recognition = 'face',
  tenant,
}: {
  choice?: 'true' | 'false'
  recognition?: string
  tenant?: Tenant
}) {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('iPhone')
  if (choice) localStorage.setItem('biometricsAuth', JSON.stringify(choice))
  const { requests, recognise } = installNativeShell({ recognition })
  renderWithTenant(
    <AuthenticatedWrapper>
      <Content />
    </AuthenticatedWrapper>,
    { tenant },
  )
  await screen.findByText('The rooms')
  return {
    answer: (failure?: string) => act(async () => recognise(failure)),
    resume: () => act(async () => document.dispatchEvent(new Event('resume'))),
    checks: () => requests.filter(([service]) => service === 'verify').length,
  }
}
const isLocked = () => screen.queryByRole('dialog', { name: 'Please authorize for access.' }) !== null
const notice = () => screen.queryByText(/^Biometric authentication failed/)?.textContent

test('holds the screen back until the phone has recognised the member, at the start and at each return', async () => {
  const { answer, resume, checks } = await start({ choice: 'true' })
  expect(isLocked()).toBe(true)
  await answer()
  expect(isLocked()).toBe(false)
  await resume()
  expect([isLocked(), checks()]).toEqual([true, 2])
})

test('after a failed check nothing but a recognition opens the screen', async () => {
  const { answer, resume, checks } = await start({ choice: 'true' })
  await answer('Not you')
  await waitFor(() => expect(notice()).toBe('Biometric authentication failed: "Not you"'))
  expect(isLocked()).toBe(false) // the notice itself keeps the screen out of reach

  act(() => screen.getByText('Try again').click())
  expect([isLocked(), checks(), notice()]).toEqual([true, 2, undefined])
  await answer('Still not you')
  await waitFor(() => expect(notice()).toContain('Still not you'))

  act(() => modals.closeModal()) // as other parts of the client do
  expect([isLocked(), checks(), notice()]).toEqual([true, 3, undefined])
  await answer('Nor now')
  await waitFor(() => expect(notice()).toContain('Nor now'))

  await resume()
  expect([isLocked(), checks(), notice()]).toEqual([true, 4, undefined])
  await answer()
  expect([isLocked(), checks(), notice()]).toEqual([false, 4, undefined])
})

test('nobody else accepts the terms in the name of the member', async () => {
  const tenant = createTenant()
  tenant.data.plugins.push(createPlugin(99, 'TermsAndConditions', { html: 'Bring a raincoat.' }))
  tenant.data.members[0]!.clientSettings.termsAndConditionsAccepted = false
  const { answer, resume } = await start({ choice: 'true', tenant })
  await answer()
  await screen.findByText('Bring a raincoat.')
  await resume()
  expect(screen.queryByText('Bring a raincoat.')).toBeNull()
  await answer('Not you')
  await waitFor(() => expect(notice()).toContain('Not you'))
  expect(screen.queryByText('Bring a raincoat.')).toBeNull()
})

test('a member who has not decided is offered it, and what they accept holds from the next return on', async () => {
  const { resume, checks } = await start({ recognition: 'finger' })
  const accept = await screen.findByText('Use Touch ID')
  await resume()
  expect(checks()).toBe(0)
  act(() => accept.click())
  expect(screen.queryByRole('dialog')).toBeNull()
  await resume()
  expect([isLocked(), checks()]).toEqual([true, 1])
})

test.each([{ choice: 'false' as const }, { recognition: 'iris' }])(
  '%j: neither a lock nor an offer',
  async (member) => {
    const { checks } = await start(member)
    await act(async () => {})
    expect([screen.queryByRole('dialog'), checks()]).toEqual([null, 0])
  },
)
