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
}

const usual = { id: 'unsaved_changes_label' }

/** Asks before work that isn't saved is left, be it for another screen or with the page. */
export function UnsavedWorkGuard({ when, pack, settle, question = usual }: UnsavedWorkGuardProps) {
  const message = useTranslate(question)
  const latest = useLatest(when)
  useEffect(() => {
    const askIfUnsaved = (event: BeforeUnloadEvent) => {
      if (latest.current()) event.preventDefault()
    }
    window.addEventListener('beforeunload', askIfUnsaved)
    return () => window.removeEventListener('beforeunload', askIfUnsaved)
  }, [latest])
  const packNow = useEffectEvent(() => (pack ? pack() : latest.current() ? { name: 'form' } : undefined))
  const settleNow = useEffectEvent(async () => settle?.())
  useEffect(() => keepUnsavedWork({ pack: () => packNow(), settle: () => settleNow() }), [])
  return <RouteLeavingGuard when={when} message={message} />
}
