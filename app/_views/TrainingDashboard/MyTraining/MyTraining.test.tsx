/*
 * Renders the member's training screen against a test tenant and checks what is shown and what is
 * asked for. The first test has both queries refused and then recover, the second counts the
 * requests that filtering causes.
 */
import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { MyTraining } from './MyTraining'

test('nobody reads 0 or "no courses" where the server has refused, and "try again" brings what is missing', async () => {
  const tenant = createTenant()
  // Each reply returns a function that ends the refusal when it is called.
  const answerAgain = [
    tenant.reply('GetMyTrainingProgress', { error: 'No totals today' }),
    tenant.reply('GetMyTrainingPaginated', { error: 'No courses today' }),
  ]
  renderWithTenant(<MyTraining />, { tenant })
  await screen.findByText('No totals today')
  await screen.findByText('No courses today')
  // Checked after both errors have appeared; before that the texts could be absent merely because
  // nothing had been answered.
  expect(screen.queryByText(/of 0 courses completed|No courses yet/)).toBeNull()

  // Both refusals end before the first click, or trying again would meet the same error.
  for (const answer of answerAgain) answer()
  for (const again of screen.getAllByRole('button', { name: 'Try again' })) await userEvent.click(again)
  await screen.findByText(/courses completed/)
  await waitFor(() => expect(screen.queryByText('No courses today')).toBeNull())
})

test('courses are asked for by status and text, the text once typing has paused', async () => {
  const { sent } = renderWithTenant(<MyTraining />)
  await userEvent.click(await screen.findByRole('tab', { name: 'Complete' }))
  await userEvent.type(screen.getByRole('textbox', { name: 'Search' }), 'knots')
  // Entries of sent that carry other operations turn into empty arrays and vanish in flatMap.
  const asked = () => sent.flatMap(({ GetMyTrainingPaginated: variables }) => (variables ? [variables] : []))
  // One read on mounting, one for the tab and one for the whole word make 3; a read for each
  // letter of 'knots' would make 7. The timeout leaves room for the delay of the search field.
  await waitFor(() => expect(asked()).toHaveLength(3), { timeout: 2000 })
  expect(asked()).toEqual([
    { input: { query: '', completeness: 'all' } },
    { input: { query: '', completeness: 'complete' } },
    { input: { query: 'knots', completeness: 'complete' } },
  ])
  // the totals, too, or they would contradict a list that knows more
  await expect.poll(() => sent.filter((each) => 'GetMyTrainingProgress' in each)).toHaveLength(3)
})
