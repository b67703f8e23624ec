/** Who says it, as a place among the chat's members, and what. */
export type Line = [speaker: number, text: string]

/** A week each of the crew's football group. */
export const football: Line[][] = [
  [
    [1, 'Who is in on Thursday?'],
    [0, 'Me!'],
    [2, 'Me too, but only until eight.'],
    [2, 'My ferry leaves at nine.'],
    [3, 'I am on board until Friday. Have fun!'],
    [1, 'That makes five so far. We need one more, or we play on the small pitch.'],
    [4, 'I bring my brother.'],
    [4, 'He is better than me.'],
    [1, 'Then he plays with us 😄'],
  ],
  [
    [1, 'Five to four. What a game!'],
    [4, 'That last goal was offside.'],
    [0, 'There is no offside on the small pitch.'],
    [4, 'There should be.'],
    [2, 'Has somebody taken my water bottle? Blue, with a dent.'],
    [0, 'It is in the harbour office, behind the coffee machine.'],
    [2, 'Thank you!'],
  ],
  [
    [1, 'The pitch is booked from six to half past seven.'],
    [3, 'I am ashore this week, count me in.'],
    [0, 'Same here.'],
    [0, 'Can somebody give me a lift from pier 4?'],
    [3, 'Sure. Half past five at the gate.'],
    [4, 'Is there room for one more?'],
    [3, 'If you carry the goals: yes.'],
  ],
  [
    [2, 'It is pouring. Do we play?'],
    [1, 'There is no bad weather …'],
    [4, '… only wet socks.'],
    [0, 'I have the key to the hall, if somebody brings a soft ball.'],
    [1, 'Perfect. The hall it is, at six.'],
    [3, 'I have a ball.'],
  ],
]

/**
 * Keyed by the chat's id. The speaker is an index into that chat's `memberIds`, not a user id:
 * chat 104 has the members 2 and 3, so speaker 0 is user 2. `createChats` spaces the lines two
 * minutes apart from 25 minutes ago, so the five of chat 102 end 17 minutes ago, and a talk of
 * more than thirteen lines would run into the future. A chat without an entry here, such as 105,
 * stays empty.
 */
export const talks: Record<number, Line[]> = {
  102: [
    [1, 'Do you have a minute for the duty roster?'],
    [0, 'After lunch, gladly. Which week?'],
    [1, 'The one after next. Two people are on leave, and the night shift is still open.'],
    [0, 'Then let us ask Dmitri first. He likes the nights.'],
    [1, 'Good idea. I will call him.'],
  ],
  103: [
    [0, 'Welcome back! How was the training?'],
    [1, 'Very good. I can now put out a fire in three languages.'],
    [0, 'Let us hope that one is enough 🙂'],
  ],
  104: [
    [0, 'The new life jackets are here.'],
    [1, 'All forty?'],
    [0, 'Thirty-eight. Two come next week.'],
  ],
}
