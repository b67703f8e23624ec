/*
 * Returns a callback that opens the report dialog for a given subject. Callers pass all of the
 * report but its description.
 */
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { useCallback } from 'react'
import { Translate } from '~/_translate/Translate'
import type { UGCReport } from '~/graphql/hooks/report/mutations/useCreateUGCReport'
import { ModalTypes, useModal } from './useModal'

/** Lets the member report a post, a comment or a profile. */
export function useOpenReportModal() {
  const { openModal } = useModal()
  const { isMobile } = useMobileDesktopMedia()
  const openReportModal = useCallback(
    (report: Omit<UGCReport, 'description'>) => {
      const title = <Translate id="submit_report" />
      // The width is settled at this call, '100%' on mobile and '32rem' elsewhere, hence
      // `isMobile` among the dependencies.
      openModal(ModalTypes.ugcReport, { title, permanent: true, width: isMobile ? '100%' : '32rem' }, report)
    },
    [openModal, isMobile],
  )
  return { openReportModal }
}
