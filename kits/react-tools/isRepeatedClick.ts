/** Whether a click is the second one of a double click, or a later one. */
export const isRepeatedClick = ({ detail }: { detail: number }) => detail > 1
