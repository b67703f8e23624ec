/*
 * Tests the button as a user meets it: what clicks do while it is busy or disabled, how it submits
 * a form, and which look wins. `draw` puts it under the default theme, which the styles read their
 * colours from, and returns the one button on the page.
 */
import { cleanup, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import type { ReactElement } from 'react'
import { expect, it, vi } from 'vitest'
import { Button } from './buttonIndex'

const draw = (button: ReactElement) => {
  render(<ThemeProvider theme={defaultTheme}>{button}</ThemeProvider>)
  return screen.getByRole('button')
}

it('stays clickable while it is busy, and stops when it is disabled', async () => {
  const onClick = vi.fn()
  await userEvent.click(draw(<Button text="Save" loading onClick={onClick} />))
  expect(onClick).toHaveBeenCalledTimes(1)
  // Removes the first button, as `getByRole` throws when it finds two.
  cleanup()
  await userEvent.click(draw(<Button text="Save" disabled onClick={onClick} />))
  // Still one: the count is carried over from the first click, so the disabled button added none.
  expect(onClick).toHaveBeenCalledTimes(1)
})

it('submits the form around it', async () => {
  const onSubmit = vi.fn((event) => event.preventDefault())
  draw(
    <form onSubmit={onSubmit}>
      <Button text="Sign in" />
    </form>,
  )
  await userEvent.click(screen.getByRole('button'))
  expect(onSubmit).toHaveBeenCalledTimes(1)
})

it('draws the last of several looks, pressed while it is active', () => {
  const button = draw(
    <Button text="unseen" className="mine" secondary tertiary active>
      Filter
    </Button>,
  )
  expect(button.textContent).toBe('Filter')
  expect(button.className).toMatch(/^mine secondary tertiary active /)
  // The pressed colour of the tertiary look, not of the secondary one, because `active` draws it
  // without a press.
  expect(getComputedStyle(button).backgroundColor).toBe('rgb(216, 217, 232)')
  expect(getComputedStyle(button).boxShadow).toBe('none')
})
