namespace Segno.Game;

/// <summary>Centres the button if there is only one way to unlock a level.</summary>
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
        if ((other.OrNull() ?? UnlockLevelBtnCoin).Parent.OrNull() is { } place) place.Transform.LocalPosition = place.Transform.LocalPosition with { X = 0 };
    }
}
