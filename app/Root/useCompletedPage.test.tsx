/*
 * Makes a change on a screen, loses the server's answer to it, and expects the screen to show the
 * new state all the same. An entry of the table names an operation, the presses that lead to it
 * and a check of the screen. The test at the end runs them with a new tenant, inside a component
 * that calls `useCompletedPage`. The order counts there: the loss is set up after the other
 * presses and right before the last one.
 */
import { fireEvent, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Route } from 'kits/router/Switch'
import type { ReactNode } from 'react'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant, type Tenant } from 'tenant/src/tenant'
import { cutLine } from 'tests/cutLine'
import { loseAnswer } from 'tests/loseAnswer'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { fetchPicker } from '~/_components/AutoComplete/AutoComplete'
import { DataGrid } from '~/_components/DataGrid/dataGridIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { AccountSettings } from '~/_components/Profile/AccountSettings/AccountSettings'
import { UserOrgCharts } from '~/_components/Profile/ProfileDetails/UserOrgCharts/UserOrgCharts'
import { SearchPostList } from '~/_views/ListViews/SearchPostList'
import EmailSuppressionList from '~/_views/MemberManagementView/EmailSuppressionList'
import ExternalSync from '~/_views/MemberManagementView/ExternalSync'
import MiniAppManagement from '~/_views/MiniAppManagement'
import NewsletterView from '~/_views/NewsletterView'
import { freshRecordLink } from '~/graphql/client/freshRecordLink'
import { useMemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { routes } from '~/navigation/routes'
import { TermsAndConditions } from '~/plugins/TermsAndConditions/termsAndConditionsIndex'
import { useCompletedPage } from './useCompletedPage'
// so that no test waits for its code
import '~/_components/Modals/modalBodies/GroupMembersModalBody'
import '~/_components/Modals/modalBodies/GroupRoomsModalBody'

beforeAll(fetchPicker)
beforeAll(DataGrid.fetchCode)

const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))
const turn = async (name: string) => userEvent.click(await screen.findByRole('switch', { name }))
/**
 * Sets the whole name in one change instead of key by key, then waits up to two seconds for the
 * option, longer than the library's usual one.
 */
async function pick(name: string) {
  const field = await screen.findByRole('combobox')
  fireEvent.focus(field)
  fireEvent.change(field, { target: { value: name } })
  fireEvent.click(await screen.findByRole('option', { name }, { timeout: 2000 }))
}

/**
 * The hook takes the Apollo client from the context, so it has to run in a component below the
 * providers, not in the test itself.
 */
function CompletedPage({ children }: { children: ReactNode }) {
  useCompletedPage()
  return children
}

/** That of Ben, as his profile shows it. */
function Account() {
  const { data: user } = useMemberProfile(2, { fetchPolicy: 'cache-and-network' })
  return user && <AccountSettings user={user} />
}
/**
 * `openModal` comes from a hook, so a dialog needs a component with a button that opens it. The
 * group is the one that `inGroup` fills.
 */
function GroupLinks({ type }: { type: ModalTypes }) {
  const { openModal } = useModal()
  return (
    <button type="button" onClick={() => openModal(type, { title: 'Group' }, { groupId: 5 })}>
      open
    </button>
  )
}

interface Press {
  operation: string
  start?: string
  screen: ReactNode
  /**
   * Runs before the first render, so that the screen loads the data already changed.
   */
  prepare?: (tenant: Tenant) => unknown
  /** The last of them is sent. */
  presses: (() => Promise<unknown>)[]
  /** What the screen shows once it is true. */
  isTrue: () => unknown
}

/**
 * The member who is signed in for these screens, and who owns the saved search below.
 */
const support = 152

/** Also behind a dialog. */
const switchOf = (name: string) => screen.getByRole<HTMLInputElement>('switch', { name, hidden: true })
/**
 * Leaves members 1 and 2 in group 5 and takes the others out of their groups; likewise with the
 * rooms. The counts that the checks look for rest on this.
 */
const inGroup = ({ data }: Tenant) => {
  for (const member of data.members) member.groupIds = member.id < 3 ? [5] : []
  for (const room of data.rooms) Object.assign(room, { groupIds: room.id < 3 ? [5] : [], ownerGroupIds: [] })
}

const changes: Press[] = [
  {
    operation: 'SetUserAdminLevel',
    screen: <Account />,
    presses: [
      async () => userEvent.click(await screen.findByRole('combobox', { name: 'Account role' })),
      async () => userEvent.click(await screen.findByRole('option', { name: 'App Admin' })),
    ],
    isTrue: () => screen.getByRole('combobox', { name: 'Account role', hidden: true }).textContent === 'App Admin',
  },
  {
    operation: 'DisableUser',
    screen: <Account />,
    presses: [() => press('Disable member'), () => press('Confirm')],
    // The button goes once the member is disabled. It is there before, as the first press has
    // needed it.
    isTrue: () => screen.queryByText('Disable member') === null,
  },
  {
    operation: 'SetUserAsExternal',
    screen: <Account />,
    presses: [() => turn('External member'), () => press('Confirm')],
    isTrue: () => switchOf('External member').checked,
  },
  {
    operation: 'SetExternalSyncInactive',
    screen: <ExternalSync />,
    // The press is to switch it off, so it has to be on at the start.
    prepare({ data }) {
      data.settings.externalSync.syncSettings[1]!.active = true
    },
    presses: [() => turn('Active: Shipyard')],
    isTrue: () => !switchOf('Active: Shipyard').checked,
  },
  {
    operation: 'DisableNewsletter',
    screen: <NewsletterView />,
    presses: [() => turn('Active: The week on board')],
    isTrue: () => !switchOf('Active: The week on board').checked,
  },
  {
    operation: 'RemoveUserFromGroup',
    screen: <GroupLinks type={ModalTypes.groupMembers} />,
    prepare: inGroup,
    presses: [() => press('open'), () => press('Remove Ben Okafor'), () => press('Confirm')],
    // Two members less Ben leave one.
    isTrue: () => screen.queryByText('1 member'),
  },
  {
    operation: 'AddUserToGroup',
    screen: <GroupLinks type={ModalTypes.groupMembers} />,
    prepare: inGroup,
    presses: [
      () => press('open'),
      () => press('Add members'),
      () => pick('Chiara Rossi'),
      () => press('Add to the group'),
    ],
    // Members 1 and 2, and Chiara as the third.
    isTrue: () => screen.queryByText('3 members'),
  },
  {
    operation: 'RemoveRoomFromGroup',
    screen: <GroupLinks type={ModalTypes.groupRooms} />,
    prepare: inGroup,
    presses: [() => press('open'), () => press('Remove Harbour news'), () => press('Confirm')],
    isTrue: () => screen.queryByText('1 room'),
  },
  {
    operation: 'RemoveUserFromManagerInOrgCharts',
    screen: <UserOrgCharts userId={2} />,
    // Chiara, member 3, is the only one left with a manager, and that is member 2, whose chart is
    // shown.
    prepare({ data }) {
      for (const member of data.members) member.managerIds = member.id === 3 ? [2] : []
    },
    presses: [() => press('Edit the organisation'), () => press('Remove Chiara Rossi')],
    isTrue: () => screen.queryByText('Chiara Rossi') === null,
  },
  {
    operation: 'DeleteSuppressionEmailList',
    screen: <EmailSuppressionList />,
    // With two addresses, the list still has a row and a count after one is gone: "1–1 of 1".
    prepare({ data }) {
      data.suppressedEmails = ['a@a.example', 'b@b.example'].map((email, at) => ({ emailId: at + 1, email }))
    },
    presses: [() => press('Reactivate: a@a.example')],
    isTrue: () => screen.queryByText('1–1 of 1'),
  },
  {
    operation: 'AcceptTermsAndConditions',
    screen: <TermsAndConditions />,
    prepare({ data }) {
      data.plugins.push(createPlugin(99, 'TermsAndConditions', { html: 'Bring a raincoat' }))
      for (const { clientSettings } of data.members) clientSettings.termsAndConditionsAccepted = false
    },
    presses: [() => screen.findByText('Bring a raincoat'), () => press('Accept')],
    // That the text is missing proves something only after it has been seen, which the first press
    // waits for.
    isTrue: () => screen.queryByText('Bring a raincoat') === null,
  },
  {
    operation: 'UnsubscribeFromSearch',
    start: '/search?q=ferry',
    screen: (
      <Route path={routes.search}>
        <SearchPostList />
      </Route>
    ),
    prepare({ data }) {
      const search = { ...data.savedSearches[0]!, id: 99, userId: support, searchValue: 'q=ferry&', subscribed: true }
      data.savedSearches.push(search)
    },
    presses: [async () => userEvent.click((await screen.findAllByRole('button', { name: 'Subscribed' }))[0]!)],
    // A name given as a string has to match in full, so the button "Subscribed" doesn't count
    // here.
    isTrue: () => screen.queryAllByRole('button', { name: 'Subscribe' }).length,
  },
  {
    operation: 'StopMiniAppTask',
    screen: <MiniAppManagement />,
    prepare({ data }) {
      data.miniAppAccounts.length = 1
    },
    presses: [
      async () => userEvent.click(await screen.findByRole('combobox')),
      async () => userEvent.click((await screen.findAllByRole('option')).at(-1)!),
      async () => userEvent.click((await screen.findAllByRole('button', { name: /^Show details/ }))[0]!),
      () => press('Deploy'),
      () => press('Stop containers'),
    ],
    // Looks within the dialog only, as the same word elsewhere on the page would prove nothing.
    isTrue: () => screen.queryByText('Stopped', { selector: '[role=dialog] *' }),
  },
]

// Each change runs twice: once with just the answer lost, once with the line down as well.
test.each(changes.flatMap((change) => [false, true].map((isDown) => ({ ...change, isDown }))))(
  '$operation: the screen is true after a lost answer, with the line down after it: $isDown',
  async ({ operation, start, screen: elements, prepare, presses, isTrue, isDown }) => {
    // `prepare` changes the tenant's data in place, so no two runs may share one.
    const tenant = createTenant()
    prepare?.(tenant)
    const { sent } = renderWithTenant(<CompletedPage>{elements}</CompletedPage>, {
      tenant,
      start,
      userId: support,
      links: [freshRecordLink],
    })
    for (const step of presses.slice(0, -1)) await step()
    // The check has to fail first, or its success at the end would say nothing about the change.
    // Where it throws because the screen is still loading, the poll tries again.
    await expect.poll(isTrue).toBeFalsy()
    // Only now, so that the questions and presses before it get their answers.
    const connect = isDown ? cutLine(tenant, operation) : loseAnswer(tenant, operation)
    await presses.at(-1)!()
    // a failure that is told within a sheet or a row may have gone with it
    await expect.poll(() => screen.queryByText(/can’t be reached/) ?? isTrue()).toBeTruthy()
    connect?.()
    // Nothing is pressed any more: the screen has to come to the new state by itself, and gets
    // longer for it than a poll usually has.
    await expect.poll(isTrue, { timeout: 5000 }).toBeTruthy()
    // The screen must have become true by reading, not by sending the change a second time.
    expect(sent.filter((each) => operation in each)).toHaveLength(1)
  },
)
