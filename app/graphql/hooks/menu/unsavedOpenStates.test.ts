import { expect, test } from 'vitest'
import { keepUnsavedOpenState, readUnsavedOpenStates } from './unsavedOpenStates'

test.each(['{"a":', 'null', '"text"', '[true]'])('kept open states that read %s count as none', (text) => {
  sessionStorage.setItem('unsaved_open_states_1', text)
  expect(readUnsavedOpenStates(1)).toEqual({})
  keepUnsavedOpenState(1, 'b', true)
  expect(readUnsavedOpenStates(1)).toEqual({ b: true })
})
