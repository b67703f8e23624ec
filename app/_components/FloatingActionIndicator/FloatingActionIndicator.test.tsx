import { act, screen } from '@testing-library/react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { FloatingActionIndicator, FloatingActionIndicatorContextProvider, useFloatingActionIndicatorContext } from '.'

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
