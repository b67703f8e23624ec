/*
 * Shows a lesson as its number and name, in bolder type and with a tick once it is completed.
 */
import { faCheck } from '@fortawesome/free-solid-svg-icons/faCheck'
import { decodeReferences } from 'kits/content/decodeReferences'
import { Icon } from 'kits/icons/iconIndex'
import { readableInk, styled, T6 } from 'kits/settings-theme/themeIndex'
import { useTranslate } from '~/_translate/useTranslate'
import type { LessonRecord } from '~/graphql/hooks/dashboards/query/useLearnerCourses'

const Row = styled(T6)(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '0.5rem',
  minHeight: '1.5rem',
  overflowWrap: 'anywhere',
  '& > .icon': { color: readableInk(theme.color.primary, theme), fontSize: '1rem' },
}))
const Completed = () => <Icon icon={faCheck} size={1.5} label={useTranslate({ id: 'completed' })} />

interface LessonProps {
  /**
   * Counts from 0, while the number on show counts from 1 and has at least two digits: 0 gives
   * "01", 9 gives "10" and 99 gives "100".
   */
  index: number
  lesson: LessonRecord
}

export const Lesson = ({ index, lesson: { name, completed } }: LessonProps) => (
  <Row style={{ fontWeight: completed ? 700 : 600 }}>
    <span>
      {`${index + 1}`.padStart(2, '0')} - {decodeReferences(name ?? '')}
    </span>
    {completed && <Completed />}
  </Row>
)
