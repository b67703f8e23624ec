import { GroupCard, type SimpleGroupItemProps } from './GroupCard'

/** The short card of a group, without counts and buttons. */
export const SimpleGroupItem = ({ group, onClick, clickable, roomOwnership }: SimpleGroupItemProps) => (
  <GroupCard {...{ group, onClick, clickable, roomOwnership }} />
)
