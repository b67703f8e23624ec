import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { forgetDeadSession } from 'kits/session-native/deadSession'
import * as reload from 'kits/session-native/reload'
import { keepUnsavedWork } from 'kits/session-native/unsavedWork'
import { StaticSettingsProvider, useSettings } from 'kits/settings-theme/settingsIndex'
import type { ComponentType, ReactNode } from 'react'
import { createTenant } from 'tenant/src/tenant'
import { answerWith } from 'tests/answerWith'
import { loseAnswer } from 'tests/loseAnswer'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { useMemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import * as actions from '.'
import type { MemberProps } from './MemberProps'

/** The signed-in administrator, and the member whose profile is open. */
const adminId = 1
const userId = 2

function Member({ children }: { children: (user: MemberProps['user']) => ReactNode }) {
  const { data: user } = useMemberProfile(userId)
  return user && children(user)
}
function open(children: (user: MemberProps['user']) => ReactNode, { member = {}, start = '/' } = {}) {
  const tenant = createTenant()
  const find = (wanted: number) => tenant.data.members.find(({ id }) => id === wanted)!
  find(adminId).adminLevel = 'app'
  Object.assign(find(userId), { displayName: 'Ben Pier', adminLevel: 'none' }, member)
  return { ...renderWithTenant(<Member>{children}</Member>, { tenant, userId: adminId, start }), find }
}
const confirm = async () => userEvent.click(await screen.findByRole('button', { name: 'Confirm' }))
const refusal = 'The server has refused this change'

const record = (disabled: boolean) => ({ __typename: 'User', id: userId, disabled })
interface ActionCase {
  operation: string
  Action: ComponentType<MemberProps>
  member?: object
  /** What the operation is answered with when the server refuses. */
  refused: unknown
  success: RegExp | string
  isAsked?: boolean
}

test.each<ActionCase>([
  {
    operation: 'ReactivateUser',
    Action: actions.ReactivateUser,
    member: { disabled: true },
    refused: record(true),
    success: /reactivated/,
  },
  {
    operation: 'DisableUser',
    Action: actions.DisableMember,
    refused: record(false),
    success: 'User: "Ben Pier" has been disabled.',
  },
  {
    operation: 'DeleteUser',
    Action: actions.DeleteAccount,
    refused: record(false),
    success: 'User: "Ben Pier" has been deleted.',
  },
  { operation: 'SendWelcomeEmail', Action: actions.SendWelcomeEmail, refused: false, success: /email has been sent/ },
  { operation: 'SendPasswordResetEmail', Action: actions.SendPasswordRest, refused: false, success: /has been sent/ },
  {
    operation: 'LogUserOutOfAllDevices',
    Action: actions.LogMemberOut,
    refused: false,
    success: /^Signed out/,
    isAsked: false,
  },
  {
    operation: 'ResetClientTutorials',
    Action: actions.ResetTutorials,
    refused: null,
    success: /shown again/,
    isAsked: false,
  },
])(
  '$operation: a refusal is told, though it comes as an answer, and the next try succeeds',
  async ({ operation, Action, member, refused, success, isAsked = true }) => {
    const { tenant } = open((user) => <Action user={user} />, { member })
    const field = operation[0]!.toLowerCase() + operation.slice(1)
    tenant.reply(operation, { body: { data: { [field]: refused } }, times: 1 })

    const button = await screen.findByRole('button')
    await userEvent.click(button)
    if (isAsked) await confirm()
    expect((await screen.findByText(refusal)).closest('[role=dialog]') !== null).toBe(isAsked)
    expect(screen.queryByText(success)).toBeNull()

    await (isAsked ? confirm() : userEvent.click(button))
    await screen.findByText(success)
    await waitFor(() => expect(screen.queryByText(refusal)).toBeNull())
  },
)

test('the reason of a refusal stays when the next button works', async () => {
  const { tenant } = open((user) => (
    <>
      <actions.LogMemberOut user={user} />
      <actions.ResetTutorials user={user} />
    </>
  ))
  tenant.reply('LogUserOutOfAllDevices', { error: refusal, times: 1 })
  await userEvent.click(await screen.findByRole('button', { name: 'Sign out of all devices' }))
  await screen.findByText(refusal)
  await userEvent.click(screen.getByRole('button', { name: 'Show the introductions again' }))
  await screen.findByText(/shown again/)
  expect(screen.getByText(refusal).closest('[data-leaving]')).toBeNull()
})

test.each([
  ['/rooms/5/members/2?tab=all', '/rooms/5?tab=all'],
  ['/search/members/2', '/search'],
  ['/members/2/profile', '/members/2/profile'],
  ['/rooms/5/members/22', '/rooms/5/members/22'],
])('who disables a member at %s goes on at %s', async (start, end) => {
  const { history } = open((user) => <actions.DisableMember user={user} />, { start })
  await userEvent.click(await screen.findByRole('button'))
  await confirm()
  await screen.findByText(/has been disabled/)
  expect(history.location.pathname + history.location.search).toBe(end)
})

test('whoever has deleted their account is signed out', async () => {
  const { history } = open((user) => <actions.DeleteAccount user={user} />)
  await userEvent.click(await screen.findByRole('button'))
  await confirm()
  await waitFor(() => expect(history.location.pathname).toBe('/logout'))
})

test('the switch of external members turns once it is confirmed, and back when the server refuses', async () => {
  const { tenant, find } = open((user) => (
    <>
      <actions.SetMemberExternal user={user} />
      {'external_user' in user.customFormFields && 'is marked'}
    </>
  ))
  const button = await screen.findByRole<HTMLInputElement>('switch')
  await userEvent.click(button)
  expect(button.checked).toBe(false)
  tenant.reply('SetUserAsExternal', { error: 'Not today', times: 1 })
  await confirm()
  await screen.findByText('Not today')
  expect(button.checked).toBe(false)
  const unchanged = { __typename: 'User', id: userId, external: false }
  tenant.reply('SetUserAsExternal', { body: { data: { setUserAsExternal: unchanged } }, times: 1 })
  await confirm()
  await screen.findByText(refusal)
  expect([button.checked, screen.queryByText('is marked')]).toEqual([false, null])
  await confirm()
  await waitFor(() => expect(button.checked).toBe(true))
  expect(screen.getByText('is marked')).toBeTruthy()
  expect(find(userId).external).toBe(true)
})

const choose = async (label: string, option: string) => {
  await userEvent.click(await screen.findByRole('combobox', { name: label }))
  await userEvent.click(await screen.findByRole('option', { name: option }))
}

test('a refused role is told, and the member keeps the old one', async () => {
  const { tenant, find } = open((user) => <actions.AccountRole user={user} />)
  tenant.reply('SetUserAdminLevel', { error: 'Not today', times: 1 })
  await choose('Account role', 'Team Admin')
  await screen.findByText('Not today')
  const role = screen.getByRole('combobox')
  expect(role.textContent).toBe('Member')
  await choose('Account role', 'Team Admin')
  await waitFor(() => expect(role.textContent).toBe('Team Admin'))
  expect(find(userId).adminLevel).toBe('team')
})

const availableLanguages = [
  { language: 'English', code: 'en', region: 'US' },
  { language: 'Deutsch', code: 'de', region: 'DE' },
]
function TwoLanguages() {
  const { settings } = useSettings()
  return (
    <StaticSettingsProvider settings={{ ...settings, availableLanguages, userLanguageCode: 'default' }}>
      <actions.LanguageSettings />
    </StaticSettingsProvider>
  )
}

test('another language loads the client anew, once all that was written is safe', async () => {
  const happened: string[] = []
  vi.spyOn(reload, 'reloadApp').mockImplementation(() => void happened.push('reloaded'))
  const end = keepUnsavedWork({
    async deliver() {
      await new Promise((done) => setTimeout(done, 50))
      happened.push('saved')
    },
  })
  const { tenant, find } = open(() => <TwoLanguages />)
  tenant.reply('SetLanguage', { error: 'Not today', times: 1 })
  answerWith(tenant, 'SetLanguage', false)
  await choose('Language Setting', 'Deutsch (de-DE)')
  await screen.findByText('Not today')
  expect(happened).toEqual([])
  expect(screen.getByRole('combobox').textContent).toBe('English (en-US)')
  await choose('Language Setting', 'Deutsch (de-DE)')
  await waitFor(() => expect(happened).toEqual(['saved', 'reloaded']))
  expect(find(adminId).languageCode).toBe('de-DE')
  end()
})

test('a language that the server has, though its answer got lost, loads the client anew', async () => {
  const reloadApp = vi.spyOn(reload, 'reloadApp').mockImplementation(() => {})
  const { tenant } = open(() => <TwoLanguages />)
  loseAnswer(tenant, 'SetLanguage')
  await choose('Language Setting', 'Deutsch (de-DE)')
  await waitFor(() => expect(reloadApp).toHaveBeenCalledOnce(), { timeout: 3000 })
  expect(screen.queryByText(/can’t be reached/)).toBeNull()
})

test('another language takes nothing along unasked that isn’t saved', async () => {
  const asked: boolean[] = []
  const leave = () => void asked.push(!window.dispatchEvent(new Event('beforeunload', { cancelable: true })))
  vi.spyOn(reload, 'reloadApp').mockImplementation(leave)
  const { find } = open(() => (
    <>
      <UnsavedWorkGuard when={() => true} />
      <TwoLanguages />
    </>
  ))
  const before = find(adminId).languageCode
  for (const answer of ['Cancel', 'Confirm']) {
    await choose('Language Setting', 'Deutsch (de-DE)')
    await screen.findByText(/lose what isn't saved yet/)
    expect(find(adminId).languageCode).toBe(before)
    await userEvent.click(screen.getByRole('button', { name: answer }))
  }
  await waitFor(() => expect(asked).toEqual([false]))
  expect(find(adminId).languageCode).toBe('de-DE')
  forgetDeadSession()
})
