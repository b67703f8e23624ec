import { PointerActivationConstraints } from '@dnd-kit/dom'
import { DragDropProvider, KeyboardSensor, PointerSensor } from '@dnd-kit/react'
import { useSortable } from '@dnd-kit/react/sortable'
import { ownValue } from 'kits/react-tools/ownValue'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { Row, styled } from 'kits/settings-theme/themeIndex'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { orderAfterDrop } from '~/_components/Sorting/orderAfterDrop'
import { useSpokenSorting } from '~/_components/Sorting/useSpokenSorting'
import type { HomePageComponentType } from '../HomePageLayout'
import { AddComponentButton } from './AddComponentButton'
import { componentTypeMap } from './componentTypeMap'
import { useHomePageLayout } from './useHomePageLayout'

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  width: '100%',
  maxWidth: '50rem',
  margin: '0 auto',
})

/** It has no handle of its own, but the others find their places beside it. */
function UnknownComponent(place: { id: string; index: number }) {
  const { ref, handleRef } = useSortable(place)
  return (
    <div ref={ref}>
      Builder component not defined
      <span ref={handleRef} hidden />
    </div>
  )
}

const sensors = [
  PointerSensor.configure({
    activationConstraints: () => [
      new PointerActivationConstraints.Delay(
        isNativeShell()
          ? { value: 200, tolerance: 5 }
          : // browsers put timers off while a finger begins to move: it is on its way by then
            { value: 5, tolerance: Number.POSITIVE_INFINITY },
      ),
    ],
  }),
  KeyboardSensor,
]

/** The components of the page as members will see them, each with what can be done with it. */
export function CustomHomePageEditor() {
  const { content, changeContent } = useHomePageLayout()
  const plugins = useSpokenSorting()
  return (
    <Column>
      {!content.length && <NoItemsInList labelId="no_components" defaultText="Nothing on this page yet" />}
      <DragDropProvider
        sensors={sensors}
        plugins={plugins}
        onDragEnd={(event) => changeContent((components) => orderAfterDrop(components, event))}
      >
        {content.map(({ id, type, props }, index) => {
          const Item = ownValue(componentTypeMap, type)
          return Item ? (
            <Item key={id} {...props} {...{ id, index }} type={type as HomePageComponentType} />
          ) : (
            <UnknownComponent key={id} {...{ id, index }} />
          )
        })}
      </DragDropProvider>
      <Row justify="end">
        <AddComponentButton />
      </Row>
    </Column>
  )
}
