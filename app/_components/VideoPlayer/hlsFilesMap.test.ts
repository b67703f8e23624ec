/*
 * Checks that only the first question mark ends a key, while the address behind it stays whole.
 */
import { expect, test } from 'vitest'
import { getHlsFilesMap } from './hlsFilesMap'

test('the files of a stream are found by their addresses without the query, and the later ones count', () => {
  const files = getHlsFilesMap({ hlsFiles: [['/a?token=1', '/b'], ['/a?token=2?3']] })
  expect([...files]).toEqual([
    ['/a', '/a?token=2?3'],
    ['/b', '/b'],
  ])
})
