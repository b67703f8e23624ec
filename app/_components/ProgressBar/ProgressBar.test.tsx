/*
 * Checks the share that the bar reports as `aria-valuenow`, also with a total of zero and with
 * more done than the total.
 */
import { screen } from '@testing-library/react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { ProgressBar, type ProgressBarProps } from './ProgressBar'

test.each<[ProgressBarProps, number]>([
  [{ completed: 1, total: 3 }, 33.33],
  [{ completed: 3, total: 0 }, 0],
  [{ completed: 5, total: 4 }, 100],
])('%j fills the bar to %s percent', (props, percent) => {
  renderWithTenant(<ProgressBar {...props} label="Done" />)
  const bar = screen.getByRole('progressbar', { name: 'Done' })
  // `toBeCloseTo` compares to two decimals, which lets 33.33 stand for 100 / 3.
  expect(Number(bar.getAttribute('aria-valuenow'))).toBeCloseTo(percent)
})
