/*
 * Checks components that change material colours, the sky's colour set and the fog. A test puts a
 * component on an object of its own through `Add`, then either lets the host run for some seconds
 * or hands the component a song time with `UpdateTime`. Results are read from the materials, or
 * from the `INSTANCE` of the sky and fog effects.
 */
namespace Segno.Game.Tests;

/// <summary>Tests colours and fog that change at a time of the song or on request.</summary>
public class ColorAnimationTests : GameTest
{
    private static readonly Color Red = new(1, 0, 0);

    [Fact]
    public void WhenTheFirstMaterialHasArrivedAllStop()
    {
        var materials = new[] { 1f, 2, 0.5f }.Select(seconds => (seconds, material: new Material(Shaders.Diffuse))).ToArray();
        var thing = Add<MaterialColorAnim>(made =>
        {
            made.hideOnStart = true;
            made.materialAnimParams = [.. materials.Select(entry => new MaterialColorAnim.MaterialAnimParams
            {
                mat = entry.material,
                showParams = { duration = entry.seconds, color = Red },
                hideParams = { color = Color.Black }
            })];
        });
        thing.ShowAnim();
        Host.RunFor(3);
        // The first entry's 1 s ends the whole show: the 2 s fade stops halfway at 80, though the
        // host ran for 3 s, and the 0.5 s fade was already done.
        Assert.Equal(["FF", "80", "FF"], materials.Select(entry => entry.material.Color.ToHex()[..2]));
        thing.HideAnim();
        thing.ShowAnimNow();
        Host.RunFor(1);
        // Black here would mean that the hide went on after `ShowAnimNow`.
        Assert.All(materials, entry => Assert.Equal(Red, entry.material.Color));
    }

    [Fact]
    public void ColourSetsTakeTurnsAtTheirTimes()
    {
        Add<EnvColorEffect>(_ => { });
        var sets = new[] { "a", "b" }.Select(name => Add<ColorSetEditor>(made => made.colorSet.MenuColorSetName = name)).ToList();
        var changes = Add<RapidColorChanging>(made => (made.TriggerTimes, made.ColorSets) = ([1, 2, 3], sets));
        World.RunPendingStarts();
        var seen = "";
        for (var time = 1; time <= 3; time++)
        {
            foreach (var animator in changes.EnvAnimators) animator.UpdateTime(time, false);
            seen += EnvColorEffect.INSTANCE!.CurrentColorSet!.MenuColorSetName;
        }

        // Two sets for three times: the third time wraps round to "a".
        Assert.Equal("aba", seen);
    }

    [Fact]
    public void ASharedMaterialGetsItsColourBackWhateverHappens()
    {
        var material = new Material(Shaders.Diffuse) { Color = Color.Black };
        var heart = Add<HeartbeatBackground>(made =>
        {
            made.bgMat = material;
            made.targetColor = Red;
            made.animTime = 0.5f;
        });
        Host.Step();
        heart.AnimateColor();
        Host.RunFor(0.5f);
        Assert.Equal(1, material.Color.R, 0.01f);
        Host.RunFor(0.25f);
        // Destroyed 0.25 s after the peak, the component must still give the shared material its
        // black back.
        heart.SceneObject.DestroyNow();
        Host.RunFor(1);
        Assert.Equal(Color.Black, material.Color);
    }

    [Fact]
    public void CaughtUpFogIsAsFarAsItWouldBe()
    {
        FogEffects.INSTANCE.fogEnd = 100;
        var fog = Add<FogTimeAnimator>(made =>
        {
            made.TriggerTime = 10;
            made.endDist = 20;
            made.duration = 4;
            made.ease = Ease.Linear;
        });
        fog.UpdateTime(11, true);
        // One of four seconds has passed at time 11: 100 + (20 - 100) * 1/4 = 80. The remaining 3
        // s end within the next 3.1 s.
        Assert.Equal(80, FogEffects.INSTANCE.fogEnd, 0.001f);
        Assert.False(FogEffects.INSTANCE.LastFogDistParams.canUse);
        Host.RunFor(3.1f);
        Assert.Equal(20, FogEffects.INSTANCE.fogEnd);
    }

    private static T Add<T>(Action<T> fill) where T : Component, new() => World.Add(new("thing")).Add(fill);
}
