using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The great clock that rises like a sun and sings along. One eye follows the lead and the other one the music box, so it squints.</summary>
internal static class ChaosSinger
{
    private const float Size = 1.72f;

    /// <param name="from">The time in seconds at which the clock begins to rise, and `to` the time at which it has set again.</param>
    public static SceneObject Build(CourseBuilder course, ChaosPaints paints, double from, double to)
    {
        var face = new ChaosFace(paints.Clock);
        face.Piece.Transform.LocalScale = new(Size);
        double[] lead = [.. course.Song.Notes("lead", from, to)];
        face.Ticks(from, to, course.Beat, 7).Sings(0.85f, 0.4f, lead).Blinks(course.Beats(from + 2, to, every: 13));
        face.Squints(lead, course.Song.Notes("music", from, to));
        return face.Piece;
    }
}
