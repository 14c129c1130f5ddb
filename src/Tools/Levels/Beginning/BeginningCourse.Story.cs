using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The story of a paper bird with a wrong fold, which cannot fly. When the band moves to the key of the tune's mistake, the wrong fold opens to a great wing.
internal sealed partial class BeginningCourse
{
    // The distance from the camera to the bird above the horizon, and the height of its feet above the camera, in world units.
    private const float Away = 50, Low = -13.5f;

    private void TellTheStory()
    {
        var backdrop = new SceneObject("Story", course.Root);
        backdrop.Add<Backdrop>();
        var stage = backdrop.Part("Stage", default);
        stage.Add<FacesAhead>();

        TryOnTheHill(stage);
        WalkOnTheLand();
        JumpAfterTheOthers(stage);
        JumpFromTheSpring(stage);
        HangFromTheKite(stage);
        RowTheBoat();
        SailTheBoat(stage);
        OpenTheWing(stage);
        CarryThePath();
        FlyHome(stage);
        Land();
    }

    // The times in these bars at which the piano plays the mistake and corrects it.
    private (double Falls, double Lifts)[] Slips(params double[] bars) => [.. bars.Select(bar => (course.Bar(bar), course.Bar(bar + 0.5)))];

    private int BeatsIn(double from, double to) => 2 * (int)Math.Ceiling((to - from) / beat / 2);

    // Lets an object leave at the end of its flight.
    private static SceneObject Gone(SceneObject flock, double time) => flock.Part("Leaves", default).Leaves(time - 0.6, new(0, -16, 0), 0.6f);

    // Adds a part of the stage that comes up from behind the land and sinks again.
    private SceneObject Show(SceneObject stage, double from, double to, Vector3 place, float size)
    {
        const float below = -28, seconds = 0.7f;
        var part = stage.Part("Scene", place).Leaves(to - seconds, new(0, below, 0), seconds).Part("Comes", default).Comes(from, new(0, below, 0), seconds, Ease.OutCubic);
        return part.Scaled(size);
    }

    private void TryOnTheHill(SceneObject stage)
    {
        var to = course.Phrase(2) - 0.2;
        var scene = Show(stage, 0, to, new(1.4f, Low, Away), 1.5f);
        scene.Solid("Star 9", new(0, -3.4f, 0), new(11, 7, 11), colors.Peak);
        colors.Bird.Build(scene.Part("Hops", default).Floats(2 * beat, beat / 2, 2 * BeatsIn(0, to), new(0, 0.7f, 0), Ease.OutSine)
            .Part("Turns", default).Sways(0, 4 * beat, BeatsIn(0, to) / 4, new(0, 36, 0)), 0, BeatsIn(0, to), beat, slips: Slips(2));
    }

    // The bird jumps up behind the land, while the others gather in the sky.
    private void JumpAfterTheOthers(SceneObject stage)
    {
        var (from, to) = (course.Bar(7) + 1.1, course.Phrase(3) + 0.5);
        var scene = Show(stage, from, to, new(-3, Low - 3, Away), 1.5f);
        colors.Bird.Build(scene.Part("Jumps", default).Floats(from + beat, beat, BeatsIn(from, to), new(0, 3, 0), Ease.OutQuad), from, BeatsIn(from, to), beat,
            new(new(0, 0, 24), new(10, 0, 0), new(0, 0, -8), new(0, 0, 12), 34));
    }

    private void WalkOnTheLand()
    {
        var (from, seconds) = (course.Phrase(2), 6.3f);
        var flight = Keep(from, from, seconds, 5.9f, 1, 1.8f - Depth, new(10, 0, 0), new(2, 0, 30), flock =>
        {
            const float size = 1.9f, middle = 3;
            var bird = Gone(flock, from + seconds).Part("Leans", default, new(40, 0, 0)).Part("Falls", new(0, middle * size, 0)).Ticks(course.Bar(6), 0.3f, 1, new(0, 0, -84), Ease.OutBounce)
                .Part("Gets up", default).Ticks(course.Bar(6.5), 0.4f, 1, new(0, 0, 84)).Scaled(size);
            colors.Bird.Build(bird.Part("Feet", new(0, -middle, 0)), from, BeatsIn(from, from + seconds), beat, new(Head: new(14, 0, 0)), Slips(6));
        });
        course.Put(flight.Piece, flight.Spot);
    }

    // A spring of folded paper throws the bird up with each beat.
    private void JumpFromTheSpring(SceneObject stage)
    {
        const int sheets = 8;
        const float sheet = 0.34f, stretch = 1.8f;
        var (from, to) = (course.Bar(11.6), course.Phrase(5) - 0.2);
        var (starts, jumps) = (course.Phrase(4) + beat, BeatsIn(course.Phrase(4) + beat, to));
        var scene = Show(stage, from, to, new(-1, Low - 2, Away), 1.35f);
        scene.Solid("Star 9", new(0, -3.4f, 0), new(11, 7, 11), colors.Peak);
        var spring = scene.Part("Spring", default).Swells(starts, beat, jumps, new(1, stretch, 1));
        for (var i = 0; i < sheets; i++)
            spring.Solid("Cube", new(0, (i + 0.5f) * sheet, 0), new(2, 0.16f, 2), i % 2 == 0 ? colors.Back : colors.Beak, new(0, 0, i % 2 == 0 ? 9 : -9));
        colors.Bird.Build(scene.Part("Jumps", new(0, sheets * sheet, 0)).Floats(starts, beat, jumps, new(0, sheets * sheet * (stretch - 1), 0))
            .Part("Turns", default).Sways(starts, 2 * beat, jumps / 2, new(0, 54, 0)), from, BeatsIn(from, to), beat,
            new(Head: new(10, 0, 0), Wing: new(0, 0, 8), BentWing: new(0, 0, 14), Legs: 44));
    }

    // The bird hangs head down from a kite, which tears when the band stops at the mistake. The bird falls only before the band goes on.
    private void HangFromTheKite(SceneObject stage)
    {
        const float wide = 4, high = 4.2f, middle = 7.9f;
        var (from, tears) = (course.Phrase(5) + 0.2, course.Bar(20));
        var scene = stage.Part("Scene", new(0, Low + 2.4f, Away)).Part("Comes", default).Comes(from, new(0, -32, 0), 1.2f)
            .Part("Drifts", default).Floats(from, 2 * beat, BeatsIn(from, tears) / 2, new(2.4f, 1.2f, 0)).Scaled(1.36f);
        var falls = scene.Part("Falls", new(0, middle - 0.5f * high, 0), new(0, 0, 180)).Leaves(course.Bar(20.75), new(0, -24, 0), 0.7f);
        colors.Bird.Build(falls, from, BeatsIn(from, tears + 4 * beat), beat,
            new(Wing: new(0, 0, -10), BentWing: new(0, 0, 16), Legs: -20));
        foreach (var side in new[] { -1, 1 })
        {
            var half = scene.Part("Half", new(0, middle, 1.8f)).Leaves(tears, new(side * 70, 14, 0), 1.6f).Part("Turns", default).Ticks(tears, 1.6f, 1, new(0, 0, side * -120), Ease.OutSine);
            half.Board(FormattableString.Invariant($"0,0 {side},0 0,0.7"), default, wide, high, 0.1f, side < 0 ? colors.Back : colors.Swell);
            half.Board(FormattableString.Invariant($"0,0 {side},0 0,-1"), default, wide, high, 0.1f, side < 0 ? colors.Swell : colors.Back);
        }
    }

    private void RowTheBoat()
    {
        var (from, seconds) = (course.Phrase(6) + 0.8, 9.4f);
        var flight = Keep(from, from, seconds, 7, 21, Waves.Level - course.On(from).Place.Y, new(0, 0, 12), default, flock =>
        {
            var boat = Gone(flock, from + seconds).Part("Grows", default).Grows(from, 0.6f).Part("Leans", new(0, 1.2f, 0), new(34, 0, 0)).Scaled(1.6f);
            AddBoat(boat, from, from + seconds, new(Wing: new(0, 0, 48)));
        });
        course.Put(flight.Piece, flight.Spot);
    }

    private void SailTheBoat(SceneObject stage)
    {
        var (from, to) = (course.Phrase(7) + 2 * beat, course.Phrase(8) - 0.2);
        AddBoat(Show(stage, from, to, new(0, Low + 0.6f, Away), 1.7f), from, to, new(new(0, 40, -6), new(10, 0, 0), new(0, -40, -14), new(0, -30, 8)));
    }

    // Adds the bird in a boat of folded paper.
    private void AddBoat(SceneObject place, double from, double to, BirdPose pose)
    {
        var beats = BeatsIn(from, to);
        var boat = place.Part("Rocks", default).Sways(from, 2 * beat, beats / 2, new(0, 0, 6));
        boat.Board("-0.62,0 0,0 0,0.5 -1.1,0.62", new(0, -1.2f, -1.6f), 4.2f, 4.2f, 0.2f, colors.Back);
        boat.Board("0,0 0.62,0 1.1,0.62 0,0.5", new(0, -1.2f, -1.6f), 4.2f, 4.2f, 0.2f, colors.BackShade);
        boat.Board("-1.1,0.62 0,0.3 1.1,0.62 0,0.5", new(0, -1.2f, -1.75f), 4.2f, 4.2f, 0.2f, colors.Beak);
        colors.Bird.Build(boat, from, beats, beat, pose, hasLegs: false);
    }

    private void OpenTheWing(SceneObject stage)
    {
        var (from, to) = (course.Phrase(8) - 0.7, course.Phrase(9) - 0.7);
        var scene = stage.Part("Flies", new(-3.4f, Low - 1, Away)).Leaves(to, new(0, 24, 0), 0.5f).Part("Comes", default).Comes(from, new(0, -17, 0), 0.7f)
            .Part("Drifts", default).Floats(course.Phrase(8) + beat, 2 * beat, BeatsIn(from, to) / 2, new(0, 1.6f, 0)).Scaled(1.4f);
        colors.Bird.Build(scene, from, BeatsIn(from, to), beat, opens: course.Phrase(8), hasLegs: false);
    }

    // Seen from above, the bird flies beside the path and carries it on its great wing.
    private void CarryThePath()
    {
        var from = course.Phrase(9) - 0.2;
        var seconds = (float)(course.Bar(35) + 1.1 - from);
        var flight = Keep(from, from, seconds, -4.3f, 0, 3.2f - Depth, new(6, 0, 30), default, flock =>
        {
            var bird = Gone(flock, from + seconds).Part("Leans", default, new(88, 0, 0)).Sways(from, 4 * beat, BeatsIn(from, from + seconds) / 4, new(0, 0, 3)).Scaled(2.3f);
            colors.Bird.Build(bird, from, BeatsIn(from, from + seconds), beat, new(Head: new(-14, 0, 0)), opens: from, hasLegs: false);
        });
        course.Put(flight.Piece, flight.Spot);
    }

    private void FlyHome(SceneObject stage)
    {
        var (from, to) = (course.Bar(35) + 0.6, course.Bar(38) + 0.1);
        var scene = stage.Part("Home", new(-3, Low + 2, Away)).Leaves(to, new(4, 24, 0), 0.5f).Part("Comes", default).Comes(from, new(-14, 12, 0), 1, Ease.OutSine).Scaled(1.2f);
        colors.Bird.Build(scene.Part("Banks", default).Sways(from, 4 * beat, BeatsIn(from, to) / 4, new(0, 0, 18)), from, BeatsIn(from, to), beat, opens: from, hasLegs: false);
    }

    // The bird lands behind the finish. With the last chord, the others open their wings like the bird.
    private void Land()
    {
        var (from, end) = (course.Song.End - 3 * beat, course.Song.End);
        var piece = new SceneObject("Bird");
        piece.Add<Landmark>();
        piece.Solid("Star 9", new(0, -6, 0), new(18, 11.6f, 18), colors.Peak);
        // The wing is bright from each direction of the light.
        var bird = colors.Bird with { White = colors.Foam, Beak = colors.Amber };
        bird.Build(piece.Part("Lands", default).Comes(from, new(0, 26, 10), 3 * beat).Scaled(2.1f), from, 20, beat,
            new(Wing: new(0, 0, -34)), opens: from, gilds: end);
        foreach (var (i, (x, z, paper, dark)) in new[] { (-11f, 0f, colors.Beak, colors.Accent), (12.5f, -2f, colors.Swell, colors.Swell), (-15f, 9f, colors.Coral, colors.Rose) }.Index())
        {
            var place = piece.Part("Friend", new(x, -3.4f, z));
            place.Solid("Star 7", new(0, -4, 0), new(8, 8, 8), colors.Hill);
            var friend = colors.Bird with { Light = paper, Dark = dark, Beak = colors.Red };
            friend.Build(place.Part("Lands", default).Comes(from + (i + 1) * beat / 2, new(0, 26, 10), 2 * beat).Scaled(0.8f), from, 20, beat, opens: end + (i + 1) * beat / 2);
        }

        course.Put(piece, course.On(end).Straight.Moved(-5.4f, 18));
    }
}
