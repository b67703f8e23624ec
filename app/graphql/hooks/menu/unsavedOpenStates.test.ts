/*
 * Stored text that is broken JSON or no plain object must read as no open states, and must not
 * stop a later one from being kept. States belong to one main_domain.
 */
import { expect, test } from 'vitest'
import { keepUnsavedOpenState, readUnsavedOpenStates } from './unsavedOpenStates'

test.each(['{"a":', 'null', '"text"', '[true]'])('kept open states that read %s count as none', (text) => {
  localStorage.setItem('main_domain', 'https://acme.example')
  sessionStorage.setItem('unsaved_open_states_1_https://acme.example', text)
  expect(readUnsavedOpenStates(1)).toEqual({})
  keepUnsavedOpenState(1, 'b', true)
  expect(readUnsavedOpenStates(1)).toEqual({ b: true })
  localStorage.setItem('main_domain', 'https://elsewhere.example')
  expect(readUnsavedOpenStates(1)).toEqual({})
})
