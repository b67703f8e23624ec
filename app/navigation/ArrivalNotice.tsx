import { useHistory } from 'kits/router/AppRouter'
import { Spoken } from 'kits/settings-theme/Spoken'
import { useEffect, useRef, useState } from 'react'
import { useLocation } from 'react-router'
import { namesDetails } from './SplitPane/focusOpened'

/** Between two looks for the heading, in ms. What only leads on, as old addresses do, has done so by the first one. */
const PAUSE = 200
/** How long a heading is waited for, in ms: some screens of others have none. */
const PATIENCE = 60_000

/** An open row or a chosen tab has just been read out. */
const isOnChosen = () =>
  !!document.activeElement?.matches('main [aria-current=true], main [role=tab][aria-selected=true]')

/** The name of the details that a path names, else that of its screen. */
function findHeading(pathname: string) {
  const main = document.querySelector('main')
  if (main?.closest('[aria-hidden=true]')) return // under a dialog nothing is heard
  const place = namesDetails(pathname) ? main?.querySelector('[data-details-start]')?.parentElement : main
  return place?.querySelector('h1:not([role=dialog] *)')?.textContent.trim() || undefined
}

/**
 * Tells screen readers what a new path has opened, once its heading has come. Of a page that is only just coming up they read
 * the window's title.
 */
export function ArrivalNotice() {
  const { pathname } = useLocation()
  const history = useHistory()
  const hasComeUp = useRef(false)
  const [heading, say] = useState('')
  useEffect(() => {
    say('') // the next post may have the same title
    hasComeUp.current ||= history.lastAction === 'PUSH'
    const end = Date.now() + PATIENCE
    const timer = setInterval(() => {
      const found = isOnChosen() ? '' : findHeading(pathname)
      if (found === undefined && Date.now() < end) return
      clearInterval(timer)
      if (found && hasComeUp.current) say(found)
      hasComeUp.current = true
    }, PAUSE)
    return () => clearInterval(timer)
  }, [pathname, history])
  return <Spoken aria-live="polite">{heading}</Spoken>
}
