/*
 * Renders thirty rows and checks that only some come at first, that padding keeps the place of the
 * others, and that in the end all are there and the padding is gone.
 */
import { render } from '@testing-library/react'
import { range } from 'es-toolkit'
import { expect, test, vi } from 'vitest'
import { GlidingRows } from './GlidingRows'

test('a tap brings up the rows that fill the window, with room for the others, which come also when news come between', async () => {
  vi.stubGlobal('screen', { height: 800 })
  vi.stubGlobal('navigator', { userActivation: { hasBeenActive: true } })
  const list = (ids: number[]) => (
    <GlidingRows ids={ids}>
      {ids.map((id) => (
        <p key={id}>{id}</p>
      ))}
    </GlidingRows>
  )
  const { container, rerender } = render(list(range(30)))
  const rows = container.querySelector<HTMLElement>('[data-rows]')!
  const first = rows.children.length
  // A row counts 104 px, or 6.5rem at 16 px each, so 800 px take at least 8 rows. With 8 drawn,
  // the other 22 leave 143rem of padding.
  expect(first * 104).toBeGreaterThanOrEqual(800)
  expect(rows.style.paddingBottom).toBe(`${(30 - first) * 6.5}rem`)

  rerender(list([99, ...range(30)]))
  await expect.poll(() => rows.textContent).toBe(`99${range(30).join('')}`)
  expect(rows.style.paddingBottom).toBe('')
})
