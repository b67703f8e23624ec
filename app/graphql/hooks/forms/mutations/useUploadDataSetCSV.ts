/*
 * Uploads a file for one data set through the upload helper and then calls for the data set to be
 * read again. `useChange` wraps both steps and supplies the state.
 */
import type { MediaFile } from 'kits/session-native/nativeShell'
import { uploadFile } from '~/_helpers/uploadFile'
import { useChange } from '~/graphql/polyfill/useChange'
import { readDataSetAgain } from './readDataSetAgain'

/** Adds the values of a file to a data set. */
export function useUploadDataSetCSV({ dataSetId }: { dataSetId: number }) {
  const [uploadDatSetCSV, state] = useChange(async (client, file: File | MediaFile) => {
    const answer = await uploadFile({
      file,
      uploadRelativePath: `/datasets/${dataSetId}`,
      fileKey: 'dataset_csv_file',
    })
    // Thrown so that the change fails, and before anything is read again.
    if (answer?.error) throw answer.error
    readDataSetAgain(client, dataSetId)
  })
  return { uploadDatSetCSV, ...state }
}
