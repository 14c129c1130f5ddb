using Segno.Game;

namespace Segno.Tools;

/// <summary>The voices of the cave, to whose notes the animals move: a singer, and the echo that answers.</summary>
internal static class CrystalRound
{
    /// <summary>The names of the voices: the singer, two companions, the stones and the echo.</summary>
    public static readonly string[] Voices = ["vibraphone", "kalimba", "boulders", "choir", "glass"];

    /// <summary>Returns the notes of the singer.</summary>
    public static PlayedNote[] Call(CourseBuilder course) => [.. course.Song.Played(Voices[0])];

    /// <summary>Returns the long notes of the call.</summary>
    public static PlayedNote[] LongNotes(CourseBuilder course)
    {
        var call = Call(course);
        return [.. call.Zip(call.Skip(1)).Where(pair => pair.Second.Time - pair.First.Time > 1.8 * course.Beat).Select(static pair => pair.First)];
    }
}
