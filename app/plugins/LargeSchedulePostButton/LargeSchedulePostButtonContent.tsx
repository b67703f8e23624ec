import { Button } from 'kits/buttons/buttonIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ComponentType } from 'react'
import { useSchedulePostMenuAction } from '~/_components/Post/PublishMenu/useSchedulePostMenuAction'
import { Translate } from '~/_translate/Translate'

const Half = styled('div')({ flex: 1, minWidth: 0 })
/** Joins the publish button on its right. */
const Joined = styled(Button)(({ theme }) => ({
  borderLeft: `1px solid ${theme.color.white}`,
  borderRadius: '0 6px 6px 0',
}))

interface LargeSchedulePostButtonContentProps {
  postId?: number
  PublishButtonComponent: ComponentType
}

/** Publishing and scheduling side by side. */
export default function LargeSchedulePostButtonContent({
  postId,
  PublishButtonComponent,
}: LargeSchedulePostButtonContentProps) {
  const { onSchedulePostClick } = useSchedulePostMenuAction()
  return (
    <>
      <Half>
        <PublishButtonComponent />
      </Half>
      {!!postId && (
        <Half>
          <Joined type="button" center text={<Translate id="schedule" />} onClick={onSchedulePostClick} />
        </Half>
      )}
    </>
  )
}
