import { BaseModalType, useModalContext } from 'kits/editor/modals/modalIndex'
import { asksBefore } from 'kits/router/LeaveGate'
import { useEffect, useEffectEvent, useState } from 'react'
import { useLocation } from 'react-router'
import { useTranslate } from '~/_translate/useTranslate'
import type { PluginDetails } from '~/graphql/hooks/plugins/pluginsHooksIndex'

/** Which of the active home pages is edited. It stays while something in it is unsaved, whatever becomes of it. */
export function useChosenPage(pages: PluginDetails[]) {
  const { openModal } = useModalContext()
  const location = useLocation()
  const message = useTranslate({ id: 'unsaved_changes_label' })
  /** Whoever goes on within this screen would lose nothing else. */
  const hasUnsaved = () => asksBefore(location)

  const [page, setPage] = useState(pages[0])
  const current = pages.find(({ id }) => id === page?.id)
  const makeWay = useEffectEvent(() => {
    if (!current && !hasUnsaved()) setPage(pages[0])
  })
  useEffect(() => {
    if (pages) makeWay()
  }, [pages])

  const choose = (pageId: number) => {
    const next = pages.find(({ id }) => id === pageId)
    if (!hasUnsaved()) return setPage(next)
    openModal(
      BaseModalType.confirmAction,
      { title: 'Unsaved Content' },
      { message, confirmAction: () => setPage(next) },
    )
  }
  return { page: current ?? page, choose, makeWay: () => !current && setPage(pages[0]) }
}
