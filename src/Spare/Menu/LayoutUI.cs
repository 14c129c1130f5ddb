namespace Segno.Game;

/// <summary>Centres a button if the level can be unlocked in only one way: with coins, or without coins.</summary>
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
