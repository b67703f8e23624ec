import { faCircleInfo } from '@fortawesome/free-solid-svg-icons/faCircleInfo'
import { Tooltip } from 'kits/content/Tooltip'
import { useText } from 'kits/settings-theme/failureText'
import { type ReactNode, useState } from 'react'
import { InfoIcon } from './InfoIcon'

/** The icon whose tooltip explains a field. */
export default function LabelInfo({ info }: { info: ReactNode }) {
  const [isOpen, setOpen] = useState(false)
  return (
    <Tooltip
      title={info}
      describeChild
      open={isOpen}
      onOpen={() => setOpen(true)}
      onClose={() => setOpen(false)}
      leaveTouchDelay={10_000} // time to read; a tap elsewhere closes it at once
    >
      {/* the tooltip itself takes only long touches for a wish to see it */}
      <InfoIcon
        icon={faCircleInfo}
        size={1.25}
        label={useText('more_information', 'More information')}
        onClick={() => setOpen(true)}
      />
    </Tooltip>
  )
}
