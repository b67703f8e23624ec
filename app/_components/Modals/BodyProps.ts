import type { ModalBodyProps, ModalProps } from 'kits/editor/modals/modalIndex'
import type { extendedModalMap } from './extendedModalMap'

type Bodies = typeof extendedModalMap
type Own<Props> = Props extends unknown ? Omit<Props, keyof ModalBodyProps> : never
type PropsOf<Body> = Body extends (props: infer Props) => unknown ? Own<Props> : object

/** What a dialog needs to know from its opener; the kit's own are unknown here. */
export type BodyProps<Type> = Type extends keyof Bodies ? PropsOf<Bodies[Type]> : object

export type OpenArguments<Type> =
  object extends BodyProps<Type>
    ? [modalProps?: ModalProps, modalBodyProps?: BodyProps<Type>]
    : [modalProps: ModalProps | undefined, modalBodyProps: BodyProps<Type>]
