/*
 * Carries a level's colours as plain texts; no colour is parsed here, so a malformed one is
 * noticed only where the text is used. The model finds rows by id, so a search by `Name` has to go
 * through `GetAllBeans`.
 */
namespace Segno.Game;

/// <summary>The colours of the level `Name`.</summary>
public sealed class LevelConfig_level_color : KeyedBean
{
    public string Name { get; private set; } = "";
    public string MatColor { get; private set; } = "";
    public string MenuColorSetName { get; private set; } = "";
    public string ShareColor { get; private set; } = "";
    public string GameCameraColors { get; private set; } = "";
    public string MenuCameraColor { get; private set; } = "";
    public string HalloweenCameraColors { get; private set; } = "";
    public string HeadColorParams2D { get; private set; } = "";
    public string PercentTextsColor { get; private set; } = "";

    protected override void ReadColumns()
    {
        // The stored length counts its own two bytes: a length of 8 means that six bytes of UTF-8
        // follow.
        Name = readLocalString();
        MatColor = readLocalString();
        MenuColorSetName = readLocalString();
        ShareColor = readLocalString();
        GameCameraColors = readLocalString();
        MenuCameraColor = readLocalString();
        HalloweenCameraColors = readLocalString();
        HeadColorParams2D = readLocalString();
        PercentTextsColor = readLocalString();
    }
}

public sealed class LevelConfig_level_colorModel : KeyedModel<LevelConfig_level_color>;
