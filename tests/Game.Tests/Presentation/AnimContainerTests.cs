/*
 * Plays lists of animation entries on one object and checks both where the object ends and which
 * events were raised in which order. Entry builds one step of a sequence, and Make puts the steps
 * into a container and logs its four events by name. Each test then starts the container directly
 * or through a game state and moves the host's clock past chosen points of the sequence.
 */
using static Segno.Game.AnimContainer;

namespace Segno.Game.Tests;

/// <summary>Tests sequences of animations on one object.</summary>
public class AnimContainerTests : GameTest
{
    private readonly List<string> events = [];

    /// <summary>
    /// The object stands at 9 9 9 before the start. PositionY changes y alone, while LocalPositionZ
    /// is expected to reach the whole end value, just as LocalPosition does.
    /// </summary>
    [Theory]
    [InlineData(AnimType.LocalPosition, "1 2 3")]
    [InlineData(AnimType.PositionY, "9 2 9")]
    [InlineData(AnimType.LocalPositionZ, "1 2 3")]
    public void InAnInterfaceThePlaceCountsFromTheAnchors(AnimType type, string place)
    {
        var parent = SceneObject.Rect("panel");
        parent.RectTransform.Place(new(1), new(50), new(400));
        var container = Make(SceneObject.Rect("icon", parent), [Entry(type, 1)]);
        (container.SceneObject.RectTransform.AnchoredPosition, container.Trans.LocalPosition) = (default, new(0, 0, 9));
        container.SceneObject.RectTransform.AnchoredPosition = new(9);
        World.Add(parent);

        // With true the one-second entry is over when the call returns, as no host step follows.
        // "stop" comes first because a start raises it even when nothing was playing.
        container.StartAnim(true);

        Assert.Equal(place, FormattableString.Invariant($"{container.Position.X} {container.Position.Y} {container.Position.Z}"));
        Assert.Equal(["stop", "start", "end"], events);
        Assert.False(container.isAnim);
    }

    [Fact]
    public void EntriesFollowEachOtherAndInsertedOnesFillTheRest()
    {
        var container = Make(new SceneObject("thing"),
            [Entry(AnimType.LocalPosition, 1), Entry(AnimType.Scale, 1), Entry(AnimType.RotateVector,
                0, entry => (entry.addType, entry.insertPosition) = (AddType.Insert, 0.5f))]);
        World.Add(container.SceneObject);

        // The delay of 0.5 puts the move at 0.5 to 1.5 and the scale at 1.5 to 2.5. At 0.45
        // nothing has moved, and at 1.55 the move is done and the scale has just begun.
        container.StartAnim(0.5f);
        Host.RunFor(0.45f);
        Assert.Equal(Vector3.Zero, container.Trans.LocalPosition);
        Host.RunFor(1.1f);
        Assert.Equal(new(1, 2, 3), container.Trans.LocalPosition);
        Assert.True(container.isAnim && container.Trans.LocalScale.X is > 0 and < 0.5f);
        Host.RunFor(2.1f);

        Assert.Equal(new(1, 2, 3), container.Trans.LocalScale);
        Assert.Equal(["stop", "start", "end"], events);
    }

    [Fact]
    public void ItPlaysInItsStatesAndGoesBackWhenTheyEnd()
    {
        Game.ChangeState(GameState.MENU);
        var container = Make(new SceneObject("thing"), [Entry(AnimType.LocalPosition, 1)]);
        container.showOnStates = [GameState.MENU];
        container.enableDisableObject = true;
        container.onStopPlayBackwards = true;
        // No StartAnim call is needed: the game is already in MENU, which is in showOnStates, so
        // the container starts by itself.
        World.Add(container.SceneObject);
        Host.RunFor(1.1f);
        Assert.Equal(["stop", "start", "end"], events);

        Game.ChangeState(GameState.SETTINGS);
        Host.RunFor(0.5f);
        // The object has to stay active while it plays backwards, and is switched off only when
        // the one-second way back is over.
        Assert.True(container.SceneObject.IsActive && container.isAnim);
        Host.RunFor(0.6f);

        Assert.Equal((false, Vector3.Zero), (container.SceneObject.IsActive, container.Trans.LocalPosition));
        Assert.Equal(["stop", "start", "end", "rewind", "stop"], events);
        Game.ChangeState(GameState.MENU);
        Assert.True(container.SceneObject.IsActive);
    }

    /// <summary>
    /// Stopping at 1.5 falls in the second loop. That loop is finished, or taken back to the start
    /// if onLoopStopRewind is set, and no third one begins, even with a loop count of -1. The log
    /// closes with "stop" and has no "end".
    /// </summary>
    [Theory]
    [InlineData(3, false, 1)]
    [InlineData(3, true, 0)]
    [InlineData(-1, false, 1)]
    public void AStoppedOneEndsSilentlyAtItsEndOrItsStart(int loops, bool rewinds, float x)
    {
        var container = Make(new SceneObject("thing"), [Entry(AnimType.LocalPosition, 1, entry => entry.OnEnd += () => events.Add("entry"))]);
        (container.loopCount, container.onLoopStopRewind) = (loops, rewinds);
        container.OnNewLoopStart += () => events.Add("loop");
        World.Add(container.SceneObject);

        container.StartAnim();
        Host.RunFor(1.5f);
        container.StopAnim(false);
        Host.RunFor(3);

        Assert.Equal(x, container.Trans.LocalPosition.X);
        Assert.Equal(["stop", "start", "loop", "entry", "loop", "stop"], events);
    }

    private static AnimParameters Entry(AnimType type, float duration, Action<AnimParameters>? fill = null)
    {
        // PositionY starts from where the object is. The other types override the start but get no
        // start value here, so they begin at the default.
        var entry = new AnimParameters { animType = type, duration = duration, endValue = new(1, 2, 3), overrideStartVal = type != AnimType.PositionY };
        fill?.Invoke(entry);
        return entry;
    }

    private AnimContainer Make(SceneObject thing, List<AnimParameters> anims)
    {
        var container = thing.Add<AnimContainer>(made => made.anims = anims);
        container.OnStart += () => events.Add("start");
        container.OnEnd += () => events.Add("end");
        container.OnStop += () => events.Add("stop");
        container.OnRewind += () => events.Add("rewind");
        return container;
    }
}
