export type TriggerName = 'code' | 'emoji' | 'smiley' | 'hashtag' | 'member'

/** On the text before the caret. Each begins a word, so that addresses open nothing. */
const patterns: [TriggerName, RegExp][] = [
  // first, since code may hold all the others, and blanks
  ['code', /(?:^|\s)(```(.*))$/],
  ['emoji', /(?:^|\s)(:(\S+))$/],
  ['smiley', /(?:^|\s)((<3|8\)|haha|LOL))$/],
  ['hashtag', /(?:^|\s)(#(\S*))$/],
  ['member', /(?:^|\s)(@(\S*))$/],
]

export interface TriggerMatch {
  name: TriggerName
  /** What to search for. */
  typed: string
  /** Where it begins in its line. */
  at: number
  /** What a choice replaces: trigger and text. */
  length: number
}

export function findTrigger(textBeforeCaret: string): TriggerMatch | undefined {
  for (const [name, pattern] of patterns) {
    const [, replaced, typed] = pattern.exec(textBeforeCaret) ?? []
    if (replaced !== undefined && typed !== undefined)
      return { name, typed, at: textBeforeCaret.length - replaced.length, length: replaced.length }
  }
}
