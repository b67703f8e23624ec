import { expect, test, vi } from 'vitest'
import { endFullScreen } from './endFullScreen'

test('the player of a phone gives the screen back, and nobody else is asked to', () => {
  const exits = [true, false].map((webkitDisplayingFullscreen) => {
    const webkitExitFullscreen = vi.fn()
    document.body.append(
      Object.assign(document.createElement('video'), { webkitDisplayingFullscreen, webkitExitFullscreen }),
    )
    return webkitExitFullscreen
  })
  endFullScreen()
  expect(exits.map((exit) => exit.mock.calls.length)).toEqual([1, 0])
})
