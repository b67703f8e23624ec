/*
 * Offers two ways to add values to a data set: a form for one value, which takes the place of the
 * buttons while it is open, and the upload of a CSV file. Progress and failure of an upload show
 * above the buttons.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { faUpload } from '@fortawesome/free-solid-svg-icons/faUpload'
import { Button } from 'kits/buttons/buttonIndex'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { Column, Row } from 'kits/settings-theme/themeIndex'
import { SavingToast, useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { FileButton } from '~/_components/Buttons/FileButton'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useUploadDataSetCSV } from '~/graphql/hooks/forms/formsHooksIndex'
import { DataSetDataRowAddEditMode } from './DataSetDataRowAddEditMode'

/** Adds values, one by hand or many from a file. */
export function AddValueSection({ dataSetId }: { dataSetId: number }) {
  // Undefined until the form is first opened, then true while it is open and false once it has
  // closed. Only false gives the button the focus, so it isn't taken when the section first
  // appears.
  const [isAdding, setAdding] = useState<boolean>()
  const { uploadDatSetCSV, loading, error } = useUploadDataSetCSV({ dataSetId })
  const uploading = useTranslate({ id: 'uploading_csv_values', defaultText: 'Uploading csv values...' })
  const isGone = useIsGone()
  const { enqueueError } = useErrorSnackbar()
  // Takes exactly one file; none or several are passed over without a call. The catch also keeps a
  // failed upload from becoming an unhandled rejection.
  const upload = (files: File[]) => {
    const [file] = files
    if (file && files.length === 1)
      void uploadDatSetCSV(file).catch((failure) => isGone.current && enqueueError(failure)) // else it shows here
  }

  // Comes after all the hooks, so that their order is the same whether the form is open or not.
  // The component stays mounted meanwhile and keeps the state of its upload.
  if (isAdding) return <DataSetDataRowAddEditMode dataSetId={dataSetId} onClose={() => setAdding(false)} />
  return (
    <Column gap={1}>
      {loading && <SavingToast message={uploading} />}
      {!!error && <ErrorMessageBox error={error} />}
      <Row wrap>
        <Button
          width="fit-content"
          leftIcon={faPlus}
          text={<Translate id="create_new_data" defaultText="Create new data" />}
          autoFocus={isAdding === false} // where the form has just closed
          onClick={() => setAdding(true)}
        />
        <FileButton
          secondary
          width="fit-content"
          leftIcon={faUpload}
          text={<Translate id="upload_csv_file" defaultText="Upload CSV file" />}
          onFiles={upload}
        />
      </Row>
    </Column>
  )
}
