/*
 * Checks `ShowMoreList` by how many entries it hands to its children, and `StaticList` by whether
 * a click on a row reaches `onClick`.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { range } from 'es-toolkit'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { ShowMoreList } from './dashboardPagesSharedIndex'
import { AssigneeType, StaticList } from './StaticList/staticListIndex'

/**
 * The random counts make two entries of the same id unequal, so a list can be known again only by
 * its ids.
 */
const entries = (from: number, to: number) => range(from, to).map((id) => ({ id, count: Math.random() }))

test('a long list begins with a few entries, and again for another list alone', async () => {
  // Looked up anew at each press, so the test can swap it without another render.
  let load = async () => {}
  const list = (data: { id: number }[]) => (
    <ShowMoreList data={data} onLoadMore={() => load()}>
      {({ items }) => <output>{items.length}</output>}
    </ShowMoreList>
  )
  const { rerender } = renderWithTenant(list(entries(0, 12)))
  const shown = () => Number(screen.getByRole('status').textContent)
  const showMore = async () => userEvent.click(await screen.findByRole('button', { name: 'Show more' }))
  expect(shown()).toBe(5)
  await showMore()
  await expect.poll(shown).toBe(10)
  // New objects with the same ids count as the same list, so the ten stay.
  rerender(list(entries(0, 12)))
  expect(shown()).toBe(10)

  load = () => Promise.reject(new Error('no'))
  await showMore()
  expect(shown()).toBe(10)
  load = async () => {}
  await showMore()
  // The count grows to 15, but the slice ends at the 12 entries, and as 15 < 12 is false the
  // button goes.
  await expect.poll(shown).toBe(12)
  expect(screen.queryByRole('button')).toBeNull()

  // Ids 20 to 25 share none with 0 to 11, so the count falls back to five.
  rerender(list(entries(20, 26)))
  expect(shown()).toBe(5)
})

test.each([
  [undefined, '/rooms/4', true],
  [undefined, undefined, false],
  [AssigneeType.open, '/rooms/4', true],
  [AssigneeType.assigned, '/rooms/4', false],
  [AssigneeType.closed, '/rooms/4', false],
])('what a list of type %s counts, with the link %s, can be opened: %s', async (type, href, isOpen) => {
  const onClick = vi.fn()
  const option = { id: 1, label: 'Urgent', count: 3, href }
  renderWithTenant(<StaticList options={[option]} type={type} onClick={onClick} />)
  await userEvent.click(screen.getByText('Urgent'))
  expect(onClick.mock.calls).toEqual(isOpen ? [[option]] : [])
})
