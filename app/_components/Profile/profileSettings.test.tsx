import { act, fireEvent, screen, waitFor, within } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { UserSettings } from './UserSettings'

/** A tab of Ben's profile where the profile itself keeps which one is open. */
async function openTab(name: string, { tenant = createTenant(), reader = 2 } = {}) {
  const { sent, history, unmount } = renderWithTenant(<UserSettings userId={2} isTabInAddress={false} />, {
    tenant,
    userId: reader,
    start: '/search',
  })
  fireEvent.click(await screen.findByRole('tab', { name }))
  const sentBy = (operation: string) => sent.flatMap((each) => (operation in each ? [each[operation]] : []))
  return { tenant, sentBy, history, unmount, ben: tenant.data.members[1]! }
}
const findSwitch = (name: string) => screen.findByRole<HTMLInputElement>('switch', { name })
const press = (control: HTMLElement) => fireEvent.click(control)
const change = (settingName: string, settingType: string, active: boolean) => ({
  input: { userId: 2, settingName, settingType, active },
})

test('a master switch asks before it goes off, and leaves those below it to be set', async () => {
  const { tenant, sentBy, history, ben } = await openTab('Notification settings')
  const all = await findSwitch('Notify by push message')
  const likes = await findSwitch('Likes: Push')
  press(all)
  press(await screen.findByRole('button', { name: 'Manage subscriptions' }))
  await waitFor(() => expect(screen.getByRole('tab', { name: 'Subscriptions', selected: true })).toBeTruthy())
  expect(history.location.hash).toBe('')
  expect(sentBy('SetUserNotificationSetting')).toEqual([])

  press(screen.getByRole('tab', { name: 'Notification settings' }))
  press(await findSwitch('Notify by push message'))
  const dialog = within(await screen.findByRole('dialog'))
  tenant.reply('SetUserNotificationSetting', { error: 'Not now', times: 1 })
  press(await dialog.findByRole('button', { name: 'Turn off' }))
  await dialog.findByText('Not now')
  press(dialog.getByRole('button', { name: 'Turn off' }))
  await waitFor(() => expect(ben.notificationSettings.globalPush).toBe(false))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())

  expect(likes.isConnected).toBe(false)
  const likesNow = await findSwitch('Likes: Push')
  await waitFor(() => expect(likesNow.checked).toBe(false))
  press(likesNow)
  await waitFor(() => expect(sentBy('SetUserNotificationSetting').at(-1)).toEqual(change('likes', 'push', true)))
  expect(likesNow.checked).toBe(false)
  press(await findSwitch('Notify by push message'))
  await waitFor(() => expect(likesNow.checked).toBe(true))
})

test.each([
  ['Notification settings', 'GetUserNotificationSettings', 'Likes: Push'],
  ['Notification settings', 'GetClientSettings', 'Open home with this list'],
  ['Home feed', 'GetRooms', 'Harbour news'],
])('of %s, what %s fails to bring is not taken for nothing', async (tab, operation, name) => {
  const tenant = createTenant()
  tenant.reply(operation, { error: 'No luck' })
  await openTab(tab, { tenant })
  const again = await screen.findByRole('button', { name: 'Try again' })
  tenant.reply(operation, {})
  press(again)
  await findSwitch(name)
})

test('the default list is left by choosing the other one, and a refused choice is told', async () => {
  const { tenant, sentBy, ben } = await openTab('Home feed', { reader: 1 })
  const opensHome = await findSwitch('Open home with this list')
  await waitFor(() => expect(opensHome.checked).toBe(true))
  press(opensHome)
  expect(screen.queryByRole('switch', { name: 'Harbour news' }), 'for Ben alone to choose').toBeNull()

  press(screen.getByRole('tab', { name: 'Notification settings' }))
  const opensWithNotices = await findSwitch('Open home with this list')
  tenant.reply('SetUserClientHomefeedSettings', { error: 'Not now', times: 1 })
  press(opensWithNotices)
  await screen.findByText('Not now')
  await waitFor(() => expect(opensWithNotices.checked).toBe(false))
  press(opensWithNotices)
  await waitFor(() => expect(ben.clientSettings.homefeedList).toBe('notificationList'))
  expect(sentBy('SetUserClientHomefeedSettings')).toHaveLength(2)
})

test('who has never set anything finds the switch off, and on once the server has stored it', async () => {
  const tenant = createTenant()
  const { setUserClientHomefeedSettings } = tenant.rootValue
  const ben = tenant.data.members[1]!
  const first = { ...ben.clientSettings, id: 700 }
  Object.assign(ben, { clientSettings: null })
  tenant.rootValue.setUserClientHomefeedSettings = (...request) => {
    ben.clientSettings ??= first
    return setUserClientHomefeedSettings(...request)
  }
  const { unmount } = await openTab('Notification settings', { tenant })
  const opensHome = await findSwitch('Open home with this list')
  expect(opensHome.checked).toBe(false)
  const answer = tenant.hold('SetUserClientHomefeedSettings')
  press(opensHome)
  await waitFor(() => expect(opensHome.checked).toBe(true))
  answer()
  await waitFor(() => expect(ben.clientSettings?.homefeedList).toBe('notificationList'))
  await act(() => new Promise((done) => setTimeout(done, 50)))
  expect(opensHome.checked).toBe(true)

  unmount()
  await openTab('Notification settings', { tenant })
  expect((await findSwitch('Open home with this list')).checked).toBe(true)
})

test('a chat’s notices wait as long as the server has it, and a refusal is told', async () => {
  const { tenant, ben } = await openTab('Notification settings')
  const choose = async (name: string) => {
    fireEvent.mouseDown(await screen.findByRole('combobox'))
    press(await screen.findByRole('option', { name }))
  }
  tenant.reply('SetUserChatInactiveTimeMinutes', { error: 'Not now', times: 1 })
  await choose('Immediately')
  await screen.findByText('Not now')
  await screen.findByText("after I've been inactive for 5 minutes")
  await choose('Immediately')
  await waitFor(() => expect(ben.notificationSettings.chatInactiveTimeMinutes).toBe(0))
  await screen.findByText('Immediately')
})
