import { get } from 'es-toolkit/compat'
import { IconImageSvgPreview, type SvgIconRecord } from 'kits/icons/iconIndex'
import { useHistory } from 'kits/router/AppRouter'
import { styled } from 'kits/settings-theme/themeIndex'
import { Footer, type FooterProps } from '~/_components/ListItems/Base/Footer/Footer'
import { Column, CoverBox, Title } from '~/_components/ListItems/Base/rowParts'
import { ProgressBar } from '~/_components/ProgressBar/ProgressBar'
import { ListItem } from '~/navigation/SplitPane'

const Row = styled('div')({ display: 'flex', gap: '0.75rem', padding: '0.5rem' })

interface CourseProgressListItemProps {
  course: { id: number; name?: string | null; iconUrl?: string | null; svgIcon?: SvgIconRecord | null }
  labelId: string
  /** Where the course has its figures, as in "trainingDashboard.totalLessons". */
  totalKey: string
  completedKey: string
  footer?: FooterProps
  showFooter?: boolean
  border?: boolean
  clickable?: boolean
}

/** A course and how far it is. A click opens its room. */
export function CourseProgressListItem({
  course,
  labelId,
  totalKey,
  completedKey,
  footer,
  showFooter = false,
  border = false,
  clickable = true,
}: CourseProgressListItemProps) {
  const { id, name, iconUrl, svgIcon } = course
  const history = useHistory()
  return (
    <ListItem border={border} clickable={clickable} onClick={() => history.push(`/rooms/${id}`)}>
      <Row>
        <CoverBox>
          <IconImageSvgPreview src={iconUrl} svgIcon={svgIcon} size={128} border="square" />
        </CoverBox>
        <Column>
          <Title>{name}</Title>
          <ProgressBar
            completed={get(course, completedKey) ?? 0}
            total={get(course, totalKey) ?? 0}
            labelId={labelId}
            padded
          />
        </Column>
      </Row>
      {showFooter && <Footer {...footer} />}
    </ListItem>
  )
}
