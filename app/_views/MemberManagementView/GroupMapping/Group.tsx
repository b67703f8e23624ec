/*
 * Draws a group's row and keeps for itself whether it is open. Being memoised, it isn't drawn
 * again when the list is, unless its record has changed.
 */
import { memo, useState } from 'react'
import { GroupItem } from '~/_components/Group'
import { Footer } from '~/_components/ListItems/Base/listItemsFooterIndex'
import type { GroupRecord } from '~/graphql/hooks/groups/groupsHooksIndex'
import { FooterActions } from './FooterActions'

/** A group's row; a click opens what can be done with it. */
export const Group = memo(function Group({ group }: { group: GroupRecord }) {
  const [opened, setOpened] = useState(false)
  // Shared by the row and its footer, so either one opens and closes both.
  const toggle = () => setOpened((isOpen) => !isOpen)
  return (
    <GroupItem
      group={group}
      opened={opened}
      onClick={toggle}
      footer={
        <Footer opened={opened} onClick={toggle}>
          <FooterActions group={group} />
        </Footer>
      }
    />
  )
})
