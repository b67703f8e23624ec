import dayjs from 'dayjs'
import { DatePicker as DateField } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { useAnalyticsContext } from './Context/AnalyticsContext'

const Corner = styled('div')({ position: 'absolute', top: '0.5rem', right: '0.5rem', width: '9rem' })

/** Chooses the month. */
export function DatePicker() {
  const { date, onSetDate } = useAnalyticsContext()
  return (
    <Corner>
      <DateField
        unit="month"
        aria-label={useTranslate({ id: 'month' })}
        value={dayjs(date, 'YYYY-MM').toDate()}
        // an incomplete month asks for nothing
        onChange={(month) => dayjs(month).isValid() && onSetDate(dayjs(month).format('YYYY-MM'))}
      />
    </Corner>
  )
}
