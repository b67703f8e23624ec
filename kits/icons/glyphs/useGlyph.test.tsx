import shards from 'virtual:glyphs'
import { render } from '@testing-library/react'
import { expect, test } from 'vitest'
import { useGlyph } from './useGlyph'

const Icon = ({ name }: { name: string }) => <p>{useGlyph(name)?.[2]}</p>

test('icons whose table comes between their drawing and their effect are drawn again', async () => {
  // Other tests may have fetched some of the tables: this takes the first that is still to come.
  for (const [index, load] of shards.entries()) {
    const table = await load()
    let isAsked = false
    const arriveAtOnce = (onArrival: (module: typeof table) => void) => {
      isAsked = true
      onArrival(table)
    }
    // biome-ignore lint/suspicious/noThenProperty: a promise would keep its answer back until all effects have run
    shards[index] = () => ({ then: arriveAtOnce }) as ReturnType<typeof load>
    const names = Object.keys(table.default).slice(0, 3)
    const { container } = render(names.map((name) => <Icon key={name} name={name} />))
    shards[index] = load
    expect([...container.children].map((icon) => icon.textContent)).toEqual(
      names.map((name) => table.default[name]![2]),
    )
    if (isAsked) return
  }
  expect.unreachable('no table was left')
})
