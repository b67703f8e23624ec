/*
 * Renders one saved search, reads its chips, then follows its link and checks the address it leads
 * to.
 */
import { fireEvent, screen } from '@testing-library/react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { SavedSearchItem } from './SavedSearchItem'

test('tells what a saved search looks for, and leads to it', () => {
  // This keyword differs from the one in `params`, whose chip is expected below. The empty, the
  // zero and the sorting entry must give no chip.
  const typeSpecificProps = {
    keyword: '#100%25',
    selectedForm: 'Task',
    Members: '1 || 2|||3',
    Archived: true,
    Rooms: '',
    Badge: 0,
    'Sort by': 'Relevance',
  }
  // Decoded once, `%2525` is `%25`, `%26` is `&` and `%2B` is `+`.
  const params = 'form_id_i=2&q=#100%2525 R%26D%2B&'
  const { history } = renderWithTenant(<SavedSearchItem search={{ name: 'Mine', params, typeSpecificProps }} />)
  const chips = ['#100%25 R&D+', /: Task$/, 'Members: 1  OR  2 OR 3', 'Archived: true'] as const
  const link = screen.getByRole('link')
  expect(link.querySelectorAll('button')).toHaveLength(0)
  // The default normalizer would collapse the double spaces around the first OR.
  for (const chip of chips) screen.getByText(chip, { normalizer: (text) => text })
  expect(screen.queryByText(/Rooms|Badge|Sort by/)).toBeNull()

  fireEvent.click(link)
  expect(history.location).toMatchObject({
    pathname: '/search',
    search: '?form_id_i=2&q=%23100%2525 R%26D%2B&',
    hash: '',
  })
})
