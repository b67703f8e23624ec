import type { ContentLookups } from 'kits/content/ContentRendererOptions'
import type { WrappedFieldProps } from 'kits/form-controls/formControlsIndex'
import { lazyPart } from 'kits/loaders/lazyPart'
import { useLatest } from 'kits/react-tools/useLatest'
import { resetStatusBarOverlay } from 'kits/session-native/NativeContext/statusBar'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { useTheme } from 'kits/settings-theme/themeIndex'
import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import { EditorAutocomplete } from './autocomplete/EditorAutocomplete'
import { buildEditorConfig, type EditorServerSettings, type PluginConfig } from './config/buildEditorConfig'
import type { EditorEntity } from './EditorServices'
import { EditorStyles } from './EditorStyles'
import { ExpandToggle } from './ExpandToggle'
import { EmojiPopup } from './emoji/EmojiPopup'
import { createEngine } from './engine/createEngine'
import type { EditorEngine } from './engine/EditorEngine'
import { FullScreenToggle } from './fullScreen/FullScreenToggle'
import { PasteToAttachHandler } from './paste/PasteToAttachHandler'
import { PreBlockPasteHighlighter } from './paste/PreBlockPasteHighlighter'
import { useEditorText } from './useEditorText'
import { useEnterKey } from './useEnterKey'
import { useSizeClass } from './useSizeClass'

const SourceEditor = lazyPart(() => import('./source/SourceEditor'))

export interface EditorInputProps extends WrappedFieldProps, ContentLookups {
  /** HTML. Each new one replaces the text, but for what the editor reported itself. */
  value?: string
  /** HTML to start with where there is no value. */
  defaultValue?: string
  /** Gets the HTML once typing pauses. */
  onChange?: (html: string) => void
  placeholder?: string
  autofocus?: boolean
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
  onImageInsert?: (images: HTMLImageElement[]) => void
  /** Gets the source of an image that has gone from the text. */
  onImageRemove?: (src: string) => void
  /** The images pasted into the text are uploaded. */
  doneUploading?: boolean
  /** Empties the editor when it becomes true. */
  resetModel?: boolean
  /** Pasted files go to the dialog that uploads them, not into the text. */
  enableRoomImagePasteFormatter?: boolean
  /** The tenant's options. */
  customSettings?: EditorServerSettings
  /** Set by the full-screen editor. */
  fullScreen?: boolean
  closeModal?: () => void
}

/** Runs a page of its own in a frame; the editing area would tear it apart. */
const isPage = (html: string) => html.includes('<htmlcode>')

const everything: PluginConfig = {}
const nothing = () => {}

export function EditorInput(props: EditorInputProps) {
  const {
    value,
    defaultValue = '',
    onChange = nothing,
    placeholder = 'type your message...',
    autofocus = false,
    pluginConfig = everything,
    toolbarBottom = false,
    disableEnter = false,
    resetModel = false,
    customSettings,
    fullScreen = false,
  } = props
  const theme = useTheme()
  const latest = useLatest(props)
  const [wrapper, setWrapper] = useState<HTMLDivElement | null>(null)
  const [host, setHost] = useState<HTMLDivElement | null>(null)
  const [engine, setEngine] = useState<EditorEngine>()
  const [focused, setFocused] = useState(false)
  const [expanded, setExpanded] = useState(false)
  const [emojiButton, setEmojiButton] = useState<HTMLElement>()

  const show = (html: string) => {
    setInSource(isPage(html))
    engine?.setHTML(isPage(html) ? '' : html)
  }
  const text = useEditorText({ value, defaultValue, onChange, show })
  const [inSource, setInSource] = useState(() => isPage(value || defaultValue))

  const latestText = useLatest(text)
  const events = useMemo(
    () => ({
      onChange: (html: string) => latestText.current.change(html),
      onClick: resetStatusBarOverlay,
      onImageInsert(images: HTMLImageElement[]) {
        resetStatusBarOverlay()
        latest.current.onImageInsert?.(images)
      },
      onImageRemove: (src: string) => latest.current.onImageRemove?.(src),
      onEmojiButton: setEmojiButton,
      onCodeViewButton: () => setInSource(true),
    }),
    [latest, latestText],
  )

  const size = useSizeClass(wrapper)
  const { emojiEnabled = true } = pluginConfig
  const imageEnabled = (pluginConfig.imageEnabled ?? true) && !isNativeShell()
  const config = useMemo(
    () =>
      size &&
      buildEditorConfig(
        {
          pluginConfig: { emojiEnabled, imageEnabled },
          options: { toolbarBottom, autofocus, placeholderText: placeholder },
          events,
          size,
        },
        customSettings,
        theme,
      ),
    [size, emojiEnabled, imageEnabled, toolbarBottom, autofocus, placeholder, events, customSettings, theme],
  )

  const isMeasured = !!size
  const start = useEffectEvent((element: HTMLElement) => {
    const html = text.held.current
    return createEngine(element, isPage(html) ? '' : html, config!)
  })
  useEffect(() => {
    if (!host || !isMeasured) return
    const created = start(host)
    setEngine(created)
    return () => {
      setEngine(undefined)
      created.destroy()
    }
  }, [host, isMeasured])
  useEffect(() => {
    if (config) engine?.setToolbar(config)
  }, [engine, config])

  const empty = useEffectEvent(() => {
    text.reset()
    setInSource(false)
    engine?.reset()
  })
  useEffect(() => {
    if (resetModel) empty()
  }, [resetModel])
  useEnterKey(engine, { disableEnter, onKeyPress: props.onKeyPress, onEnterPress: props.onEnterPress })

  return (
    <EditorStyles
      ref={setWrapper}
      className={`rich-text-editor-wrapper${focused ? ' focused' : ''}`}
      onFocus={() => setFocused(true)}
      onBlur={() => {
        setFocused(false)
        text.report()
      }}
    >
      {inSource && <SourceEditor html={text.held.current} onChange={text.change} />}
      <div ref={setHost} hidden={inSource} />
      {toolbarBottom && <ExpandToggle expanded={expanded} onToggle={() => setExpanded(!expanded)} />}
      {engine && (
        <>
          <PreBlockPasteHighlighter editor={engine} />
          {props.enableRoomImagePasteFormatter && <PasteToAttachHandler editor={engine} />}
          {!props.disableAutocomplete && (
            <EditorAutocomplete
              engine={engine}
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
          editorProps={() => ({ ...props, value: text.held.current, onChange })}
        />
      )}
      {!fullScreen && <div className="fr-focus-border-box" />}
    </EditorStyles>
  )
}
