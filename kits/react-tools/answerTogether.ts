/** Whoever asks while an answer is under way gets the same one. */
export function answerTogether<Answer>(ask: () => Promise<Answer>) {
  let answer: Promise<Answer> | undefined
  return () => {
    answer ??= ask().finally(() => {
      answer = undefined
    })
    return answer
  }
}
