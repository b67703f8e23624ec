/*
 * Shows a select of the repetitions that are usual for the start, and below it either a custom
 * rule in words or the end of a usual one. The rule itself lives with the parent. The text of a
 * rule is the value of its option, so a pick is parsed back into a rule, given an end by
 * `withEnds` and reported; "custom" goes through a dialog instead.
 */
import { FieldGroup, Select } from 'kits/form-controls/formControlsIndex'
import { withEnds } from '~/_components/Modals/modalBodies/CustomRepeatModalBody/RepeatEnds/endsOfRule'
import { RepeatEnds } from '~/_components/Modals/modalBodies/CustomRepeatModalBody/RepeatEnds/RepeatEnds'
import { RepeatEndsContextProvider } from '~/_components/Modals/modalBodies/CustomRepeatModalBody/RepeatEnds/RepeatEndsContext'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { EventEditMode, ModeTypes } from '~/_components/Post/PostContext/types'
import { Translate } from '~/_translate/Translate'
import { CustomRepeat } from './CustomRepeat'
import type { RecurrenceRule, Recurring } from './RecurrenceRule'
import { textOfRule, useRepeatOptions } from './useRepeatOptions'

interface RepeatProps {
  startDatetime: Date
  /** Whose days the rule names, where they are other ones than here. */
  timezone?: string
  recurring: Recurring
  onChange: (recurring: Recurring) => void
  /** Asks for the event to be moved by so many seconds. */
  onStartDateTimeChange: (seconds: number) => void
}

/** Lets a member choose how an event repeats. */
export function Repeat({ startDatetime, timezone, recurring, onChange, onStartDateTimeChange }: RepeatProps) {
  const { openModal } = useModal()
  const { repeatOptions, repeatOptionsMap } = useRepeatOptions({ startDatetime })
  const { isOneOfSeries, setEventEditMode } = usePostContextState(({ mode, eventEditMode, setEventEditMode }) => ({
    isOneOfSeries: mode === ModeTypes.edit && eventEditMode === EventEditMode.only_one,
    setEventEditMode,
  }))
  const rule = recurring === 'none' ? undefined : recurring
  // Stands below the hooks, which have to run on each render. An event without a rule still gets
  // the select in this mode.
  if (rule && isOneOfSeries) return null

  const text = rule ? textOfRule(rule) : 'none'
  // The usual rules depend on the start: "TU" is one of them for a Tuesday, but once the event
  // moves to a Wednesday the same rule is shown as custom.
  const shown = text in repeatOptionsMap ? text : 'custom'

  const customize = () => {
    // Only a weekly rule with the number 1 as its interval is taken into the dialog with its days;
    // a monthly one gives way to a plain weekly rule.
    const isBasis = rule?.repeat === 'weekly' && rule.interval === 1
    const basis = withEnds(isBasis ? rule : { repeat: 'weekly', interval: 1 }, startDatetime)
    // The basis is in force before the dialog opens, so cancelling has to report the earlier
    // `recurring` again.
    onChange(basis)
    openModal(
      ModalTypes.customRepeat,
      { title: <Translate id="make_recurring" />, permanent: true },
      { recurring: basis, startDatetime, onChange, onStartDateTimeChange, onCancel: () => onChange(recurring) },
    )
  }
  const repeatAsUsual = (usual: RecurrenceRule) => {
    // the end on screen stays there while the unit does
    const { until, count } = shown !== 'custom' && rule?.repeat === usual.repeat ? rule! : usual
    // An option's text holds no end. With none to keep, `withEnds` fills in the usual one: 4 June
    // for a weekly rule from 5 March 2024.
    onChange(withEnds({ ...usual, until, count }, startDatetime))
  }
  const pick = (value: string) => {
    // Returns before the edit mode is touched. "none" and "custom" are no JSON, so both must be
    // caught before the parsing.
    if (value === 'none') return onChange('none')
    setEventEditMode(EventEditMode.all)
    if (value === 'custom') customize()
    else repeatAsUsual(JSON.parse(value))
  }

  return (
    <>
      <Select
        padded
        label={
          <>
            <Translate id="repeat" />
            {timezone && ` (${timezone})`}
          </>
        }
        options={repeatOptions}
        value={shown}
        onChange={({ target }) => pick(String(target.value))}
      />
      {rule && shown === 'custom' && (
        <CustomRepeat showEdit {...{ recurring, startDatetime, onChange, onStartDateTimeChange }} />
      )}
      {rule && shown !== 'custom' && (
        <FieldGroup padded label="Ends:">
          <RepeatEndsContextProvider
            key={rule.repeat}
            recurring={rule}
            startDatetime={startDatetime}
            onChange={(ends) => onChange({ ...rule, ...ends })}
          >
            <RepeatEnds />
          </RepeatEndsContextProvider>
        </FieldGroup>
      )}
    </>
  )
}
