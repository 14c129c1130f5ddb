using static Segno.Game.RotaryUIGroupController;

namespace Segno.Game;

/// <summary>The row of offers on the result screen. Each time the row is shown, it gets the next group of offers.</summary>
public sealed class RotaryUIItem : Component
{
    [Authored] public RotaryUIGroupEnumObject?[] rotaryUIGroupEnumObject = [];

    /// <summary>The link to other games. While the link is visible, the row can show only today's task.</summary>
    [Authored] public SceneObject? moreGames;
    [Authored] public bool isMoreGames;

    private List<RotaryUIGroupEnum> currentGroup = [];

    public void HideThie()
    {
        if (isMoreGames && moreGames != null) moreGames.IsActive = false;
        ShowSlots(static _ => false);
    }

    public void ShowThis()
    {
        if (!isMoreGames || GameConfigController.Instance is not { isMoreGames: true })
        {
            ShowLate();
            return;
        }

        if (moreGames != null) moreGames.IsActive = true;
        currentGroup = RotaryUIGroupController.Instance.GetNextGroup();
        ShowSlots(kind => kind == RotaryUIGroupEnum.TaskToday && currentGroup.Contains(kind));
    }

    /// <summary>Shows the next group of offers.</summary>
    public void ShowLate()
    {
        HideThie();
        currentGroup = RotaryUIGroupController.Instance.GetNextGroup();
        ShowSlots(currentGroup.Contains);
    }

    private void ShowSlots(Predicate<RotaryUIGroupEnum> isShown)
    {
        foreach (var slot in rotaryUIGroupEnumObject)
            if (slot?.slotObject.OrNull() is { } part) part.IsActive = isShown(slot.rotaryUIGroupEnum);
    }
}
