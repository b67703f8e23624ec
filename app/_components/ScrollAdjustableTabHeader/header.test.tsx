/*
 * Checks where a panel counts as scrolled, when a tab offers a reload, and when the header folds.
 * The first test calls `getPosition` with plain numbers. The others render the whole header with a
 * small probe in `headerComponent`, which prints one value of the scroll context into an `output`,
 * read back by its role `status`.
 */
import { fireEvent, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useEffect } from 'react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { ScrollAdjustableTabHeader, useScrollContext } from '.'
import { getPosition } from './getPosition'

// The header takes 400 - 300 = 100 px. At offset 0 an overflow of 101 exceeds that and is `top`,
// while 100 would fit in the header's room and is `inTransit`. From 90% of the overflow on, here
// 900 of 1000, it is `fetchMore`.
test.each([
  // offset, overflow, position
  [0, 0, 'top'],
  [0, 101, 'top'],
  [0, 100, 'inTransit'],
  [0, 1, 'inTransit'],
  [1, 1000, 'inTransit'],
  [899, 1000, 'inTransit'],
  [900, 1000, 'fetchMore'],
  [1000, 1000, 'fetchMore'],
])('at %i px of %i px below a header of 100 px a panel is at "%s"', (scrollTop, overflow, position) => {
  const panel = { scrollTop, clientHeight: 300, scrollHeight: 300 + overflow, parentElement: { clientHeight: 400 } }
  expect(getPosition(panel)).toBe(position)
})

const State = () => <output>{useScrollContext().reload ? 'reloads' : 'nothing'}</output>

function Content({ late = false }) {
  const { setReload } = useScrollContext()
  useEffect(() => {
    // Without the timer this runs before the effect of the surrounding `ScrollTabPanel`, which
    // then clears it.
    const register = () => setReload(async () => {})
    if (!late) return register()
    const timer = setTimeout(register, 1)
    return () => clearTimeout(timer)
  }, [late, setReload])
  return null
}

test('a newly selected tab has nothing to reload until its content registers it', async () => {
  const state = () => screen.getByRole('status').textContent
  renderWithTenant(
    <ScrollAdjustableTabHeader
      headerComponent={<State />}
      tabs={[
        { id: 'late', label: 'Late', component: <Content late /> },
        { id: 'early', label: 'Early', component: <Content /> },
      ]}
    />,
  )
  await expect.poll(state).toBe('reloads')
  await userEvent.click(await screen.findByRole('tab', { name: 'Early' }))
  expect(state()).toBe('nothing')
  await userEvent.click(screen.getByRole('tab', { name: 'Late' }))
  await expect.poll(state).toBe('reloads')
})

const Place = () => <output>{useScrollContext().isHeaderOpen ? 'open' : 'collapsed'}</output>

test('the header makes way once its room is scrolled away, and opens again at the top or for a newly selected tab', async () => {
  const state = () => screen.getByRole('status').textContent
  const tab = (name: string) => ({ id: name, label: name, component: name })
  renderWithTenant(<ScrollAdjustableTabHeader headerComponent={<Place />} tabs={[tab('long'), tab('short')]} />)
  const next = await screen.findByRole('tab', { name: 'short' })
  const panel = screen.getByRole('tabpanel').parentElement!
  Object.defineProperty(panel.parentElement, 'clientHeight', { value: 100 }) // the content just fits below no header
  // Folding starts at 48 px, so 10 stays open and 50 collapses. Back at 10 it stays collapsed,
  // since only the top unfolds it again.
  const states = [10, 50, 10, 0, 50].map((offset) => {
    panel.scrollTop = offset
    fireEvent.scroll(panel)
    return state()
  })
  expect(states).toEqual(['open', 'collapsed', 'collapsed', 'open', 'collapsed'])
  await userEvent.click(next)
  // Selecting a tab sets the state to `top`, which opens the header before any scroll event.
  expect([state(), panel.scrollTop]).toEqual(['open', 0])
  // The scroll event that follows at offset 0 must not collapse it again.
  fireEvent.scroll(panel)
  expect(state()).toBe('open')
})
