import { faCircleInfo } from '@fortawesome/free-solid-svg-icons/faCircleInfo'
import { DescriptionTooltip } from 'kits/content/DescriptionTooltip'
import { Icon } from 'kits/icons/iconIndex'

const title = 'Badges upload format'
const description = `You can use rows of either user_id or email, or both(comma separated):<br><br>
user_id,email<br>[user_id],[registered_user_email]`

/** Tells what a file with holders looks like. */
export const UploadFormat = () => (
  <DescriptionTooltip title={title} description={description}>
    <Icon icon={faCircleInfo} label={title} />
  </DescriptionTooltip>
)
