/*
 * Edits a draft of a recurrence rule and hands it over only on OK. The draft starts as the given
 * rule completed from the start date, and the settings of the chosen unit and the end all change
 * it through setRecurring. On OK it is completed once more and getFirstStart works out the first
 * occurrence. If that day differs from the event's start, a question comes first, and the rule and
 * the shift go out only after a yes.
 */
import { faCheck } from '@fortawesome/free-solid-svg-icons/faCheck'
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Select } from 'kits/form-controls/formControlsIndex'
import { findUnreadable, HeldBack } from 'kits/react-tools/HeldBack'
import { T5 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import type { RecurrenceRule } from '~/_components/Post/fieldTypes/EventDatetime/Repeat/RecurrenceRule'
import { leadTo } from '~/_helpers/leadTo'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { changeUnit, completeRule } from './customRule'
import { getFirstStart } from './getFirstStart'
import { LabelledGroup } from './LabelledGroup'
import { MonthlySelectExtraSettings } from './MonthlySelectExtraSettings'
import { OptionRow } from './OptionRow'
import type { RepeatUnit } from './RepeatEnds/endsOfRule'
import { RepeatEnds } from './RepeatEnds/RepeatEnds'
import { RepeatEndsContextProvider } from './RepeatEnds/RepeatEndsContext'
import { WeeklySelectExtraSettings } from './WeeklySelectExtraSettings'
import { WholeNumberInput } from './WholeNumberInput'
import { YearlySelectExtraSettings } from './YearlySelectExtraSettings'

/**
 * The values have to be keys of repeatCountMap: the select's value is cast to RepeatUnit
 * unchecked, and changeUnit looks up the default end with it.
 */
const repeatOptions = [
  { value: 'daily', label: 'day(s)' },
  { value: 'weekly', label: 'week(s)' },
  { value: 'monthly', label: 'month(s)' },
  { value: 'yearly', label: 'year(s)' },
]

interface CustomRepeatModalBodyProps extends ModalBodyProps {
  /**
   * Where the draft begins; it may lack an end or its days, as completeRule adds them.
   */
  recurring: RecurrenceRule
  startDatetime: Date
  /**
   * Gets the completed rule, before onStartDateTimeChange is called.
   */
  onChange: (recurring: RecurrenceRule) => void
  /** Asks for the event to be moved by so many seconds. */
  onStartDateTimeChange: (seconds: number) => void
  /**
   * Called after closeModal by the Cancel button, not by OK.
   */
  onCancel?: () => void
}

/** Lets a member put together how an event repeats. The event hears of it in the end. */
export function CustomRepeatModalBody({
  recurring: given,
  startDatetime,
  onChange,
  onStartDateTimeChange,
  onCancel,
  closeModal,
}: CustomRepeatModalBodyProps) {
  const { openModal } = useModal()
  // The initialiser runs on mount only, so later changes of the props don't overwrite the draft. A
  // weekly rule without days that starts on a Tuesday opens with TU pressed.
  const [recurring, setRecurring] = useState(() => completeRule(given, startDatetime))
  // State without a setter keeps one and the same Set for all renders. The fields below get it
  // through HeldBack, and finish searches it for input that can't be read.
  const [heldBack] = useState(() => new Set<() => unknown>())
  const settings = { recurring, startDatetime, setRecurring }
  const { repeat } = recurring

  // The draft is dropped: onChange isn't called.
  const cancel = () => {
    closeModal()
    onCancel?.()
  }
  // Unreadable input stops everything before the rule is built, and the member is led to that
  // field instead.
  const finish = () => {
    const unreadable = findUnreadable(heldBack)
    if (unreadable) return leadTo(unreadable.field)
    // Edits can leave gaps again: taking out the last weekday leaves an empty string, which
    // becomes the start's day here.
    const rule = completeRule(recurring, startDatetime)
    // In seconds, and negative when the first occurrence lies before the start: Wednesday 6 March
    // with MO,FR begins on Monday 4 March, which gives -172800. On the same day getFirstStart
    // returns the start itself, so the shift is exactly 0.
    const shift = Math.round((getFirstStart(rule, startDatetime).getTime() - startDatetime.getTime()) / 1000)
    const store = () => {
      onChange(rule)
      if (shift) onStartDateTimeChange(shift)
      closeModal()
    }
    if (!shift) return store()
    // closeQuestion is set by the time confirmAction uses it, since that runs on a later click.
    // Unless it runs, nothing is stored.
    const closeQuestion = openModal(
      ModalTypes.confirmAction,
      {},
      {
        message: 'Setting up this recurrence will modify the date of the original event. Do you want to proceed ?',
        confirmAction() {
          closeQuestion()
          store()
        },
      },
    )
  }

  // The unit is the key of the ends provider, so another unit mounts it anew and forgets what was
  // entered for the last one. Without that, 40 entered for weeks could come back as a proposal for
  // years, where 10 is the limit.
  return (
    <BodyColumn>
      <OptionRow as="div">
        <T5>Repeat every:</T5>
        <WholeNumberInput
          aria-label="Repeat every"
          value={recurring.interval ?? 1}
          whenEmpty={1}
          onChange={(interval) => setRecurring((rule) => ({ ...rule, interval }))}
        />
        <Select
          aria-label={useTranslate({ id: 'unit_of_time', defaultText: 'Unit' })}
          fullWidth={false}
          options={repeatOptions}
          value={repeat}
          onChange={({ target }) => setRecurring((rule) => changeUnit(rule, target.value as RepeatUnit, startDatetime))}
        />
        {repeat === 'yearly' && <YearlySelectExtraSettings startDatetime={startDatetime} />}
      </OptionRow>
      {repeat === 'monthly' && <MonthlySelectExtraSettings {...settings} />}
      {repeat === 'weekly' && <WeeklySelectExtraSettings {...settings} />}
      <LabelledGroup label="Ends:">
        <RepeatEndsContextProvider
          key={repeat}
          recurring={recurring}
          startDatetime={startDatetime}
          onChange={(ends) => setRecurring((rule) => ({ ...rule, ...ends }))}
        >
          <HeldBack value={heldBack}>
            <RepeatEnds />
          </HeldBack>
        </RepeatEndsContextProvider>
      </LabelledGroup>
      <ModalButtons style={{ justifyContent: 'space-between' }}>
        <Button secondary width="fit-content" text={<Translate id="cancel" />} onClick={cancel} />
        <Button width="fit-content" text={<Translate id="ok" />} rightIcon={faCheck} onClick={finish} />
      </ModalButtons>
    </BodyColumn>
  )
}
