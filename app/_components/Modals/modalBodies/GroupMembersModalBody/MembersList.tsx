/*
 * Keeps the filter text for a group's members, queries with it and shows the result in a LinkList.
 * The text also goes to the rows, which need it for a removal.
 */
import { useState } from 'react'
import { useGroupMembers } from '~/graphql/hooks/groups/groupsHooksIndex'
import { LinkList } from '../GroupLinks/LinkList'
import { MemberItem } from './MemberItem'

interface MembersListProps {
  groupId: number
  isReadOnly: boolean
}

export function MembersList({ groupId, isReadOnly }: MembersListProps) {
  const [searchValue, setSearchValue] = useState('')
  // What the query returns besides its data is spread onto LinkList, so its fields must fit the
  // props there, such as refetch.
  const { data: members, ...query } = useGroupMembers({ groupId, searchValue })
  return (
    <LinkList
      {...query}
      entries={members}
      searchValue={searchValue}
      onSearchValueChange={setSearchValue}
      countId="smart_count_members"
      loadingId="loading_members"
      emptyId="no_members_found"
    >
      {members?.map((member) => (
        <MemberItem key={member.id} {...{ groupId, member, searchValue, isReadOnly }} />
      ))}
    </LinkList>
  )
}
