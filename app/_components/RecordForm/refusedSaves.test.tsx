/*
 * Draws the forms of the tables below against a simulated server, changes each one and presses its
 * save button. `write` does the common part: it draws the form, opens it, catches its form object
 * through a spy on `useRecordForm`, and makes the change. The first test then has the server
 * refuse the save in several ways before it lets one through; the second has the server store the
 * change but loses the answer. Both count the requests, since a change must be neither lost nor
 * sent twice. The `closeModal` mock is shared by the dialogs and cleared at the start of `write`.
 */
import { act, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { lowerFirst } from 'es-toolkit'
import { Route, Switch } from 'kits/router/Switch'
import type { ReactNode } from 'react'
import { createGroup } from 'tenant/src/data/groups'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant, type Tenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { FloatingActionIndicator, FloatingActionIndicatorContextProvider } from '~/_components/FloatingActionIndicator'
import AuthServerModalBody from '~/_components/Modals/modalBodies/AuthServerModalBody'
import { DataSetSettingsModalBody } from '~/_components/Modals/modalBodies/DataSetSettingsModalBody'
import { ExternalSyncModalBody } from '~/_components/Modals/modalBodies/ExternalSyncModalBody/ExternalSyncModalBody'
import CreateGroupModalBody from '~/_components/Modals/modalBodies/GroupCreateEditModals'
import type { MiniAppDialogProps } from '~/_components/Modals/modalBodies/MiniApps/MiniAppDialogProps'
import MiniappSetEndpointBody from '~/_components/Modals/modalBodies/MiniApps/MiniappSetEndpointBody'
import MiniappSetGroupsBody from '~/_components/Modals/modalBodies/MiniApps/MiniappSetGroupsBody'
import { UserSettings } from '~/_components/Profile/profileIndex'
import { RoomPostListContextProvider } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { ChapterMenu } from '~/_components/VideoPlayer/ChaptersMenu/ChapterMenu'
import { ChaptersMenuContextProvider } from '~/_components/VideoPlayer/ChaptersMenuContext'
import BadgesView from '~/_views/BadgesView'
import { FormBuilder } from '~/_views/FormBuilder'
import NewsletterView from '~/_views/NewsletterView'
import { RoomCreator } from '~/_views/RoomCreator/RoomCreator'
import { EditSettingsView } from '~/_views/RoomEditor/EditSettingsView'
import HelpDesk from '~/_views/RoomViews/DashbboardPages/Pages/HelpDesk'
import { useUpdateVideoChapters } from '~/graphql/hooks/attachments/mutation/useUpdateVideoChapters'
import { useVideoChapters } from '~/graphql/hooks/attachments/query/useVideoChapters'
import { useAllPlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import type { AuthSettingRecord, SyncSettingRecord } from '~/graphql/hooks/settings/query/useExternalSyncSettings'
import { routes } from '~/navigation/routes'
import { DefaultPluginSettings } from '~/plugins/PluginSettings'
import type { RecordForm } from './createRecordForm'
import * as recordForms from './useRecordForm'

/**
 * Ids of the members who are signed in; `write` takes the third unless a row names another.
 */
const [ADA, BEN, CHIARA, SUPPORT] = [1, 2, 3, 152]

/**
 * One row of the tables: how to reach a form, what to change in it, and which request has to go
 * out.
 */
interface SavedForm {
  /** Sends what was written. */
  operation: string
  /** As the form calls it. */
  name?: string
  /**
   * Called before anything is rendered, so records that it puts into the tenant's data are there
   * from the first request on.
   */
  draw: (tenant: Tenant) => ReactNode
  userId?: number
  start?: string
  /** What leads to the form. */
  buttons?: string[]
  /**
   * Pressed after the buttons, and looked up as a tab rather than a button.
   */
  tab?: string
  /** The changed values, or what is done in the fields. */
  change: object | (() => Promise<unknown>)
  /**
   * The full name of the button: a text given as `name` has to match as a whole, so 'Save' doesn't
   * find 'Save group'.
   */
  save: string
  /** Whether an answer without the record refuses it, as an error does. */
  needsRecord?: boolean
}

/**
 * Shared by the dialogs, so its calls must be cleared between the rows, or an earlier dialog that
 * was closed would count for a later one.
 */
const closeModal = vi.fn()
/**
 * For pages that take their room from the address: a row that uses this needs a `start` within a
 * room. The provider lies around both the page and the indicator, so that they share one context.
 */
const inRoom = (page: ReactNode) => (
  <FloatingActionIndicatorContextProvider>
    <Switch>
      <Route path={routes.room}>
        <RoomPostListContextProvider>{page}</RoomPostListContextProvider>
      </Route>
    </Switch>
    <FloatingActionIndicator />
  </FloatingActionIndicatorContextProvider>
)
/**
 * `onSuccess` is the same mock as `closeModal`: a dialog that reports success after a refusal is
 * noticed, too.
 */
const miniApp = ({ data }: Tenant) =>
  ({ app: data.miniApps[0], accountId: 1, closeModal, onSuccess: closeModal }) as unknown as MiniAppDialogProps
/**
 * Three rows draw this same dialog, which has several forms in it. The `name` of the row decides
 * which of them is changed.
 */
const syncDialog = ({ data }: Tenant) => {
  const [setting] = data.settings.externalSync.syncSettings
  return <ExternalSyncModalBody setting={setting as SyncSettingRecord} closeModal={closeModal} />
}
/**
 * Used to create a sign-in server as well as to change one; it has to differ from the second
 * stored one, or that row would have nothing to save.
 */
const server = { name: 'Pier', type: 'remote', settings: { remote_server: 'https://pier.example' } }

/**
 * Reads the plugin by the hook, so the settings get it as the client holds it and not as the test
 * made it. Until it has come, nothing is drawn.
 */
function FirstPlugin() {
  const [plugin] = useAllPlugins().data.redesignPlugins
  return plugin && <DefaultPluginSettings {...plugin} pluginId={plugin.id} />
}

/** All forms of records that are saved by GraphQL, but for collections, which have tests of their own. */
const forms: SavedForm[] = [
  {
    operation: 'UpdateUserProfile',
    name: 'profile 2',
    // The member who is signed in looks at the own profile.
    draw: () => <UserSettings userId={BEN} />,
    userId: BEN,
    buttons: ['Edit'],
    change: { firstName: 'Benno' },
    save: 'Save changes',
  },
  {
    operation: 'UpdatePersonalHomefeedApps',
    name: 'own home feed apps 1',
    // Replaces the plugins of the tenant before the page is drawn, so that the home feed is the
    // only one.
    draw({ data }) {
      data.plugins = [createPlugin(1, 'HomeFeedApps', [{ t: 'link', id: 'tasks', adminLocked: false }])]
      return <UserSettings userId={ADA} />
    },
    userId: ADA,
    start: '/members/1/profile#homefeed',
    change: { personalApps: [{ t: 'link', id: 'calendar', locked: false }] },
    save: 'Save',
  },
  {
    operation: 'EditRoom',
    name: 'room 1',
    draw: () => inRoom(<EditSettingsView />),
    start: '/rooms/1',
    change: { name: 'Pier' },
    save: 'Save',
  },
  {
    operation: 'CreateRoom',
    name: 'new room ',
    // Starts at step 4 with a name already given, so no earlier step has to be filled in. The
    // space at the end of the form's name counts: names are compared exactly.
    draw: () => <RoomCreator onClose={closeModal} roomData={{ name: 'Mole' }} currentStep={4} />,
    change: { name: 'Pier' },
    save: 'Save',
  },
  {
    operation: 'SetCustomHelpDeskDashboardFields',
    name: 'ticket counts 70',
    // The room in `start` and the number in the form's name belong together: 70 in both.
    draw: () => inRoom(<HelpDesk />),
    userId: 7,
    start: '/rooms/70?page=helpdesk',
    buttons: ['Choose what is counted'],
    change: { customHelpDeskDashboardFields: ['urgency'] },
    save: 'Save',
  },
  {
    operation: 'SetMiniAppEndpoint',
    name: 'path of mini app 101',
    draw: (tenant) => <MiniappSetEndpointBody {...miniApp(tenant)} />,
    change: { endpoint: 'pier' },
    save: 'Confirm',
  },
  {
    operation: 'SetMiniAppGroupPermissions',
    name: 'groups of mini app 101',
    // Emptying the list is a change only as long as this mini app has groups in the tenant's data.
    draw: (tenant) => <MiniappSetGroupsBody {...miniApp(tenant)} />,
    change: { groups: [] },
    save: 'Confirm',
  },
  {
    operation: 'CreateExternalSync',
    name: 'connection of sync 0',
    // Without a `setting` the dialog makes a new sync, whose form goes by the number 0.
    draw: () => <ExternalSyncModalBody closeModal={closeModal} />,
    userId: SUPPORT,
    change: { type: 'Okta', authServerId: 3 },
    save: 'Create new sync setting',
  },
  {
    operation: 'UpdateExternalSyncSettings',
    name: 'connection of sync 1',
    draw: syncDialog,
    userId: SUPPORT,
    change: { settings: { ad_host: 'pier' } },
    save: 'Save',
  },
  {
    operation: 'UpdateExternalSyncUserAttributes',
    name: 'mappings of sync 1',
    draw: syncDialog,
    change: { rows: [] },
    save: 'Save',
  },
  {
    operation: 'UpdateExternalSyncUserExclusionOptions',
    name: 'exclusions of sync 1',
    draw: syncDialog,
    tab: 'User filters',
    change: { rows: [] },
    save: 'Save',
  },
  {
    operation: 'CreateAuthServer',
    name: 'sign-in server 0',
    draw: () => <AuthServerModalBody closeModal={closeModal} />,
    userId: SUPPORT,
    change: server,
    save: 'Create new Auth Server',
  },
  {
    operation: 'UpdateAuthServerSettings',
    name: 'sign-in server 2',
    // Index 1 is the second setting, the one that the form's name calls 2.
    draw: ({ data }) => (
      <AuthServerModalBody
        setting={data.settings.externalSync.authSettings[1] as AuthSettingRecord}
        closeModal={closeModal}
      />
    ),
    userId: SUPPORT,
    change: server,
    save: 'Save',
  },
  {
    operation: 'CreateGroup',
    name: 'group 0',
    draw: () => <CreateGroupModalBody closeModal={closeModal} />,
    change: { name: 'Night watch' },
    save: 'Save group',
  },
  {
    operation: 'RenameGroup',
    name: 'group 2',
    // Same dialog as for a new group; the id that is handed in makes it rename group 2 instead.
    draw: () => <CreateGroupModalBody group={{ id: 2 }} closeModal={closeModal} />,
    change: { name: 'Night watch' },
    save: 'Save group',
  },
  {
    operation: 'UpdateGroup',
    name: 'group 99',
    // Adds a group that is made up by attributes, as its save goes out by another operation than a
    // mere renaming. It is stored with a list as `value`, whereas the change writes a plain text.
    draw({ data }) {
      const userAttributes = [{ name: 'job_title', value: ['Cook'] }]
      data.groups.push(createGroup(99, 'Pier', 'userAttributes', { userAttributes }))
      return <CreateGroupModalBody group={{ id: 99 }} closeModal={closeModal} />
    },
    change: { userAttributes: [{ id: 'new', name: 'job_title', value: 'Pilot' }] },
    save: 'Save group',
  },
  {
    operation: 'CreateNewsletter',
    name: 'newsletter 0',
    draw: () => <NewsletterView />,
    buttons: ['Add new newsletter'],
    change: { subjectText: 'Tides' },
    save: 'Create newsletter',
  },
  {
    operation: 'UpdateNewsletter',
    name: 'newsletter 1',
    // The button is found by the newsletter's schedule, so this row depends on the day and time in
    // the tenant's data.
    draw: () => <NewsletterView />,
    buttons: ['Weekly on Monday at 09:30 AM'],
    change: { subjectText: 'Tides' },
    save: 'Save newsletter',
  },
  {
    operation: 'UpdateDataSet',
    name: 'data set 1',
    draw: () => <DataSetSettingsModalBody dataSetId={1} closeModal={closeModal} />,
    change: { name: 'Piers' },
    save: 'Save data set info',
  },
  {
    operation: 'CreatePlugin',
    name: 'plugin CalendarDefaultView',
    draw: () => <DefaultPluginSettings mode="create" type="CalendarDefaultView" options={{}} />,
    change: { label: 'Tides' },
    save: 'Create plugin',
  },
  {
    operation: 'UpdatePlugin',
    name: 'plugin 1',
    // With this as the sole plugin, the first one that `FirstPlugin` finds is sure to be number 1.
    draw({ data }) {
      data.plugins = [createPlugin(1, 'CalendarDefaultView', {}, 'Calendar')]
      return <FirstPlugin />
    },
    change: { label: 'Tides' },
    save: 'Save',
  },
  {
    operation: 'UpdateForm',
    name: 'form 1',
    // The builder is drawn under its own route, so `start` has to lead there. As in `inRoom`, the
    // provider encloses page and indicator.
    draw: () => (
      <FloatingActionIndicatorContextProvider>
        <Switch>
          <Route path={routes.editForm}>
            <FormBuilder />
          </Route>
        </Switch>
        <FloatingActionIndicator />
      </FloatingActionIndicatorContextProvider>
    ),
    start: '/forms/1',
    change: { name: 'Tides' },
    save: 'Save',
  },
  {
    operation: 'CreateBadge',
    name: 'badge 0',
    draw: () => <BadgesView />,
    buttons: ['New badge'],
    change: { name: 'Diver' },
    save: 'Save',
  },
  {
    operation: 'UpdateBadge',
    name: 'badge 3',
    // The button has the badge's stored name in it; the number 3 in the form's name must be that
    // of the same badge.
    draw: () => <BadgesView />,
    buttons: ['Edit: Night owl'],
    change: { name: 'Diver' },
    save: 'Save',
  },
  {
    operation: 'UpdateChapters',
    // This form has no name, so `write` looks for `undefined` and takes the latest form that was
    // opened without one. With `needsRecord` false, just the error is tried as a refusal: an
    // answer without the record is no failure here.
    draw: () => (
      <ChaptersMenuContextProvider onStart={() => {}}>
        <ChapterMenu
          attachmentId={20}
          useVideoChaptersHook={useVideoChapters}
          useUpdateVideoChaptersHook={useUpdateVideoChapters}
          userCanEdit
        />
      </ChaptersMenuContextProvider>
    ),
    userId: BEN,
    buttons: ['Chapters', 'Edit chapters'],
    change: { chapters: { new: { id: 'new', label: 'Pier', time: 7 } } },
    save: 'Save changes',
    needsRecord: false,
  },
]

/** What is chosen has other keys than what is stored of it: a form its description, an icon no name of its type. */
const withChoices: SavedForm[] = [
  {
    operation: 'UpdateNewsletter',
    name: 'newsletter 1',
    draw: () => <NewsletterView />,
    buttons: ['Weekly on Monday at 09:30 AM'],
    // Picked in the field instead of set by `form.change`, since the point is the keys that the
    // picker itself puts into the values.
    async change() {
      await userEvent.type(screen.getByRole('combobox', { name: /room posts/ }), 'Bridge')
      // The options come after a search, so the click has to wait for the right one.
      await userEvent.click(await screen.findByRole('option', { name: 'Bridge' }))
    },
    save: 'Save newsletter',
  },
  {
    operation: 'EditRoom',
    name: 'room 1',
    draw: () => inRoom(<EditSettingsView />),
    start: '/rooms/1',
    buttons: ['Add a folder'],
    // `{Tab}` is the key, not text: the focus leaves the field once the name is typed.
    change: () => userEvent.type(screen.getAllByPlaceholderText('Name the folder')[0]!, 'Tides{Tab}'),
    save: 'Save',
  },
]

/**
 * Brings a form to the point where it is changed but not saved, and returns what the tests need to
 * go on: the server, the form object, a way to press buttons, and a count of the requests sent.
 */
async function write({ operation, name, draw, userId = CHIARA, start, buttons = [], tab, change }: SavedForm) {
  closeModal.mockClear()
  // Has to be in place before the form is drawn. The hook still does its work; the spy just keeps
  // its options and what it returned.
  const opened = vi.spyOn(recordForms, 'useRecordForm')
  const tenant = createTenant()
  const { sent } = renderWithTenant(draw(tenant), { tenant, userId, start })
  // Waits for the element, as a button may appear only after the one before it was pressed.
  const press = async (name: string, role = 'button') => userEvent.click(await screen.findByRole(role, { name }))
  for (const button of buttons) await press(button)
  if (tab) await press(tab, 'tab')
  // A call and its result have the same index in the mock. The last call counts, as the hook runs
  // at each rendering; before the first one the index is -1, which gives `undefined` and lets the
  // poll below go on.
  const findForm = () =>
    opened.mock.results[opened.mock.calls.findLastIndex(([options]) => options.name === name)]?.value as
      | RecordForm<object>
      | undefined
  // The change must wait for the record, as the form isn't ready before it has one.
  await expect.poll(() => findForm()?.get().isReady).toBe(true)
  const form = findForm()!
  // Typing and clicking by user-event is wrapped in `act` by the testing library; a direct call of
  // the form isn't, so it is done here.
  if (typeof change === 'function') await change()
  else act(() => form.change(() => change))
  // Each request is an object with its operation as a key. Counted anew at each call, so it can be
  // polled.
  const countSent = () => sent.filter((each) => operation in each).length
  return { tenant, form, press, countSent }
}

test.each(forms)(
  'what $operation sends stays in its form, with the reason, until the server has stored it, once',
  async (written) => {
    const { operation, save, needsRecord = true } = written
    const { tenant, form, press, countSent } = await write(written)
    // Three refusals: no data at all, an error with a text of its own, and data whose field for
    // the operation is null. That field is the operation with a small first letter, `editRoom` for
    // `EditRoom`. Where no record is needed, the filter leaves the error alone.
    const answers = [
      { reply: { body: { data: null } }, reason: 'The server has refused this change' },
      { reply: { error: 'The sea is rough' }, reason: 'The sea is rough' },
      { reply: { body: { data: { [lowerFirst(operation)]: null } } }, reason: 'The server has refused this change' },
    ].filter(({ reply }) => needsRecord || 'error' in reply)
    // A refused save is sent once and not repeated by itself: after the first refusal the count is
    // 1, after the second 2.
    for (const [at, { reply, reason }] of answers.entries()) {
      // Holds for one request, so the save after the last refusal gets the server's usual answer.
      tenant.reply(operation, { ...reply, times: 1 })
      await press(save)
      // The first and third reasons read the same, but the second comes between them, so a text
      // left over from the save before can't pass for the new one.
      await screen.findByText(reason)
      expect([countSent(), form.isUnsaved()]).toEqual([at + 1, true])
      // A dialog that closed now would take what was typed with it.
      expect(closeModal).not.toHaveBeenCalled()
    }
    // The answer is held back until `arrive` is called, which gives time to look at the form while
    // it is saving.
    const arrive = tenant.hold(operation, { times: 1 })
    await press(save)
    await expect.poll(countSent).toBe(answers.length + 1)
    // Not each form has such a button; for those without one the list is empty and the check
    // passes. The text may lie deeper within the button, hence `closest`.
    const waysOut = screen.queryAllByText(/^(Cancel|Close|Revert changes)$/).map((text) => text.closest('button')!)
    // While a save is under way, none of these buttons may be pressed. The same elements are asked
    // again until they are disabled.
    await waitFor(() => expect(waysOut.filter(({ disabled }) => !disabled)).toEqual([]))
    arrive()
    await expect.poll(() => form.isUnsaved()).toBe(false)
    // Three refusals and one success make 4 requests; for the chapters it is 2.
    expect(countSent()).toBe(answers.length + 1)
  },
)

// Creations are left out: this is about records that exist and can be compared with what was sent.
// The rows with choices join in, since a picked entry has to be recognised in the stored one
// despite its other keys.
test.each([...forms.filter(({ operation }) => !operation.startsWith('Create')), ...withChoices])(
  'what $operation has stored is saved, also where its answer gets lost',
  async (written) => {
    const { tenant, form, press, countSent } = await write(written)
    // Kept before it is replaced, as the new function still needs it to do the work.
    const { execute } = tenant
    // The server carries out the request first, and then the answer is lost: the change is stored,
    // but the client sees a failed connection. Other operations get their answers, so the record
    // can still be read.
    tenant.execute = async (request, ...caller) => {
      const answer = await execute(request, ...caller)
      if (request.operationName === written.operation) throw new TypeError('Failed to fetch')
      return answer
    }
    await press(written.save)
    // Nothing is pressed a second time: the form has to find out by itself that its change has
    // arrived.
    await expect.poll(() => form.isUnsaved()).toBe(false)
    // One request and no failure left: the change was neither sent again nor reported as lost.
    expect([countSent(), form.get().failure]).toEqual([1, undefined])
  },
)
