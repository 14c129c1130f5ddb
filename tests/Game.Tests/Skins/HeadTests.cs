namespace Segno.Game.Tests;

public class HeadTests : GameTest
{
    private readonly List<string> told = [];

    [Fact]
    public void AHeadTellsItsPartsOfStatesAndTurns()
    {
        var head = Watch(World.Add(new("Head")).Add<CustomizedHead>());
        head.GameStateChanged(GameState.TAP_TO_PLAY, []);
        Expect("init clear valid");
        head.GameStateChanged(GameState.GAMEPLAY, []);
        Expect("valid");
        head.HeroStarted();
        head.HeroStarted();
        foreach (var turn in (GameCharacter.DIRECTION[])[GameCharacter.DIRECTION.RIGHT, GameCharacter.DIRECTION.LEFT, GameCharacter.DIRECTION.RIGHT])
            head.ChangedDirection(turn);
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
        Assert.Equal((1, 0), Count());
        for (var leap = 1; leap <= 3; leap++)
        {
            brush.BackgroundLeaved(null);
            brush.BackgroundLeaved(null);
            brush.BackgroundTouched(null);
            Assert.Equal((Math.Min(leap + 1, 3), leap), Count());
        }

        brush.Clear();
        Assert.Equal((0, 0), Count());

        // Painted or lying, and of these lying in the world.
        (int, int) Count() => (trails.Count(static trail => trail.IsEnabled), trails.Count(trail => trail.SceneObject.Parent == null));
    }

    private CustomizedHead Watch(CustomizedHead head)
    {
        foreach (var (signal, name) in ((Signal, string)[])[(head.OnLevelInit, "init"), (head.OnClear, "clear"),
            (head.OnValidGameState, "valid"), (head.OnInValidGameState, "invalid"), (head.OnDirectionChanged, "turn"),
            (head.OnTurnEvenChanged, "even"), (head.OnTurnSingularChanged, "odd"), (head.OnTurnRightChanged, "right"), (head.OnTurnLeftChanged, "left")])
            signal.Add(() => told.Add(name));
        return head;
    }

    private void Expect(string events)
    {
        Assert.Equal(events, string.Join(' ', told));
        told.Clear();
    }
}
