import { noop } from 'es-toolkit'
import { Button } from 'kits/buttons/buttonIndex'
import { FieldGroup } from 'kits/form-controls/FieldGroup'
import { Row, T5 } from 'kits/settings-theme/themeIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { describeRecurrence } from './describeRecurrence'
import type { Recurring } from './RecurrenceRule'

interface CustomRepeatProps {
  recurring: Recurring | undefined
  startDatetime: Date
  /** Whose days the rule names, where they are other ones than here. */
  timezone?: string
  showEdit?: boolean
  onChange?: (recurring: Recurring) => void
  /** Asks for the event to be moved by so many seconds. */
  onStartDateTimeChange?: (seconds: number) => void
}

/** Says in a line how an event repeats. */
export function CustomRepeat({
  showEdit,
  timezone,
  recurring,
  startDatetime,
  onChange = noop,
  onStartDateTimeChange = noop,
}: CustomRepeatProps) {
  const { openModal } = useModal()
  const text = describeRecurrence(recurring, startDatetime)
  if (!text || !recurring || recurring === 'none') return null
  const edit = () =>
    openModal(
      ModalTypes.customRepeat,
      { title: <Translate id="make_recurring" /> },
      { recurring, startDatetime, onChange, onStartDateTimeChange },
    )
  return (
    <FieldGroup padded>
      <Row justify="space-between">
        <T5>
          {text}
          {timezone && ` (${timezone})`}
        </T5>
        {showEdit && <Button tertiary width="fit-content" style={{ flexShrink: 0 }} text="Edit" onClick={edit} />}
      </Row>
    </FieldGroup>
  )
}
