namespace Segno.Game;

/// <summary>Shares the current result of the level in focus, without a preview.</summary>
public sealed class ShareButton : Component
{
    [SceneCallable]
    public void Share()
    {
        if (LevelsButtonsController.FocusedLevel.OrNull() is not { } level) return;
        ShareShot.Instance.Take(level, null, (picture, _) =>
        {
            if (level != null) PluginManager.OpenSharePanel(ShareShot.Message(level), picture, ShareShot.Title);
        }, static () => { });
    }
}
