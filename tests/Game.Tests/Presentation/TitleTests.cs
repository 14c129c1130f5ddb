/*
 * Checks two kinds of movement in the menu against the clock. The title fades in and drops letter
 * by letter, and is hidden again when a level starts. The group of preview animations plays the
 * parts of a model together and restores them on Stop.
 */
namespace Segno.Game.Tests;

/// <summary>Tests titles that appear letter by letter, and moving parts of the models in the menu.</summary>
public class TitleTests : GameTest
{
    [Fact]
    public void LettersComeOneAfterAnotherAndTheNextRunFindsThemGone()
    {
        var root = new SceneObject("Title");
        var letters = Enumerable.Range(0, 5).Select(i => root.Part("Letter", new(i, 3, 7)).Add<TextMesh>()).ToArray();
        var title = World.Add(root).Add<GameTitleAnimator>();
        Host.Step();
        title.StartAnimation();
        Assert.All(letters, static letter => Assert.Equal((0, 0), (letter.Color.A, letter.Transform.LocalPosition.Y)));
        Host.RunFor(0.25);
        // Each letter starts 0.1 seconds after the one before and gains about 1 in opacity per
        // second, so at 0.25 the third has reached 0.05 and the last two are still hidden.
        Assert.Equal([0.25f, 0.15f, 0.05f, 0, 0], letters.Select(static letter => MathF.Round(letter.Color.A, 2)), static (a, b) => MathF.Abs(a - b) < 0.05f);
        // The fifth letter starts at 0.4 and needs 0.5 seconds to reach its opacity of 0.5, so by
        // 0.95 all are done.
        Host.RunFor(0.7);
        Assert.All(letters, static letter =>
        {
            Assert.Equal(0.5f, letter.Color.A, 0.001f);
            Assert.Equal((1, 7), (letter.Transform.LocalPosition.Y, letter.Transform.LocalPosition.Z));
            Assert.Equal(1, letter.Transform.Forward.Z, 0.001f);
        });

        title.StartAnimation();
        Host.RunFor(0.3);
        // Comes while the letters are still appearing. They have to stay hidden for the second
        // that follows, so the running animation must end too.
        LevelBase.LevelStarted.Raise(null!);
        Host.RunFor(1);
        Assert.All(letters, static letter => Assert.Equal((0, 0), (letter.Color.A, letter.Transform.LocalPosition.Y)));
    }

    [Fact]
    public void AModelMovesAsAWholeAndGoesBackToWhereItWas()
    {
        var model = new SceneObject("Model");
        var parts = new[] { LevelPreviewAnimation.AnimationType.LocalPos, LevelPreviewAnimation.AnimationType.LocalRot,
            LevelPreviewAnimation.AnimationType.LocalScale, LevelPreviewAnimation.AnimationType.LocalPos }
            .Select(type => model.Part("Part", new(1, 2, 3)).Add<LevelPreviewAnimation>(made =>
            {
                made.type = type;
                made.endValue = new(0, 2, 0);
                made.duration = 1;
            })).ToArray();
        // This part is left out of the group, so Play must not move it from 1, 2, 3 although it
        // has the same end value as the first.
        parts[3].ManageByLevelPreviewAnimationsController = false;
        var group = World.Add(model).Add<LevelPreviewAnimations>();
        group.Play();
        Host.RunFor(2);
        Assert.Equal((new(0, 2, 0), new(0, 2, 0), new Vector3(1, 2, 3)),
            (parts[0].Transform.LocalPosition, parts[2].Transform.LocalScale, parts[3].Transform.LocalPosition));
        Assert.Equal(2, parts[1].Transform.LocalEulerAngles.Y, 0.001f);
        // Two seconds have passed, so the one-second animations are at their ends. Stop has to
        // undo them as well.
        group.Stop();
        Assert.All(parts,
            static part => Assert.Equal((new(1, 2, 3), Vector3.One, Vector3.Zero),
                (part.Transform.LocalPosition, part.Transform.LocalScale, part.Transform.LocalEulerAngles)));
    }
}
