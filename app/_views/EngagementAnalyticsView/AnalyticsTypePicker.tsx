/*
 * Switches the analytics between two fixed periods and a custom range of dates. The select shows
 * the type held in the context: a fixed period is set at once, a custom one only when the dialog
 * confirms its dates. While a custom range is in force, a pencil opens the dialog again, because
 * picking the option already selected raises no change event.
 */
import { faPencil } from '@fortawesome/free-solid-svg-icons/faPencil'
import { Select } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { useFetchWhenIdle } from 'kits/loaders/useFetchWhenIdle'
import { styled } from 'kits/settings-theme/themeIndex'
import { useContext } from 'react'
import { ModalBodies } from '~/_components/Modals/ModalBodies'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { ReportType } from '~/types/schemaEnumerations'
import { useAppAnalyticsContext } from './AppAnalyticsContext'

/** At the end of the title's line; on phones, where a title may need all of that, at the end of the icon's. */
const Corner = styled('div')(({ theme: { mediaBreakpoints } }) => ({
  position: 'absolute',
  bottom: '0.25rem',
  alignSelf: 'flex-end',
  display: 'flex',
  alignItems: 'center',
  '& > .input-wrapper': { width: '10.5rem' },
  [`@media ${mediaBreakpoints.mobile}`]: { inset: '0.5rem auto auto' },
}))

const options = [
  { value: 'week', label: <Translate id="last_seven_days" /> },
  { value: 'month', label: <Translate id="last_thirty_days" /> },
  { value: 'date', label: <Translate id="custom_range" /> },
]

/** Chooses the period; one of its own in a dialog. */
export function AnalyticsTypePicker() {
  const { reportType, fromDate, toDate, setPeriod } = useAppAnalyticsContext()
  const { openModal } = useModal()
  const editLabel = useTranslate({ id: 'edit_custom_range' })
  const { dateRange } = useContext(ModalBodies)
  // Fetches the dialog's code ahead of its first opening. The entry may be missing from the
  // context, in which case `fetchCode` is undefined.
  useFetchWhenIdle({ fetchCode: dateRange?.fetchCode }) // who chooses by keyboard types at once
  const openRange = () =>
    openModal(
      ModalTypes.dateRange,
      {},
      {
        fromDate,
        toDate,
        // The parameters shadow the dates in force on purpose of the new choice. Type and dates go
        // into one call, so the context never holds a custom type with the earlier dates in
        // between.
        onConfirm: (fromDate: string, toDate: string) => setPeriod({ reportType: 'date', fromDate, toDate }),
      },
    )
  // Choosing "date" changes no state by itself, so leaving the dialog unconfirmed keeps the
  // previous period and the select goes on showing it. The fixed periods pass the present dates
  // along unchanged.
  const choose = (reportType: ReportType) => {
    if (reportType === 'date') openRange()
    else setPeriod({ reportType, fromDate, toDate })
  }
  return (
    <Corner>
      <Select
        aria-label={useTranslate({ id: 'period', defaultText: 'Period' })}
        options={options}
        value={reportType}
        onChange={({ target }) => choose(target.value as ReportType)}
      />
      {reportType === 'date' && <Icon icon={faPencil} label={editLabel} title={editLabel} onClick={openRange} />}
    </Corner>
  )
}
