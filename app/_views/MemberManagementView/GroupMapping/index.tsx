import { Translate } from '~/_translate/Translate'
import { GroupPage } from '../GroupPage'
import { GroupMappingContextProvider } from './GroupMappingContext'
import { GroupsList } from './GroupsList'

/** The groups of the tenant, and what administrators do with them. */
export default function GroupMapping() {
  return (
    <GroupPage type="groupManagement" label={<Translate id="group_management" />}>
      <GroupMappingContextProvider>
        <GroupsList />
      </GroupMappingContextProvider>
    </GroupPage>
  )
}
