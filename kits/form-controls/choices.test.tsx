/*
 * Tests Select, RadioGroup, Checkbox and Switch through what a user meets: roles, names, text,
 * focus and clicks. They share one list of options, made so that captions, disabled rows and
 * similar names lie in the way of the keys. Several tests draw a field again with other props, to
 * check that it follows its owner and keeps its own state where it should.
 */
import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import type { ReactElement, ReactNode } from 'react'
import { expect, it, vi } from 'vitest'
import { Checkbox, RadioGroup, Select, Switch } from './formControlsIndex'

/**
 * The fields take their colours and fonts from the theme and can't be drawn without it.
 */
const wrapper = ({ children }: { children: ReactNode }) => (
  <ThemeProvider theme={defaultTheme}>{children}</ThemeProvider>
)
const draw = (field: ReactElement) => render(field, { wrapper })

/**
 * Teams and Archive must be skipped by Select, the one as a caption, the other as disabled.
 * Design, Development and Development desk begin alike, for the tests that type a name. RadioGroup
 * reads only value and label, so there all six are buttons.
 */
const options = [
  { value: '', label: 'Any room' },
  { value: 'teams', label: 'Teams', isGroupLabel: true },
  { value: 7, label: 'Design', suboption: true },
  { value: 8, label: 'Archive', disabled: true },
  { value: 9, label: 'Development' },
  { value: 10, label: <b>Development desk</b> },
]

it('chooses from a list by keyboard, past captions and disabled options', async () => {
  const onChange = vi.fn()
  draw(<Select label="Room" name="room" options={options} onChange={({ target }) => onChange(target)} />)
  const field = screen.getByRole('combobox', { name: 'Room' })
  expect(field.textContent).toBe('Any room')
  const focused = () => document.activeElement?.textContent

  // The second click of the pair must neither close the list nor choose anything; the options are
  // looked up right afterwards.
  await userEvent.dblClick(field)
  const disabled = screen.getAllByRole('option').filter((option) => option.ariaDisabled)
  expect(disabled.map((option) => option.textContent)).toEqual(['Teams', 'Archive'])
  await userEvent.click(disabled[1]!)
  expect(onChange).not.toHaveBeenCalled()

  // Sets a known start. The first arrow passes Teams and lands on Design, the second passes
  // Archive and lands on Development.
  screen.getByRole('option', { name: 'Any room' }).focus()
  await userEvent.keyboard('{ArrowDown}{ArrowDown}')
  expect(focused()).toBe('Development')
  // The blank has to count as part of the name and not as a key that chooses. The label found is
  // an element, so the search must go by its text.
  await userEvent.keyboard('development d')
  expect(focused()).toBe('Development desk')
  await userEvent.keyboard('{Home}{ArrowDown}{Enter}')
  // The value comes back as the number 7, as the option has it, not as a string.
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ name: 'room', value: 7 })
  expect(field.textContent).toBe('Design')
  // The list leaves with a transition, so its end has to be awaited before the focus is checked.
  await expect.poll(() => screen.queryByRole('listbox')).toBeNull()
  expect(document.activeElement).toBe(field)
})

// Both Design and Development begin with "de". The "d" leads to Design, and the "e" must not move
// on to Development.
it('keeps the option that already fits while its name is typed on', async () => {
  draw(<Select label="Room" options={options} />)
  screen.getByRole('combobox', { name: 'Room' }).focus()
  await userEvent.keyboard('{Enter}de')
  expect(document.activeElement?.textContent).toBe('Design')
})

// The first drawing has neither value nor checked, the later ones do, and each field must follow.
it('shows a state that comes late', () => {
  const fields = (value?: number, checked?: boolean) => (
    <>
      <Select label="Room" options={options} value={value} />
      <RadioGroup label="Room" options={options} value={value} />
      <Checkbox label="Pinned" checked={checked} />
      <Switch aria-label="Subscribed" checked={checked} />
    </>
  )
  const { container, rerender } = draw(fields())
  const shown = () => [screen.getByRole('combobox').textContent, container.querySelectorAll('.Mui-checked').length]
  // The one checked control is the radio button for ''. With 7 and true the checkbox and the
  // switch join it, which makes 3; with 9 and false only a radio button is left.
  expect(shown()).toEqual(['Any room', 1])
  rerender(fields(7, true))
  expect(shown()).toEqual(['Design', 3])
  rerender(fields(9, false))
  expect(shown()).toEqual(['Development', 1])
})

// Select adds a hidden row for the unknown 9 to keep the UI kit from warning. Role queries pass
// over hidden elements, so Design must be the only option found.
it('shows the placeholder for a value that no option has, and offers no such option', async () => {
  const warn = vi.spyOn(console, 'warn')
  draw(<Select label="Room" placeholder="Galley" value={9} options={[{ value: 7, label: 'Design' }]} />)
  await userEvent.click(screen.getByRole('combobox', { name: 'Room' }))
  expect(screen.getAllByRole('option').map(({ textContent }) => textContent)).toEqual(['Design'])
  expect(screen.getByText('Galley')).toBeTruthy()
  expect(warn).not.toHaveBeenCalled()
})

// Without a value the choice is '', for which no hidden row is added, so the list has no children
// at all.
it('opens an empty list, and shows the placeholder for want of a choice', async () => {
  draw(<Select label="Room" placeholder="Choose a room" />)
  await userEvent.click(screen.getByRole('combobox', { name: 'Room' }))
  expect(screen.getByRole('listbox').children).toHaveLength(0)
  expect(screen.getByText('Choose a room')).toBeTruthy()
})

it.each(['check', 'switch'] as const)('changes a box with a %s by its caption, unless it is fixed', async (variant) => {
  const onChange = vi.fn()
  const box = (fixed: object) => (
    <Checkbox
      label="Pinned"
      inlineLabel
      name="pinned"
      variant={variant}
      onChange={({ target }, isChecked) => onChange(target.name, isChecked)}
      {...fixed}
    />
  )
  const { rerender } = draw(box({}))
  await userEvent.click(screen.getByText('Pinned'))
  expect(onChange).toHaveBeenCalledExactlyOnceWith('pinned', true)
  // The box is drawn again in place with the same spy, so a count that stays at one shows that
  // neither click got through.
  for (const fixed of [{ locked: true }, { disabled: true }]) {
    rerender(box(fixed))
    await userEvent.click(screen.getByText('Pinned'))
  }
  expect(onChange).toHaveBeenCalledOnce()
})

// The click turns the switch on and gives it the focus. While it loads, the space key still
// reaches the input, but the resulting click is cancelled, so the switch must be on afterwards and
// still be the focused element.
it('keeps state and focus of a switch while it is busy, and changes nothing then', async () => {
  const { rerender } = draw(<Switch aria-label="Subscribed" />)
  const control = screen.getByRole('switch', { name: 'Subscribed' })
  await userEvent.click(control)
  rerender(<Switch aria-label="Subscribed" loading />)
  await userEvent.keyboard(' ')
  rerender(<Switch aria-label="Subscribed" />)
  expect(screen.getByRole('switch', { checked: true })).toBe(document.activeElement)
})

// The group must have the same name whether its caption stands outside or inside.
it.each([false, true])('reports the chosen radio button (caption inside: %s)', async (inlineLabel) => {
  const onChange = vi.fn()
  const caption = { label: 'Notify me of', inlineLabel }
  draw(<RadioGroup {...caption} options={options} defaultValue={7} onChange={(_, value) => onChange(value)} />)
  expect(screen.getByRole('radiogroup', { name: 'Notify me of' })).toBeTruthy()
  expect(screen.getByRole('radio', { name: 'Design', checked: true })).toBeTruthy()
  await userEvent.click(screen.getByText('Development'))
  expect(onChange).toHaveBeenCalledExactlyOnceWith('9')
})
