/*
 * Edits the list of exclusion rules through `SyncRows`, which gets the form, the texts and a
 * function that draws one rule. `isIncompleteRule` is used twice, as the check for the list and to
 * mark the single row, so both agree on what is still lacking.
 */
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import { Translate } from '~/_translate/Translate'
import { SyncRows } from '../SyncRows'
import { type ExclusionRule, isIncompleteRule, type RowValues } from '../syncValues'
import { SyncUserExclusionOption } from './SyncUserExclusionOption'

/**
 * Incomplete in all three parts. Choosing 'email' fills in the type and the match type at once,
 * and the row stays marked until the rule has a text.
 */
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
    about={
      <Translate
        id="sync_exclusions_about"
        defaultText="Here you leave people out, by their user name or email address in the directory."
      />
    }
    addText="Add user exclusion option"
    savedText="Successfully updated user exclusion options"
    onSaved={onSaved}
  >
    {(option, handlers) => (
      <SyncUserExclusionOption key={option.id} option={option} isInvalid={isIncompleteRule(option)} {...handlers} />
    )}
  </SyncRows>
)
