import { faCircleInfo } from '@fortawesome/free-solid-svg-icons/faCircleInfo'
import { DescriptionTooltip } from 'kits/content/DescriptionTooltip'
import { Icon } from 'kits/icons/iconIndex'
import { useRef, useState } from 'react'

const title = 'Badges upload format'
const description = `You can use rows of either user_id or email, or both(comma separated):<br><br>
user_id,email<br>[user_id],[registered_user_email]`

/** Tells what a file with holders looks like. */
export function UploadFormat() {
  const [isOpen, setOpen] = useState(false)
  const button = useRef<HTMLElement>(null)
  const close = ({ type }: { type: string }) => {
    // a finger leaves as soon as it has tapped
    if (type !== 'mouseleave' || document.activeElement !== button.current) setOpen(false)
  }
  return (
    <DescriptionTooltip
      title={title}
      description={description}
      open={isOpen}
      onOpen={() => setOpen(true)}
      onClose={close}
      leaveTouchDelay={10_000} // time to read
    >
      {/* the tooltip itself takes only long touches for a wish to see it */}
      <Icon ref={button} icon={faCircleInfo} label={title} title={undefined} onClick={() => setOpen(true)} />
    </DescriptionTooltip>
  )
}
