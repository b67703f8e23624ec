/*
 * Draws one exclusion rule as a row of type, match type and rule text. Nothing is kept here: each
 * change goes to `onUpdate` with the rule's id, and the row shows what comes back in `option`. The
 * type decides how the match type appears, as a choice or, for an email address, as plain text.
 */
import { FieldGroup, Input, InputLabel, Select } from 'kits/form-controls/formControlsIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { RemoveButton } from '~/_components/Buttons'
import { Translate } from '~/_translate/Translate'
import type { RowHandlers } from '../SyncRows'
import type { ExclusionRule } from '../syncValues'

/**
 * The negative margin cancels the padding, so the background of an invalid row reaches past the
 * fields without moving them. Text, outline and focus ring change colour with it to stay visible
 * on the primary colour. On mobile the first two cells take a full line each, and the rule shares
 * the third with the remove button.
 */
const Row = styled('div')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: '7.5rem 10.5rem minmax(0, 1fr) auto', // most room for an email address
  alignItems: 'end',
  gap: '0.5rem',
  margin: '-0.5rem',
  padding: '0.5rem',
  borderRadius: 4,
  '&[data-invalid]': {
    background: theme.color.primary,
    '&, label, & > button:not(:hover)': { color: theme.color.primaryText },
    '& .input-wrapper > :focus-within': { outline: `2px solid ${theme.color.primaryText}`, outlineOffset: 2 },
    '& :focus > span > .focus-ring': { borderColor: theme.color.primaryText },
  },
  [`@media ${theme.mediaBreakpoints.mobile}`]: {
    gridTemplateColumns: 'minmax(0, 1fr) auto',
    '& > div:nth-of-type(-n + 2)': { gridColumn: '1 / -1' },
  },
}))
const FixedMatch = styled(T6)({ margin: '0.25rem 0.25rem 0', lineHeight: '2.5rem' })

/**
 * The empty value means that nothing is chosen, which `isIncompleteRule` counts as incomplete.
 */
const typeOptions = [
  { label: 'Select type', value: '' },
  { label: 'User Name', value: 'User Name' },
  { label: 'Email', value: 'email' },
]
const matchTypeOptions = [
  { label: 'Select match type', value: '' },
  { label: 'Exact Match', value: 'Exact Match' },
  { label: 'Substring Match', value: 'Substring Match' },
  { label: 'Regular Expression', value: 'Regular Expression' },
]

interface SyncUserExclusionOptionProps extends RowHandlers<ExclusionRule> {
  option: ExclusionRule
  isInvalid: boolean
}

export function SyncUserExclusionOption({
  option: { id, type, matchType, rule },
  isInvalid,
  onUpdate,
  onRemove,
}: SyncUserExclusionOptionProps) {
  // A change of type also sets the match type to 'Exact Match'. Without that, a rule going from
  // 'User Name' with 'Regular Expression' to 'email' would keep a match type that the row then
  // offers no way to change. `data-invalid` has to be undefined rather than false, because React
  // would write out "false" and the selector `[data-invalid]` matches any value.
  return (
    <FieldGroup>
      <Row data-invalid={isInvalid || undefined}>
        <Select
          label={<Translate id="type" />}
          name="type"
          options={typeOptions}
          value={type}
          onChange={({ target }) => onUpdate(id, { type: String(target.value), matchType: 'Exact Match' })}
        />
        {type === 'email' ? (
          <div>
            <InputLabel>
              <Translate id="match_type" />
            </InputLabel>
            <FixedMatch>{matchType}</FixedMatch>
          </div>
        ) : (
          <Select
            label={<Translate id="match_type" />}
            name="matchType"
            options={matchTypeOptions}
            value={matchType}
            onChange={({ target }) => onUpdate(id, { matchType: String(target.value) })}
          />
        )}
        <Input
          label={<Translate id="rule" />}
          name="rule"
          value={rule}
          onChange={({ target }) => onUpdate(id, { rule: target.value })}
        />
        <RemoveButton name={rule} onClick={(event) => onRemove(id, event)} />
      </Row>
    </FieldGroup>
  )
}
