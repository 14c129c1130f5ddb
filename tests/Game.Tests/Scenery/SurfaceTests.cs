/*
 * Moves a texture over a mesh, or shows and hides the mesh, and reads the result from its
 * renderer. Add dresses an object in the class's shared material and lets the test fill the
 * component before the object enters the world. Offset then reads the texture offset back, rounded
 * to one decimal so that small frame errors don't matter.
 */
namespace Segno.Game.Tests;

/// <summary>Tests textures that move over surfaces, and surfaces that appear and disappear.</summary>
public class SurfaceTests : GameTest
{
    private readonly Material shared = new(Shaders.Diffuse);

    [Fact]
    public void APictureMovesOnceAndWaitsForTheRunIfItGoesWithIt()
    {
        var level = World.Add(new SceneObject("level") { IsActive = false }).Add<LevelBase>();
        var scroll = Add<LocalUVAnimator>(made =>
        {
            made.EndOffset = new(1, 2);
            made.duration = 2;
            made.isUseStartFromPosTime = true;
        });
        Host.Step();
        scroll.Init(level);
        scroll.ForceTrigger();
        Host.RunFor(1);
        // The trigger alone moves nothing, because isUseStartFromPosTime makes the animator wait
        // for the level to start.
        Assert.Equal(default, Offset(scroll));
        LevelBase.LevelStarted.Raise(level);
        Host.RunFor(1);
        // One of the two seconds has passed, so half of (1, 2) is reached.
        Assert.Equal(new(0.5f, 1), Offset(scroll));
        LevelBase.LevelPausedEvent.Raise(level);
        Host.RunFor(1);
        LevelBase.LevelResumedEvent.Raise(level);
        // Three seconds are more than the rest of the movement needs, so the check also shows that
        // the offset stops at EndOffset and doesn't start over.
        Host.RunFor(3);
        Assert.Equal(new(1, 2), Offset(scroll));
    }

    [Fact]
    public void APictureRunsOnOneThingAndNotOnAllOfItsMaterial()
    {
        var surf = Add<TilingMaterialScript>(made => (made.speed, made.startOnEnable) = (new(0.5f, 0), true));
        Host.RunFor(1);
        Assert.Equal(0.5f, Offset(surf).X, 0.02f);
        // The renderer must have a material of its own by now, or everything dressed in the shared
        // one would scroll too.
        Assert.Equal(default, shared.TextureOffset);
    }

    [Fact]
    public void ThingsAppearAtTheirTimeAndAreGoneAgainAtAReset()
    {
        var show = Add<RenderersAnim>(made => made.TriggerTime = 2);
        show.OnTriggered.Wire(show, nameof(show._EnableRenderers));
        show.OnReseted.Wire(show, nameof(show._DisableRenderers));
        var renderer = show.SceneObject.Get<MeshRenderer>()!;
        var seen = "";
        for (var run = 0; run < 2; run++)
        {
            // The reset hides the renderer before each pass, so time 1 gives a dot, and times 2
            // and 3 give a hash. The trigger time itself already counts as visible.
            show.ResetAnimation();
            for (var time = 1; time < 4; time++)
            {
                show.UpdateTime(time, false);
                seen += renderer.IsEnabled ? "#" : ".";
            }
        }

        Assert.Equal(".##.##", seen);
    }

    private T Add<T>(Action<T> fill) where T : Component, new()
    {
        var thing = new SceneObject("thing").Dress("Cube", shared);
        thing.Add(fill);
        return World.Add(thing).Get<T>()!;
    }

    private static Vector2 Offset(Component thing)
    {
        var offset = thing.SceneObject.Get<MeshRenderer>()!.SharedMaterial.TextureOffset;
        return new(MathF.Round(offset.X, 1), MathF.Round(offset.Y, 1));
    }
}
