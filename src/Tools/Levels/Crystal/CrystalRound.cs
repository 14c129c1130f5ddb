using Segno.Game;

namespace Segno.Tools;

/// <summary>The voices of the cave's round, to whose notes the animals move.</summary>
internal static class CrystalRound
{
    /// <summary>The names of the voices in the order in which they begin.</summary>
    public static readonly string[] Voices = ["vibraphone", "kalimba", "boulders", "clarinet", "glass"];

    /// <summary>Returns the notes of the call, the first line of the round. In each phrase, the next voice sings it.</summary>
    public static PlayedNote[] Call(CourseBuilder course) =>
        [.. Enumerable.Range(1, course.Song.Phrases.Length).SelectMany(phrase => course.Song.Played(Voices[(phrase - 1) % Voices.Length])
            .Where(note => note.Time > course.Phrase(phrase) - 0.1 && note.Time < course.PhraseEnd(phrase) - 0.1))];

    /// <summary>Returns the long notes of the call.</summary>
    public static PlayedNote[] LongNotes(CourseBuilder course)
    {
        var call = Call(course);
        return [.. call.Zip(call.Skip(1)).Where(pair => pair.Second.Time - pair.First.Time > 1.8 * course.Beat).Select(static pair => pair.First)];
    }
}
