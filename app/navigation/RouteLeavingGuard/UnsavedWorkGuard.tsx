import { useEnclosingModal } from 'kits/editor/modals/modalIndex'
import { useLatest } from 'kits/react-tools/useLatest'
import { keepUnsavedWork, type UnsavedWork } from 'kits/session-native/unsavedWork'
import { useEffect, useEffectEvent } from 'react'
import type { Location } from 'react-router'
import { type Phrase, useTranslate } from '~/_translate/useTranslate'
import { RouteLeavingGuard } from './RouteLeavingGuard'

interface UnsavedWorkGuardProps {
  /** Asked at the moment of leaving; see `RouteLeavingGuard`. */
  when: (next?: Location) => boolean
  /** What goes along when the session ends; without it, the member is asked then, too. */
  pack?: UnsavedWork['pack']
  /** Ends once what was sent of it is answered. */
  settle?: UnsavedWork['settle']
  /** What the member is asked. */
  question?: Phrase
  /** Says what is edited, where the heading above names only whose form it is. */
  title?: Phrase
  /** Where the form opens by itself after the next sign-in, if that isn't where it was opened. */
  formPath?: string
  /** Where it was written, it comes back by itself: nobody has to be told of the form. */
  returnsUnasked?: boolean
  /** See `RouteLeavingGuard`. */
  onLeft?: () => void
}

const usual = { id: 'unsaved_changes_label' }
const untitled = { id: '', defaultText: '' }

/** That of the screen. The drawer beside it has its own. */
const readScreenHeading = () =>
  [...document.querySelectorAll('h1:not(#right-drawer *)')].at(-1)?.textContent || document.title

/** Asks before work that isn't saved is left, be it for another screen or with the page. */
export function UnsavedWorkGuard({
  when,
  pack,
  settle,
  question = usual,
  title = untitled,
  formPath,
  returnsUnasked = false,
  onLeft,
}: UnsavedWorkGuardProps) {
  const message = useTranslate(question)
  const ownTitle = useTranslate(title)
  const enclosing = useEnclosingModal()
  const latest = useLatest(when)
  useEffect(() => {
    const askIfUnsaved = (event: BeforeUnloadEvent) => {
      if (latest.current()) event.preventDefault()
    }
    window.addEventListener('beforeunload', askIfUnsaved)
    return () => window.removeEventListener('beforeunload', askIfUnsaved)
  }, [latest])
  const packNow = useEffectEvent(() => {
    if (!pack) return latest.current() ? { name: 'form' } : undefined
    const parcels = [pack() ?? []].flat()
    if (returnsUnasked || !parcels.length) return parcels
    const dialogTitle = enclosing?.readTitle()
    // A dialog may be called like its form: then the heading in it says whose that is.
    const place = dialogTitle && dialogTitle !== ownTitle ? dialogTitle : readScreenHeading()
    const heading = [place, ownTitle].filter(Boolean).join(': ')
    return parcels.map((parcel) => ({ heading, formPath, ...parcel }))
  })
  const settleNow = useEffectEvent(async () => settle?.())
  useEffect(() => keepUnsavedWork({ pack: () => packNow(), settle: () => settleNow() }), [])
  return <RouteLeavingGuard when={when} message={message} onLeft={onLeft} />
}
