import { matchPatterns } from 'kits/router/Switch'
import { routes } from '../routes'

/** The routes of a post or a member beside the list that it was chosen from. */
const detailsRoutes = Object.values(routes).filter((route) => /:(postId|userId)$/.test(route))
export const namesDetails = (pathname: string) => !!matchPatterns(detailsRoutes, false, pathname)

/** A page that has only just been loaded shows no ring: browsers take it for one that is used by keyboard. */
export const focusStart = (start: HTMLElement) =>
  start.focus({
    preventScroll: true,
    focusVisible: navigator.userActivation?.hasBeenActive === false ? false : undefined,
  })

/**
 * Takes the keyboard to the start of what a path has opened: of the screen, or of the details that it names. Details whose
 * screen is still to come take over from the screen's place, unless the member has gone on meanwhile.
 */
export function focusOpened(pathname: string) {
  const screen = document.querySelector<HTMLElement>('main')
  const details = namesDetails(pathname) && screen?.querySelector<HTMLElement>('[data-details-start]')
  const start = details || screen
  if (start) focusStart(start)
}
