const inputs = '.chat-view-container > :last-child :is(textarea, [contenteditable="true"])'

/** Where members go on writing; the focus moves there when what had it goes. */
export const footerInput = {
  get current() {
    return document.querySelector<HTMLElement>(inputs)
  },
}
