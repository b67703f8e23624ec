import { Select } from 'kits/form-controls/formControlsIndex'
import { Translate } from '~/_translate/Translate'
import { OptionInput } from '~/plugins/PluginSettings/OptionInput'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'
import { CalendarViewType } from '~/types/CalendarViewType'
import { LocationType } from './useCalendarDefaultViewPlugin'

const CalendarViewOptions = Object.values(CalendarViewType).map((value) => ({ value, label: <Translate id={value} /> }))
const locationTypeOptions = [
  { value: LocationType.all, label: <Translate id="all_calendars" /> },
  { value: LocationType.main, label: <Translate id="main_calendar" /> },
  { value: LocationType.room, label: <Translate id="room_calendar" /> },
]

function Editor() {
  const { options, setOption } = usePluginSettings()!
  return (
    <>
      <Select
        label={<Translate id="default_calendar_view" />}
        options={CalendarViewOptions}
        value={options.viewType}
        onChange={({ target }) => setOption({ name: 'viewType', value: target.value })}
      />
      <Select
        label={<Translate id="which_cal" />}
        options={locationTypeOptions}
        value={options.location}
        onChange={({ target }) => setOption({ name: 'location', value: target.value })}
      />
      {options.location === LocationType.room && <OptionInput name="roomId" label={<Translate id="room_id" />} />}
    </>
  )
}

export const CalendarDefaultViewSettings = withUpdatePluginSettingsWrapper(Editor, (options) => ({
  ...options,
  viewType: options.viewType ?? CalendarViewType.list,
  location: options.location ?? LocationType.room,
}))
