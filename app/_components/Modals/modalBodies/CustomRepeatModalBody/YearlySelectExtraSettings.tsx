import dayjs from 'dayjs'
import { T5 } from 'kits/settings-theme/themeIndex'
import { ordinal } from '~/_components/Post/fieldTypes/EventDatetime/Repeat/days'

/** A yearly event takes place on the start's day. */
export const YearlySelectExtraSettings = ({ startDatetime }: { startDatetime: Date }) => (
  <T5>
    on {dayjs(startDatetime).format('MMMM')} {ordinal(startDatetime.getDate())}
  </T5>
)
