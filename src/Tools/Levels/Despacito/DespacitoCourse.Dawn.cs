using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The sunrise in the last two phrases: an avenue of loudspeakers that leads to the whale.
internal sealed partial class DespacitoCourse
{
    // The width of a loudspeaker tower in the avenue, in world units.
    private const float Column = 3.3f;

    // The distance from the finish to the whale's mouth in world units.
    private const float Mouth = 14.8f;

    // Pairs of loudspeaker towers rise with the beat, one tower on each side of the path.
    private void RaiseTheAvenue()
    {
        var (dawn, end) = (course.Phrase(7), course.Song.End);
        course.Put(Moods.Fog(dawn - 0.4, 66, 97), course.On(dawn));
        for (var i = 0; i < 9; i++)
        {
            var passed = dawn + (2 * i + 2) * beat;
            if (passed > end - 0.5) break;
            // There are no towers where the whale leaps, because the towers would hide its shape.
            if (passed > leaps - 2.4 && passed < leaps + LeapSeconds + 1.5) continue;
            double[] near = [.. course.Beats(passed - 1.2, Math.Min(passed + 2.4, end), 0.25)];
            var ways = near.SelectMany(time => new[] { course.Way.At(time).X, course.GemWay.At(time).X }).ToArray();
            var rises = Math.Max(passed - 3 * beat, passed > leaps ? leaps + LeapSeconds + 0.3 : dawn + i * beat);
            foreach (var side in new[] { -1, 1 })
                RaiseColumn((side < 0 ? ways.Min() : ways.Max()) + 6 * side, course.On(passed).Place.Z, 1 + i / 2, rises, passed, i);
        }

        var goal = course.On(end).Place;
        foreach (var side in new[] { -1, 1 }) RaiseColumn(goal.X + 1 + side * 19, goal.Z + 12, 4, course.Phrase(8), end + 20, 0);
    }

    // Adds a loudspeaker tower. `passed` is the time in seconds at which the line passes the tower. For a tower behind the finish, it is the time at
    // which the tower sinks.
    private void RaiseColumn(float x, float z, int boxes, double rises, double passed, int number)
    {
        const double seen = 1.2;
        var (place, end) = (new Vector3(x, Flood, z), course.Song.End);
        var isBeforeEnd = passed < end;
        // Towers before the finish sink soon after the line has passed, and well before the end of the song.
        var sinks = isBeforeEnd ? Math.Min(passed + seen, end - 1.2) : passed;
        var time = Math.Min(passed, end);
        course.KeepFree(place with { Y = -Depth }, 0.8f * Column, time);
        var height = 1.5f + Column * (0.92f * boxes + 0.5f);
        var tower = new SceneObject("Column");
        tower.Part("Rise", default).Comes(rises, new(0, -height - 1, 0), 0.7f)
            .Take(Sinks(Beach.Tower(Around(time - 1), boxes, Column, number % 2 == 0 ? paint.Hut : paint.OtherHut, 1.5f), sinks));
        course.Put(Foams(tower, Column, sinks, water: 0, flooded: rises), new(time, place, 0));
        if (isBeforeEnd) SoundRings.Spread(course.Root, place with { Y = Flood + Crest }, passed - 0.3, 19, paint.Glare);
    }

    // The whale waits at the end of the path.
    private void WaitAtTheGoal()
    {
        var (end, from) = (course.Song.End, course.Phrase(8));
        course.HasGoldenGate = false;
        var spot = course.On(end).Straight.Moved(0, Mouth);
        PlayedNote[] heard = [.. bass.Where(note => note > from).Select(static note => new PlayedNote(note, 0, 1))];
        course.Put(new WhaleGate(paint, from, end, beat).Build(heard), spot with { Place = spot.Place with { Y = Flood } });
        SoundRings.Spread(course.Root, spot.Place with { Y = Flood + Crest + 0.1f }, end + 1.45, 60, paint.Glare, rings: 3);
    }
}
