import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { Translate } from '~/_translate/Translate'
import type { GroupRecord } from '~/graphql/hooks/groups/groupsHooksIndex'

export interface GroupActionProps {
  group: GroupRecord
}

/** The button of one thing to do, named by its phrase. */
export const GroupAction = ({ id, ...button }: Omit<ButtonProps, 'id'> & { id: string }) => (
  <Button type="button" tertiary withBorder text={<Translate id={id} />} {...button} />
)
