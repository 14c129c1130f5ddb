/*
 * Reads the popup settings by id. `IsOpen` is kept as a number, so callers compare it themselves,
 * and `NumberOfPop` is passed on as stored.
 */
namespace Segno.Game;

/// <summary>How often popups may open in the menu.</summary>
public sealed class PopuWindow_Achievement : KeyedBean
{
    public string Name { get; private set; } = "";
    public int IsOpen { get; private set; }
    public int NumberOfPop { get; private set; }

    protected override void ReadColumns()
    {
        Name = readLocalString();
        IsOpen = readInt();
        NumberOfPop = readInt();
    }
}

public sealed class PopuWindow_AchievementModel : KeyedModel<PopuWindow_Achievement>;
