import { useHistory } from 'kits/router/AppRouter'
import { ModalProvider } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { Base } from '~/_views/RoomViews/DashbboardPages/Pages/Base'
import { Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { GroupsList } from './GroupsList'

/** Which groups belong to a room or own it. The same links are edited from the group's side in its dialog of rooms. */
export default function RoomToGroup() {
  return (
    <Base
      type="roomToGroup"
      label={<Translate id="room_to_group" />}
      variant="large"
      minHeight="calc(100vh - 10rem)"
      padded
    >
      {/* what it asks goes with the tab */}
      <ModalProvider history={useHistory()}>
        <Section>
          <GroupsList />
        </Section>
      </ModalProvider>
    </Base>
  )
}
