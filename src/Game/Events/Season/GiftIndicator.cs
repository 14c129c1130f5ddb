using System.Globalization;

namespace Segno.Game;

/// <summary>A gift on the progress bar, with the amount needed to reach it and whether it was opened.</summary>
public sealed class GiftIndicator : Component
{
    [Authored] public SceneObject? closedGift;
    [Authored] public SceneObject? openedGift;
    [Authored] public Text gemsCounter = null!;

    public void Init(float value, bool isPercent) => gemsCounter.Content = value.ToString("N0", CultureInfo.CurrentCulture) + (isPercent ? "%" : "");

    public void SetState(bool opened)
    {
        if (openedGift != null) openedGift.IsActive = opened;
        if (closedGift != null) closedGift.IsActive = !opened;
    }
}
