import { faFileCsv } from '@fortawesome/free-solid-svg-icons/faFileCsv'
import { Button } from 'kits/buttons/buttonIndex'
import { isMobile } from 'kits/session-native/device'
import { useUniversalDropzone } from 'kits/session-native/NativeContext/useUniversalDropzone'
import { useFailureToast } from 'kits/toasts/toastIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useUploadMembersCSV } from '~/graphql/hooks/badges/mutations/useUploadMembersCSV'

/** Reads who is named in a file, and has that confirmed. */
export function UploadMembersCSVButton({ badgeId }: { badgeId: number }) {
  const { parseCSV, loading } = useUploadMembersCSV({ badgeId })
  const { openModal } = useModal()
  const { attempt } = useFailureToast('badge-holders-unreadable')
  const read = ([file]: File[]) =>
    file &&
    void attempt(async () => {
      const holders = await parseCSV({ file })
      openModal(ModalTypes.uploadMembers, undefined, { badgeId, ...holders })
    })
  const { getInputProps, rootProps, isDragActive, open } = useUniversalDropzone({
    callback: read,
    noClick: true, // the button does that, for the keyboard too
    noKeyboard: true,
  })
  return (
    <div {...rootProps}>
      {/* phones tell of few files that they are tables */}
      <input {...getInputProps({ multiple: false, accept: isMobile() ? undefined : 'text/csv,.csv' })} />
      <Button
        type="button"
        secondary
        width="fit-content"
        active={isDragActive}
        leftIcon={faFileCsv}
        text="Upload users CSV"
        loading={loading}
        onClick={open}
      />
    </div>
  )
}
