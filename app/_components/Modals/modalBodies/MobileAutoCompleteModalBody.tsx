/*
 * Renders a page's picker again inside a modal, driven by the props of the original. Choices go
 * out through the callbacks in those props, and the page's new props come back over the message
 * bus under the picker's uniqueId. The form context around the original is passed in as a value
 * and provided anew for the copy. A picker limited to one option has no done button here.
 */
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Icon } from 'kits/icons/iconIndex'
import { BusMessageType, useMessageBus } from 'kits/message-bus/MessageBus'
import { HeldBack } from 'kits/react-tools/HeldBack'
import { styled } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { type ContextType, type RefObject, useEffect, useRef, useState } from 'react'
import MultipleAutoComplete from '~/_components/AutoComplete/MultipleAutoComplete'
import type { MultipleAutoCompleteProps } from '~/_components/AutoComplete/MultipleAutoCompleteProps'
import { untilNamed } from '~/_components/AutoComplete/untilNamed'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'

/**
 * The minimum height makes the area, which is also the element that untilNamed is given, fill the
 * whole body even when the picker is short.
 */
const Area = styled('div')({ boxSizing: 'border-box', minHeight: '100%', padding: '0.5rem 0 1rem' })
const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  width: '25rem',
  maxWidth: 'calc(100vw - 2rem)',
  margin: '0 auto',
})

interface MobileAutoCompleteModalBodyProps extends ModalBodyProps {
  /** All that the picker in the page had when this opened. */
  autoCompleteProps: MultipleAutoCompleteProps
  /** What it has now: its options may have come while this was fetched. */
  latestProps?: RefObject<MultipleAutoCompleteProps>
  /**
   * Must equal the id that the page's picker puts in its messages; otherwise the props shown here
   * stay those of the opening.
   */
  uniqueId: string
  /** Of the form around that picker. */
  heldBack?: ContextType<typeof HeldBack>
}

/** A picker of the page over the whole screen of a phone. What is chosen goes straight to the page, and comes back. */
export default function MobileAutoCompleteModalBody({
  autoCompleteProps,
  latestProps,
  uniqueId,
  heldBack = null,
  closeModal,
}: MobileAutoCompleteModalBodyProps) {
  // The initializer runs once and prefers the newest props, so options that arrived before this
  // component mounted, and whose message it could not hear, are not missed.
  const [props, setProps] = useState(() => latestProps?.current ?? autoCompleteProps)
  const { message } = useMessageBus()
  // The bus is shared, so both the type and the id are checked; without the id, another picker's
  // options would replace these. A matching message replaces the props as a whole.
  useEffect(() => {
    if (message?.type === BusMessageType.autoCompleteOptions && message.params.uniqueId === uniqueId)
      setProps(message.params.props as MultipleAutoCompleteProps)
  }, [message, uniqueId])

  const picker = useRef<HTMLDivElement>(null)
  const { run, running } = useAction({ failure: 'toast' })
  // Typed names may still need to be resolved, hence the wait. The modal stays open when
  // untilNamed gives a falsy result. The ref is set by then, since the button that starts this
  // lies inside the area.
  const finish = async () => {
    if (await untilNamed(picker.current!)) closeModal()
  }

  return (
    <Area ref={picker}>
      <Column>
        <Icon
          icon={faXmark}
          label={useTranslate({ id: 'close', defaultText: 'Close' })}
          style={{ alignSelf: 'end' }}
          onClick={closeModal}
        />
        <HeldBack value={heldBack}>
          <MultipleAutoComplete {...props} inMobileModal padded={undefined} />
        </HeldBack>
        {props.limitSelectOption !== 1 && (
          <Button
            text={<Translate id="done" />}
            width="fit-content"
            style={{ alignSelf: 'end' }}
            loading={running}
            onClick={() => run(finish)}
          />
        )}
      </Column>
    </Area>
  )
}
