/*
 * Switches auto-archiving on or off and sets its days, both kept in the one room option
 * autoArchive. The day field is drawn only while the rule is active, and the hint counts back from
 * today to the date before which posts count as untouched.
 */
import dayjs from 'dayjs'
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { Column } from 'kits/settings-theme/themeIndex'
import { Hint } from '~/_components/FormElements/Hint'
import { type AutoArchiveRule, defaultOptions, readOption } from '~/_components/Room/Form/RoomFormState'
import { roomField } from '~/_components/Room/Form/roomField'
import { Translate } from '~/_translate/Translate'
import { DaysInput, isDays } from './DaysInput'

/** Archives posts that nobody touches any more. */
export const AutoArchive = roomField(
  ({ state }) => ({ rule: readOption(state, 'autoArchive') }),
  ({ rule, dispatch }) => {
    // Fills gaps in a stored rule: { isActive: true } alone gets 60 days.
    const { isActive, daysAfter } = { ...defaultOptions.autoArchive, ...rule }
    const change = (value: AutoArchiveRule) => dispatch({ type: 'setRoomOption', name: 'autoArchive', value })
    // Days survive switching off and on. A stored '14' becomes 14, while 0 isn't a valid number of
    // days and becomes 60.
    const switchOn = (isActive: boolean) =>
      change({ isActive, daysAfter: isDays(daysAfter) ? Number(daysAfter) : defaultOptions.autoArchive.daysAfter })
    return (
      <Column>
        <Checkbox
          inlineLabel
          label={<Translate id="enable_auto_archive" />}
          checked={isActive}
          onChange={(_, isOn) => switchOn(isOn)}
        />
        {isActive && <DaysInput days={daysAfter} onChange={(daysAfter) => change({ isActive, daysAfter })} />}
        <Hint>
          <Translate
            id="posts_without_activity"
            extraProps={{ date: dayjs().subtract(daysAfter, 'day').toDate().toLocaleDateString() }}
          />
        </Hint>
        <Hint>
          <Translate id="auto_archive_desc" />
        </Hint>
      </Column>
    )
  },
)
