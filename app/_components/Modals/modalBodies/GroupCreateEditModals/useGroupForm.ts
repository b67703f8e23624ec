import { isEmpty } from 'es-toolkit/compat'
import { useState } from 'react'
import { useRecordForm } from '~/_components/RecordForm/useRecordForm'
import { PhraseError } from '~/_translate/PhraseError'
import { useCreateGroup, useReadGroup, useRenameGroup, useUpdateGroup } from '~/graphql/hooks/groups/groupsHooksIndex'
import { mergeRules } from './Components/UserAttributesForm/Helpers/mergeRules'
import { checkTotalUserAttributeItems, getGroupParams } from './getGroupParams'
import { toGroupState } from './toGroupState'
import { DEFAULT_STATE, type GroupModalState } from './types'

/** More accepted values than this, in all rules together, no search of the server's takes. */
const MAX_VALUES = 800

export const unreadableRules = new PhraseError(
  'group_rules_unreadable',
  'The rules of this group can’t be read. Only its name can be changed.',
)

/** A group while it is written. A new one has no id. */
export function useGroupForm(groupId = 0) {
  const readGroup = useReadGroup()
  const { createGroup } = useCreateGroup()
  const { updateGroup } = useUpdateGroup()
  const { renameGroup } = useRenameGroup({ groupId })
  /** Stays: who corrects the rules goes on by their counts. */
  const [tooManyValues, setTooManyValues] = useState<PhraseError>()

  function checkValues(input: ReturnType<typeof getGroupParams>) {
    const total = checkTotalUserAttributeItems(input)
    if (total <= MAX_VALUES) return
    const failure = new PhraseError('max_attributes_warning', 'Too many values: %{total}', { total })
    setTooManyValues(failure)
    throw failure
  }

  const form = useRecordForm<GroupModalState>({
    name: `group ${groupId}`,
    empty: DEFAULT_STATE,
    rules: { merge: { userAttributes: mergeRules } },
    read: groupId
      ? async () => {
          const group = await readGroup(groupId)
          return group && toGroupState(group)
        }
      : undefined,
    async save(group, { changes }) {
      const input = getGroupParams(group)
      if (!groupId) {
        checkValues(input)
        await createGroup(input)
      } else if (changes.userAttributes) {
        if (!group.areRulesReadable) throw unreadableRules
        checkValues(input)
        await updateGroup({ ...input, groupId })
      } else if (!isEmpty(changes)) {
        await renameGroup({ name: group.name }) // an update would make the members of a group anew
      }
      return true
    },
  })
  return { form, tooManyValues }
}
