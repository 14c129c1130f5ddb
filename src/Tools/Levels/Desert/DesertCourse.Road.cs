using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The path, which jumps with the steps of the giant and which the kings in the gorge lift.
internal sealed partial class DesertCourse
{
    // How far down the path falls into the night, in world units.
    private const float Nightfalls = 2.2f;

    // How high the path jumps with a step of the giant, and how high the kings lift the path, in world units.
    private const float Hop = 1.9f, Height = 5;

    // The length of the flat end of a part that jumps, in seconds.
    private const double Rest = 0.22;

    // The kings lift a piece of the path this many seconds before the line reaches the piece.
    private const double LiftLead = 1.9;
    private const float LiftSeconds = 0.7f;

    // The height of the path in the gorge at each time in seconds. The diamond lies on the level part in the middle.
    private (double Time, float Height)[] Ascent => [(80.75, 2), (81.1, 1.7f), (82.1, 4.4f), (82.4, 4.1f), (83.4, Height), (83.6, Height)];
    private (double Time, float Height)[] Descent => [(88.15, -Height), (88.25, -Height)];

    // The part of the path that lies on the spine of the huge animal, and how high it rises, in world units.
    private const float SpineHeight = 2.8f;
    private static readonly (double From, double To) Spine = (15.22, 18.42);

    private double Storm => course.Phrase(5);

    // The time in seconds between two steps of the giant.
    private float Step => 3.5f * beat;

    // The parts of the path that jump. Between them lies the way to a diamond. Each part ends a little behind a corner, so that the square at the corner carries
    // a line that turns late.
    private (double From, double To)[] Hops => [(Storm + 2 * Step, Storm + 5 * Step + Rest), (Storm + 7 * Step, Storm + 11 * Step + Rest)];

    private void LayPath()
    {
        course.Floor(0, width: 3.2f, thickness: 0.6f);
        course.Floor(course.Phrase(2), width: 3.05f);
        course.Raise(Spine.From, Spine.To, (Spine.From + 1.35, SpineHeight), (Spine.To - 1.4, SpineHeight), (Spine.To - 0.05, 0), (Spine.To, 0));
        course.Floor(course.Song.Crowns[0] + 0.3, width: 3, drop: Nightfalls);
        foreach (var (from, to) in Hops)
            course.Raise(from, to, [.. course.Beats(from, to - Rest, every: 3.5).SelectMany(hop => new[] { (hop + Step / 2, Hop), (hop + Step, 0f) }), (to, 0)]);
        course.Floor(course.Song.Crowns[1] + 0.3, width: 2.85f, drop: 1);
        course.Raise(GorgeOpens + 0.3, Ascent[^1].Time, Ascent);
        course.Floor(Ascent[^1].Time, motion: (piece, _, _) => LiftPiece(piece));
        course.Raise(course.Bar(48), Descent[^1].Time, Descent);
        course.Floor(Descent[^1].Time, motion: CourseBuilder.Still);
        course.SideMotion = (piece, leave, _) =>
        {
            if (IsGorge(leave)) LiftPiece(piece);
        };
        course.GemLead = 1.1;
        course.HasGemLead = IsGorge;
    }

    // Lays the planks of the parts that rise.
    private void LayPlanks()
    {
        course.LayPlanks(Spine.From, Spine.To, paints.Path);
        foreach (var (from, to) in Hops) course.LayPlanks(from, to, paints.Path, motion: (plank, _, _) => Throw(plank), length: 1.3f);
        foreach (var (from, to) in new[] { (GorgeOpens + 0.3, Ascent[^1].Time), (course.Bar(48), Descent[^1].Time) })
            course.LayPlanks(from, to, paints.Path, motion: (plank, _, _) => LiftPiece(plank));
    }

    // Lets a plank jump into its place when the giant steps down, one step before the line arrives.
    private void Throw(SceneObject plank)
    {
        var time = TimeOf(plank);
        var since = (time - Storm) % Step;
        Raise(plank, time - since - Step + 0.12 * since, 0.3f, course.RaisedAt(time));
    }

    private void LiftPiece(SceneObject piece) => Raise(piece, LiftTime(TimeOf(piece)), LiftSeconds, LiftAt(TimeOf(piece)));

    private static double TimeOf(SceneObject piece) => piece.Transform.LocalPosition.Z / CourseWay.Ahead(1);

    // Returns how high the kings lift the path at a time, in world units.
    private float LiftAt(double time) => IsGorge(time) ? course.OnRaised(time).Place.Y - course.On(GorgeOpens).Place.Y : 0;

    private double LiftTime(double time) => Math.Max(time - LiftLead, GorgeOpens + 0.1);

    // Lets a piece lie flat `height` units lower until `time`.
    private static void Raise(SceneObject piece, double time, float seconds, float height)
    {
        if (MathF.Abs(height) < 0.01f) return;
        piece.Rises(time, new(0, -height, 0), seconds, Ease.OutBack);
        if (piece.Transform.LocalEulerAngles.X is var slope and not 0) piece.Unfolds(time, new(-slope, 0, 0), seconds);
    }
}
