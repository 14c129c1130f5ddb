namespace Segno.Game;

/// <summary>Provides the flags of countries.</summary>
public static class CountryFlagManager
{
    private const string Folder = "EmblemResources/CountryFlags/";
    private const int EmptySize = 64;

    /// <summary>The player's country; empty until the player's flag has been requested.</summary>
    public static string DeviceLocalization { get; private set; } = "";

    public static Sprite GetUserCountryFlag()
    {
        DeviceLocalization = PluginManager.GetDeviceLocalization();
        return GetCountryFlag(DeviceLocalization);
    }

    /// <summary>Returns the flag of a country; an empty sprite if the game has no flag for it.</summary>
    public static Sprite GetCountryFlag(string? country)
    {
        var path = Folder + (country == "en" ? "GB" : country);
        return Resources.Has(path) && Resources.Load<Sprite>(path) is { } flag ? flag : new(new Texture(EmptySize, EmptySize));
    }
}
