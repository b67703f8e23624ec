import { expect, test } from 'vitest'
import { type AppLinkEntry, findAppLinks } from './appLinkEntries'

const link = (id: string): AppLinkEntry => ({ t: 'link', id })
const menu = Object.fromEntries(['a', 'b', 'c', 'l12'].map((id) => [id, { id, __typename: 'Link' as const }]))

test('a room’s app is the link to it, and shows once', () => {
  const apps: AppLinkEntry[] = [{ t: 'room', id: 12, locked: true }, link('l12'), link('12'), link('a')]
  expect(findAppLinks(apps, menu).map(({ link, entry }) => [link.id, entry.locked])).toEqual([
    ['l12', true],
    ['a', undefined],
  ])
})
