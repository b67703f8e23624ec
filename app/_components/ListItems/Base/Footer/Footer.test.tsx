/*
 * Checks a footer inside a clickable row: its content mounts on first opening, stays mounted when
 * closed, and follows both the bar and the `opened` prop.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { ListItem, SplitPaneContextProvider } from '~/navigation/SplitPane'
import { Footer } from './Footer'

const Details = ({ opened }: { opened: boolean }) => <input aria-label={opened ? 'open' : 'closed'} />

test('a footer opens by itself and from outside, draws nothing before, and leaves its row alone', async () => {
  const onRowClick = vi.fn()
  const row = (opened: boolean) => (
    <SplitPaneContextProvider>
      <ListItem clickable onClick={onRowClick} hasButton={false}>
        <Footer opened={opened} showLabel="More" hideLabel="Less" Component={Details} />
      </ListItem>
    </SplitPaneContextProvider>
  )
  const { rerender } = renderWithTenant(row(false))
  expect(screen.queryByLabelText('closed')).toBeNull()
  await userEvent.click(screen.getByRole('button', { name: 'More' }))
  await userEvent.type(screen.getByLabelText('open'), 'kept')
  // Typing clicks the input first, and the footer stops only the clicks on its bar, so earlier
  // calls are dropped.
  onRowClick.mockClear()
  await userEvent.click(screen.getByRole('button', { name: 'Less' }))
  // The same input has only changed its label; a remounted one would be empty.
  expect(screen.getByLabelText<HTMLInputElement>('closed').value).toBe('kept')

  // The change from false to true opens it, yet the bar can still close it while `opened` stays
  // true.
  rerender(row(true))
  await userEvent.click(screen.getByRole('button', { name: 'Less' }))
  expect(screen.getByLabelText('closed')).toBeTruthy()
  expect(onRowClick).not.toHaveBeenCalled()
})
