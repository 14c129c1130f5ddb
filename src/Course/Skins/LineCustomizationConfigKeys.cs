namespace Segno.Game;

/// <summary>The parts that form the name of a setting for a single skin.</summary>
public static class LineCustomizationConfigKeys
{
    public const string VZPrefix = "VZ";
    public const string IsLineSkinAvailableFromLuckyBox = "FromLuckyBox";
    public const string IsAvailableFromLuckyBoxFormat = "{0}_{1}_{2}";

    public static bool IsAvailableFromLuckyBox(LineCustomizationSettings setting, bool defaultValue) =>
        GameUtils.GetRemoteParameter(string.Format(System.Globalization.CultureInfo.InvariantCulture, IsAvailableFromLuckyBoxFormat,
            VZPrefix, setting.KeyName, IsLineSkinAvailableFromLuckyBox), defaultValue);
}
