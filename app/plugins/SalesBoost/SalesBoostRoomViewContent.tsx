import { faChartLine } from '@fortawesome/free-solid-svg-icons/faChartLine'
import { Button } from 'kits/buttons/buttonIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { useOpenSalesPage } from './useOpenSalesPage'

export default function SalesBoostRoomViewContent({ roomId }: { roomId: string }) {
  const openSalesPage = useOpenSalesPage()
  const title = useTranslate({ id: 'salesboost_analytics' })
  return (
    <Button
      tertiary
      withBorder
      text={title}
      rightIcon={faChartLine}
      onClick={() => openSalesPage({ name: 'metrics_presentations', title, values: { loop_id: roomId } })}
    />
  )
}
