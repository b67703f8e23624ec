import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import { UserAttributeSource } from '~/types/typesIndex'
import type { GroupModalState } from './types'

/** Whether nothing is missing of what would be sent: rules that were stored incomplete are no reason to keep a wrong name. */
export function canSaveGroup(form: RecordForm<GroupModalState>, isNew: boolean) {
  const { name, type, userAttributes: rules, syncSettingId, externalIdentifier } = form.get().values
  if (!name.trim()) return false
  if (!isNew && !form.getChanges().userAttributes) return true
  if (type === UserAttributeSource.userAttributes)
    return rules.length > 0 && rules.every(({ name, value }) => name && value.trim())
  return type !== UserAttributeSource.sync || (!!syncSettingId && !!externalIdentifier.trim())
}
