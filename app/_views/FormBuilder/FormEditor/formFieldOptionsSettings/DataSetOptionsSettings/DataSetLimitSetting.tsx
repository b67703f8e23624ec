/*
 * Switches a limit on the number of choices on or off and lets the number be typed. The limit
 * lives in the field's options, where null means none; a local flag only keeps the input open
 * while it is empty.
 */
import { Input } from 'kits/form-controls/formControlsIndex'
import { useState } from 'react'
import { Translate } from '~/_translate/Translate'
import type { BuilderField } from '~/_views/FormBuilder/FormBuilderContext'
import { SettingCheckbox } from '../SettingCheckbox'
import { useSetOption } from '../useSetOption'

interface DataSetLimitSettingProps {
  fieldId: BuilderField['id']
  limit?: number | string | null
}

/** How many values can be chosen at most. */
export function DataSetLimitSetting({ fieldId, limit }: DataSetLimitSettingProps) {
  const set = useSetOption(fieldId)
  /** The field stays for the next number, though there is no limit without one. */
  const [isEmptied, setEmptied] = useState(false)
  const isLimited = limit != null || isEmptied

  const type = (text: string) => {
    // Takes whole numbers from 1 up, or nothing. '12' passes and is stored as text; '0', '05' and
    // '1a' are dropped, and the input keeps what it had.
    if (!/^([1-9]\d*)?$/.test(text)) return
    setEmptied(!text)
    set('limit', text || null)
  }
  return (
    <>
      <SettingCheckbox
        id="limit_selection"
        isTicked={isLimited}
        onChange={(isTicked) => {
          // Unticking an emptied input has to clear the flag as well, or the box would stay
          // ticked.
          setEmptied(false)
          set('limit', isTicked ? 1 : null)
        }}
      />
      {isLimited && (
        <Input
          inputMode="numeric"
          label={<Translate id="limit_number_of_selections" />}
          value={limit ?? ''}
          onChange={({ target }) => type(target.value)}
        />
      )}
    </>
  )
}
