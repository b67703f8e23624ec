/*
 * Draws one row of a group's list: a cover, a name, an optional badge and, where a removal
 * callback is given, a remove button. A press on that button only passes the callback on to the
 * confirmation, together with the name and the phrase to ask.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { RemoveButton } from '~/_components/Buttons'
import { useConfirmUnlink } from '~/_components/Group/useConfirmUnlink'
import { Line, Texts } from '~/_components/ListItems/Base/rowParts'
import { ListItem } from '~/navigation/SplitPane'

const Row = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.75rem',
  minHeight: '2.5rem',
  padding: '0.5rem',
})

interface LinkItemProps {
  cover: ReactNode
  name?: string | null
  badge?: ReactNode
  /** The phrase that asks before it is removed. */
  questionId: string
  /** Without it the entry stays. */
  onRemove?: () => Promise<unknown>
  /**
   * Only reaches the remove button, so it shows nothing on an entry without onRemove.
   */
  isRemoving: boolean
}

/** One member or room of a group. */
export function LinkItem({ cover, name, badge, questionId, onRemove, isRemoving }: LinkItemProps) {
  const confirmUnlink = useConfirmUnlink()
  return (
    <ListItem>
      <Row>
        {cover}
        <Texts>
          <Line>{name}</Line>
          {badge}
        </Texts>
        {onRemove && (
          <RemoveButton
            name={name}
            isRemoving={isRemoving}
            onClick={() => confirmUnlink({ titleId: 'alert', questionId, name, unlink: onRemove })}
          />
        )}
      </Row>
    </ListItem>
  )
}
