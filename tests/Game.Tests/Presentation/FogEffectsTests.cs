/*
 * Runs changes of the fog's distances and colour and reads them back from the scene and from
 * FogEffects. The parameters of a running change can be taken as a mark and passed in again later,
 * which continues the change from that moment. A mark is no longer usable once its change is
 * complete.
 */
namespace Segno.Game.Tests;

public class FogEffectsTests : StageTest
{
    private static FogEffects Fog => FogEffects.INSTANCE;

    /// <summary>
    /// 40 times 1.5 moves the far plane to 60. An end of 1 would give 1.5, so the camera keeps the
    /// 1000 set before.
    /// </summary>
    [Theory]
    [InlineData(40, 1.5f, 60)]
    [InlineData(1, 1.5f, 1000)]
    public void TheViewEndsBehindTheFogButNeverAtTheCamera(float fogEnd, float multiplier, float far)
    {
        Fog.CameraFarClipMultipler = multiplier;
        CameraHolder.INSTANCE!.MainCamera.Far = 1000;
        Fog.AnimateFog(0, fogEnd, null, 0, Ease.Linear, 0, false, true);
        Assert.Equal((fogEnd, far), (SceneLook.FogEnd, CameraHolder.INSTANCE!.MainCamera.Far));
    }

    [Fact]
    public void AChangeGoesOnWhereAMarkSawIt()
    {
        Fog.fogParams = new(0, 100, Color.Black);
        var calls = 0;
        Fog.AnimateFog(50, 200, null, 10, Ease.Linear, 0, false, true);
        Fog.AnimateFogColor(Color.White, 10, Ease.Linear, 0, false, true);
        Host.RunFor(3);
        var (distances, color) = (Fog.LastFogDistParams, Fog.LastFogColorParams);
        Assert.Equal(3, distances.animTimePos, 0.05f);

        Fog.ResetAnimations();
        // Different values on purpose: only the marks can bring back the state after 3 of 10
        // seconds, 15 and 130 for the distances and 0.3 for the colour.
        Fog.fogParams = new(7, 7, Color.White);
        Fog.AnimateFog(distances, () => calls++);
        Fog.AnimateFogColor(color);
        Assert.Equal((15, 130, 0.3f), (Fog.fogStart, Fog.fogEnd, Fog.fogColor.R), Near);
        Host.RunFor(7.2);
        Assert.Equal((50, 200, 1), (Fog.fogStart, Fog.fogEnd, Fog.fogColor.R), Near);
        Assert.Equal((1, false, false), (calls, Fog.LastFogDistParams.canUse, Fog.LastFogColorParams.canUse));
    }

    [Fact]
    public void WhatTakesNoTimeIsOver()
    {
        Fog.AnimateFog(5, 50, null, 0, Ease.Linear, 0, false, true);
        // Written by hand after the instant change. It must survive two steps, which it would not
        // if the change were still running.
        Fog.fogEnd = 80;
        Host.Step(2);
        Assert.Equal((5, 80, false), (Fog.fogStart, Fog.fogEnd, Fog.LastFogDistParams.canUse));
    }

    private static bool Near((float, float, float) a, (float, float, float) b) =>
        MathF.Abs(a.Item1 - b.Item1) < 1 && MathF.Abs(a.Item2 - b.Item2) < 1 && MathF.Abs(a.Item3 - b.Item3) < 0.01f;
}
