interface Area {
  left: number
  top: number
  right: number
  bottom: number
}

const WIDTH = 320
const HEIGHT = 320
const GAP = 8

/** Where a menu stands: below its line, or above where there is more room; always within what can be seen. */
export function placeMenu(line: Area, seen: Area) {
  const below = seen.bottom - line.bottom - 2 * GAP
  const above = line.top - seen.top - 2 * GAP
  const isBelow = below >= HEIGHT || below >= above
  const width = Math.min(WIDTH, seen.right - seen.left - 2 * GAP)
  return {
    left: Math.max(seen.left + GAP, Math.min(line.left, seen.right - GAP - width)),
    width,
    maxHeight: Math.min(HEIGHT, isBelow ? below : above),
    ...(isBelow ? { top: line.bottom + GAP } : { top: line.top - GAP, transform: 'translateY(-100%)' }),
  }
}

/** The part of the page that a phone's keyboard and a closer view leave, in the coordinates of fixed elements. */
export function seenArea(): Area {
  const view = window.visualViewport
  const { clientWidth, clientHeight } = document.documentElement
  const {
    offsetLeft: left,
    offsetTop: top,
    width,
    height,
  } = view ?? {
    offsetLeft: 0,
    offsetTop: 0,
    width: clientWidth,
    height: clientHeight,
  }
  return { left, top, right: left + width, bottom: top + height }
}
