/*
 * Checks when a task counts as late, in the footer of its row and in the dashboard's due date.
 */
import { act, screen } from '@testing-library/react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { DueDate } from '~/_components/SharedDashboardComponents/TaskListItem/DueDate'
import { FooterSection } from './FooterSection'

// A task due today is not late even though its instant has just passed, and a completed one is not
// late at all.
test.each([
  ['In progress', -2, true],
  ['In progress', 0, false],
  ['Completed', -2, false],
])('a task that is "%s" and due %d days from now is late: %s', async (status, days, isLate) => {
  const dueDate = Date.now() / 1000 + days * 86_400
  renderWithTenant(<FooterSection type="task" typeSpecificProps={{ status, dueDate }} />)
  await screen.findByText(/Due /)
  expect(screen.queryByLabelText('Overdue') !== null).toBe(isLate)
})

test('lists that stay open mark a task as late within a minute after its day', () => {
  // Month 11 is December: the clock starts 30 seconds before midnight, with the task due at 9:00
  // that day.
  vi.useFakeTimers({ now: new Date(2026, 11, 22, 23, 59, 30) })
  const dueDate = new Date(2026, 11, 22, 9).getTime() / 1000
  const content = { __typename: 'PostContent' as const, id: 1, title: '', form: { due_date: { value: dueDate } } }
  renderWithTenant(
    <>
      <FooterSection type="task" typeSpecificProps={{ dueDate }} />
      <DueDate content={content} typeSpecificProps={undefined} />
    </>,
  )
  expect(screen.queryAllByLabelText('Overdue')).toHaveLength(0)
  // A minute leads past midnight and lets the next check run without a new render from outside.
  // Two marks then mean one from each component.
  act(() => vi.advanceTimersByTime(60_000))
  expect(screen.queryAllByLabelText('Overdue')).toHaveLength(2)
})
