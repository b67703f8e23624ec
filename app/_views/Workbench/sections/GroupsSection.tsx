/*
 * Shows group entries in their full and simple forms, with different types, counts and buttons.
 * Clicks on them are written to one line of output, which also tells whether the split pane is
 * showing details.
 */
import { T6 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { GroupItem, RoomOwnershipType } from '~/_components/Group'
import { SimpleGroupItem } from '~/_components/Group/SimpleGroupItem'
import { SplitPaneContextProvider, useSplitPaneContext } from '~/navigation/SplitPane'
import { Section } from '../Section'

/**
 * Also the base for the system and attribute groups below, which spread it and replace the type,
 * leaving this object unchanged.
 */
const sales = { id: 12, name: 'Sales', type: 'local', memberCount: 14, roomCount: 1, pluginCount: 0 }
/**
 * The counterpart to the short group: a name long enough to wrap and a count of four digits.
 */
const deckhands = {
  id: 13,
  name: 'Deckhands of the northern night ferries and their stand-ins',
  type: 'sync',
  memberCount: 1204,
  roomCount: 36,
  pluginCount: 1,
}

function Groups() {
  // Joined with the last event in the output, where `filter(Boolean)` drops whichever is missing:
  // "Opened 12, details shown" with both, "Opened 12" without details.
  const { showDetails } = useSplitPaneContext()
  const [last, setLast] = useState('')
  const open = (id: number) => setLast(`Opened ${id}`)
  return (
    <Section title="Member groups">
      <div>
        <GroupItem group={sales} clickable onClick={open} roomOwnership={RoomOwnershipType.owner} />
        <GroupItem
          group={deckhands}
          clickable
          onClick={open}
          showRemoveButton
          onRemoveClick={(id) => setLast(`Removed ${id}`)}
          roomOwnership={RoomOwnershipType.member}
        />
        <GroupItem
          group={{ ...sales, type: 'system' }}
          hideCounts
          showRemoveButton
          removeLoading
          footer={<T6 style={{ padding: '0 0.75rem 0.5rem' }}>A footer</T6>}
        />
        <SimpleGroupItem group={{ ...sales, type: 'userAttributes' }} />
        <SimpleGroupItem group={{ id: 14, name: 'Of an unknown type', type: 'other' }} onClick={open} />
      </div>
      <T6 as="output">{[last, showDetails && 'details shown'].filter(Boolean).join(', ')}</T6>
    </Section>
  )
}

/**
 * The provider needs a component of its own, since `Groups` reads the context itself and a
 * component can't read from a provider that it renders.
 */
export const GroupsSection = () => (
  <SplitPaneContextProvider>
    <Groups />
  </SplitPaneContextProvider>
)
