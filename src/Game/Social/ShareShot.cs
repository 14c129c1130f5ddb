namespace Segno.Game;

/// <summary>Creates the image and the text for a shared result.</summary>
internal sealed class ShareShot : Singleton<ShareShot>
{
    // The distance at which the fog ended before the image was captured; null if there is nothing to restore.
    private float? savedFogEnd;

    public static string Title => Translator.GetValidatedString("Check out Vermaze! A game can play with your eyes closed!");

    public static string Message(LevelBase level) =>
        Translator.GetString("Can you beat X% in #Vermaze? Come Play With Me!").Replace("X", $"{level.PercentInfo.ActualPercent}") + "\n";

    /// <summary>Creates the image for a shared result. It shows the level, or `picture` if that is not null.</summary>
    public void Take(LevelBase level, Texture? picture, Action<Texture, Texture?> ready, Action failed)
    {
        var fog = FogEffects.INSTANCE;
        savedFogEnd ??= fog.fogEnd;
        if (picture is null && level.IsRunCompleted && level.FirstHaracter().OrNull()?.HeroObject.OrNull() is { } head && CameraHolder.INSTANCE is { } rig)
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
