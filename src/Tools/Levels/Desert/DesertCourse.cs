using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A desert from noon to noon, in which a giant king looks for water. Mirages show the water for moments, until it is real.</summary>
internal sealed partial class DesertCourse
{
    private const float Depth = 0.4f;

    // The seconds in which the camera moves to a new view (`ViewTurn`), and by which the camera begins to move before the picture changes (`ViewLead`).
    private const float ViewTurn = 1.3f, ViewLead = 0.7f;

    // How fast pictures follow the line to the side. Pictures that follow firmly keep their distance from the line when the line jumps.
    private const float Softly = 3, Firmly = 60;

    // The size at which the king's face fills half of the horizon in an upright window.
    private const float Giant = 8.6f;

    private readonly CourseBuilder course;
    private readonly DesertPaints paints = new();

    // Seconds of each of the king's steps: half a bar.
    private readonly float step;

    // The time in seconds at which a mirage moves the line far to the side, away from the king's shadow.
    private readonly double leap;

    // The king as a shadow on the sand, and as a figure in colours.
    private readonly DesertKing shadow, figure;

    private DesertCourse(CourseBuilder course)
    {
        (this.course, step, leap) = (course, 3.5f * course.Beat, course.Bar(16 + Fifth));
        shadow = new(paints.Shadow, paints.Shadow, paints.Shadow, layer: 0);
        figure = new(paints.Robe, paints.Gold, paints.Skin);
    }

    public static void Build(CourseBuilder course) => new DesertCourse(course).SetUp();

    private void SetUp()
    {
        course.JumpAside(leap);
        course.Depth = Depth;
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Floor(0, width: 3, thickness: Depth);
        course.Wear(paints.Phrases, 0.1f);
        course.Wear(paints.End, course.Song.End, 0.1f);
        course.Land(paints.Ground);
        Leap();
        TurnTheView();
        RaiseTheDunes();
        DreamOfWater();
        // The backdrop adapts the shading of the path to the colour of the sand.
        new SceneObject("Sand", course.Root).Add<Backdrop>();
        LeaveFootprints();
        March();
        PourSand();
        SetTheSun();
        Creep();
        Sleep();
        ChaseTheMirage();
        Thirst();
        RideAtSunrise();
        JumpIntoTheWater();
        PourWater();
    }

    private void TurnTheView()
    {
        (course.View, course.Zoom) = (new(38, 0, 0), 2.1f);
        foreach (var (bar, angles, distance) in new (double, Vector3, float)[]
            {
                (4, new(-36, 0, 0), 2), (13, new(-10, 0, 0), 1.9f), (17, new(25, 0, 0), 2),
                (21, new(-30, 0, 0), 1.7f), (29, new(-36, 0, 0), 2), (35, new(-31, 0, 0), 1.8f), (41, new(-36, 0, 0), 2),
                (WaterStays, new(-28, 0, 0), 1.8f), (49, new(-37, 0, 0), 2.1f),
            })
            course.Turn(course.Bar(bar) - ViewLead, angles, ViewTurn, distance);
    }

    // Returns a part that is visible from one bar to another. The part follows the line at the offset `place` from the sand below the line.
    private SceneObject Picture(string name, double from, double to, Vector3 place) => Follow(name, place, Softly, from, to);

    // Returns a part as `Picture` does. `haste` is how fast the part follows the line to the side: `Softly` or `Firmly`.
    private SceneObject Follow(string name, Vector3 place, float haste, double from, double to)
    {
        var page = course.Root.Part(name, new(0, -9, 0));
        page.Add<LineCompanion>(goes => (goes.LerpSpeed, goes.offset) = (new(haste, 0, 60), place - new Vector3(0, Depth + 0.5f, 0)));
        return page.Part("Ends", default).Leaves(course.Bar(to), default, 0.01f).Part("Begins", default).Comes(course.Bar(from), default, 0.01f);
    }

    // Returns a part whose upright shapes lie flat on the sand. Their upper ends point ahead, or to the side by `yaw` degrees.
    private static SceneObject Flat(SceneObject part, float yaw = 0, float height = 0.03f) => part.Part("Flat", new(0, height, 0), new(90, yaw, 0));

    // Adds the shadow or the reflection of a figure on the ground. The cast points to the player, and is `length` times as long as the figure is high.
    private void AddCast(SceneObject page, float height, float length, Func<DesertKing, SceneObject> build)
    {
        // The cast is mirrored so that it begins at the figure's feet.
        var cast = Flat(page, 180, height);
        cast.Transform.LocalScale = new(-1, length, 1);
        cast.Take(build(new DesertKing(paints.Dune, paints.Dune, paints.Dune, layer: 0)));
    }
}
