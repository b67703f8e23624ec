import { styled } from 'kits/settings-theme/themeIndex'
import type { ComponentType } from 'react'
import { useSchedulePostMenuAction } from '~/_components/Post/PublishMenu/useSchedulePostMenuAction'
import { Translate } from '~/_translate/Translate'
import { Joined } from './ButtonElement'

const Half = styled('div')({ flex: 1, minWidth: 0 })

interface LargeSchedulePostButtonContentProps {
  isOffered: boolean
  PublishButtonComponent: ComponentType
}

/** Publishing and scheduling side by side. */
export default function LargeSchedulePostButtonContent({
  isOffered,
  PublishButtonComponent,
}: LargeSchedulePostButtonContentProps) {
  const { onSchedulePostClick } = useSchedulePostMenuAction()
  return (
    <>
      <Half>
        <PublishButtonComponent />
      </Half>
      {isOffered && (
        <Half>
          <Joined type="button" center text={<Translate id="schedule" />} onClick={onSchedulePostClick} />
        </Half>
      )}
    </>
  )
}
