import dayjs from 'dayjs'
import { DatePicker as DateField } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { useAnalyticsContext } from './Context/AnalyticsContext'

/** Its right edge is that of the header's content. What it says of a wrong month stands above the page's buttons. */
const Corner = styled('div')({ position: 'absolute', top: '0.5rem', alignSelf: 'flex-end', zIndex: 1, width: '9rem' })

/** Chooses the month. */
export function DatePicker() {
  const { date, onSetDate } = useAnalyticsContext()
  return (
    <Corner>
      <DateField
        unit="month"
        aria-label={useTranslate({ id: 'month' })}
        value={dayjs(date).toDate()}
        // an incomplete month asks for nothing
        onChange={(month, text) => dayjs(month).isValid() && onSetDate(text)}
      />
    </Corner>
  )
}
