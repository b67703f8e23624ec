/*
 * Asks for a range of days in a modal form and hands it to onConfirm as two day strings before
 * closing. The props only seed the state; after that the pickers write dates into it, and the
 * range is checked again when either changes. The end picker appears once there is a start, the
 * submit button once the pair is valid.
 */
import dayjs from 'dayjs'
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { DatePicker } from 'kits/form-controls/formControlsIndex'
import { findUnreadable, HeldBack, UnreadableField } from 'kits/react-tools/HeldBack'
import { type SyntheticEvent, useMemo, useState } from 'react'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { BodyHeading } from '~/_components/Modals/BodyHeading'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'

interface DateRangeModalBodyProps extends ModalBodyProps {
  /** Days, as "2025-05-03". */
  fromDate?: string
  toDate?: string
  onConfirm: (fromDate: string, toDate: string) => void
}

/**
 * Takes the local calendar day. A UTC conversion would turn 23:00 on 10 May in New York into 11
 * May.
 */
const formatDay = (date: Date) => dayjs(date).format('YYYY-MM-DD')
/** In the member's own time zone. */
const readDay = (day?: string) => (day ? dayjs(day).toDate() : null)
/**
 * Compares whole days. If today is 10 May and the start 3 May, an end on 3 May fails, 4 to 10 May
 * pass, and 11 May fails.
 */
const isPeriod = (from: Date, to: Date) => dayjs(to).isAfter(from, 'day') && !dayjs(to).isAfter(dayjs(), 'day')

/** Chooses the first and the last day of a period, which has two days at least and isn't to come. */
export default function DateRangeModalBody({
  fromDate,
  toDate,
  onConfirm,
  closeModal,
  titleId,
}: DateRangeModalBodyProps) {
  const [from, setFrom] = useState(() => readDay(fromDate))
  const [to, setTo] = useState(() => readDay(toDate))
  const [fields] = useState(() => new Set<() => unknown>())
  const wrongEnd = useMemo(
    () =>
      from && to && !isPeriod(from, to)
        ? new PhraseError('range_end_wrong', 'This day has to be after the first, and no later than today.')
        : null,
    [from, to],
  )
  const pickFrom = (day: Date) => {
    if (!dayjs(day).isValid()) return
    setFrom(day)
    // A later start can overtake the end: with an end on 10 May, moving the start to 10 May clears
    // it, and the button goes until a new one is chosen.
    if (to && !isPeriod(day, to)) setTo(null)
  }
  const submit = (event: SyntheticEvent) => {
    event.preventDefault()
    // Comes before the state is used, because from and to keep the last readable days while a
    // field holds half-typed text. Without it those older days would be sent.
    const unreadable = findUnreadable(fields)
    if (unreadable instanceof UnreadableField) return unreadable.focus()
    if (!from || !to || wrongEnd) return
    onConfirm(formatDay(from), formatDay(to))
    closeModal()
  }
  const today = new Date()
  return (
    <HeldBack value={fields}>
      <BodyColumn as="form" onSubmit={submit}>
        <BodyHeading as="h2" id={titleId}>
          <Translate id="edit_custom_range" />
        </BodyHeading>
        <DatePicker
          autoFocus
          label={<Translate id="start_date" />}
          value={from}
          disableAfter={today}
          onChange={pickFrom}
        />
        {from && (
          <DatePicker
            label={<Translate id="end_date" />}
            value={to}
            disableBefore={from}
            disableAfter={today}
            validationError={wrongEnd}
            onChange={(day) => dayjs(day).isValid() && setTo(day)}
          />
        )}
        {from && to && !wrongEnd && (
          <ModalButtons>
            <Button width="fit-content" text={<Translate id="submit" />} />
          </ModalButtons>
        )}
      </BodyColumn>
    </HeldBack>
  )
}
