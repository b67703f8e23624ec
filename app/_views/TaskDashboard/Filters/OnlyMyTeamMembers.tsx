import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { Translate } from '~/_translate/Translate'
import { useTaskDashboardContext } from '../Context/TaskDashboardContext'

export function OnlyMyTeamMembers() {
  const { onlyMyTeam, onSetOnlyMyTeam } = useTaskDashboardContext()
  return (
    <Checkbox
      label={<Translate id="only_display_my_team_progress" />}
      inlineLabel
      fullWidth={false}
      checked={onlyMyTeam}
      onChange={onSetOnlyMyTeam}
    />
  )
}
