namespace Segno.Game;

/// <summary>Opens a web video that shows a whole run of the level. The button is always hidden, because these videos are switched off.</summary>
public sealed class VideoButton : Component
{
    private static LevelBase? Level => LevelsController.INSTANCE.CurrentLevel;

    private static string Address => Level.OrNull() is { } level ? LevelWalkthroughVideoUrls.Instance.GetUrl((int)level.LevelInAppName) : "";

    [SceneCallable]
    public void OnOpenURL()
    {
        if (Address.Length > 0) App.OpenAddress(Address);
        EventsSender.ReviveInterfaceReport(Level, "15", "9", false);
    }

    protected override void Start()
    {
        var films = LevelWalkthroughVideoUrls.Instance;
        var isShown = films.GetExitsBeforeVideo() is >= 0 and var exits && films.exitCount >= exits
            && Address.Length > 0 && Level.OrNull()?.PercentInfo is { ActualPercent: < 100 };
        if (isShown) EventsSender.ReviveInterfaceReport(Level, "14", "9", false);
        else SceneObject.IsActive = false;
    }
}
