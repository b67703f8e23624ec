/*
 * Draws a section's heading and, if it has a report, the button for it. One phrase names both, so
 * "Views of posts" gives "Download: Views of posts".
 */
import { Translate } from '~/_translate/Translate'
import {
  StyledFlexContainer,
  StyledLabel,
} from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { AnalyticsDownloadButton } from '../AnalyticsDownloadButton'

interface SectionHeaderProps {
  labelId: string
  /** The section's report; without it there is none. */
  downloadEnum?: string
}

export const SectionHeader = ({ labelId, downloadEnum }: SectionHeaderProps) => (
  <StyledFlexContainer>
    <StyledLabel label={<Translate id={labelId} />} />
    {downloadEnum && <AnalyticsDownloadButton labelId={labelId} downloadEnum={downloadEnum} />}
  </StyledFlexContainer>
)
