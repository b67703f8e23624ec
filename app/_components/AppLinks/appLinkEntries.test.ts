import { expect, test } from 'vitest'
import { placeAmongUnseen } from '~/_components/Sorting/placeAmongUnseen'
import { type AppLinkEntry, findAppLinks, linkIdOf } from './appLinkEntries'

const link = (id: string): AppLinkEntry => ({ t: 'link', id })
const ids = (entries: AppLinkEntry[]) => entries.map(linkIdOf).join(' ')
const menu = Object.fromEntries(['a', 'b', 'c', 'l12'].map((id) => [id, { id, __typename: 'Link' as const }]))

test.each([
  ['two that change places', 'a x b', 'b a', 'b x a'],
  ['one more at the end', 'x a y', 'a b', 'x a y b'],
  ['one that is taken out before it', 'a x b', 'b', 'x b'],
  ['all that are taken out', 'a x b y', '', 'x y'],
  ['one that stood there twice', 'a x a b', 'b a', 'b x a'],
])('an app that only others see stays in its place beside %s', (_, before, arranged, expected) => {
  const read = (text: string) => (text ? text.split(' ').map(link) : [])
  expect(ids(placeAmongUnseen(read(arranged), read(before), { idOf: linkIdOf, isSeen: (id) => id in menu }))).toBe(
    expected,
  )
})

test('a room’s app is the link to it, and shows once', () => {
  const apps: AppLinkEntry[] = [{ t: 'room', id: 12, locked: true }, link('l12'), link('12'), link('a')]
  expect(findAppLinks(apps, menu).map(({ link, entry }) => [link.id, entry.locked])).toEqual([
    ['l12', true],
    ['a', undefined],
  ])
})
