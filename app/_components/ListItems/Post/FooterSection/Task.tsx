import { useFormatTimestamp } from '~/_helpers/time/useFormatTimestamp'
import { Translate } from '~/_translate/Translate'
import { Chip, Status } from './parts'
import type { SectionProps } from './SectionProps'

export function Task({ status, dueDate }: SectionProps) {
  const date = useFormatTimestamp(dueDate, 'MMMM D')
  return (
    <>
      <Status>{status}</Status>
      {date && (
        <Chip>
          <Translate id="due_date" defaultText="Due %{date}" extraProps={{ date }} />
        </Chip>
      )}
    </>
  )
}
