/*
 * Renders one component before and after a simulated tap, and compares what it shows first.
 */
import { render } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { useIsDue } from './useIsDue'

const Large = () => (useIsDue() ? 'the post' : 'its title')

test('something large answers a tap by its placeholder, and gives way to none while the page comes up', async () => {
  expect(render(<Large />).container.textContent).toBe('the post')

  // Set only now, since the hook reads it while drawing.
  vi.stubGlobal('navigator', { userActivation: { hasBeenActive: true } })
  const { container } = render(<Large />)
  expect(container.textContent).toBe('its title')
  // The change takes a frame and then a timer.
  await vi.waitFor(() => expect(container.textContent).toBe('the post'))
})
