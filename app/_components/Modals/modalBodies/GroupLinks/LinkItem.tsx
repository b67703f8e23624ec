import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { Button } from 'kits/buttons/buttonIndex'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { useConfirmUnlink } from '~/_components/Group/useConfirmUnlink'
import { Column, Line } from '~/_components/ListItems/Base/rowParts'
import { useTranslate } from '~/_translate/useTranslate'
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
  isRemoving: boolean
}

/** One member or room of a group. */
export function LinkItem({ cover, name, badge, questionId, onRemove, isRemoving }: LinkItemProps) {
  const confirmUnlink = useConfirmUnlink()
  const remove = useTranslate({ id: 'remove' })
  return (
    <ListItem>
      <Row>
        {cover}
        <Column>
          <Line>{name}</Line>
          {badge}
        </Column>
        {onRemove && (
          <Button
            type="button"
            tertiary
            center
            width="2.5rem"
            style={{ padding: 0 }}
            aria-label={`${remove} ${name}`}
            rightIconComponent={<Icon icon={isRemoving ? faCircleNotch : faTrash} spin={isRemoving} />}
            onClick={() => confirmUnlink({ titleId: 'alert', questionId, name, unlink: onRemove })}
          />
        )}
      </Row>
    </ListItem>
  )
}
