import { escape as escapeHTML } from 'es-toolkit/string'

// Stored texts hold these forms letter for letter, line breaks and tabs included.

const tabs = (count: number) => '\t'.repeat(count)

export const mentionHTML = (alias: string) =>
  `<span class="fr-deletable fr-tribute">\n${tabs(13)}@${escapeHTML(alias)}\n${tabs(12)}</span>&nbsp;`

export const hashtagHTML = (tag: string) =>
  `<span class="fr-deletable fr-tribute">\n${tabs(12)}#${escapeHTML(tag)}\n${tabs(11)}</span>&nbsp;`

export const emojiHTML = (emoji: string) => `<span class="fr-deletable">${emoji}</span>&nbsp`

export const codeHTML = (code: string) =>
  `<pre class="fr-deletable fr-tribute"><code>${escapeHTML(code) || ' '}</code></pre>`
