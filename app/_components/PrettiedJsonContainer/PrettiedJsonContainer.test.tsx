/*
 * Checks what the text box reads for an object, for JSON stored as text with varying layers of
 * escaping, and for text that is no JSON.
 */
import { screen } from '@testing-library/react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { PrettiedJsonContainer } from './PrettiedJsonContainer'

const text = '{"deck":4}'
const quote = (value: string) => value.replaceAll('"', '\\"')
/**
 * Each pass adds a layer of quotes and escapes; the box shows three quotes at either end and no
 * backslashes.
 */
const storedThrice = [1, 2, 3].reduce((inner) => JSON.stringify(inner), text)

test.each([
  [{ deck: 4 }, '{\n  "deck": 4\n}'],
  [text, text],
  [quote(text), text],
  [storedThrice, `"""${text}"""`],
  ['C:\\deck', 'C:\\deck'],
])('%j reads %s', (value, shown) => {
  renderWithTenant(<PrettiedJsonContainer value={value} />)
  expect((screen.getByRole('textbox') as HTMLTextAreaElement).value).toBe(shown)
})
