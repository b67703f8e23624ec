/*
 * Checks how a profile row turns a stored value into text, files or call buttons, and that a value
 * of the wrong form harms no other row. The tests draw the row through one helper and read the
 * result from the page. Those about calling install a native shell first, as the row offers no
 * buttons without one.
 */
import { faPhone } from '@fortawesome/free-solid-svg-icons/faPhone'
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { installNativeShell } from 'tests/nativeShell'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, it, test, vi } from 'vitest'
import { UserProfileAttribute } from '.'

const show = (type: string, value: unknown, name?: string) =>
  renderWithTenant(<UserProfileAttribute icon={faPhone} label="Field" type={type} value={value} name={name} />)

// A plain text is decoded once. A textarea is decoded only if it holds no markup yet: the first
// one becomes a paragraph whose remaining reference the HTML then resolves, while the second
// already has a paragraph, so its references stay typed text. Dates are stored in seconds, hence
// the division by 1000, and 0 counts as no date.
test.each([
  ['input', 'Tom &amp; &lt;b&gt;', 'Tom & <b>'],
  ['input', 7, '7'],
  ['input', { value: 7 }, 'Profile Attribute not supported'],
  ['textarea', '&lt;p&gt;Tom &amp;amp; Jo&lt;/p&gt;', 'Tom & Jo'],
  ['textarea', '<p>if a &lt;b then c&gt; d</p>', 'if a <b then c> d'],
  ['dataset_select', [{ value: 'Dover' }, { value: 'Calais' }], 'DoverCalais'],
  [
    'mention',
    [
      { user_id: 2, alias: 'ben' },
      { group_id: 3, group_name: 'Deck' },
    ],
    '@benDeck',
  ],
  ['date', new Date(2024, 2, 5, 12).getTime() / 1000, '03/05/2024'],
  ['date', 0, ''],
  ['checkbox', true, 'Yes'],
  ['atoms', 'none', ''],
])('a field of type %s that holds %j reads "%s"', async (type, value, text) => {
  const { container } = show(type, value)
  await waitFor(() => expect(container.textContent).toBe(`Field${text}`))
})

it.each(['atoms', 'images'])('shows the files of a field of type %s', async (type) => {
  show(type, [{ id: 4, type: 'image', name: 'bridge.png', url: 'http://localhost/bridge.png' }])
  await screen.findByRole('img', { name: /bridge/ })
})

it('runs nothing that a stored text brings along', async () => {
  const { container } = show('textarea', '&lt;p&gt;Hi&lt;img src=x onerror=alert(1)&gt;&lt;/p&gt;')
  // Waiting for the text first matters: before it is drawn, the check below would pass on an empty
  // row.
  await screen.findByText('Hi')
  expect(container.innerHTML).not.toContain('onerror')
})

it('keeps a value that can not be drawn to its own row', () => {
  // React logs the error that the boundary catches, which is expected here.
  vi.spyOn(console, 'error').mockReturnValue()
  renderWithTenant(
    <>
      <UserProfileAttribute icon={faPhone} label="Broken" type="mention" value="ben" />
      <UserProfileAttribute icon={faPhone} label="Alias" valueComponent="@ben" />
    </>,
  )
  // A string has no map method, so the mention fails while drawing. Each row has its own boundary,
  // so the second one stays.
  expect(screen.getByRole('alert')).toBeTruthy()
  screen.getByText('@ben')
})

// Digits alone don't suffice. 292 has a 9 in the middle of its area code, 211 and 511 end in 11,
// and a bracket or trailing word breaks the North American pattern, which must reach the end. The
// array would read as a valid number once turned into text, but only strings and numbers are
// considered.
test.each([
  ['202-555-0143', true],
  ['1-202-555-0143', true],
  ['202.555.0143 x12', true],
  ['202 5550143', true],
  ['Desk 202-555-0143', true],
  ['202-515-0143', true],
  ['(202) 555-0143', false],
  ['292-555-0143', false],
  ['211-555-0143', false],
  ['202-511-0143', false],
  ['202-555-0143 evenings', false],
  ['+49 30 1234 5678', true],
  ['(+49) 30 1234 5678', true],
  ['+1 202 555 0143', true],
  [2025550143, true],
  [['202-555-0143'], false],
])('%j can be called: %s', (value, expected) => {
  installNativeShell()
  show('input', value)
  expect(screen.queryByRole('button', { name: 'Call' }) !== null).toBe(expected)
})

it('calls numbers and sends texts to mobile ones, on phones only', () => {
  const number = '202-555-0143 x12'
  // This has to come before the shell is installed, to show that even a mobile number gets no
  // button in a browser.
  show('input', number, 'mobile_number').unmount()
  expect(screen.queryByRole('button')).toBeNull()

  const { requests } = installNativeShell()
  show('input', number, 'office_number').unmount()
  show('input', number, 'mobile_number')
  for (const button of screen.getAllByRole('button')) fireEvent.click(button)
  expect(requests).toEqual([
    ['open', `tel:${number}`, '_system', undefined],
    ['open', `sms:${number}`, '_system', undefined],
  ])
})
