import { expect, test } from 'vitest'
import { findLikeIcon } from './useCustomLikeIconPlugin'

const ofAll = (faIcon: string) => ({ faIcon, visibility: 'all' })
const ofRoom = (roomId: string | undefined, faIcon?: string) => ({ faIcon, roomId, visibility: 'room' })

test.each([
  ['no plugin', [], 'faHeart'],
  ['one for all rooms', [ofAll('faStar')], 'faStar'],
  ['one for this room, without an icon', [ofRoom('4')], 'faHeart'],
  ['one for another room', [ofRoom('5', 'faStar')], 'faHeart'],
  ['one without a room', [ofRoom(undefined, 'faStar')], 'faHeart'],
  ['the room comes first', [ofAll('faStar'), ofRoom('4', 'faBell'), ofAll('faFire')], 'faBell'],
  ['another room leaves it to all', [ofAll('faStar'), ofRoom('5', 'faBell')], 'faStar'],
])('%s', (_, plugins, icon) => {
  expect(
    findLikeIcon(
      plugins.map((typeSpecificProps) => ({ typeSpecificProps })),
      4,
    ),
  ).toBe(icon)
})
