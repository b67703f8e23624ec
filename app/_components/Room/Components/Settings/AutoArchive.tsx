import dayjs from 'dayjs'
import { Checkbox, Input } from 'kits/form-controls/formControlsIndex'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { type AutoArchiveRule, readOption } from '~/_components/Room/Form/RoomFormState'
import type { RoomFieldContext } from '~/_components/Room/Form/useRoomForm'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem' })

/** Archives posts that nobody touches any more. */
export function AutoArchive({ context: { state, dispatch } }: { context: RoomFieldContext }) {
  const { isActive, daysAfter } = readOption(state, 'autoArchive')
  const [text, setText] = useState(String(daysAfter))
  useOnChange(daysAfter, (days) => setText(String(days)))
  const error = useTranslate({
    id: 'whole_days_only',
    defaultText: 'Enter a whole number of days, at least 1.',
  })
  const before = useTranslate({ id: 'automatically_archive' })
  const isDays = (days: number) => Number.isInteger(days) && days >= 1

  const change = (rule: Partial<AutoArchiveRule>) =>
    dispatch({ type: 'setRoomOption', name: 'autoArchive', value: { isActive, daysAfter, ...rule } })
  const take = (typed: string) => {
    setText(typed)
    if (isDays(Number(typed))) change({ daysAfter: Number(typed) })
  }
  return (
    <Column>
      <Checkbox
        inlineLabel
        label={<Translate id="enable_auto_archive" />}
        checked={isActive}
        onChange={(_, isActive) => change({ isActive })}
      />
      {isActive && (
        <Input
          type="number"
          min={1}
          aria-label={before}
          prefix={before}
          suffix={<Translate id="days_of_inactivity" />}
          value={text}
          onChange={({ target }) => take(target.value)}
          validationError={isDays(Number(text)) ? null : { message: error }}
        />
      )}
      <T7 as="div">
        <Translate
          id="posts_without_activity"
          extraProps={{ date: dayjs().subtract(daysAfter, 'day').toDate().toLocaleDateString() }}
        />
      </T7>
      <T7 as="div">
        <Translate id="auto_archive_desc" />
      </T7>
    </Column>
  )
}
