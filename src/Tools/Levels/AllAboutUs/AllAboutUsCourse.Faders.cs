using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The path lies on the columns of a level meter, which shoot up ahead of the line. Each tap lights the columns below the next part of the path.
internal sealed partial class AllAboutUsCourse
{
    // The height of a light in a column, and the height at which the lights become red. In world units.
    private const float LightStep = 1.15f, Loud = 5.4f;

    private (double From, double To, (double Time, float Height)[] Heights)[] Climbs =>
    [
        (course.Bar(5.4), course.Bar(8.37),
            [(course.Bar(6), 2.4f), (course.Bar(6.25), 2), (course.Bar(6.6), 4.6f), (course.Bar(6.9), 4), (course.Bar(7.25), 4.6f), (course.Bar(8.37), 0)]),
        (course.Bar(41.5), course.Bar(44.8),
            [(course.Bar(42), 4), (course.Bar(42.5), 3.2f), (course.Bar(43), 6.5f), (course.Bar(43.25), 6), (course.Bar(43.5), 8), (course.Bar(44.8), 0)]),
    ];

    private void Raise(int climb)
    {
        var (from, to, heights) = Climbs[climb];
        course.Raise(from, to, heights);
    }

    private bool IsOnFaders(double time) => Climbs.Any(climb => time > climb.From - 0.3 && time < climb.To);

    private void RaiseTheFaders()
    {
        foreach (var (from, to, _) in Climbs)
        {
            var comes = new Dictionary<SceneObject, double>();
            var planks = course.LayPlanks(from, to, paints.Path, length: 2.1f, lead: 2.3, motion: (plank, time, _) => comes[plank] = time);
            foreach (var plank in planks)
            {
                var (place, size) = (plank.Transform.LocalPosition, plank.Transform.LocalScale);
                var rise = place.Y + size.Y / 2;
                if (rise > 0.1f) plank.Rises(comes[plank], new(0, -rise, 0), 0.45f);
                RaiseColumn(place, plank.Transform.LocalEulerAngles.Y, comes[plank], rise, size);
            }
        }
    }

    private void RaiseColumn(Vector3 place, float yaw, double comes, float rise, Vector3 plank)
    {
        const float inset = 0.3f;
        // The steep parts of the path need room above the middle of a column.
        var height = place.Y + Depth - plank.Y / 2 - 0.45f;
        if (height < LightStep) return;
        var column = moving.Part("Fader", place with { Y = -Depth }, new(0, yaw, 0)).Part("Rises", default).Rises(comes, new(0, -rise, 0), 0.45f);
        var (width, length) = (plank.X - inset, plank.Z - 0.5f);
        column.Solid("Cube", new(0, height / 2, 0), new(width - 0.3f, height, length - 0.3f), paints.Parts.Ink);
        var time = place.Z / CourseWay.Ahead(1);
        var tap = Array.FindLastIndex(course.Song.Taps, tap => tap < time);
        var play = column.Part("Play", default);
        var (cold, lit) = (play.Part("Cold", default), play.Part("Lit", default));
        foreach (var part in new[] { cold, lit }) part.Add<StaticObjectsContainer>();
        for (var i = 0; (i + 1) * LightStep < height; i++)
        {
            var y = (i + 0.5f) * LightStep;
            AddLight(cold, y, 1, y > Loud ? paints.Embers[1] : paints.Embers[0]);
            AddLight(lit, y, 1.05f, y > Loud ? paints.Parts.Alarm : y > Loud / 2 ? paints.Embers[2] : paints.Parts.Fire);
        }

        var delay = (float)Math.Max(time - course.Song.Taps[tap], 0) * 0.6f;
        play.Waits(delay + 0.4f, [("Cold", "IsActive", [(delay, 1), (delay + 0.01f, 0)]), .. Touches.Flash("Lit", delay)]);
        played[tap].Add(play);

        void AddLight(SceneObject part, float y, float wider, Material paint) =>
            part.Solid("Cube", new(0, y, 0), new(width * wider, 0.72f * LightStep, length * wider), paint);
    }
}
