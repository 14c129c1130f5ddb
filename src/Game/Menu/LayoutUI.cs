namespace Segno.Game;

/// <summary>Moves the only way to unlock a level that is left into the middle. The ways stand side by side, each in a place of its own.</summary>
public sealed class LayoutUI : Component
{
    [Authored] public SceneObject TryBtn = null!;
    [Authored] public SceneObject WatchVedioBtn = null!;
    [Authored] public SceneObject UnlockLevelBtnCoin = null!;

    [SceneCallable]
    public void Layout()
    {
        var other = WatchVedioBtn.IsActive ? WatchVedioBtn : TryBtn.IsActive ? TryBtn : null;
        if (UnlockLevelBtnCoin.IsActive == (other != null)) return;
        if ((other.OrNone() ?? UnlockLevelBtnCoin).Parent.OrNone() is { } place) place.Transform.LocalPosition = place.Transform.LocalPosition with { X = 0 };
    }
}
