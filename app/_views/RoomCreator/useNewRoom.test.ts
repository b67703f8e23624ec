/*
 * Checks how a new room's state comes about from templates, from the member's own record and from
 * a copied room. Each test calls start, which renders the hook against a tenant of its own and
 * returns helpers that read the latest render, so values must be read anew after every change.
 */
import { act } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import type { RoomFormState } from '~/_components/Room/Form/RoomFormState'
import { GET_USER } from '~/graphql/gql/src/users/query/getUser'
import type { RoomDetails } from '~/graphql/hooks/rooms/query/useRoom'
import { useRoomTemplates } from '~/graphql/hooks/rooms/query/useRoomTemplates'
import { useNewRoom } from './useNewRoom'

/**
 * With roomData the hook makes a copy, without it an empty room. The save is a stub, as no test
 * here saves.
 */
async function start(roomData?: Partial<RoomDetails>) {
  const tenant = createTenant()
  const hook = renderHookWithTenant(
    () => ({ ...useNewRoom({ roomData, save: async () => true }), templates: useRoomTemplates().data }),
    {
      tenant,
      appSettings: { app_icon_url: '/app.png' },
    },
  )
  // Until templates and forms are there, the polled value is undefined or 0, which has no length
  // of 1, so polling goes on. The single owner shows that the member's record has arrived too.
  await expect
    .poll(() => hook.latest().templates && hook.latest().formOptions.length && hook.latest().state.owners)
    .toHaveLength(1)
  const choose = (name: string) => {
    const { chooseTemplate, templates } = hook.latest()
    act(() => chooseTemplate(templates!.find((template) => template.name === name)!))
  }
  // In the order post list, dashboard, mobile view, as the expectations below list them.
  const views = () => {
    const { defaultPostListOption, defaultDashboardOption, defaultMobileViewOption } = hook.latest().state
    return [defaultPostListOption, defaultDashboardOption, defaultMobileViewOption]
  }
  const change = (...action: Parameters<ReturnType<typeof useNewRoom>['dispatch']>) =>
    act(() => hook.latest().dispatch(...action))
  return { ...hook, tenant, choose, views, change, state: () => hook.latest().state }
}
const ids = ({ folders }: RoomFormState) => folders.map(({ id }) => id)

test('a template brings its folders and options, and a new mix of forms its views', async () => {
  const { choose, views, change, state, latest } = await start()
  expect([state().icon, views()]).toEqual(['/app.png', ['room', 'details', 'postList']])

  // Set beforehand to show that a template replaces options: wiki is false again after the choice.
  change({ type: 'setRoomOption', name: 'wiki', value: true })
  choose('Event Scheduling')
  expect(state()).toMatchObject({
    options: { wiki: false, preventOverlappingEvents: true },
    folders: [{ name: 'Dates', form: { id: expect.stringMatching(/^form-\d+$/), type: 'event' } }],
  })
  expect(views()).toEqual(['upcomingEvents', 'events', 'postList'])

  // Chosen by hand, then a second folder with the same form is added. The mix of forms stays the
  // same, so the choice has to survive.
  change({ type: 'setDefaultDashboardOption', value: 'analytics' })
  act(() => void latest().addFolder())
  expect(state().folders.map(({ name }) => name)).toEqual(['Dates', 'Dates'])
  // Two folders of one pattern must still differ in their ids, which serve as keys.
  expect(new Set(ids(state())).size).toBe(2)
  expect(views(), 'the same forms').toEqual(['upcomingEvents', 'analytics', 'postList'])

  choose('Document Library')
  expect(state().options).toMatchObject({ sortAlpha: 'titleAlphaAsc', preventOverlappingEvents: false })
  expect(JSON.stringify(state().options)).not.toContain('__typename')
  expect(views()).toEqual(['room', 'policy', 'postList'])
})

test('whoever makes the room owns it first; when their record comes anew, chosen owners stay', async () => {
  const { client, change, state, tenant } = await start()
  const [me] = state().owners
  const other = { ...me!, id: 'user-2' }
  change({ type: 'setOwners', owners: [other] })
  // Changed at the source, so that the refetch brings a new user object and the hook's effect runs
  // again.
  tenant.data.members[0]!.displayName = 'Renamed'
  await act(() => client.refetchQueries({ include: [GET_USER] }))
  // Proves that the new record has arrived; without this the next check could pass for want of any
  // change.
  expect(client.readQuery({ query: GET_USER })?.getMySettings?.displayName).toBe('Renamed')
  expect(state().owners).toEqual([other])
})

test('a copy keeps folders and options whatever template is chosen, and works without them', async () => {
  const form = { __typename: 'Form' as const, id: 5, type: 'task' }
  const room = {
    name: 'Pier',
    type: 'Discussion',
    typeSpecificProps: { roomSettings: { wiki: true }, selectedDashboard: 'analytics' },
    folders: [{ __typename: 'Folder', id: 7, name: 'Tasks', form }],
  } as unknown as Partial<RoomDetails>
  const { choose, views, state, latest } = await start(room)
  // Changes the selected template's name only; wiki and the Tasks folder come from the copied
  // room.
  choose('Announcements')
  expect(state()).toMatchObject({ name: 'Pier [Clone]', options: { wiki: true }, folders: [{ name: 'Tasks' }] })
  // The copied folder gets a new id in place of the original's 7.
  expect(ids(state())).not.toContain(7)
  // The views follow the task folder, not the template, and replace the copied dashboard
  // 'analytics'.
  expect([latest().selectedTemplate.name, views()]).toEqual(['Announcements', ['openTasksMine', 'tasks', 'postList']])

  // An empty object still counts as a copy. With no folder to take as a pattern, addFolder falls
  // back to the first form option.
  const bare = await start({})
  expect(bare.state()).toMatchObject({ name: '', folders: [], options: {} })
  act(() => void bare.latest().addFolder())
  expect(bare.state().folders).toMatchObject([{ form: bare.latest().formOptions[0] }])
})
