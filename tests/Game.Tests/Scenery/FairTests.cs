/*
 * Checks components that swap materials, hide renderers and play clips. The tests build their
 * parts under the shared `stage`, add the component to it and only then put the stage into the
 * world, so that the component starts with its parts in place. Resets are raised directly on
 * `LevelBase.LevelResetedEvent`, without a level.
 */
namespace Segno.Game.Tests;

/// <summary>Tests the lamps, curtains and wooden figures of a fair.</summary>
public class FairTests : GameTest
{
    private readonly SceneObject stage = new("Stage");
    private readonly Material red = new(Shaders.Diffuse, "Red");
    private readonly Material blue = new(Shaders.Diffuse, "Blue");

    [Fact]
    public void ACurtainVanishesStripByStripAndAResetBringsAllBack()
    {
        var strips = Enumerable.Range(0, 3).Select(_ => new SceneObject("Strip", stage).Dress("Cube", red).Get<MeshRenderer>()!).ToList();
        // The stage has a renderer of its own, which is not among the strips: its material
        // changes, but it doesn't vanish.
        stage.Dress("Cube", red);
        var change = stage.Add<ChangeMaterials>(made => (made.renderersToChange, made.toChangeMat) = (strips, blue));
        World.Add(stage);
        Host.Step();
        // The curtain has not hidden any strip yet. The reset must not enable the strip that the author has disabled.
        strips[2].IsEnabled = false;
        LevelBase.LevelResetedEvent.Raise(null!);
        Assert.Equal("110", Seen());

        strips[2].IsEnabled = true;
        change.ChangeMat();
        change.AnimateMaterialColorsInTime();
        // The first strip goes at once and the second within 0.8 s, while the last is still
        // waiting.
        Assert.Equal("011", Seen());
        Host.RunFor(0.8);
        Assert.Equal(("001", blue), (Seen(), stage.Get<MeshRenderer>()!.SharedMaterial));
        LevelBase.LevelResetedEvent.Raise(null!);
        // Waits long enough to show that the reset has also stopped the strip that was still due
        // to vanish.
        Host.RunFor(1);
        Assert.Equal(("111", red), (Seen(), stage.Get<MeshRenderer>()!.SharedMaterial));

        string Seen() => string.Concat(strips.Select(static strip => strip.IsEnabled ? 1 : 0));
    }

    [Fact]
    public void OnlyTheMaterialOfThatNameIsReplaced()
    {
        // The third name differs from "Red" only in case and the fourth part is inactive; both
        // must keep their material. No step of the host follows, so the change has to happen as
        // the stage is added.
        var parts = new[] { red, blue, new(Shaders.Diffuse, "red"), red }.Select(material => new SceneObject("Part", stage).Dress("Cube", material)).ToArray();
        parts[3].IsActive = false;
        stage.Add<ChangeDefMat>(change => (change.name, change.TempMat) = ("Red", blue));
        World.Add(stage);
        Assert.Equal(["Blue", "Blue", "red", "Red"], parts.Select(static part => part.Get<MeshRenderer>()!.SharedMaterial.Name));
    }

    [Fact]
    public void FiguresSpringUpAndLieDownAgainAtAReset()
    {
        var figure = Animate("Idle", "Take 001");
        var frames = stage.Add<ControllAnimationsFrames>();
        World.Add(stage);
        frames.SetFramesToLast();
        Host.RunFor(1.1);
        // The clip lasts 1 s at 10 units per second, so it has ended at 10.
        Assert.Equal(10, figure.Transform.LocalPosition.X, 0.01f);
        // The reset must reach the component even while it is disabled.
        frames.IsEnabled = false;
        LevelBase.LevelResetedEvent.Raise(null!);
        Assert.Equal(("Idle", 0f), (stage.Get<Animator>()!.CurrentState, figure.Transform.LocalPosition.X));
    }

    [Fact]
    public void AClipGoesOnStartsAnewOrFreezes()
    {
        var figure = Animate("", "Swing");
        var player = stage.Add<LegacyAnimController>();
        World.Add(stage);
        player.StartAnim("Swing");
        Host.RunFor(0.5);
        player.StartAnim("Swing");
        // A second start without `true` lets the clip go on: 0.5 s * 10 = 5. With `true` it begins
        // at 0 again.
        Assert.Equal(5, Place(), 0.3f);
        player.StartAnim("Swing", true);
        Assert.Equal(0, Place(), 0.01f);
        Host.RunFor(0.3);
        // With -1 the clip freezes where it is, at 0.3 s * 10 = 3. With 0.5 it freezes at that
        // point of the 1 s clip, 5, even though it was already stopped. A start after a stop
        // begins at 0 without `true`.
        player.StopAnim("Swing", -1);
        Host.RunFor(0.3);
        Assert.Equal(3, Place(), 0.3f);
        player.StopAnim("Swing", 0.5f);
        Host.RunFor(0.3);
        Assert.Equal(5, Place(), 0.01f);
        player.StartAnim("Swing");
        Assert.Equal(0, Place(), 0.01f);

        float Place() => figure.Transform.LocalPosition.X;
    }

    // Adds a figure that moves by 10 units per second in `state`. `rest` is the name of the default state; empty for none.
    private SceneObject Animate(string rest, string state)
    {
        var figure = new SceneObject("Figure", stage);
        var states = new AnimatorStates { Default = rest };
        if (rest.Length > 0) states.States.Add(new(rest, new() { Length = 1 }));
        // Both keys have the slope 10, which makes the curve a straight line from 0 to 10. The
        // rest state has no tracks and so doesn't move the figure by itself.
        states.States.Add(new(state,
            new() { Length = 1, Tracks = { new("Figure", "LocalPosition.X", new(new Curve.Key(0, 0, 10, 10), new Curve.Key(1, 10, 10, 10))) } }));
        stage.Add<Animator>(animator => animator.States = states);
        return figure;
    }
}
