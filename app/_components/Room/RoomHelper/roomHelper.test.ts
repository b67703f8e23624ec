/*
 * Checks how a stored room becomes the state of the room form, and how that state then changes.
 * The first tests send one sample room through `translateRoomInfoForState`, once to edit it and
 * once to copy it; the tables try the two option translators alone. The last test passes each
 * result of `changeRoomForm` into the next call, so its order of steps matters.
 */
import { expect, test } from 'vitest'
import { changeRoomForm } from '../Form/changeRoomForm'
import { emptyRoomForm, readOption } from '../Form/RoomFormState'
import { onAssignFolderIds } from './onAssignFolderIds'
import {
  translateDefaultDashboardOption,
  translateDefaultPostListOption,
  translateRoomInfoForState,
} from './translateRoomInfoForState'

/**
 * The double cast lets the sample carry just the fields that the translation reads.
 */
const room = {
  id: 7,
  name: 'Sales',
  isPrivate: true,
  iconUrl: 'icon.png',
  folders: [
    { id: 1, name: 'General', form: { id: 12, type: 'task' } },
    { id: 2, name: 'Tickets', form: { id: 13, type: 'help_desk' } },
  ],
  typeSpecificProps: { defaultValue: 'allOpenTickets', selectedDashboard: 'HelpDesk', roomDetails: '<p>Hi</p>' },
} as unknown as Parameters<typeof translateRoomInfoForState>[0]['room']

test('a stored room can be written, also one that says little about itself', () => {
  // `toMatchObject` ignores what isn't listed, such as the `typeSpecificProps` that each folder's
  // form also carries.
  expect(translateRoomInfoForState({ room })).toMatchObject({
    name: 'Sales',
    visibility: 'private',
    icon: 'icon.png',
    banner: '',
    description: '<p>Hi</p>',
    defaultPostListOption: 'allOpen',
    defaultDashboardOption: 'helpDesk',
    defaultMobileViewOption: 'postList',
    folders: [
      { id: 1, name: 'General', form: { id: 'form-12', label: 'task', type: 'task' } },
      { id: 2, name: 'Tickets', form: { id: 'form-13', label: 'help_desk', type: 'help_desk' } },
    ],
  })
  const bare = translateRoomInfoForState({ room: { id: 8, name: 'Bare', typeSpecificProps: null } })
  expect(bare).toMatchObject({ visibility: 'public', folders: [], defaultPostListOption: 'room' })
  // `options` stays empty, so these values come from `readOption` and not from the translated
  // room.
  expect(readOption(bare, 'autoArchive')).toEqual({ isActive: false, daysAfter: 60 })
  expect(bare.options).toEqual({}) // what is written there would be saved as the owners' choice
})

test('a copy has a name and folders of its own', () => {
  const { name, folders } = translateRoomInfoForState({ room, isCopy: true })
  expect(name).toBe('Sales [Clone]')
  expect(folders.map((folder) => folder.name)).toEqual(['General', 'Tickets'])
  expect(new Set(folders.map(({ id }) => id)).size).toBe(2)
  // Stored folders have numbers as ids, here 1 and 2; a copy gets random strings, so neither
  // points at a folder of the source room.
  for (const { id } of folders) expect(id).toBeTypeOf('string')
  // one more like the first keeps the form as it is
  expect(onAssignFolderIds([folders[0]!])).toEqual([{ ...folders[0], id: expect.any(String) }])
})

// A stored value needs only to contain a known part: `all_targeted` contains `targeted`. The
// number 3 is turned into text first, matches nothing and falls back to `room`.
test.each([
  ['allUpcomingEvents', 'upcomingEvents'],
  ['openTasksMine', 'openTasksMine'],
  ['all_targeted', 'targeted'],
  [3, 'room'],
  [null, 'room'],
])('the stored post list %s is the choice "%s"', (stored, choice) => {
  expect(translateDefaultPostListOption(stored)).toBe(choice)
})

// Any value with `event` in it becomes `events`; an unknown page such as `analytics` passes
// through unchanged.
test.each([
  ['event_vo', 'events'],
  ['helpdesk', 'helpDesk'],
  ['analytics', 'analytics'],
  [null, undefined],
])('the stored dashboard page %s is the choice "%s"', (stored, choice) => {
  expect(translateDefaultDashboardOption(stored)).toBe(choice)
})

test('nobody is both owner and member: the latest choice wins', () => {
  const [ann, group] = [{ id: 'user-1' }, { id: 'group-2' }] as typeof emptyRoomForm.owners
  const members = changeRoomForm(emptyRoomForm, { type: 'setMembers', members: [ann!, group!] })
  const owners = changeRoomForm(members, { type: 'setOwners', owners: [ann!] })
  expect(owners).toMatchObject({ owners: [ann], members: [group] })
  // Ann is the sole owner by now, so naming her as a member leaves no owners.
  expect(changeRoomForm(owners, { type: 'setMembers', members: [group!, ann!] }).owners).toEqual([])
})
