/*
 * Pastes texts into the dialog, accepts the result and checks that onSelect gets the address
 * alone, just once.
 */
import { fireEvent, screen } from '@testing-library/react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { IconFromUrlModalBody } from './IconFromUrlModalBody'

/**
 * The blank and the quotes within must survive, while the blanks that the first case puts around
 * it must go.
 */
const signed = "https://cdn.example/my icon.png?policy=''&key=a"

test.each([
  [` ${signed} `, signed],
  ['See https://cdn.example/a.png, please', 'https://cdn.example/a.png'],
  ['www.firma.berlin/a.png', 'http://www.firma.berlin/a.png'],
])('of "%s", the icon’s address is "%s"', async (pasted, address) => {
  const onSelect = vi.fn()
  renderWithTenant(<IconFromUrlModalBody closeModal={() => {}} onSelect={onSelect} />)
  fireEvent.change(screen.getByRole('textbox'), { target: { value: pasted } })
  // The button comes only when an address has been found, which takes a moment, so it has to be
  // awaited.
  fireEvent.click(await screen.findByRole('button', { name: 'Use it' }))
  expect(onSelect).toHaveBeenCalledExactlyOnceWith(address)
})
