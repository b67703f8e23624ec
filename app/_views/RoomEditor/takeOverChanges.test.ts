/*
 * Pins down how edits to a room are merged with what the server holds by now, and what counts as
 * unsaved. Both tables start from one stored room and give just the fields that deviate from it,
 * so a row reads as a difference. The merge gets three states: the edited one, the one that
 * editing began with, and the present one.
 */
import { expect, test } from 'vitest'
import { emptyRoomForm, type RoomFormState } from '~/_components/Room/Form/RoomFormState'
import { getSearchFormEntity } from '~/_components/Room/RoomHelper/getSearchFormEntity'
import { isChanged, takeOverChanges } from './takeOverChanges'

const form = getSearchFormEntity({ id: 3, type: 'task' })
/**
 * A numeric id marks a folder that the server knows; the string 'new' makes it one that was added
 * here.
 */
const folder = (id: number | string, name?: string) => ({ id, name, form })
const drawn = (name: string) => ({ name, type: 'solid' })
const file = new File([''], 'pier.png')

const stored: RoomFormState = {
  ...emptyRoomForm,
  name: 'Pier',
  icon: '/old.png',
  svgIcon: drawn('faAnchor'),
  options: { wiki: true, autoArchive: { isActive: true, daysAfter: 9 } },
  folders: [folder(1, 'News'), folder(2, 'Plans')],
}

// The columns are the case, the edits here, the changes there and the outcome. In the folder row,
// folder 2 was renamed here but deleted there, and stays deleted; folder 1 was renamed on both
// sides, and 'Notices' from here wins; the new one goes in front.
test.each<[string, Partial<RoomFormState>, Partial<RoomFormState>, Partial<RoomFormState>]>([
  [
    'values that nobody here touched',
    {},
    { name: 'Quay', visibility: 'public' },
    { name: 'Quay', visibility: 'public' },
  ],
  ['a value that both changed', { name: 'Mole' }, { name: 'Quay' }, { name: 'Mole' }],
  [
    'each option by itself, without filling gaps',
    { options: { ...stored.options, wiki: false } },
    { options: { wiki: true, autoArchive: { isActive: true, daysAfter: 30 }, sortAlpha: 'titleAlphaAsc' } },
    { options: { wiki: false, autoArchive: { isActive: true, daysAfter: 30 }, sortAlpha: 'titleAlphaAsc' } },
  ],
  [
    'folders: new ones here, a renamed, a deleted and an added one there',
    { folders: [folder('new'), folder(1, 'Notices'), folder(2, 'Old plans')] },
    { folders: [folder(3, 'Shifts'), folder(1, 'News of the day')] },
    { folders: [folder('new'), folder(3, 'Shifts'), folder(1, 'Notices')] },
  ],
  [
    'a picked picture',
    { icon: 'data:', iconFile: file, svgIcon: null, banner: 'data:', bannerFile: file },
    { icon: '/new.png', svgIcon: drawn('faShip'), banner: '/new.png' },
    { icon: 'data:', iconFile: file, svgIcon: null, banner: 'data:', bannerFile: file },
  ],
  ['an icon that was drawn anew there', {}, { svgIcon: drawn('faShip') }, { svgIcon: drawn('faShip') }],
])('a room that changes while it is edited: %s', (_, written, now, expected) => {
  // The outcome is laid over the server's changes, so a row has to name whatever must differ from
  // them.
  expect(takeOverChanges({ ...stored, ...written }, stored, { ...stored, ...now })).toEqual({
    ...stored,
    ...now,
    ...expected,
  })
})

// Folders are compared by content, so fresh copies are no change; a banner counts by its file, not
// by its address.
test.each<[string, Partial<RoomFormState>, boolean]>([
  ['nothing', {}, false],
  ['the same values, made anew', { folders: stored.folders.map((each) => ({ ...each })) }, false],
  ['another address of a picture', { banner: '/new.png' }, false],
  ['a picked picture', { banner: 'data:', bannerFile: file }, true],
  ['an option', { options: { ...stored.options, requestRoom: true } }, true],
])('what counts as unsaved: %s', (_, written, expected) => {
  expect(isChanged({ ...stored, ...written }, stored)).toBe(expected)
})
