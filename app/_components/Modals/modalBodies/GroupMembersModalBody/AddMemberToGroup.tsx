/*
 * Lets people be picked and added to a group. The picks are kept here: AddLinks reports changes to
 * them and calls back when they are to be linked. A single pick goes through the mutation for one
 * user, several go through the one that takes a list of ids. Members already known are passed on
 * as suppressed entries.
 */
import { useState } from 'react'
import { useKnownGroupMembers } from '~/graphql/hooks/groups/groupsHooksIndex'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { useAddUsersToGroup } from '~/graphql/hooks/user/mutations/useAddUsersToGroup'
import { useAddUserToGroup } from '~/graphql/hooks/user/mutations/useAddUserToGroup'
import { SearchEntityType } from '~/types/typesIndex'
import { AddLinks } from '../GroupLinks/AddLinks'

interface AddMemberToGroupProps {
  groupId: number
  isReadOnly: boolean
}

export function AddMemberToGroup({ groupId, ...rest }: AddMemberToGroupProps) {
  const [chosen, setChosen] = useState<SearchEntity[]>([])
  // With the picks 7 and 9, first is 7 and others holds 9, so both ids are sent together; with 7
  // alone, others is empty and the single mutation runs.
  const [first, ...others] = chosen.map(({ typeSpecificProps }) => typeSpecificProps)
  const { addUserToGroup } = useAddUserToGroup({ userId: first?.id })
  const { addUsersToGroup } = useAddUsersToGroup()
  const add = () =>
    others.length
      ? addUsersToGroup(
          groupId,
          [first, ...others].map(({ id }) => id),
        )
      : addUserToGroup(groupId, first)
  return (
    <AddLinks
      {...rest}
      type={SearchEntityType.user}
      suppressionList={useKnownGroupMembers({ groupId }).map(({ id }) => `user-${id}`)}
      chosen={chosen}
      onChosenChange={setChosen}
      onLink={add}
      addId="add_member"
      linkId="link_member_to_group"
    />
  )
}
