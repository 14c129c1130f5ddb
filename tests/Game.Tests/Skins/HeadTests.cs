/*
 * Tests how a head passes game events on to its parts, and how a paint brush deals out its
 * strokes. Watch subscribes to the signals of a head and writes their names to a list, and Expect
 * compares that list and empties it. The brush tests call the brush directly and check which
 * strokes are visible and whether they still hang on it.
 */
namespace Segno.Game.Tests;

public class HeadTests : GameTest
{
    /// <summary>
    /// Holds the names of the signals since the last Expect, in the order in which they came.
    /// </summary>
    private readonly List<string> told = [];

    [Fact]
    public void AHeadTellsItsPartsOfStatesAndTurns()
    {
        var head = Watch(World.Add(new("Head")).Add<CustomizedHead>());
        head.GameStateChanged(GameState.TAP_TO_PLAY, []);
        Expect("init clear valid");
        head.GameStateChanged(GameState.GAMEPLAY, []);
        // Going from one valid state to the next repeats only the valid signal, without a new init
        // or clear.
        Expect("valid");
        head.HeroStarted();
        head.HeroStarted();
        foreach (var turn in (GameCharacter.DIRECTION[])[GameCharacter.DIRECTION.RIGHT, GameCharacter.DIRECTION.LEFT, GameCharacter.DIRECTION.RIGHT])
            head.ChangedDirection(turn);
        // Starting the hero raises none of the watched signals. The first turn counts as even, the
        // second as odd, and the side is told last.
        Expect("turn even right turn odd left turn even right");
        head.GameStateChanged(GameState.MENU, []);
        Expect("invalid clear");
    }

    [Fact]
    public void ALeapPartsThePaintAsLongAsThereAreStrokes()
    {
        var root = new SceneObject("Brush");
        var trails = Enumerable.Range(0, 3).Select(_ => new SceneObject("Stroke", root).Add<TrailRenderer>()).ToArray();
        var brush = root.Add<PaintBrush>(brush =>
        {
            brush.trailsParent = root.Transform;
            brush.rotateTrans = new SceneObject("Swing", root).Transform;
            brush.trails = trails;
        });
        World.Add(root);
        brush.HeroStarted();
        brush.HeroStarted();
        // Starting twice still uses up one stroke only.
        Assert.Equal((1, 0), Count());
        for (var leap = 1; leap <= 3; leap++)
        {
            brush.BackgroundLeaved(null);
            // Leaving the ground twice without a landing counts as one leap.
            brush.BackgroundLeaved(null);
            brush.BackgroundTouched(null);
            // Each leap detaches the current stroke and takes the next: (2, 1), then (3, 2). The
            // third leap detaches the last stroke and finds no other, which gives (3, 3).
            Assert.Equal((Math.Min(leap + 1, 3), leap), Count());
        }

        brush.Clear();
        // Clearing hides the strokes and also brings the detached ones back to the brush.
        Assert.Equal((0, 0), Count());

        // Returns how many strokes are visible, and how many of them are detached from the brush.
        (int, int) Count() => (trails.Count(static trail => trail.IsEnabled), trails.Count(trail => trail.SceneObject.Parent == null));
    }

    [Fact]
    public void PaintStaysWhereItWasPaintedUntilItIsOffScreen()
    {
        var eye = World.Add(new SceneObject("Eye") { Tag = "MainCamera" }).Add<Camera>();
        // The camera is 20 above the stroke and is turned towards it.
        eye.Transform.SetPose(new(0, 20, 0), Maths.FromEuler(new(90, 0, 0)));
        var root = new SceneObject("Brush");
        var stroke = new SceneObject("Stroke", root).Add<TrailRenderer>();
        var brush = root.Add<PaintBrush>(brush =>
        {
            brush.trailsParent = root.Transform;
            brush.rotateTrans = new SceneObject("Swing", root).Transform;
            brush.trails = [stroke];
        });
        World.Add(root);
        brush.HeroStarted();
        for (var way = 0; way < 20; way++)
        {
            // The last step is at 0.2 * 19 = 3.8, which is the width expected of the stroke below.
            root.Transform.Position = new(0.2f * way, 0, 0);
            Host.Step();
        }

        brush.BackgroundLeaved(null);
        // Time alone must not remove the paint. It disappears below because the camera moves far
        // away.
        Host.RunFor(5);
        Assert.True(stroke.IsEnabled);
        Assert.Equal(3.8f, stroke.Bounds.Size.X, 0.6f);
        eye.Transform.Position = new(900, 20, 0);
        Host.Step(3);
        Assert.False(stroke.IsEnabled);
    }

    private CustomizedHead Watch(CustomizedHead head)
    {
        foreach (var (signal, name) in ((Signal, string)[])[(head.OnLevelInit, "init"), (head.OnClear, "clear"),
            (head.OnValidGameState, "valid"), (head.OnInValidGameState, "invalid"), (head.OnDirectionChanged, "turn"),
            (head.OnTurnEvenChanged, "even"), (head.OnTurnSingularChanged, "odd"), (head.OnTurnRightChanged, "right"), (head.OnTurnLeftChanged, "left")])
            signal.Add(() => told.Add(name));
        return head;
    }

    /// <summary>
    /// Empties the list after the comparison, so each call covers just what happened since the one
    /// before.
    /// </summary>
    private void Expect(string events)
    {
        Assert.Equal(events, string.Join(' ', told));
        told.Clear();
    }
}
