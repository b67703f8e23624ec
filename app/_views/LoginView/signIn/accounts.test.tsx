/*
 * Tests the account operations as hooks, without their screens, against a stubbed `fetch`. `Forms`
 * calls the hooks and puts them into `operations`, where a test starts one by name through its
 * `run` and then reads both the result and the state the hook shows. Much of it is about claiming
 * an account: when a refused or unanswered claim is followed by a sign-in, and when the same
 * details are not tried again. The last table covers how birth dates are read.
 */
import { act } from '@testing-library/react'
import { useState } from 'react'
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
const claimant = { ...person, username: '7', phoneNumber: '1', dateOfBirth: '5/17/1990' }
/**
 * Gives each operation a `run` that needs no arguments, so that a table can call them all alike.
 */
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
      // A test passes just the fields that differ, such as another phone number; the rest stays
      // that of `claimant`.
      run: (corrected = {}) => claim.claimAccountAndAutoLogIn({ ...claimant, ...corrected }),
    },
    access: { ...access, run: () => access.requestAccess({ ...person, name: 'A', message: '' }) },
    request: { ...request, run: () => request.sendResetPasswordRequest({ username: 'a' }) },
    reset: { ...reset, run: () => reset.resetPassword({ username: 'a', password: 'secret', token: null }) },
    find: { ...find, run: () => find.findMyApp({ username: 'a+b&c#d' }) },
  }
}
/**
 * Set anew with each render, so it has to be read again after `act` to see the latest `loading`
 * and `error`.
 */
let operations: ReturnType<typeof useOperations>
function Forms() {
  operations = useOperations()
  return null
}
let openAgain: () => void
function Screen() {
  const [visit, setVisit] = useState(0)
  // Another key makes React drop `Forms` with its state and mount a new one, as when a form is
  // left and opened again. The login context around it stays.
  openAgain = () => setVisit(visit + 1)
  return <Forms key={visit} />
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

/**
 * Two spaces follow the first sentence, and the comparison is exact.
 */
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
] as const)('%s answered with %i %o fails with its text and is sent once', async (name, status, body, text) => {
  // Builds a new response per call, because the body of one can be read just once.
  send.mockImplementation(async () => Response.json(body, { status }))
  const result = await act(() => operations[name].run())
  expect(result).toEqual({ success: false, error: expect.any(Error) })
  expect(result.error?.message).toEqual(typeof text === 'string' ? text : expect.stringMatching(text))
  // the finder's screen shows what went wrong instead
  const shown = name === 'find' ? 'Request failed with status code 500' : result.error?.message
  expect(operations[name]).toMatchObject({ loading: false, error: { message: shown } })
  // The first call is the operation's own. A refused claim may go on to other addresses, so just
  // the calls to this one are counted.
  const [[sent]] = send.mock.calls as [[string]]
  expect(send.mock.calls.filter(([address]) => address === sent)).toHaveLength(1)
})

const lost = (): Promise<Response> => Promise.reject(new TypeError('Failed to fetch'))
/**
 * Serves as a refusal of both requests: the claim is told by `verifyError`, the sign-in by
 * `error_msg`.
 */
const refused = async () => Response.json({ verifyError: 'Unknown', params: { error_msg: 'Wrong password' } })
const entered = async () => Response.json({ auth_info: { session_key: 's', shared_key: 'k' } })
const answering = (status: number) => async () => new Response('', { status })
const corrected = { phoneNumber: '2' }

/** Of each press: how the claim and the sign-in are answered, what is told, and how many have tried to sign in by then. */
it.each<[string, [typeof lost, typeof lost, string | undefined, number, object?][]]>([
  [
    'once with the same details, and again with corrected ones',
    [
      [refused, refused, 'Unknown', 1],
      [refused, entered, 'Unknown', 1],
      [refused, entered, undefined, 2, corrected],
    ],
  ],
  [
    'until that is answered',
    [
      [refused, lost, 'Failed to fetch', 1],
      [refused, answering(503), 'Unknown', 2],
      [refused, answering(401), 'Unknown', 3],
      [refused, entered, 'Unknown', 3],
    ],
  ],
  [
    'once while no answer comes, and again when the server was only slow',
    [
      [lost, refused, 'Failed to fetch', 1],
      [answering(504), refused, 'Request failed with status code 504', 1],
      [refused, entered, undefined, 2],
    ],
  ],
  [
    'once where the server has had too many tries',
    [
      [refused, answering(429), 'Unknown', 1],
      [refused, entered, 'Unknown', 1],
    ],
  ],
  [
    'never where it can’t have been done',
    [
      [refused, entered, expect.stringMatching('MM/DD/YYYY'), 0, { dateOfBirth: '?' }],
      [refused, entered, 'Unknown', 0, { confirmPassword: 'other' }],
    ],
  ],
])('after a claim that has failed, tries to sign in %s', async (_, presses) => {
  // Counts on through all presses of a case. In the first, a refused sign-in makes 1, the same
  // details leave it at 1 though the server would now let them in, and a corrected phone number
  // makes it 2.
  let signIns = 0
  for (const [claim, signIn, told, tries, fields] of presses) {
    send.mockImplementation(async (address) => {
      const { pathname } = new URL(address)
      // Claim and sign-in are told apart by path; whatever else the client asks gets an empty
      // answer.
      if (pathname === '/verifyjoinnow.json') return claim()
      if (pathname !== '/login.json') return Response.json({})
      signIns++
      return signIn()
    })
    const { error } = await act(() => operations.claim.run(fields))
    // The result and the hook's state must tell the same. A sign-in refused after a refused claim
    // doesn't show: the visitor reads the claim's `Unknown`.
    expect([error?.message, operations.claim.error?.message, signIns]).toEqual([told, told, tries])
  }
})

it('tries no sign-in again with the same details once their form was left', async () => {
  send.mockImplementation(refused)
  // The form is opened anew between the two claims, yet one sign-in is sent: what was tried has to
  // be remembered outside the form's own state.
  for (let visit = 0; visit < 2; visit++) {
    await act(() => operations.claim.run())
    act(openAgain)
  }
  expect(send.mock.calls.filter(([address]) => address.endsWith('/login.json'))).toHaveLength(1)
})

it('leaves for no other page after a refused claim', async () => {
  const assign = vi.fn()
  vi.stubGlobal('location', { ...location, href: location.href, assign })
  // Signing in would mean leaving for another page here, which a visitor with a refused claim must
  // be spared. They get the claim's error and no sign-in is sent.
  send.mockImplementation(async (address) =>
    address.includes('/auth_servers') ? Response.json({ auth_servers: [{ type: 'saml20sp' }] }) : refused(),
  )
  expect(await act(() => operations.claim.run())).toMatchObject({ success: false, error: { message: 'Unknown' } })
  expect(assign).not.toHaveBeenCalled()
  expect(send.mock.calls.filter(([address]) => address.endsWith('/login.json'))).toEqual([])
})

it('takes an answer that is null for one that names no error', async () => {
  send.mockImplementation(async () => Response.json(null))
  expect(await act(() => operations.reset.run())).toEqual({ success: true })
  // Forgets the calls but keeps the answer, so the claim meets null as well.
  send.mockClear()
  await act(() => operations.claim.run())
  expect(send.mock.calls.map(([address]) => new URL(address).pathname)).toContain('/login.json') // signs in
})

it('numbers the apps that have no id, and asks for the name as it was typed', async () => {
  const sites = [{ domain_name: 'a.example' }, { id: 'own', domain_name: 'b.example' }, { domain_name: 'c.example' }]
  send.mockImplementation(async () => Response.json({ sites }))
  const { foundDomains } = await act(() => operations.find.run())
  // The number is the place in the whole list, so the third app gets 2 although just one before it
  // had no id.
  expect(foundDomains?.map(({ id }) => id)).toEqual([0, 'own', 2])
  expect(new URL(send.mock.calls[0]![0]).searchParams.get('input')).toBe('a+b&c#d')
  send.mockImplementation(async () => Response.json({}))
  // An answer without `sites` is an empty find, not a failure.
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
  // Here `1990-05-17`, which `Date` takes as midnight UTC, is still the evening of the 16th, so a
  // reader that mixes UTC and local days would be a day off.
  vi.stubEnv('TZ', 'America/Los_Angeles')
  // Makes sure that the zone took effect: the epoch falls on 16:00 there, eight hours behind UTC.
  expect(new Date(0).getHours()).toBe(16)
  // February 30 has to give undefined and must not roll over into March.
  expect(readBirthDate(typed)).toBe(date)
})
