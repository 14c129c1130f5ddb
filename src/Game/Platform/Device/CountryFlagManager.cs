namespace Segno.Game;

/// <summary>The flags of countries.</summary>
public static class CountryFlagManager
{
    private const string Folder = "EmblemResources/CountryFlags/";
    private const int EmptySize = 64;

    /// <summary>The player's country, once his flag has been asked for.</summary>
    public static string DeviceLocalization { get; private set; } = "";

    public static Sprite GetUserCountryFlag()
    {
        DeviceLocalization = PluginManager.GetDeviceLocalization();
        return GetCountryFlag(DeviceLocalization);
    }

    /// <summary>An empty picture for a country that has none here.</summary>
    public static Sprite GetCountryFlag(string? country)
    {
        var path = Folder + (country == "en" ? "GB" : country);
        return Resources.Has(path) && Resources.Load<Sprite>(path) is { } flag ? flag : new(new Texture(EmptySize, EmptySize));
    }
}
