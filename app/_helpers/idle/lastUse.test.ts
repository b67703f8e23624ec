import { HEADER_COPY, setCookie } from 'kits/session-native/keyStore'
import { legacyGlobal } from 'kits/session-native/legacyGlobal'
import { expect, test, vi } from 'vitest'
import { isClientInUse, isTimeOver, keepUse } from './lastUse'

const minute = 60_000

/** Plays what happens in a browser's tabs, each of which has a store of its own, and tells what the last one finds. */
function play(story: string) {
  vi.useFakeTimers()
  const stores: Record<string, [string, string][]> = {}
  let sessions = 0
  const signIn = () => {
    sessions++
    for (const key of ['session_key', 'shared_key']) setCookie(key, `${key} ${sessions}`)
  }
  const deeds: Record<string, () => void> = {
    'signs in': signIn,
    // at a provider: the server hands the keys to the browser, not to the tab
    'signs on': () => {
      signIn()
      for (const key of ['session_key', 'shared_key']) sessionStorage.removeItem(key)
    },
    works: () => keepUse(Date.now()),
    'works with an older release': () => {
      keepUse(Date.now())
      localStorage.setItem('client-use', localStorage.getItem('client-use')!.split(' ').slice(0, 2).join(' '))
    },
    loads: () => sessionStorage.removeItem(HEADER_COPY),
  }
  for (const step of story.split(', ')) {
    const [subject = '', deed = ''] = step.split(/ (.*)/)
    if (Number(subject)) {
      vi.setSystemTime(Date.now() + Number(subject) * (deed === 'hours' ? 60 : 1) * minute)
      continue
    }
    sessionStorage.clear()
    for (const [key, value] of stores[subject] ?? []) sessionStorage.setItem(key, value)
    deeds[deed]!()
    stores[subject] = Object.entries({ ...sessionStorage })
  }
  return { isOver: isTimeOver(), isInUse: isClientInUse() }
}

const twoSessions = 'A signs on, A works, B signs on, B works'
const yesterday = 'A signs on, A works, 24 hours'

test.each([
  ['who comes in the morning', `${twoSessions}, 10 hours, A loads`],
  ['who comes to a tab that was left the day before', `${yesterday}, B signs in, B works, 24 hours, A loads`],
  ['who has opened a new tab first', `${twoSessions}, 10 hours, C loads, C works, A loads`],
  ['who comes after half an hour', `${yesterday}, B signs in, B works, 30 minutes, A loads`],
])('where the browser holds another session than the tab, nobody is taken for the member %s', (_, story) => {
  expect(play(story)).toEqual({ isOver: true, isInUse: false })
})

test.each([
  ['has signed in anew in another tab', `${yesterday}, B signs in, B works, 5 minutes, A loads`],
  ['has done so after somebody else had come', `${twoSessions}, 10 hours, C works, C signs in, C works, A loads`],
  ['follows a link after 29 minutes', `${yesterday}, B signs in, B works, 29 minutes, A loads`],
  ['has worked in another tab', `${twoSessions}, 25 minutes, B works, 25 minutes, B works, 25 minutes, A loads`],
  ['has worked with an older release', `${twoSessions}, B works with an older release, 5 minutes, A loads`],
])('keeps a member signed in who %s', (_, story) => {
  expect(play(story)).toEqual({ isOver: false, isInUse: true })
})

test.each([false, true])(
  'a session that nobody has used yet is a new one, be it in the tab alone (%s)',
  (isInTabAlone) => {
    if (isInTabAlone) legacyGlobal().appSettings = { prefer_session_storage: 1 }
    expect(play('A signs in, A works, 10 hours, A signs in').isOver).toBe(false)
  },
)

test('an old tab signs out, but leaves the session alone that its member has begun in another one', () => {
  expect(play('A signs in, A works, 10 hours, B signs in, B works, A loads')).toEqual({ isOver: true, isInUse: true })
})
