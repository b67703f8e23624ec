/*
 * Takes the heat map through new points, a script that fails, a second try and a refused key.
 * Layers are counted by their canvas elements. The key and the refusal are shared by the whole
 * module, so they are put back after each test.
 */
import { act, screen } from '@testing-library/react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { afterEach, expect, test } from 'vitest'
import { mapService } from '~/config/mapService'
import { HeatMap } from './HeatMap'
import { mapRefusal } from './loadMapService'
import { mapStandIn } from './mapStandIn'

/**
 * `points(4, 10)` gives two points, at latitudes 50 and 51, that weigh 4 and 10.
 */
const points = (...weights: number[]) =>
  weights.map((deviations, at) => ({ latitude: 50 + at, longitude: 10, deviations }))
const unavailable = 'The map can’t be shown'
const drawnLayers = (part: Element) => part.querySelectorAll('canvas').length

afterEach(() => {
  mapService.key = ''
  mapRefusal.set({ isRefused: false })
})

test('new points take the place of the former ones on the same map', async () => {
  const { container, rerender } = renderWithTenant(<HeatMap data={points(4, 10)} />)
  await expect.poll(() => drawnLayers(container)).toBe(1)
  const before = container.querySelector('canvas')!
  const place = before.parentElement
  rerender(<HeatMap data={points(6)} />)
  const after = container.querySelector('canvas')!
  // Another canvas in the same parent: the layer was replaced and the map kept.
  expect([drawnLayers(container), after === before, after.parentElement === place]).toEqual([1, false, true])
})

test('says that there is no map without the service, tries again when opened again, and hears of a refused key', async () => {
  mapService.key = 'x'
  // Looked up anew at each call. The failed script still counts, which is why the second opening
  // expects 2.
  const scripts = () => [...document.querySelectorAll<HTMLScriptElement>('script[src*="maps.googleapis.com"]')]
  const open = async (count: number) => {
    const opened = renderWithTenant(<HeatMap data={points(1)} />)
    expect(opened.container.querySelector('[role=status]')).toBeTruthy()
    await expect.poll(() => scripts().length).toBe(count)
    return opened
  }
  const { unmount } = await open(1)
  act(() => scripts()[0]!.dispatchEvent(new Event('error')))
  await screen.findByText(unavailable)
  unmount()

  const { container } = await open(2)
  const service = google.maps as unknown as Record<string, () => unknown>
  // The classes have to be in place before the callback below, since the map is built from them as
  // soon as loading ends.
  Object.assign(service, mapStandIn, { importLibrary: async () => {} })
  service.__ib__!() // the script calls it when it has run
  await expect.poll(() => drawnLayers(container)).toBe(1)
  expect(screen.queryByText(unavailable)).toBeNull()
  // The service calls this global function when it refuses a key. The map already shown must then
  // give way to the words.
  act(() => (window as unknown as { gm_authFailure: () => void }).gm_authFailure())
  expect([drawnLayers(container), !!screen.getByText(unavailable)]).toEqual([0, true])
})
