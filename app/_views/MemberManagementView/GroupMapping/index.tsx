import { ModalProvider } from 'kits/editor/modals/modalIndex'
import { useHistory } from 'kits/router/AppRouter'
import { Translate } from '~/_translate/Translate'
import { Base } from '~/_views/RoomViews/DashbboardPages/Pages/Base'
import { Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { GroupMappingContextProvider } from './GroupMappingContext'
import { GroupsList } from './GroupsList'

/** The groups of the tenant, and what administrators do with them. */
export const GroupMapping = () => (
  <Base
    type="groupManagement"
    label={<Translate id="group_management" />}
    variant="large"
    minHeight="calc(100vh - 10rem)"
    padded
  >
    <GroupMappingContextProvider>
      {/* its dialogs go with the tab */}
      <ModalProvider history={useHistory()}>
        <Section>
          <GroupsList />
        </Section>
      </ModalProvider>
    </GroupMappingContextProvider>
  </Base>
)
export default GroupMapping
