/**
 * The same phrase that `useFieldTexts` takes as its placeholder.
 */
export const writingHint = { id: 'type_your_message', defaultText: 'type your message...' }
