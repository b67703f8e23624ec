/*
 * Checks how one person's changes to a list are carried over to what somebody else has stored
 * meanwhile. Lists are written as short texts and turned into rows by the same functions that read
 * stored settings, so the expected rows get their ids in the same way and these are compared too.
 * Mappings are matched by their profile field, rules by their whole content, which is why the two
 * tables expect different results.
 */
import { expect, test } from 'vitest'
import { takeOverChanges } from '~/_components/RecordForm/takeOverChanges'
import { exclusionRules, mappingRules, toExclusionValues, toMappingValues } from './syncValues'

/**
 * Splitting '' gives one empty word; without the filter an empty list would have one blank row.
 */
const split = (text: string) => text.split(' ').filter(Boolean)
/** `phone=mobile!` as a mapping, which is required. */
const mappings = (text: string) =>
  toMappingValues({
    userAttributes: split(text).map((row) => {
      const [profileFormKey = '', syncKey = ''] = row.replace('!', '').split('=')
      // Looks at the untouched `row`, since the mark was removed just for the split:
      // `phone=mobile!` gives 'phone', 'mobile' and true.
      return { __typename: 'SyncUserAttribute', profileFormKey, syncKey, required: row.endsWith('!'), custom: false }
    }),
  })
const rules = (text: string) =>
  toExclusionValues({
    userExclusionOptions: split(text).map((rule) => ({
      __typename: 'SyncUserExclusionOption',
      type: 'User Name',
      matchType: 'Exact Match',
      rule,
    })),
  })

// The columns are the own version, the one it started from, the one stored now and the result.
// When both change one row, they are merged by property: one sets `mobile`, the other the mark,
// and `phone=mobile!` has both. A removal wins over a change, whichever side it comes from.
test.each([
  ['each adds one', 'job=title port=l', 'job=title', 'job=title phone=tel', 'job=title phone=tel port=l'],
  ['both add the same field', 'phone=tel', '', 'phone=mobile!', 'phone=tel'],
  [
    'both change one row',
    'phone=mobile job=title',
    'phone=tel job=title',
    'phone=tel! job=title',
    'phone=mobile! job=title',
  ],
  ['one removes what the other changes', 'phone=mobile job=title', 'phone=tel job=title', 'job=title', 'job=title'],
  ['and the other way round', 'job=title', 'phone=tel job=title', 'phone=mobile job=title', 'job=title'],
  [
    'a row gets another field, whose own one is removed',
    'phone=title',
    'phone=tel job=title',
    'phone=tel job=title!',
    'phone=title',
  ],
  ['both remove one of two rows for one field', 'phone=tel', 'phone=mobile phone=tel', 'phone=tel', 'phone=tel'],
  ['an answer got lost', 'mobile=tel phone=line', 'phone=tel', 'mobile=tel phone=line', 'mobile=tel phone=line'],
])('mappings that two people write: %s', (_, written, before, now, expected) => {
  const { values } = takeOverChanges(mappings(written), mappings(before), mappings(now), mappingRules)
  expect(values).toEqual(mappings(expected))
})

// A changed rule counts as one removed and another added. From 'bot', one makes 'bots' and the
// other 'robot', and both stay, the own one at the end. So a change also outlives the removal of
// the old rule, unlike with mappings. Equal rules are counted: if both sides remove one of two,
// one is left.
test.each([
  ['each adds one', 'bot test', 'bot', 'bot demo', 'bot demo test'],
  ['both change the same one', 'bots demo', 'bot demo', 'robot demo', 'robot demo bots'],
  ['one removes what the other changes', 'bots demo', 'bot demo', 'demo', 'demo bots'],
  ['both remove one of two equal ones', 'bot', 'bot bot', 'bot', 'bot'],
  ['an answer got lost', 'bots bot', 'bot bot', 'bots bot', 'bots bot'],
])('rules that two people write: %s', (_, written, before, now, expected) => {
  const { values } = takeOverChanges(rules(written), rules(before), rules(now), exclusionRules)
  expect(values).toEqual(rules(expected))
})
