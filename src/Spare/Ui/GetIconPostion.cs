namespace Segno.Game;

/// <summary>Reports the screen position of the icon for ads. Only the Chinese edition has this icon.</summary>
public sealed class GetIconPostion : Component
{
    /// <summary>The panel whose upper margin is added to the reported position in the menu; null for the main panel.</summary>
    [Authored] public RectTransform? parentRect;
    [Authored] public GameState gameState = GameState.MENU;

    protected override void OnEnable()
    {
        if (!AdsPlaybackController.Instance.IsChannelCn() || SceneObject.FindAbove<Canvas>() is not { } canvas) return;
        var place = SceneObject.RectTransform;
        var point = canvas.Camera.WorldToScreen(place.Position);
        var y = (int)point.Y;
        if (parentRect == null && gameState == GameState.MENU) parentRect = MainPanel.Instance?.SceneObject.RectTransform;
        if (parentRect != null && gameState == GameState.MENU) y += (int)-(parentRect.OffsetMax.Y * canvas.ScaleFactor);
        var size = place.Size * canvas.ScaleFactor;
        AdsIconShowController.RegisterGameState(gameState, new(gameState, (int)point.X, y, (int)size.X, (int)size.Y));
    }
}
