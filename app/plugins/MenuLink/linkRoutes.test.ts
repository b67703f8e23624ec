import { expect, test } from 'vitest'
import { isReserved, isTaken, makeRoute } from './linkRoutes'

test.each([
  ['/home', true],
  ['/', true],
  ['/rooms/12', true],
  ['/rooms/12/', false],
  ['/search/', false],
  ['/homes', false],
  ['/login/0/plugins/5/', true],
  ['/login/0/plugins/5', false],
])('the client has %s for itself: %s', (route, expected) => {
  expect(isReserved(route)).toBe(expected)
})

test.each([
  ['portal', '/portal', true],
  ['/Portal/', 'portal', true],
  ['/portal', '/portal2', false],
])('%s leads where %s does: %s', (route, other, expected) => {
  expect(isTaken(route, [other])).toBe(expected)
})

test.each([
  ['Team Portal 2!', [], '/created/team_portal_2'],
  ['Team', ['created/team', '/created/team_2'], '/created/team_3'],
  ['Θάλασσα', [], '/created/'],
  ['Θάλασσα', ['/created/'], '/created/2'],
  ['Λιμάνι', ['/created/', '/created/2'], '/created/3'],
])('a link called "%s" beside %j gets the route %s', (label, others, route) => {
  expect(makeRoute(label, others)).toBe(route)
})
