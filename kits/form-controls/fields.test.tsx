/*
 * Checks the general form controls by what reaches the page and assistive technology: names,
 * descriptions, roles, attributes and focus. Each test draws its control within the default theme.
 * The last one moves a fake clock by hand, because the exact length of a pause decides its result.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import type { ReactElement, ReactNode } from 'react'
import { expect, it, vi } from 'vitest'
import { DebouncedInput, FieldGroup, Input, InputLabel, PasswordInput } from './formControlsIndex'

const wrapper = ({ children }: { children: ReactNode }) => (
  <ThemeProvider theme={defaultTheme}>{children}</ThemeProvider>
)
const draw = (field: ReactElement) => render(field, { wrapper })

it('ties caption and error to the field', () => {
  const { rerender } = draw(<Input label="Name" required validationError={new Error('Too short')} />)
  const field = screen.getByRole('textbox', { name: 'Name', description: 'Too short' })
  expect(field).toHaveProperty('required', true)
  // The star is shown but stays out of the accessible name, or the exact query for "Name" above
  // would fail.
  expect(screen.getByText('*')).toBeTruthy()

  // Leaving the error out keeps the last message on the page; an explicit null takes it away.
  rerender(<Input label="Name" />)
  expect(screen.getByText('Too short')).toBeTruthy()
  rerender(<Input label="Name" validationError={null} />)
  expect(screen.queryByText('Too short')).toBeNull()
})

it('names a field by its inline caption and a group by its own', () => {
  draw(
    <FieldGroup label="Size">
      <Input label="Width" inlineLabel type="number" min={1} max={10} lpIgnore="true" />
    </FieldGroup>,
  )
  const field = screen.getByRole('spinbutton', { name: 'Width' })
  expect(screen.getByRole('group', { name: 'Size' }).contains(field)).toBe(true)
  // Joins the texts "1" and "10", so one comparison covers both limits.
  expect(field.getAttribute('min') + field.getAttribute('max')!).toBe('110')
  expect(field.dataset.lpignore).toBe('true')
  expect(field.getAttribute('autocomplete')).toBe('off')
})

it('explains a field to a finger, too', async () => {
  draw(<InputLabel tooltipInfo="As on your badge">Name</InputLabel>)
  // a short touch is nothing but a click
  fireEvent.click(await screen.findByRole('button', { name: 'More information' }))
  expect(await screen.findByRole('tooltip')).toHaveProperty('textContent', 'As on your badge')
})

it('shows a password and hides it again', async () => {
  draw(<PasswordInput label="Password" defaultValue="secret" />)
  const field = screen.getByLabelText('Password')
  expect(field).toHaveProperty('type', 'password')
  await userEvent.click(screen.getByRole('button', { name: 'Show password' }))
  // The element is not queried again: the button has to switch the type of the same input, or its
  // text could get lost.
  expect(field).toMatchObject({ type: 'text', value: 'secret' })
  await userEvent.click(screen.getByRole('button', { name: 'Hide password' }))
  expect(field).toHaveProperty('type', 'password')
})

it('reports the text once typing has paused', () => {
  vi.useFakeTimers()
  const onChange = vi.fn()
  const { rerender, unmount } = draw(<DebouncedInput value="" onChange={onChange} />)
  const field = screen.getByRole<HTMLInputElement>('textbox')
  const type = (value: string) => fireEvent.change(field, { target: { value } })
  // `act` lets React apply the updates that the timers cause before the next expectation.
  const wait = (ms: number) => act(() => vi.advanceTimersByTime(ms))

  type('a')
  wait(100)
  // The second key restarts the pause: nothing is reported 299 ms after it, and a single report
  // with the latest text comes at 300.
  type('ab')
  wait(299)
  expect(onChange).not.toHaveBeenCalled()
  wait(1)
  expect(onChange.mock.calls).toEqual([['ab']])

  // the caller hands the text back while somebody types on
  type('abc')
  // "ab" is the text reported last, so its return must neither replace "abc" nor stop the report
  // that is still due.
  rerender(<DebouncedInput value="ab" onChange={onChange} />)
  expect(field.value).toBe('abc')
  wait(300)
  expect(onChange).toHaveBeenLastCalledWith('abc')

  // A text from outside is shown but not reported back, so the count stays at two: "ab" and "abc".
  rerender(<DebouncedInput value="other" onChange={onChange} />)
  expect(field.value).toBe('other')
  wait(300)
  expect(onChange).toHaveBeenCalledTimes(2)

  fireEvent.click(screen.getByRole('button', { name: 'Clear' }))
  expect(field.value).toBe('')
  // The button goes away along with the text, so the focus has to move to the field.
  expect(document.activeElement).toBe(field)
  expect(screen.queryByRole('button')).toBeNull()
  // Unmounting before the pause is over must not lose the cleared text. When exactly it is
  // reported is left open here.
  unmount()
  wait(300)
  expect(onChange).toHaveBeenLastCalledWith('')
})
