import { Translate } from '~/_translate/Translate'
import { OptionInput } from '~/plugins/PluginSettings/OptionInput'
import { OptionSelect } from '~/plugins/PluginSettings/OptionSelect'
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
  const { options } = usePluginSettings()!
  return (
    <>
      <OptionSelect name="viewType" label={<Translate id="default_calendar_view" />} choices={CalendarViewOptions} />
      <OptionSelect name="location" label={<Translate id="which_cal" />} choices={locationTypeOptions} />
      {options.location === LocationType.room && <OptionInput name="roomId" label={<Translate id="room_id" />} />}
    </>
  )
}

export const CalendarDefaultViewSettings = withUpdatePluginSettingsWrapper(Editor, (options) => ({
  ...options,
  viewType: options.viewType ?? CalendarViewType.list,
  location: options.location ?? LocationType.room,
}))
