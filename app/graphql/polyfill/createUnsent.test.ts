import { expect, test } from 'vitest'
import { createUnsent } from './createUnsent'

test.each(['{"a":', 'null', '"text"', '[true]'])('what is kept as %s counts as nothing', (text) => {
  const { read, keep } = createUnsent<boolean>('seen')
  localStorage.setItem('main_domain', 'https://acme.example')
  sessionStorage.setItem('seen_https://acme.example_1', text)
  expect(read(1)).toEqual({})
  keep(1, 'b', true)
  expect(read(1)).toEqual({ b: true })
  localStorage.setItem('main_domain', 'https://elsewhere.example')
  expect(read(1)).toEqual({})
})
