/*
 * Checks how the two buttons of a group card and its footer keep their clicks apart. Details
 * stands in for the second pane, so its text shows whether a click on the card has opened the
 * details.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { SplitPaneContextProvider, useSplitPaneContext } from '~/navigation/SplitPane'
import { GroupItem } from '.'

const group = { id: 12, name: 'Sales', type: 'local' }
const Details = () => useSplitPaneContext().showDetails && <p>details</p>

test('the keyboard opens a card and removes its group, one without the other', async () => {
  const onClick = vi.fn()
  const onRemoveClick = vi.fn()
  renderWithTenant(
    <SplitPaneContextProvider>
      <GroupItem {...{ group, onClick, onRemoveClick }} clickable showRemoveButton removeLoading />
      <Details />
    </SplitPaneContextProvider>,
  )
  // Going backwards from the page, the focus first lands on the last button, the one that removes.
  // It can be reached and used although `removeLoading` is set.
  await userEvent.tab({ shift: true })
  await userEvent.keyboard('{Enter}')
  expect(onRemoveClick.mock.calls).toEqual([[12]])
  expect(onClick).not.toHaveBeenCalled()
  expect(screen.queryByText('details')).toBeNull()

  // One step further back is the card's own button, which takes its name from the line with name
  // and id.
  await userEvent.tab({ shift: true })
  expect(document.activeElement).toBe(screen.getByRole('button', { name: 'Sales (ID:12)' }))
  await userEvent.keyboard('{Enter}')
  expect(onClick.mock.calls).toEqual([[12]])
  expect(screen.getByText('details')).toBeTruthy()
})

test('a card that is not clickable reports clicks on its body only, and opens no details', async () => {
  const onClick = vi.fn()
  renderWithTenant(
    <SplitPaneContextProvider>
      <GroupItem {...{ group, onClick }} footer="footer" />
      <Details />
    </SplitPaneContextProvider>,
  )
  // GroupCard puts the footer beside its body, not in it, so this click never passes the body's
  // handler.
  await userEvent.click(screen.getByText('footer'))
  expect(onClick).not.toHaveBeenCalled()
  await userEvent.click(screen.getByText('Sales (ID:12)'))
  expect(onClick.mock.calls).toEqual([[12]])
  expect(screen.queryByText('details')).toBeNull()
})
