import { screen } from '@testing-library/react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { FooterSection } from './FooterSection'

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
