import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { faUpload } from '@fortawesome/free-solid-svg-icons/faUpload'
import { Button } from 'kits/buttons/buttonIndex'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { isMobile } from 'kits/session-native/device'
import { useUniversalDropzone } from 'kits/session-native/NativeContext/useUniversalDropzone'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import { SavingToast, useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useUploadDataSetCSV } from '~/graphql/hooks/forms/formsHooksIndex'
import { DataSetDataRowAddEditMode } from './DataSetDataRowAddEditMode'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem' })
const Buttons = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '0.5rem' })

/** Adds values, one by hand or many from a file. */
export function AddValueSection({ dataSetId }: { dataSetId: number }) {
  const [isAdding, setAdding] = useState<boolean>()
  const { uploadDatSetCSV, loading, error } = useUploadDataSetCSV({ dataSetId })
  const uploading = useTranslate({ id: 'uploading_csv_values', defaultText: 'Uploading csv values...' })
  const isGone = useIsGone()
  const { enqueueError } = useErrorSnackbar()
  const upload = (files: File[]) => {
    const [file] = files
    if (file && files.length === 1)
      void uploadDatSetCSV(file).catch((failure) => isGone.current && enqueueError(failure)) // else it shows here
  }
  const { getInputProps, rootProps, isDragActive, open } = useUniversalDropzone({
    callback: upload,
    noClick: true, // the button does that, for the keyboard too
    noKeyboard: true,
  })

  if (isAdding) return <DataSetDataRowAddEditMode dataSetId={dataSetId} onClose={() => setAdding(false)} />
  return (
    <Column>
      {loading && <SavingToast message={uploading} />}
      {!!error && <ErrorMessageBox error={error} />}
      <Buttons>
        <Button
          type="button"
          width="fit-content"
          leftIcon={faPlus}
          text={<Translate id="create_new_data" defaultText="Create new data" />}
          autoFocus={isAdding === false} // where the form has just closed
          onClick={() => setAdding(true)}
        />
        <div {...rootProps}>
          {/* phones tell of few files that they are tables */}
          <input {...getInputProps({ multiple: false, accept: isMobile() ? undefined : 'text/csv,.csv' })} />
          <Button
            type="button"
            secondary
            width="fit-content"
            active={isDragActive}
            leftIcon={faUpload}
            text={<Translate id="upload_csv_file" defaultText="Upload CSV file" />}
            onClick={open}
          />
        </div>
      </Buttons>
    </Column>
  )
}
