import dayjs from 'dayjs'
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { DatePicker } from 'kits/form-controls/formControlsIndex'
import { useState } from 'react'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { BodyHeading } from '~/_components/Modals/BodyHeading'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'

interface DateRangeModalBodyProps extends ModalBodyProps {
  /** Days, as "2025-05-03". */
  fromDate?: string
  toDate?: string
  onConfirm: (fromDate: string, toDate: string) => void
}

const formatDay = (date: Date) => dayjs(date).format('YYYY-MM-DD')
/** In the member's own time zone. */
const readDay = (day?: string) => (day ? dayjs(day).toDate() : null)

/** Chooses the first and the last day of a period, which has two days at least. */
export default function DateRangeModalBody({ fromDate, toDate, onConfirm, closeModal }: DateRangeModalBodyProps) {
  const [from, setFrom] = useState(() => readDay(fromDate))
  const [to, setTo] = useState(() => readDay(toDate))
  const isPeriod = (from: Date, to: Date | null) => !!to && dayjs(from).isBefore(to, 'day')
  const pickFrom = (day: Date) => {
    if (!dayjs(day).isValid()) return
    setFrom(day)
    if (!isPeriod(day, to)) setTo(null)
  }
  const pickTo = (day: Date) => {
    if (dayjs(day).isValid()) setTo(from && isPeriod(from, day) ? day : null)
  }
  const today = new Date()
  return (
    <BodyColumn>
      <BodyHeading>
        <Translate id="edit_custom_range" />
      </BodyHeading>
      <DatePicker label={<Translate id="start_date" />} value={from} disableAfter={today} onChange={pickFrom} />
      {from && (
        <DatePicker
          label={<Translate id="end_date" />}
          value={to}
          disableBefore={from}
          disableAfter={today}
          onChange={pickTo}
        />
      )}
      {from && to && (
        <ModalButtons>
          <Button
            type="button"
            width="fit-content"
            text={<Translate id="submit" />}
            onClick={() => {
              onConfirm(formatDay(from), formatDay(to))
              closeModal()
            }}
          />
        </ModalButtons>
      )}
    </BodyColumn>
  )
}
