/*
 * Shows one course as a row with its progress, and a footer if asked. The caller names the paths
 * at which the two figures stand, so that courses from different queries can share the row.
 */
import { get } from 'es-toolkit/compat'
import { IconImageSvgPreview, type SvgIconRecord } from 'kits/icons/iconIndex'
import { useHistory } from 'kits/router/AppRouter'
import { type MouseEvent, memo, useId } from 'react'
import { Footer, type FooterProps } from '~/_components/ListItems/Base/Footer/Footer'
import { CoverBox } from '~/_components/ListItems/Base/rowParts'
import { useTranslate } from '~/_translate/useTranslate'
import { ListItem } from '~/navigation/SplitPane'
import { ProgressRow } from './ProgressRow'

interface CourseProgressListItemProps {
  course: { id: number; name?: string | null; iconUrl?: string | null; svgIcon?: SvgIconRecord | null }
  labelId: string
  /** Where the course has its figures, as in "trainingDashboard.totalLessons". */
  totalKey: string
  /**
   * A path like totalKey. Where it leads to nothing, or to null, the row counts 0.
   */
  completedKey: string
  /**
   * Needs showFooter to be seen. The row is memoized and compares this by reference: an object
   * built anew at each render makes the row render too.
   */
  footer?: FooterProps
  showFooter?: boolean
  border?: boolean
  clickable?: boolean
}

/** A course and how far it is. A click opens its room. */
export const CourseProgressListItem = memo(function CourseProgressListItem({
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
  // Ties the footer to the name in this row, and differs between rows even if a course is listed
  // twice.
  const nameId = useId()
  const history = useHistory()
  const hint = useTranslate({ id: 'view_lessons' })
  const openRoom = (event: MouseEvent) => {
    event.preventDefault() // on a phone its lessons are to show, which are no details of this row
    history.push(`/rooms/${id}`)
  }
  return (
    <ListItem title={hint} border={border} clickable={clickable} onClick={openRoom}>
      <ProgressRow
        cover={
          <CoverBox>
            <IconImageSvgPreview src={iconUrl} svgIcon={svgIcon} size={128} border="square" />
          </CoverBox>
        }
        name={name}
        nameId={nameId}
        completed={get(course, completedKey) ?? 0}
        total={get(course, totalKey) ?? 0}
        labelId={labelId}
      />
      {showFooter && <Footer rowNameId={nameId} {...footer} />}
    </ListItem>
  )
})
