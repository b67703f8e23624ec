/*
 * Calls `checkAccount` for one caller and one member three times, without a restriction, with
 * 'team' and with 'app', and compares those that pass with the row's list. Each row builds its own
 * sample data, so no row can affect another.
 */
import { expect, test } from 'vitest'
import { createData } from './data/data'
import { checkAccount } from './resolvers/accountRights'

const [ada, ben, chiara, dmitri, eva] = [1, 2, 3, 4, 5]

test.each<[string, number, number, ('team' | 'app' | undefined)[]]>([
  ['oneself', ben, ben, [undefined]],
  ['another member', ben, eva, []],
  ['a team administrator', dmitri, ben, [undefined, 'team']],
  ['a team administrator on an own account', dmitri, dmitri, [undefined, 'team']],
  ['a team administrator on a higher level', dmitri, chiara, []],
  ['an application administrator', chiara, dmitri, [undefined, 'team', 'app']],
  ['an application administrator on a higher level', chiara, ada, []],
  ['a super administrator', ada, chiara, [undefined, 'team', 'app']],
  ['a super administrator on the support account', ada, 152, []],
])('%s', (_, caller, member, allowed) => {
  const data = createData('http://localhost')
  const isAllowed = (only?: 'team' | 'app') => {
    try {
      // Ids start at 1, so member 2 is at index 1; returning somebody else counts as a refusal, as
      // a throw does.
      return checkAccount(data, caller, member, only) === data.members[member - 1]
    } catch {
      return false
    }
  }
  expect([undefined, 'team' as const, 'app' as const].filter(isAllowed)).toEqual(allowed)
})
