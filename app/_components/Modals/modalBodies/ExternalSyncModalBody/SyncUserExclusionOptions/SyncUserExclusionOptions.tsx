import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import { SyncRows } from '../SyncRows'
import { type ExclusionRule, isIncompleteRule, type RowValues } from '../syncValues'
import { SyncUserExclusionOption } from './SyncUserExclusionOption'

const emptyRow = { type: '', matchType: '', rule: '' }

interface SyncUserExclusionOptionsProps {
  form: RecordForm<RowValues<ExclusionRule>>
  onSaved: () => void
}

/** Whom of the directory the synchronisation leaves out. */
export const SyncUserExclusionOptions = ({ form, onSaved }: SyncUserExclusionOptionsProps) => (
  <SyncRows
    form={form}
    emptyRow={emptyRow}
    isIncomplete={isIncompleteRule}
    addText="Add user exclusion option"
    savedText="Successfully updated user exclusion options"
    onSaved={onSaved}
  >
    {(option, handlers) => (
      <SyncUserExclusionOption key={option.id} option={option} isInvalid={isIncompleteRule(option)} {...handlers} />
    )}
  </SyncRows>
)
