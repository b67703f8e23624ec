/*
 * Checks the functions that decide what pasted, typed or picked text becomes, and which rows an
 * open list has. They are called directly, without drawing a field. Results are compared as
 * `type:label`, which tells a member from a mere text of the same name.
 */
import type { ClipboardEvent } from 'react'
import { expect, test, vi } from 'vitest'
import { getSearchUserEntity, type SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import {
  generateUnknownOption,
  getChangedValue,
  getDynamicOptions,
  handleOnAutoCompletePaste,
  putNamedFirst,
} from './autoCompleteCallbacks'

const ann = getSearchUserEntity({ id: 1, displayName: 'Ann Lee', alias: 'ann' })
const bob = getSearchUserEntity({ id: 2, displayName: 'Bob Ray', alias: 'bob' })
const text = generateUnknownOption

/** What is chosen after a paste, and the warning that comes with it. */
function paste(pasted: string, paste: Partial<Parameters<typeof handleOnAutoCompletePaste>[0]>) {
  const [onStateChange, setError] = [vi.fn(), vi.fn()]
  const e = { preventDefault() {}, stopPropagation() {}, clipboardData: { getData: () => pasted } }
  const unchanged = { value: [], options: [] }
  // A case overrides the empty lists, but not the event or the two callbacks. The event has just
  // the parts that the handler uses, hence the cast.
  handleOnAutoCompletePaste({ ...unchanged, ...paste, e: e as unknown as ClipboardEvent, onStateChange, setError })
  // Without a call to `setError` the warning is undefined, which is what cases without one expect.
  return { chosen: onStateChange.mock.lastCall?.[0] as SearchEntity[], warning: setError.mock.lastCall?.[0]?.id }
}

const labels = (list: SearchEntity[] = []) => list.map(({ type, label }) => `${type}:${label}`)

test.each([
  ['Ann Lee, Bob Ray', [], ['user:Ann Lee', 'user:Bob Ray']],
  ['ANN\r\n2,\n , Zed,Zed', [], ['user:Ann Lee', 'user:Bob Ray', 'unknown:Zed']],
  ['Ann Lee,ann,@bob', [ann], ['user:Ann Lee', 'unknown:@bob']],
])('pasting %j chooses what it names', (pasted, value, expected) => {
  expect(labels(paste(pasted, { value, options: [ann, bob] }).chosen)).toEqual(expected)
})

// The room is the larger of 100 and what is held. 95 and 10 make 105, so five are cut; with 130
// held the room is 130, and one more is turned away.
test.each([
  [95, 10, 100, 'too_many_pasted'],
  [90, 10, 100, undefined],
  [130, 1, 130, 'too_many_pasted'],
  [130, 0, 130, undefined],
])('%i that are chosen stay, whatever is pasted: with %i more they are %i', (held, added, count, warning) => {
  const all = Array.from({ length: held + added }, (_, at) => text(`No. ${at}`))
  // The paste starts with the last item held, which must not count twice: 90 held and 11 pasted
  // make 100, without a warning.
  const pasted = all.slice(held - 1).map(({ label }) => label)
  const result = paste(pasted.join(), { value: all.slice(0, held) })
  expect(result).toEqual({ chosen: all.slice(0, count), warning })
})

test('the list offers a typed text unless an option is called just so, and never stays blank', () => {
  const offered = (typed: string, loading = false) =>
    labels(getDynamicOptions({ filteredOptions: [ann], createOption: text(typed), allowCreateOption: true, loading }))
  // Here the comparison is exact, so another case is enough for the text to be offered beside Ann.
  expect(offered('ann lee')).toEqual(['unknown:ann lee', 'user:Ann Lee'])
  expect(offered('Ann Lee', true)).toEqual(['menu-placeholder:Searching...', 'user:Ann Lee'])
  expect(labels(getDynamicOptions({ filteredOptions: [] }))).toEqual(['menu-placeholder:No Options'])
})

test('what is called just as somebody types comes first, and the others stay in their order', () => {
  const options = ['Aftersales', 'Sales North', 'Sales'].map(text)
  const order = (typed: string) => putNamedFirst(options, typed).map(({ label }) => label)
  // Case and outer blanks don't count, so "sales " moves the third option to the front. "sale"
  // equals no label and changes nothing.
  expect(order('sales ')).toEqual(['Sales', 'Aftersales', 'Sales North'])
  expect(order('sale')).toEqual(['Aftersales', 'Sales North', 'Sales'])
})

// `newValue` is the kit's proposal. Three items against a limit of 2 give undefined, which
// `labels` turns into an empty list. An entered string is looked up among the options by its label
// before it becomes a text.
test.each([
  ['a single picker swaps its item', 1, { newValue: [ann, bob], option: bob }, ['user:Bob Ray']],
  ['a full one takes no more', 2, { newValue: [ann, ann, bob], option: bob }, []],
  ['an entered text is chosen once', -1, { newValue: [ann, 'Zed'], option: 'Zed' }, ['user:Ann Lee', 'unknown:Zed']],
  [
    'an entered name is the member',
    -1,
    { newValue: [ann, 'Bob Ray'], option: 'Bob Ray' },
    ['user:Ann Lee', 'user:Bob Ray'],
  ],
])('%s', (_, limitSelectOption, change, expected) => {
  const changed = getChangedValue({
    ...change,
    value: [ann],
    reason: 'selectOption',
    options: [bob],
    allowCreateOption: true,
    limitSelectOption,
  })
  expect(labels(changed)).toEqual(expected)
})
