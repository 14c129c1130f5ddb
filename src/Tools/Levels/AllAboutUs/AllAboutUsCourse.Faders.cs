using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The path lies on the columns of a level meter or on piles of records, which shoot up ahead of the line. Each tap lights those below the next part of the
// path.
internal sealed partial class AllAboutUsCourse
{
    // The height of a light in a column, and the height at which the lights become red. In world units.
    private const float LightStep = 1.15f, Loud = 5.4f;

    // The seconds in which a column shoots up.
    private const float RiseTime = 0.45f;

    // The height of dark lights as a share of their full height.
    private const float Flat = 0.002f;

    // The index of the climb on which piles of records carry the path instead of columns.
    private const int RecordClimb = 1;

    private (double From, double To, (double Time, float Height)[] Heights)[] Climbs =>
    [
        (course.Bar(5.4), course.Bar(8.37),
            [(course.Bar(6), 2.4f), (course.Bar(6.25), 2), (course.Bar(6.6), 4.6f), (course.Bar(6.9), 4), (course.Bar(7.25), 4.6f), (course.Bar(8.37), 0)]),
        (course.Bar(13.5), course.Bar(16.6),
            [(course.Bar(14), 2.6f), (course.Bar(14.35), 2), (course.Bar(14.8), 4.4f), (course.Bar(15.3), 3.2f), (course.Bar(15.7), 4.2f), (course.Bar(16.6), 0)]),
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
        foreach (var (i, (from, to, _)) in Climbs.Index())
        {
            var comes = new Dictionary<SceneObject, double>();
            var planks = course.LayPlanks(from, to, paints.Path, length: 2.1f, lead: 2.3, motion: (plank, time, _) => comes[plank] = time);
            foreach (var (number, plank) in planks.Index())
            {
                var rise = plank.Transform.LocalPosition.Y + plank.Transform.LocalScale.Y / 2;
                if (rise > 0.1f) plank.Rises(comes[plank], new(0, -rise, 0), RiseTime);
                if (i != RecordClimb) RaiseColumn(plank, comes[plank], rise);
                else if (number % 2 == 0) PileUpRecords(plank, comes[plank], rise);
            }
        }
    }

    // Adds a pile of records below a plank. A tap lights the rims of some records.
    private void PileUpRecords(SceneObject plank, double comes, float rise)
    {
        const float thick = 0.44f, width = 4.4f;
        var place = plank.Transform.LocalPosition;
        // The steep parts of the path need room above the middle of a pile.
        var count = (int)((place.Y + Depth - plank.Transform.LocalScale.Y / 2 - 0.4f) / thick);
        if (count < 2) return;
        var pile = moving.Part("Pile", place with { Y = -Depth }).Part("Rises", default).Rises(comes, new(0, -rise, 0), RiseTime);
        var records = pile.Part("Records", default);
        var play = pile.Part("Play", default);
        var lit = play.Part("Lit", default);
        foreach (var part in new[] { records, lit }) part.Add<StaticObjectsContainer>();
        for (var i = 0; i < count; i++)
        {
            var number = (int)(10 * place.Z) + i;
            var middle = new Vector3(0.5f * (Parts.Any(number, 1) - 0.5f), (i + 0.5f) * thick, 0.5f * (Parts.Any(number, 2) - 0.5f));
            records.Solid("Cylinder 24", middle, new(width, 0.8f * thick, width), i % 3 == 1 ? paints.Brick : paints.Parts.Ink);
            if (i % 3 == 1) lit.Solid("Cylinder 24", middle, new(width + 0.12f, 0.6f * thick, width + 0.12f), paints.Parts.Fire);
        }

        AnswerTheTap(play, place);
    }

    private void RaiseColumn(SceneObject top, double comes, float rise)
    {
        const float inset = 0.3f;
        var (place, plank) = (top.Transform.LocalPosition, top.Transform.LocalScale);
        // The steep parts of the path need room above the middle of a column.
        var height = place.Y + Depth - plank.Y / 2 - 0.45f;
        if (height < LightStep) return;
        var column = moving.Part("Fader", place with { Y = -Depth }, new(0, top.Transform.LocalEulerAngles.Y, 0)).Part("Rises", default)
            .Rises(comes, new(0, -rise, 0), RiseTime);
        var (width, length) = (plank.X - inset, plank.Z - 0.5f);
        column.Solid("Cube", new(0, height / 2, 0), new(width - 0.3f, height, length - 0.3f), paints.Parts.Ink);
        var play = column.Part("Play", default);
        var (cold, lit) = (play.Part("Cold", default), play.Part("Lit", default));
        foreach (var part in new[] { cold, lit }) part.Add<StaticObjectsContainer>();
        for (var i = 0; (i + 1) * LightStep < height; i++)
        {
            var y = (i + 0.5f) * LightStep;
            AddLight(cold, y, 1, y > Loud ? paints.Embers[1] : paints.Embers[0]);
            AddLight(lit, y, 1.05f, y > Loud ? paints.Parts.Alarm : y > Loud / 2 ? paints.Embers[2] : paints.Parts.Fire);
        }

        AnswerTheTap(play, place, "Cold");

        void AddLight(SceneObject part, float y, float wider, Material paint) =>
            part.Solid("Cube", new(0, y, 0), new(width * wider, 0.72f * LightStep, length * wider), paint);
    }

    // Lets the tap before a place on the path show the part "Lit" of `play`, and hide the part `cold`. The light runs along with the line.
    private void AnswerTheTap(SceneObject play, Vector3 place, string? cold = null)
    {
        var time = place.Z / CourseWay.Ahead(1);
        var tap = Array.FindLastIndex(course.Song.Taps, tap => tap < time);
        var delay = (float)Math.Max(time - course.Song.Taps[tap], 0) * 0.6f;
        // The part is flat and below the ground until then, instead of inactive, because joining its meshes would delay the frame of the tap.
        play.Child("Lit")!.Transform.LocalPosition = new(0, -0.06f, 0);
        (string, string, (float, float)[]) shoots = ("Lit", "LocalScale.Y", [(0, Flat), (delay, Flat), (delay + 0.1f, 1.05f), (delay + 0.3f, 1)]);
        play.Waits(delay + 0.4f, cold is null ? [shoots] : [shoots, (cold, "IsActive", [(delay, 1), (delay + 0.05f, 0)])]);
        played[tap].Add(play);
    }
}
