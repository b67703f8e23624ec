import { useSortable } from '@dnd-kit/react/sortable'
import { faGripVertical } from '@fortawesome/free-solid-svg-icons/faGripVertical'
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { Icon } from 'kits/icons/iconIndex'
import { rememberPlace } from 'kits/react-tools/rememberPlace'
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import type { ComponentType, MouseEvent } from 'react'
import { flushSync } from 'react-dom'
import { IconButton } from '~/_components/Buttons/IconButton'
import { useTranslate } from '~/_translate/useTranslate'
import type { HomePageComponent, HomePageComponentType } from '../HomePageLayout'
import { componentNames } from './componentNames'
import { useHomePageLayout } from './useHomePageLayout'

const Box = styled('div')(({ theme: { color, shadow, shape } }) => ({
  position: 'relative',
  boxSizing: 'border-box',
  width: '100%',
  minHeight: '4rem',
  padding: '0.5rem',
  border: `1px solid ${color.neutral[200]}`,
  borderRadius: shape.borderRadius,
  '@media (hover: hover)': {
    '&:hover': { background: 'color-mix(in srgb, currentColor 6%, transparent)' }, // the card may have any colour
    '&:not(:hover, :focus-within, :has(.item-end)) .item-action': { opacity: 0 },
  },
  // below the content, where they always show; the buttons that end an edit stand beside them
  '@media (hover: none)': { '&:not(:has(.item-end))': { paddingBottom: '3.5rem' } },
  '&[data-dnd-dragging]': { background: color.white, boxShadow: shadow.big },
  '&[data-dnd-placeholder]': { opacity: 0.3 },
}))
const Head = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  width: 'fit-content',
  marginBottom: '0.5rem',
  borderRadius: 6,
  cursor: 'move',
  touchAction: 'none',
  userSelect: 'none',
  '&:focus-visible': { outline: `2px solid ${theme.color.neutral[600]}` },
}))
const Remove = styled(IconButton)({ position: 'absolute', right: '0.5rem', bottom: '0.5rem' })

export type ItemProps = HomePageComponent['props'] & Pick<HomePageComponent, 'id'>
export interface FramedItemProps extends ItemProps {
  type: HomePageComponentType
  index: number
}

/** Puts a component that is being composed into the frame by which it is sorted and removed. */
export const withBuildComponentWrapper = (Item: ComponentType<ItemProps>) =>
  function FramedItem({ type, index, ...item }: FramedItemProps) {
    const { id } = item
    const name = componentNames[type]
    const { ref, handleRef } = useSortable({ id, index, data: { name }, transition: { duration: 200 } })
    const { changeContent } = useHomePageLayout()
    const remove = useTranslate({ id: 'remove', defaultText: 'Remove' })
    const removeItem = ({ currentTarget }: MouseEvent<HTMLElement>) => {
      const focusNear = rememberPlace(currentTarget) // it goes, and would take the focus along
      flushSync(() => changeContent((components) => components.filter((each) => each.id !== id)))
      focusNear()
    }
    return (
      <Box ref={ref} role="group" aria-label={name}>
        <Head ref={handleRef} className="drag-handle">
          <Icon icon={faGripVertical} size={1.5} />
          <T7>{name}</T7>
        </Head>
        <Item {...item} />
        <Remove
          className="item-action"
          quaternary
          label={`${remove}: ${name}`}
          rightIcon={faTrash}
          onClick={removeItem}
        />
      </Box>
    )
  }
