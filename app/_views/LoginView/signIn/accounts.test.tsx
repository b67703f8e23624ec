import { act } from '@testing-library/react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { CONFIG } from '~/config/config'
import { readBirthDate } from '~/graphql/hooks/session/mutations/readBirthDate'
import {
  useFindMyApp,
  useRequestAccess,
  useResetPassword,
  useSendResetPasswordRequest,
} from '~/graphql/hooks/session/sessionHooksIndex'
import { LoginContextProvider } from '../LoginContext'
import { useClaimAccountAndAutoLogIn } from './useClaimAccountAndAutoLogIn'
import { useJoinAndAutoLogIn } from './useJoinAndAutoLogIn'

const person = { email: 'a@b.example', password: 'secret', confirmPassword: 'secret' }
const useOperations = () => {
  const join = useJoinAndAutoLogIn()
  const claim = useClaimAccountAndAutoLogIn()
  const access = useRequestAccess()
  const request = useSendResetPasswordRequest()
  const reset = useResetPassword()
  const find = useFindMyApp()
  return {
    join: { ...join, run: () => join.joinAndAutoLogIn(person) },
    claim: {
      ...claim,
      run: () =>
        claim.claimAccountAndAutoLogIn({ ...person, username: '7', phoneNumber: '1', dateOfBirth: '5/17/1990' }),
    },
    access: { ...access, run: () => access.requestAccess({ ...person, name: 'A', message: '' }) },
    request: { ...request, run: () => request.sendResetPasswordRequest({ username: 'a' }) },
    reset: { ...reset, run: () => reset.resetPassword({ username: 'a', password: 'secret', token: null }) },
    find: { ...find, run: () => find.findMyApp({ username: 'a+b&c#d' }) },
  }
}
let operations: ReturnType<typeof useOperations>
function Screen() {
  operations = useOperations()
  return null
}

const send = vi.fn<(address: string) => Promise<Response>>()
beforeEach(() => {
  vi.stubGlobal('fetch', send)
  send.mockReset()
  renderWithTenant(
    <LoginContextProvider>
      <Screen />
    </LoginContextProvider>,
  )
})

const help = (issue: string) => `There was an issue ${issue}.  Please contact ${CONFIG.supportEmail} for help.`

it.each([
  ['join', 500, {}, help('signing up')],
  ['join', 200, {}, help('signing up')],
  ['join', 200, { new_user_info: { session_key: 's' }, error: 'Taken' }, 'Taken'],
  ['claim', 500, {}, help('claiming your account')],
  ['claim', 200, { verifyError: 'Unknown' }, 'Unknown'],
  ['access', 500, {}, help('requesting access')],
  ['request', 500, {}, help('requesting your reset password')],
  ['request', 200, { exists: 'ldap' }, /managed by IT/],
  ['reset', 500, {}, help('resetting your password')],
  ['reset', 200, { token_mismatch: true, errors: ['x'] }, /has expired/],
  ['reset', 200, { errors: ['x'] }, /not accepted/],
  ['find', 500, {}, help('finding your App')],
] as const)('%s answered with %i %o fails with its text and asks no more', async (name, status, body, text) => {
  send.mockImplementation(async () => Response.json(body, { status }))
  const result = await act(() => operations[name].run())
  expect(result).toEqual({ success: false, error: expect.any(Error) })
  expect(result.error?.message).toEqual(typeof text === 'string' ? text : expect.stringMatching(text))
  // the finder's screen shows what went wrong instead
  const shown = name === 'find' ? 'Request failed with status code 500' : result.error?.message
  expect(operations[name]).toMatchObject({ loading: false, error: { message: shown } })
  expect(send).toHaveBeenCalledTimes(1)
})

it('tries to sign in after a lost answer, until that is refused, too, and leaves for no other page', async () => {
  const assign = vi.fn()
  vi.stubGlobal('location', { ...location, href: location.href, assign })
  const lost = () => Promise.reject(new TypeError('Failed to fetch'))
  let [claim, type] = [lost, 'saml20sp']
  send.mockImplementation(async (address) => {
    const { pathname } = new URL(address)
    if (pathname === '/verifyjoinnow.json') return claim()
    return Response.json(pathname.startsWith('/auth_servers') ? { auth_servers: [{ type }] } : {})
  })
  const signIns = () => send.mock.calls.filter(([address]) => new URL(address).pathname === '/login.json').length
  const press = async () => (await act(() => operations.claim.run())).error?.message

  expect(await press()).toBe('Failed to fetch')
  expect([assign.mock.calls, signIns()]).toEqual([[], 0])
  type = 'local'
  expect(await press()).toBe('Failed to fetch')
  expect(signIns()).toBe(1)
  claim = async () => Response.json({ verifyError: 'Unknown' }) as never
  for (const _ of [1, 2, 3]) expect(await press()).toBe('Unknown')
  expect([signIns(), operations.claim.error?.message]).toEqual([2, 'Unknown'])
  claim = async () => new Response('Gateway Time-out', { status: 504 }) as never // the server was slow
  await press()
  expect(signIns()).toBe(3)
})

it('takes an answer that is null for one that names no error', async () => {
  send.mockImplementation(async () => Response.json(null))
  expect(await act(() => operations.reset.run())).toEqual({ success: true })
  send.mockClear()
  await act(() => operations.claim.run())
  expect(send.mock.calls.map(([address]) => new URL(address).pathname)).toContain('/login.json') // signs in
})

it('numbers the apps that have no id, and asks for the name as it was typed', async () => {
  const sites = [{ domain_name: 'a.example' }, { id: 'own', domain_name: 'b.example' }, { domain_name: 'c.example' }]
  send.mockImplementation(async () => Response.json({ sites }))
  const { foundDomains } = await act(() => operations.find.run())
  expect(foundDomains?.map(({ id }) => id)).toEqual([0, 'own', 2])
  expect(new URL(send.mock.calls[0]![0]).searchParams.get('input')).toBe('a+b&c#d')
  send.mockImplementation(async () => Response.json({}))
  expect(await act(() => operations.find.run())).toEqual({ success: true, foundDomains: [] })
})

afterEach(() => {
  vi.unstubAllEnvs()
})
it.each([
  ['05/17/1990', '05/17/1990'],
  [' 5/7/1990 ', '05/07/1990'],
  ['1990-05-17', '05/17/1990'],
  ['May 17, 1990', '05/17/1990'],
  ['02/30/1990', undefined],
  ['17.05.1990', undefined],
  ['soon', undefined],
])('west of Greenwich the birth date "%s" is %s', (typed, date) => {
  vi.stubEnv('TZ', 'America/Los_Angeles')
  expect(new Date(0).getHours()).toBe(16)
  expect(readBirthDate(typed)).toBe(date)
})
