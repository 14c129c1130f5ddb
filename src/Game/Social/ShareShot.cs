namespace Segno.Game;

/// <summary>Picture and words of a shared result.</summary>
internal sealed class ShareShot : Singleton<ShareShot>
{
    // Of the first capture, while one is under way.
    private float? savedFogEnd;

    public static string Title => Translator.GetValidatedString("Check out Vermaze! A game can play with your eyes closed!");

    public static string Message(LevelBase level) =>
        Translator.GetString("Can you beat X% in #Vermaze? Come Play With Me!").Replace("X", $"{level.PercentInfo.ActualPercent}") + "\n";

    /// <summary>Takes the picture, with clear air as far as the line. Another picture may stand in for the scene.</summary>
    public void Take(LevelBase level, Texture? picture, Action<Texture, Texture?> ready, Action failed)
    {
        var fog = FogEffects.INSTANCE;
        savedFogEnd ??= fog.fogEnd;
        if (picture is null && level.IsRunCompleted && level.FirstHaracter().OrNone()?.HeroObject.OrNone() is { } head && CameraHolder.INSTANCE is { } rig)
            fog.fogEnd = Vector3.Distance(rig.MainCamera.Transform.Position, head.Transform.Position);
        ScreenShotController.Instance.TakeScreenShot(PathOf("screenshot"), PathOf("facebookScreenshot"), EnvColorEffect.INSTANCE?.CurrentColorSet, picture,
            (square, wide) =>
            {
                GiveFogBack();
                ready(square, wide);
            },
            () =>
            {
                GiveFogBack();
                Log.Error("The picture for sharing failed");
                GameUtils.ShowScreenshotFailedMessage(static () => { }, null);
                failed();
            });
    }

    private static string PathOf(string name) => Path.Combine(PMFileUtils.GetPersistentDataPath(), name + ".png");

    private void GiveFogBack()
    {
        if (savedFogEnd is { } end) FogEffects.INSTANCE.fogEnd = end;
        savedFogEnd = null;
    }
}
