// biome-ignore-start lint/style/noRestrictedImports: headers of all kinds share this one question
import type { MouseEvent, ReactNode } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { ReindexType, useReindexIndividual } from '~/graphql/hooks/search/mutations/searchHooksBarrel'
// biome-ignore-end lint/style/noRestrictedImports: end of the imports
import { useGetMyUserAdminLevel } from './useGetMyUserAdminLevel'

interface ReindexOffer {
  event: MouseEvent
  /** The question. */
  title: ReactNode
  type: ReindexType
  id: number
}

/** Offers the support account to have a thing indexed again, in place of the browser's menu. Nobody else notices. */
export function useHandleReindex() {
  const { isAppSupport } = useGetMyUserAdminLevel()
  const { openModal } = useModal()
  const { reindexIndividual } = useReindexIndividual()

  const handleReindex = ({ event, title, type, id }: ReindexOffer) => {
    if (!isAppSupport) return
    event.preventDefault()
    const confirmAction = () => {
      reindexIndividual({ type, id }).catch(() => {}) // the dialog doesn't wait, and support tries again
    }
    openModal(ModalTypes.confirmAction, { title }, { confirmAction })
  }
  return { handleReindex, reindexTypes: ReindexType }
}
