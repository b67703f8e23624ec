/*
 * Has a chosen CSV file parsed and hands the result, together with the badge, to the upload
 * dialog.
 */
import { faFileCsv } from '@fortawesome/free-solid-svg-icons/faFileCsv'
import { useFailureToast } from 'kits/toasts/toastIndex'
import { FileButton } from '~/_components/Buttons/FileButton'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useUploadMembersCSV } from '~/graphql/hooks/badges/mutations/useUploadMembersCSV'

/** Reads who is named in a file, and has that confirmed. */
export function UploadMembersCSVButton({ badgeId }: { badgeId: number }) {
  const { parseCSV, loading } = useUploadMembersCSV({ badgeId })
  const { openModal } = useModal()
  const { attempt } = useFailureToast('badge-holders-unreadable')
  // An empty selection leaves `file` undefined and nothing happens; of several files the first is
  // read.
  const read = ([file]: File[]) =>
    file &&
    void attempt(async () => {
      // A rejection ends the callback here, so the dialog doesn't open without parsed holders.
      const holders = await parseCSV({ file })
      openModal(ModalTypes.uploadMembers, undefined, { badgeId, ...holders })
    })
  return (
    <FileButton
      secondary
      width="fit-content"
      leftIcon={faFileCsv}
      text="Upload users CSV"
      loading={loading}
      onFiles={read}
    />
  )
}
