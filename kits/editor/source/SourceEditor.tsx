/*
 * Shows HTML in a CodeMirror view and reports what it is to be stored as while somebody types.
 * tidySource gives the text to show and keeps the way back: each typed change goes into its edit,
 * and getHTML then yields what onChange receives. The view is built once, in the first effect. The
 * second effect takes in another code object by changing the view's text, marked as remote so that
 * the listener doesn't report it back.
 */
import { defaultKeymap, history, historyKeymap } from '@codemirror/commands'
import { html as htmlLanguage } from '@codemirror/lang-html'
import { HighlightStyle, indentUnit, syntaxHighlighting } from '@codemirror/language'
import { EditorState, Transaction } from '@codemirror/state'
import { EditorView, keymap, lineNumbers } from '@codemirror/view'
import { tags } from '@lezer/highlight'
import { useLatest } from 'kits/react-tools/useLatest'
import { useText } from 'kits/settings-theme/failureText'
import { inkOf, styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useEffectEvent, useRef } from 'react'
import { differentPart } from '../differentPart'
import type { CodeViewProps } from './CodeView'
import { tidySource } from './tidySource'

const Frame = styled('div')(({ theme }) => ({
  '.cm-editor': { fontSize: '0.8125rem', background: theme.color.white, outline: 'none' },
  '.cm-scroller': { fontFamily: "'Source Code Pro', monospace", lineHeight: 1.5 },
  '.cm-content': { caretColor: theme.color.neutral[600] },
  '.cm-gutters': { border: 0, background: theme.color.neutral[50], color: theme.color.neutral[500] },
  '.tag': { color: inkOf(theme.color.primary, theme.color) },
  '.name': { color: theme.color.neutral[500] },
  '.text': { color: theme.color.neutral[600] },
  '.note': { color: theme.color.neutral[500], fontStyle: 'italic' },
}))
/**
 * Gives class names instead of colours, which Frame takes from the theme. A name that changes here
 * has to change there too.
 */
const highlighting = HighlightStyle.define([
  { tag: [tags.tagName, tags.angleBracket, tags.keyword], class: 'tag' },
  { tag: [tags.attributeName, tags.propertyName], class: 'name' },
  { tag: [tags.string, tags.attributeValue], class: 'text' },
  { tag: tags.comment, class: 'note' },
])

type SourceEditorProps = Pick<CodeViewProps, 'code' | 'onChange'>

/** The HTML itself, as plain text that is tidied for its reader. */
export default function SourceEditor({ code, onChange }: SourceEditorProps) {
  const host = useRef<HTMLDivElement>(null)
  const latest = useLatest(onChange)
  // Has to belong to the text in the view, because edit builds on the length of that text. Whoever
  // replaces one replaces the other.
  const source = useRef<ReturnType<typeof tidySource>>(undefined)
  const name = useText('editor_html_code', 'HTML code')
  // As an effect event it reads code and name without making the effect depend on them. Otherwise
  // another code object would build a new view and lose the caret and the history.
  const start = useEffectEvent((parent: HTMLElement) => {
    const tidied = tidySource(code.html)
    source.current = tidied
    const state = EditorState.create({
      doc: tidied.shown,
      extensions: [
        lineNumbers(),
        history(),
        keymap.of([...defaultKeymap, ...historyKeymap]), // Tab moves on, as in every field
        htmlLanguage({ autoCloseTags: false }), // who writes the closing tag too would have it twice
        syntaxHighlighting(highlighting),
        indentUnit.of('\t'),
        EditorState.tabSize.of(2),
        EditorView.lineWrapping,
        EditorView.contentAttributes.of({ 'aria-label': name, spellcheck: 'false' }),
        EditorView.updateListener.of(({ docChanged, changes, transactions }) => {
          // A remote change is already part of the new source. Composed into it once more, it
          // would count twice or fail for a length that doesn't fit.
          if (!docChanged || transactions.some((each) => each.annotation(Transaction.remote))) return
          source.current!.edit(changes)
          // The stored form goes out, not the text in the view, whose added lines and tabs would
          // otherwise be saved. It is up to date only after edit.
          latest.current(source.current!.getHTML())
        }),
      ],
    })
    return new EditorView({ state, parent })
  })
  const view = useRef<EditorView>(undefined)
  useEffect(() => {
    const created = start(host.current!)
    view.current = created
    created.focus()
    return () => created.destroy()
  }, [])
  useEffect(() => {
    // Where code merely brings back what was typed here, the two are equal and the text isn't
    // tidied anew under the caret.
    if (!view.current || source.current!.getHTML() === code.html) return
    source.current = tidySource(code.html)
    // Only what differs: the caret stays, and undoing leaves it alone.
    const annotations = [Transaction.addToHistory.of(false), Transaction.remote.of(true)]
    view.current.dispatch({ changes: differentPart(view.current.state.sliceDoc(), source.current.shown), annotations })
  }, [code])
  return <Frame ref={host} />
}
