import { useMemo } from 'react'
import { usePostListDashboardOptions } from '~/_helpers/usePostListDashboardOptions'
import { useForms } from '~/graphql/hooks/forms/query/useForms'
import type { RoomFolderEntry } from '../Form/RoomFormState'
import { getSearchFormEntity } from './getSearchFormEntity'

/** What a room with these folders can be set to, and the forms that more folders can be made with. */
export function useRoomHelper({ folders }: { folders: RoomFolderEntry[] }) {
  const { data } = useForms()
  const formOptions = useMemo(
    () => data.filter(({ canCreateFolder }) => canCreateFolder).map(getSearchFormEntity),
    [data],
  )
  const forms = useMemo(() => folders.map(({ form }) => ({ type: `${form.type}` })), [folders])
  return { formOptions, ...usePostListDashboardOptions({ forms }) }
}
