/** An event of the window, which counts like a press or a key. */
export const COUNTS_AS_INPUT = 'counts-as-input'

/** For what shows that a member is there who touches nothing. */
export const countAsInput = () => void window.dispatchEvent(new Event(COUNTS_AS_INPUT))
