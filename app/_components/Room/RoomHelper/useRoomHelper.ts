import { useMemo } from 'react'
import { usePostListDashboardOptions } from '~/_helpers/usePostListDashboardOptions'
import { useForms } from '~/graphql/hooks/forms/query/useForms'
import type { RoomFolderEntry } from '../Form/RoomFormState'
import { getSearchFormEntity } from './getSearchFormEntity'

/** What a room with these folders can be set to, and the forms that more folders can be made with. */
export function useRoomHelper({ folders }: { folders: RoomFolderEntry[] }) {
  const { data, error, refetch } = useForms()
  const formOptions = useMemo(
    () => data.filter(({ canCreateFolder }) => canCreateFolder).map(getSearchFormEntity),
    [data],
  )
  // a folder's new name changes none of the choices
  const types = folders.map(({ form }) => form.type).join()
  const forms = useMemo(() => types.split(',').map((type) => ({ type })), [types])
  /** For a `ReadFailure`: without forms there are no folders to add. */
  const formsFailure = { error: data.length ? undefined : error, onRetry: refetch }
  return { formOptions, formsFailure, ...usePostListDashboardOptions({ forms }) }
}
