/*
 * Lets an administrator pick a group for a member, and shows the groups the member is in as
 * buttons that leave them. The pick is held in `selectedGroups` until the server has taken it,
 * while the shown groups come from the profile. Adding is handled here and leaving in each
 * `UserGroup`.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { SavingToast, useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { useAddUserToGroup } from '~/graphql/hooks/user/mutations/useAddUserToGroup'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { SearchEntityType } from '~/types/typesIndex'
import { AccountSection, FieldWithButton } from './AccountSection'
import { UserGroup } from './UserGroup'

const Groups = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '0.5rem' })
/**
 * Kept outside the component so that the picker gets the same object at each render; a literal in
 * the JSX would be a new one every time.
 */
const profileGroups = { profile_groups: 1 }

/** The groups of a member, for administrators. */
export function GroupMembership({ user: { id: userId, groups } }: { user: MemberProfile }) {
  const [selectedGroups, setSelectedGroups] = useState<SearchEntity[]>([])
  // Keeps the groups the member is already in out of the picker: ids 1 and 5 become `group-1` and
  // `group-5`. System groups are included, although they get no button below.
  const suppressionList = groups?.map(({ id }) => `group-${id}`)
  const { addUserToGroup } = useAddUserToGroup({ userId })
  const { run, running } = useAction({ failure: 'toast' })
  const { enqueueSnackbar } = useSnackbar()
  const placeholder = useTranslate({ id: 'select_group' })
  const adding = useTranslate({ id: 'adding_user_to_group' })

  // The pick is cleared and the notice shown only after the `await`. A refusal skips both, so the
  // group stays picked and another press tries it again.
  const add = () =>
    run(async () => {
      // Only the first entry counts. With nothing picked the press ends here, without a request or
      // a message.
      const [group] = selectedGroups
      if (!group) return
      await addUserToGroup(Number(group.typeSpecificProps.id))
      setSelectedGroups([])
      enqueueSnackbar(<Translate id="adding_group_time_disclaimer" />)
    })
  // System groups are skipped among the buttons, so they can be neither left nor, being suppressed
  // in the picker, added again from here.
  return (
    <AccountSection tabIndex={-1}>
      {running && <SavingToast message={`${adding}...`} />}
      <FieldWithButton>
        <AsyncSearchAutoComplete
          type={SearchEntityType.group}
          typeSpecificFilters={profileGroups}
          label={<Translate id="group_membership" />}
          placeholder={placeholder}
          suppressionList={suppressionList}
          value={selectedGroups}
          onStateChange={setSelectedGroups}
        />
        <Button
          secondary
          width="fit-content"
          text={<Translate id="add_email_btn" />}
          rightIcon={faPlus}
          onClick={add}
        />
      </FieldWithButton>
      <Groups>
        {groups?.map((group) => !group.isSystemGroup && <UserGroup key={group.id} group={group} userId={userId} />)}
      </Groups>
    </AccountSection>
  )
}
