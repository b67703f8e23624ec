import type { ContentLookups } from 'kits/content/ContentRendererOptions'
import { isPage } from 'kits/content/isPage'
import type { WrappedFieldProps } from 'kits/form-controls/formControlsIndex'
import { useHeldBack } from 'kits/react-tools/HeldBack'
import { useLatest } from 'kits/react-tools/useLatest'
import { isMobile } from 'kits/session-native/device'
import { resetStatusBarOverlay } from 'kits/session-native/NativeContext/statusBar'
import { useText } from 'kits/settings-theme/failureText'
import { type ComponentType, useEffect, useEffectEvent, useId, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { useDeletableUnits } from './autocomplete/deletableUnits'
import { EditorAutocomplete } from './autocomplete/EditorAutocomplete'
import type { EditorEvents, EditorServerSettings, PluginConfig } from './config/buildEditorConfig'
import { useEditorConfig } from './config/useEditorConfig'
import type { EditorEntity } from './EditorServices'
import { EditorStyles } from './EditorStyles'
import { ExpandToggle } from './ExpandToggle'
import { editorHeights } from './editorHeights'
import { EmojiPopup } from './emoji/EmojiPopup'
import { FullScreenToggle } from './fullScreen/FullScreenToggle'
import { exchangeAddresses, type NewAddresses } from './imageAddresses'
import { PasteHandler } from './paste/PasteHandler'
import { PasteToAttachHandler } from './paste/PasteToAttachHandler'
import { PreBlockPasteHighlighter } from './paste/PreBlockPasteHighlighter'
import { CodeView } from './source/CodeView'
import { useEditorText } from './useEditorText'
import { useEngine } from './useEngine'
import { useEnterKey } from './useEnterKey'
import { useFieldAttributes } from './useFieldAttributes'

export interface EditorInputProps extends WrappedFieldProps, ContentLookups {
  /** HTML. Each new one replaces the text, but for what the editor reported itself. */
  value?: string
  /** HTML to start with where there is no value. */
  defaultValue?: string
  /** Gets the HTML once typing pauses. */
  onChange?: (html: string) => void
  placeholder?: string
  /** Only where there is no text yet, or always. */
  autofocus?: boolean | 'always'
  pluginConfig?: PluginConfig
  toolbarBottom?: boolean
  hideToolbar?: boolean
  hasDefaultMinHeight?: boolean
  hasMaxHeight?: boolean
  /** Enter hands the text to `onEnterPress` instead of breaking the line. */
  disableEnter?: boolean
  onKeyPress?: (event: KeyboardEvent) => void
  onEnterPress?: (event: KeyboardEvent, html: string) => void
  onMentionSelect?: (member: EditorEntity) => void
  onHashtagSelect?: (tag: EditorEntity) => void
  disableAutocomplete?: boolean
  /** Somebody is in the middle of the text, which was begun elsewhere: menus open for its last word, too. */
  isBegun?: boolean
  onImageInsert?: (images: HTMLImageElement[]) => void
  /** Gets the source of an image that has gone from the text. */
  onImageRemove?: (src: string) => void
  /** The images pasted into the text are uploaded. */
  doneUploading?: boolean
  /** Each new number empties the editor. */
  resetModel?: number
  /** Pasted files go to the dialog that uploads them, not into the text. */
  enableRoomImagePasteFormatter?: boolean
  /** The tenant's options. */
  customSettings?: EditorServerSettings
  /** Set by the full-screen editor. */
  fullScreen?: boolean
  closeModal?: () => void
  /** The editor around this input, which full screen shows once more. */
  WholeEditor?: ComponentType<EditorInputProps>
}

const nothing = () => {}

/** Writes rich text, or the HTML itself. */
export function EditorInput(props: EditorInputProps) {
  const {
    value,
    defaultValue = '',
    onChange = nothing,
    autofocus = false,
    pluginConfig,
    toolbarBottom = false,
    hideToolbar = false,
    hasDefaultMinHeight = true,
    hasMaxHeight = false,
    disableEnter = false,
    doneUploading,
    resetModel = 0,
    customSettings,
    fullScreen = false,
  } = props
  const ownPlaceholder = useText('editor_placeholder', 'type your message...')
  const { placeholder = ownPlaceholder } = props
  const latest = useLatest(props)
  const deliverLast = useRef(nothing)
  // Stands before all other effects: when the editor goes, its text is still there.
  useEffect(() => () => deliverLast.current(), [])
  useHeldBack(() => deliverLast.current())
  const [wrapper, setWrapper] = useState<HTMLDivElement | null>(null)
  const [host, setHost] = useState<HTMLDivElement | null>(null)
  const [focused, setFocused] = useState(false)
  const [expanded, setExpanded] = useState(false)
  const [emojiButton, setEmojiButton] = useState<HTMLElement>()
  /** The text whose code is shown instead of the formatted text. */
  const [code, setCode] = useState(() => {
    const html = value || defaultValue
    return isPage(html) ? { html } : undefined
  })

  const show = (html: string) => {
    const isWritingCode = !!code && !isPage(code.html)
    setCode(isPage(html) || (html && isWritingCode) ? { html } : undefined)
    engine?.setHTML(isPage(html) ? '' : html)
  }
  const exchangeImages = (addresses: NewAddresses) => {
    engine?.exchangeImages(addresses)
    if (code) setCode({ html: exchangeAddresses(text.held.current, addresses) })
  }
  const text = useEditorText({ value, defaultValue, onChange, doneUploading, show, exchangeImages })
  const latestText = useLatest(text)

  const storesImages = !!props.onImageInsert
  const events = useMemo(
    (): EditorEvents => ({
      onChange: (html) => latestText.current.change(html),
      onClick: resetStatusBarOverlay,
      onImageInsert: storesImages
        ? (images) => {
            resetStatusBarOverlay()
            latest.current.onImageInsert?.(images)
          }
        : undefined,
      onImageRemove: (src) => latest.current.onImageRemove?.(src),
      onBeforePasteUpload: () => latestText.current.startUpload(),
      onEmojiButton: setEmojiButton,
      onCodeViewButton: () => setCode({ html: latestText.current.held.current }),
    }),
    [latest, latestText, storesImages],
  )
  const options = { pluginConfig, customSettings, toolbarBottom, autofocus: !!autofocus, placeholder, events }
  const config = useEditorConfig(wrapper, options)
  const engine = useEngine(host, config, () => text.held.current)
  const empty = useEffectEvent(() => {
    text.reset()
    setCode(undefined)
    engine?.reset()
  })
  const emptied = useRef(resetModel)
  useEffect(() => {
    if (emptied.current !== resetModel) empty()
    emptied.current = resetModel
  }, [resetModel])
  useEnterKey(engine, {
    disableEnter,
    onKeyPress: props.onKeyPress,
    onEnterPress: props.onEnterPress,
  })
  useDeletableUnits(engine)
  const hintId = useId()
  const hint = useText(
    'editor_keys',
    'Alt+F10 leads to the tools of a picture or table. After Escape, Tab leads out of a table.',
  )
  useFieldAttributes(engine, props, placeholder, hintId)
  useEffect(() => {
    let isWanted = autofocus === 'always'
    // The last letter typed elsewhere may still be on its way into the text: the caret has to come behind it.
    queueMicrotask(() => isWanted && engine?.focus())
    return () => {
      isWanted = false
    }
  }, [engine, autofocus])

  /** Hands over what was typed last, without waiting for a pause. */
  const deliver = () => {
    if (!code) engine?.report()
    text.report()
  }
  useLayoutEffect(() => {
    deliverLast.current = deliver
  })

  const closeCode = () => {
    engine?.setHTML(text.held.current)
    engine?.moveCaretToEnd()
    setCode(undefined)
    requestAnimationFrame(() => engine?.focus()) // once it is shown again
  }

  /** What is written in full screen shows here too, also where the owner keeps the text to itself. */
  const takeOver = (html: string) => {
    text.change(html)
    text.report()
    show(html)
    engine?.moveCaretToEnd()
  }

  const heights = useMemo(
    () => editorHeights({ expanded, hasDefaultMinHeight, hasMaxHeight }),
    [expanded, hasDefaultMinHeight, hasMaxHeight],
  )
  return (
    <EditorStyles
      ref={setWrapper}
      className={`rich-text-editor-wrapper${focused ? ' focused' : ''}`}
      {...heights}
      {...{ hideToolbar, toolbarBottom, fullScreen, storesImages }}
      onFocus={() => setFocused(true)}
      onBlur={() => {
        setFocused(false)
        deliver()
      }}
    >
      {code && <CodeView code={code} toolbarBottom={toolbarBottom} onChange={text.change} onClose={closeCode} />}
      <div ref={setHost} hidden={!!code} />
      {!isMobile() && (
        <span id={hintId} hidden>
          {hint}
        </span>
      )}
      {toolbarBottom && <ExpandToggle expanded={expanded} onToggle={() => setExpanded(!expanded)} />}
      {engine && (
        <>
          <PreBlockPasteHighlighter editor={engine} />
          {props.enableRoomImagePasteFormatter && <PasteToAttachHandler editor={engine} />}
          <PasteHandler editor={engine} config={config!} />
          {!props.disableAutocomplete && (
            <EditorAutocomplete
              engine={engine}
              isBegun={props.isBegun}
              onMentionSelect={props.onMentionSelect}
              onHashtagSelect={props.onHashtagSelect}
            />
          )}
          {emojiButton && (
            <EmojiPopup
              engine={engine}
              anchor={emojiButton}
              toolbarBottom={toolbarBottom}
              onClose={() => setEmojiButton(undefined)}
            />
          )}
        </>
      )}
      {!toolbarBottom && (
        <FullScreenToggle
          fullScreen={fullScreen}
          closeModal={props.closeModal}
          editorProps={() => ({ ...props, value: text.held.current, onChange: takeOver })}
        />
      )}
      {!fullScreen && <div className="fr-focus-border-box" />}
    </EditorStyles>
  )
}
