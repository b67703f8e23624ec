import { act, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useState } from 'react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import {
  FloatingActionIndicator,
  FloatingActionIndicatorContextProvider,
  useFloatingActionIndicatorContext,
  useFloatingBar,
} from '.'

type Bar = NonNullable<ReturnType<typeof useFloatingActionIndicatorContext>>
function Screen({ onDraw }: { onDraw: (bar: Bar) => void }) {
  onDraw(useFloatingActionIndicatorContext()!)
  return null
}

test('only saving waits until the changes can be saved, and the bar keeps what it shows while it is off', () => {
  let bar!: Bar
  renderWithTenant(
    <FloatingActionIndicatorContextProvider>
      <Screen onDraw={(state) => (bar = state)} />
      <FloatingActionIndicator />
    </FloatingActionIndicatorContextProvider>,
  )
  const buttons = () =>
    screen.queryAllByRole<HTMLButtonElement>('button').map(({ textContent, disabled }) => [textContent, disabled])
  act(() => {
    bar.setSettings({
      labelId: 'form_edited',
      actions: [
        { id: 'revertChanges', label: 'Revert' },
        { id: 'save', label: 'Save' },
        { id: 'returnToBranding', label: 'Back', hideOnPathnameMatch: ['/'] },
      ],
    })
    bar.setIsSavable(false)
  })
  expect(buttons()).toEqual([])
  const shown = [
    ['Revert', false],
    ['Save', true],
  ]
  act(() => bar.setIsActive(true))
  expect(buttons()).toEqual(shown)
  act(() => bar.setIsActive(false))
  expect(buttons()).toEqual([])
  act(() => bar.setIsActive(true))
  expect(buttons()).toEqual(shown)
})

function Mode() {
  const [isOn, setIsOn] = useState(false)
  useFloatingBar({
    labelId: 'preview_mode',
    isShown: isOn,
    actions: [{ id: 'exit', label: 'Exit', onClick: () => setIsOn(false) }],
  })
  return (
    <button type="button" disabled={isOn} onClick={() => setIsOn(true)}>
      Begin
    </button>
  )
}

test('the keyboard goes from the button that a mode locks to its ways out, and back', async () => {
  renderWithTenant(
    <FloatingActionIndicatorContextProvider>
      <Mode />
      <FloatingActionIndicator />
    </FloatingActionIndicatorContextProvider>,
  )
  const user = userEvent.setup()
  await user.tab()
  await user.keyboard('{Enter}')
  expect(document.activeElement?.textContent).toBe('Exit')
  await user.keyboard('{Enter}')
  expect(document.activeElement?.textContent).toBe('Begin')
})
