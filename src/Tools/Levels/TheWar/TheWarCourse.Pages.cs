using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.KnightMood;
using static Segno.Tools.KnightPose;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages of the first three phrases: the wish, the ball, and the boat.
internal sealed partial class TheWarCourse
{
    // Height of the ground on most pages. The visible path ends below it.
    private const float Ground = -1.1f;

    // Adds a part in front of the other figures of a page.
    private static SceneObject Front(SceneObject page, float x, float y) => page.Part("Front", new(x, y, -1));

    // Fills the page below a height. The ground lies behind all figures.
    private static void AddGround(SceneObject page, Material paint, float height = Ground) =>
        page.Part("Ground", new(0, 0, 0.025f)).Draw(0, paint, Box(-36, 36, -26, height));

    // A rocking horse looks like the black knight, but it has a runner. He tries to rock, too, and falls on his face. The toy rocks on him.
    private void ShowTheWish(SceneObject page)
    {
        AddGround(page, paints.Rose);
        var falls = course.Bar(2);
        var toy = page.Part("Toy", new(1.2f, Ground + 0.2f, 0)).Steps(new(-1.4f, 3, 0), falls).Scales(new(0.74f, 0.74f, 1), falls);
        AddRockingHorse(toy, Steps(1, 3));
        var foot = Front(page, -1.8f, Ground).Steps(new(-3, 0.4f, 0), falls).Tilts(-90, falls).Toggles(-8, Steps(1.25, 2));
        knight.Act(foot.Part("Knight", new(-1.7f, 0, 0)), 0.74f, (0, Eager, Hopeful), (falls, Stretched, Weary));
        // The army laughs at him in wide windows.
        foreach (var side in Pages.Sides)
        {
            blackArmy.AddRook(page.Part("Rook", new(9.6f * side, Ground, 0)).Toggles(14 * side, Steps(1.25, 3)), 1.25f);
            blackArmy.AddBishop(page.Part("Bishop", new(15 * side, Ground, 0), new(0, 0, 12 * side)).Toggles(-14 * side, Steps(1.25, 3)), 1.25f);
        }
    }

    private void AddRockingHorse(SceneObject part, double[] steps)
    {
        var toy = part.Toggles(-14, steps).Part("Leans", default, new(0, 0, 6));
        Runner.Draw(toy, 0, paints.Toy, 42, 6.2f, 0.9f);
        blueKnight.Add(toy.Part("Horse", new(-0.3f, 0.8f, -0.1f)), 1.02f, Proud, Blissful);
    }

    // The black knight clings to a ball with his neck. His foot hangs in the air.
    private void ClingToTheBall(SceneObject page)
    {
        const float radius = 3.6f, size = 0.79f;
        AddGround(page, paints.White);
        var rocks = page.Part("Ball", new(0.1f, Ground + size * radius, 0)).Toggles(-24, Steps(3.25, 5));
        toys.AddBall(rocks, size * radius);
        knight.Add(rocks.Part("Turns", default, new(0, 0, -2)).Part("Knight", size * new Vector3(-4.8f, -0.9f, -0.3f)), size, Draped, Hopeful);
    }

    // The ball rolls away below the black knight. The army laughs in wide windows.
    private void SlipOffTheBall(SceneObject page)
    {
        const float radius = 12;
        blackArmy.AddBishop(page.Part("Bishop", new(-13.6f, -10.5f, 0.02f), new(0, 0, -8)), 2.2f);
        blackArmy.AddRook(page.Part("Rook", new(13.4f, -10.5f, 0.02f), new(0, 0, 8)), 2.4f);
        toys.AddBall(page.Part("Ball", new(-3.4f, -0.2f - radius, 0), new(0, 0, 36)), radius);
        var slips = page.Part("Knight", new(3, -1, -0.3f)).Toggles(12, Steps(5, 6.5)).Part("Leans", default, new(0, 0, 30));
        knight.Add(slips, 1.02f, Startled, Frightened);
    }

    // The ball lies on the black knight and presses his neck together. The white king and a pawn laugh in wide windows.
    private void CarryTheBall(SceneObject page)
    {
        const float radius = 7;
        double[] steps = Steps(6.5, 8);
        AddGround(page, paints.White);
        var carries = page.Part("Knight", new(0, Ground, 0)).Toggles(-3, steps);
        knight.Add(carries.Part("Knight", new(-0.7f, 0, 0)), 1, Squashed, Loaded);
        toys.AddBall(carries.Part("Ball", new(0, 5 + radius, -0.3f), new(0, 0, 14)).Toggles(-12, steps), radius);
        whiteArmy.AddKing(page.Part("King", new(-12, Ground, 0)).Toggles(6, steps), 0.95f);
        whiteArmy.AddPawn(page.Part("Pawn", new(12, Ground, 0)).Toggles(-6, steps), 1.6f);
    }

    // The black knight leans far out of a folded boat that rocks. Others sail beside him in wide windows.
    private void RideTheBoat(SceneObject page)
    {
        AddSea(page);
        double[] steps = Steps(8.25, 10.5);
        knight.Add(AddBoat(page, -2.2f, 4, steps), 0.98f, Leaning, Blissful);
        blackArmy.AddRook(AddBoat(page, -12.4f, -7, steps), 1.4f, laughs: false);
        blackArmy.AddBishop(AddBoat(page, 12.4f, -7, steps), 1.4f, laughs: false);
    }

    // Adds a boat that rocks, and returns a part for its passenger.
    private SceneObject AddBoat(SceneObject page, float x, float angle, double[] steps)
    {
        var boat = page.Part("Boat", new(x, Ground - 0.5f, 0.02f)).Toggles(-2 * angle, steps).Part("Leans", default, new(0, 0, angle));
        toys.AddBoat(boat.Part("Hull", new(0, 0, -0.3f)), 1);
        return boat.Part("Passenger", new(-0.4f, 1, 0));
    }

    // A wave breaks over the black knight. In wide windows, another boat has lost its passenger.
    private void RideTheStorm(SceneObject page)
    {
        var storm = page.Toggles(-5, Steps(10.5, 11.5));
        storm.Part("Wave", new(1.1f, 0, -0.6f)).DrawAll(0, paints.Rose,
        [
            Ink.Shape([new(-30, -26, 0), .. Curve(new(-30, -2, 0), new(-12, -1.6f, 0), new(-5, -1.8f, 0), new(-1, -0.9f, 0), new(2, 1, 0), new(3.5f, 4, 0),
                new(3, 6.6f, 0), new(1.2f, 7.6f, 0), new(-0.8f, 6.9f, 0)), .. Curve(new(-0.8f, 6.9f, 0), new(0.3f, 8.8f, 0), new(3.2f, 9.5f, 0), new(7, 8.2f, 0),
                new(13, 3, 0), new(20, -0.5f, 0), new(30, -2, 0)), new(30, -26, 0)]),
            // The spray.
            Oval(-2, 8.3f, 1, 1), Oval(-0.7f, 9.2f, 0.6f, 0.6f), Oval(-3.6f, 9, 0.6f, 0.6f),
        ]);
        knight.Add(AddBoat(storm, -1.3f, 14, []), 0.9f, Eager, Frightened);
        blackArmy.AddRook(AddBoat(storm, -12.4f, -8, []), 1.4f, laughs: false);
        toys.AddBoat(storm.Part("Boat", new(12.6f, 3.4f, -0.3f), new(0, 0, -40)), 1);
    }

    // The boat is a hat on the head of the black knight, who stands in the sea.
    private void WearTheBoat(SceneObject page)
    {
        AddSea(page);
        var head = page.Part("Knight", new(-3.5f, -7.6f, 0.02f)).Toggles(-3, Steps(11.5, 13));
        knight.Add(head, 1.75f, Proud, Stern);
        toys.AddBoat(head.Part("Hat", new(2, 12, -0.3f), new(0, 0, -10)), 0.95f);
    }

    // Adds a sea with waves in front of the figures of a page.
    private void AddSea(SceneObject page)
    {
        const float wave = 2.8f;
        var sea = page.Part("Sea", new(0, 0, -0.6f));
        sea.Draw(0, paints.Rose, Box(-28, 28, -26, Ground));
        sea.DrawAll(0, paints.Rose, Enumerable.Range(-9, 19).Select(static i => Ink.Shape(Curve(new(wave * (i - 0.5f), Ground - 0.1f, 0),
            new(wave * (i - 0.1f), Ground + 0.3f, 0), new(wave * (i + 0.4f), Ground + 0.6f, 0), new(wave * (i + 0.5f), Ground - 0.1f, 0)))));
    }
}
