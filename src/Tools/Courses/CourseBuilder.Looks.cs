using System.Numerics;
using Segno.Game;

namespace Segno.Tools;

// What changes the whole picture with the phrases.
public sealed partial class CourseBuilder
{
    // From the side on which the line sets off, so that the first turn is seen before the start.
    private static readonly Vector3 FirstView = new(0, 14, 0);

    private bool hasTurned;

    /// <summary>One look for each phrase, from its beginning on.</summary>
    public void Wear(IEnumerable<ColorSet> looks, float seconds = 1.2f)
    {
        foreach (var (look, phrase) in looks.Zip(Song.Phrases)) Wear(look, phrase.Time, seconds);
    }

    public void Wear(ColorSet look, double time, float seconds = 1.2f) => Put(Moods.Colors(time, look, seconds), On(time));

    /// <summary>Turns the view by some degrees about the line, from a moment on. The first call ends the view of the start.</summary>
    public void Turn(double time, Vector3 view, float seconds = 2.5f)
    {
        hasTurned = true;
        Put(Moods.View(time, view, seconds), On(time));
    }

    /// <summary>Moves the camera so many times as far off as usual, from a moment on; <see cref="Zoom"/> is that of the start.</summary>
    public void StepBack(double time, float times, float seconds = 2) => Put(Moods.Distance(time, times, seconds), On(time));
}
