import { useEffect, useEffectEvent, useRef } from 'react'
import { PhraseError } from '~/_translate/PhraseError'
import { useTrackPluginView } from '~/graphql/hooks/tracking/trackingHooksIndex'
import type { PluginLink } from './usePluginLink'

/** Said when the server doesn't vouch for the member. */
export const NO_ACCESS = new PhraseError('link_refused', "You don't have access to this link")

/** Opens a link and reports that: once for each opening, also where React runs effects twice. */
export function useOpening({ id, opening }: PluginLink, open: () => Promise<void> | void) {
  const { trackPluginView } = useTrackPluginView({ linkId: id })
  const last = useRef('')
  const openAndReport = useEffectEvent(async () => {
    await open()
    trackPluginView().catch(() => {}) // nobody waits for the report
  })
  useEffect(() => {
    if (last.current === opening) return
    last.current = opening
    void openAndReport()
  }, [opening])
}
