using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Pages about a thirsty king and an oasis that falls into his golden cup, gets legs, and runs away. The path is his tongue. When he catches the oasis,
/// he wrings all its water into the cup, and the palm withers. He gives the water back. The palm grows, and the line brings water to his mouth.
/// </summary>
internal sealed partial class DesertCourse
{
    // The share of a bar at which the song's key changes: the fifth of seven beats.
    private const double Fifth = 4.0 / 7;

    // Seconds in which large shapes move.
    private const float Quick = 0.22f;

    // Distance between two layers of a figure, in units of a page.
    private const float Layer = 0.04f;

    private readonly CourseBuilder course;
    private readonly DesertPaints paints = new();
    private readonly DesertKing king;
    private readonly CombedHair beard, water;
    private readonly DesertCup cup;
    private readonly DesertPalm palm, dry, bright;
    private readonly DesertHand hand;

    private DesertCourse(CourseBuilder course)
    {
        this.course = course;
        king = new(paints.Ink, paints.Beard, paints.Furrow, paints.Gold, paints.Skin, paints.Tongue, Layer);
        beard = new(paints.Beard, paints.Furrow);
        water = new(paints.Lake, paints.Foam);
        palm = new(paints.Leaf, paints.Lake, course.Beat);
        cup = new(paints, beard, palm);
        hand = new(paints);
        dry = new(paints.Dry, paints.Dry, course.Beat);
        bright = new(paints.Dune, paints.Dune, course.Beat);
    }

    // The pages: the time at which each one begins, its colours, and what it shows.
    private IReadOnlyList<(double Time, ColorSet Look, Action<SceneObject> Draw)> Scenes =>
    [
        (course.Bar(1), paints.Poster, WaitForTheDrop),
        (course.Bar(5), paints.Flood(0), LookFromTheCup),
        (course.Bar(7), paints.RedSky(0), DrinkTheOasis),
        (course.Bar(9), paints.RoseSky(0), RunAwayWithTheCup),
        (course.Bar(12), paints.RedSky(0), HideBehindTheDune),
        (course.Bar(13), paints.RoseSky(1), RunOverTheKing),
        (course.Bar(17), paints.RedSky(1), ThrowTheLasso),
        (course.Bar(21), paints.Midnight, SleepInTheDesert),
        (course.Bar(24 + Fifth), paints.Dream, DreamOfALake),
        (course.Bar(27 + Fifth), paints.RedSky(2), WaitForTheLastDrop),
        (course.Bar(29), paints.RoseSky(2), CrossTheMoustache),
        (course.Bar(31), paints.RedSky(2), SeizeTheOasis),
        (course.Bar(33), paints.RoseSky(2), WringTheOasis),
        (course.Bar(35), paints.RedSky(3), WeighTheWater),
        (course.Bar(39), paints.RoseSky(3), LookIntoTheCup),
        (course.Bar(41), paints.Face, WeepForThePalm),
        (course.Bar(42), paints.RedSky(3), GiveTheWater),
        (course.Bar(44 + Fifth), paints.Flood(3), RideThePalm),
        (course.Bar(47), paints.Flood(3), EmbraceThePalm),
        (course.Bar(49), paints.RedSky(3), TakeAShower),
    ];

    public static void Build(CourseBuilder course) => new DesertCourse(course).SetUp();

    private void SetUp()
    {
        course.Depth = 1;
        course.Recess = 0;
        course.CameraShift = new(0, 17, 0);
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        course.Floor(0, width: 3, thickness: 0.5f);
        course.Floor(course.Phrase(2), width: 2.8f);
        (course.Zoom, course.View) = (2, new(-36, 0, 0));
        course.AddPages(paints.Sky, Scenes);
        course.Wear(paints.End, course.Song.End, 0.1f);
    }

    // Returns a part of a page. Shapes with a higher `layer` cover those with a lower one.
    private static SceneObject Place(SceneObject page, float x, float y, int layer = 0, float turn = 0) =>
        page.Part("Place", new(x, y, -Layer * layer), new(0, 0, turn));

    // Adds the sand below the horizon `y`. It hides what has a lower `layer`.
    private void AddSand(SceneObject page, float y, int layer = 1) => page.Draw(layer, paints.Ground, Outlines.Box(-20, 20, -12, y));

    // Adds the upper edge of the beard at the left, from which it falls to the lower edge of the page.
    private void AddCoat(SceneObject page, string left, string right) => beard.Draw(page, 4, 8, left, right);

    // Adds the beard of the king who looks at the player. It is as large as a mountain, whose right slope is `slope`.
    private void AddMountain(SceneObject page, int layer, string slope)
    {
        foreach (var side in Pages.Sides) beard.Draw(page.Sized(side), layer, 10, "0,0 0,-4 0,-8 0,-12", slope);
    }

    // Returns the right half of a wall with a round opening.
    private static string Wall(float radius) =>
        Ink.Shape([new(-0.02f, -12, 0), .. Enumerable.Range(-15, 31).Select(step => Outlines.Around(6 * step, radius) + new Vector3(-0.02f, 4.7f, 0)),
            new(-0.02f, 12, 0), new(20, 12, 0), new(20, -12, 0)]);

    // Adds the king's tongue, which hangs down along a curve "x,y,width ..." and becomes the path.
    private void AddTongue(SceneObject page, int layer, string curve)
    {
        var spine = Outlines.Curve([.. Tuft.Read(curve)]);
        page.Draw(layer, paints.Tongue, Outlines.Thin(Ink.Stroke(spine)));
        // The groove in its middle ends before the path begins.
        var end = spine.Length * 2 / 3;
        page.Draw(layer + 1, paints.Dry, Outlines.Thin(Ink.Stroke([.. spine[..end].Select((place, i) => place with { Z = 0.16f * (1 - (float)i / end) })])));
    }

    // Adds the cup at the end of a lock of the beard. `spine` leads there: "x,y,width x,y,width ...".
    private void Offer(SceneObject page, int layer, string spine, float size, float turn = 0, Material? drink = null)
    {
        beard.Lock(page, layer, 4, spine);
        var hand = Tuft.Read(spine).Last();
        Place(page, hand.X, hand.Y, layer * 5 / 4 + 3, turn).Sized(size).Take(cup.Build(drink));
    }
}
