/*
 * Keeps the interface colours as texts and turns them into a `Palette` on demand. Loading the
 * table only fills the texts, so a damaged colour cannot stop the other rows from loading; it
 * shows when `Palette` is first read.
 */
namespace Segno.Game;

/// <summary>The colours of the interface while a level is in focus.</summary>
public sealed class LevelConfig_menu_color : KeyedBean
{
    public string Name { get; private set; } = "";
    public string High { get; private set; } = "";
    public string Sky { get; private set; } = "";
    public string Horizon { get; private set; } = "";
    public string Ground { get; private set; } = "";
    public string Accent { get; private set; } = "";

    /// <summary>
    /// Built on the first read and then kept, also when it is the fallback, so a damaged row is
    /// logged once. Read it only after `ReadColumns` has filled the texts.
    /// </summary>
    internal Palette Palette => field ??= MakePalette();

    protected override void ReadColumns()
    {
        Name = readLocalString();
        High = readLocalString();
        Sky = readLocalString();
        Horizon = readLocalString();
        Ground = readLocalString();
        Accent = readLocalString();
    }

    private Palette MakePalette()
    {
        try
        {
            return new(Name, High, Sky, Horizon, Ground, Accent);
        }
        catch (FormatException exception)
        {
            Log.Error($"The colours of the screens for \"{Name}\" are damaged: {exception.Message}");
            // Keeps this row's name, so only the colours come from the main palette.
            return Palette.Main with { Name = Name };
        }
    }
}

public sealed class LevelConfig_menu_colorModel : KeyedModel<LevelConfig_menu_color>;
