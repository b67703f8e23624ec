import { faDownload } from '@fortawesome/free-solid-svg-icons/faDownload'
import { Button } from 'kits/buttons/buttonIndex'
import { useDownloadReport } from '~/_components/Modals/useDownloadReport'
import { Translate } from '~/_translate/Translate'
import { useMyTeamXLS } from '~/graphql/hooks/dashboards/query/useMyTeamXLS'

/** Has a report on the member's team mailed. */
export function DownloadButton() {
  const { getMyTeamXLS } = useMyTeamXLS()
  return (
    <Button
      type="button"
      tertiary
      withBorder
      width="fit-content"
      rightIcon={faDownload}
      text={<Translate id="download" />}
      onClick={useDownloadReport(getMyTeamXLS)}
    />
  )
}
