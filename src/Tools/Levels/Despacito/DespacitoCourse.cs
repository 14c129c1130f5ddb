using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// A sea printed in two inks, which give a third colour where they overlap. A tiny man calls, and a whale answers each time with the same three arcs of
/// sound. Three of the phrases show the whale on flat pages.
/// </summary>
internal sealed partial class DespacitoCourse
{
    private const float Depth = 0.5f;

    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which diamonds appear before the line reaches them.
    private const double GemLead = 2.4;

    private readonly CourseBuilder course;
    private readonly DespacitoPaints paints = new();
    private readonly float beat;

    // Times in seconds at which the man's boat takes the line on board (`boards`) and lets it go (`alights`).
    private readonly double boards, alights;

    private DespacitoCourse(CourseBuilder course)
    {
        (this.course, beat) = (course, course.Beat);
        (boards, alights) = (course.Bar(16.7), course.Bar(18.8));
    }

    public static void Build(CourseBuilder course) => new DespacitoCourse(course).Print();

    private void Print()
    {
        (course.Depth, course.Recess, course.HasGoldenGate, course.Ground) = (Depth, 0, false, paints.Ground);
        LayPath();
        foreach (var (i, look) in paints.Phrases.Index()) course.Wear(look, Appears(i + 1), Pages.Cut);
        LookAround();
        StandOnTheIsland();
        RaiseTheTail();
        SwimBelow();
        LookAtTheCaller();
        FallSilent();
        Leap();
        SingTogether();
        ShowTheWhale();
        EndTrials();
    }

    private void LayPath()
    {
        // On the sea, the path is visible farther ahead.
        FloorMotion surfaces = (leg, comes, _) => leg.Comes(IsAtSea(comes - 3 * beat) ? comes - 3 * beat : comes, new(0, -1.5f, 0), 0.2f);
        course.Floor(0, width: 3.2f, thickness: Depth, motion: surfaces);
        course.Floor(course.Phrase(3), width: 3);
        course.Floor(course.Phrase(4), width: 2.8f);
        // The boat has more room on the sea than the line has on the path.
        course.Floor(boards, width: 4.4f);
        course.Slope(boards, alights, drop: 0);
        course.Floor(alights, width: 2.8f);
        (course.SideMotion, course.GemLead) = (static (leg, leave, _) => leg.Comes(leave - GemLead, new(0, -1.5f, 0), 0.2f), GemLead);
    }

    private void LookAround()
    {
        (course.Zoom, course.View) = (Distance, new(Tilt, 8, 0));
        // On long straight parts, the camera also turns to their side by itself. During the boat trip, this would show the flat man from behind, so the angles
        // of bars 17 and 18 reduce it.
        var side = MathF.Sign(course.On(boards).Yaw);
        foreach (var (bar, angles, distance) in new (double, Vector3, float)[]
        {
            (3, new(Tilt, 0, 0), Distance), (7, new(28, 0, 0), 2.1f), (11, new(-4, -10, 0), 2), (15, new(Tilt, 0, 0), Distance),
            (17.4, new(Tilt, 14 * side, 0), Distance), (18.4, new(Tilt, -18 * side, 0), Distance), (19, new(Tilt, 0, 0), Distance),
            (23, new(-24, 0, 0), 2.3f), (27, new(LastTilt, 0, 0), LastDistance),
        })
            course.Turn(course.Bar(bar) - 0.2, angles, ViewTurn, distance);
    }

    // Returns whether the picture at a time shows the sea with its horizon, not a page.
    private bool IsAtSea(double time) => course.PhraseAt(time) is 1 or 2 or 5 or 6 or 8;

    // Returns the time at which the page of a phrase appears. The change is complete when the first beat sounds.
    private double Appears(int phrase) => Pages.Appears(course.Phrase(phrase));

    // Closes the path where the three trial runs of this event level end.
    private void EndTrials()
    {
        ColorSet[] looks = [.. paints.Phrases];
        foreach (var (i, bar) in new[] { 7, 14, 16 }.Index())
        {
            var (time, wall) = (course.Bar(bar), new SceneObject("Wall"));
            foreach (var side in new[] { -1, 1 }) wall.Solid("Prism 6", new(side * 2.2f, 1.6f, 0), new(0.4f, 3.2f, 0.4f), paints.Ink);
            wall.Solid("Cube", new(0, 1.7f, 0), new(4.2f, 1.5f, 0.12f), paints.Light);
            for (var stripe = -2; stripe <= 2; stripe++) wall.Solid("Cube", new(stripe * 0.8f, 1.7f, 0), new(0.34f, 1.52f, 0.16f), paints.Ink);
            course.AddTrialPoint(time, i + 1, looks[course.PhraseAt(time) - 1], DespacitoLevel.Air, wall);
        }

        var stage = new SceneObject("Stage", course.Root);
        stage.Add<LevelSavePostionSet>();
        stage.Add<LevelBattleConfig>(static config => config.lerpVec = new(3.2f, 4, 3.6f));
    }
}
