namespace Segno.Game;

/// <summary>Reads from the settings which levels link to their music on other services, on which screens and with which accounts.</summary>
public sealed class RemoteSocialButtonsController : Singleton<RemoteSocialButtonsController>
{
    private static readonly char[] splitChars1 = [':', ';'];
    private static readonly char[] splitChars2 = [',', '.'];

    private readonly List<RemoteSocialData> remoteSocialData = [];

    /// <summary>The services. <c>LENGTH</c> is their number.</summary>
    public enum RemoteSocialType { APPLE_MUSIC = 0, SPOTIFY = 1, YOUTUBE = 2, INSTAGRAM = 3, LENGTH = 4 }

    public void Inits() => PluginManager.WhenReady(Init);

    public void OnDestroyCall() => PluginManager.PluginManagerIsReadyEvent -= Init;

    public bool HasParamsFor(LevelInAppName level) => remoteSocialData.Exists(data => data.level == level);

    public RemoteSocialTypeData? GetSocialTypeData(LevelInAppName level, RemoteSocialType socialType) =>
        remoteSocialData.Find(data => data.level == level)?.GetSocialData(socialType);

    /// <summary>Reads "screens:account" or "screens:account:excluded regions". Commas or points separate the items of a list.</summary>
    internal static RemoteSocialTypeData? Parse(RemoteSocialType type, string value) => value.Split(splitChars1, StringSplitOptions.TrimEntries) switch
    {
        [var states, var account, var regions] =>
            new(type, account, ParseStates(states), [.. Items(regions).Select(static region => region.ToUpperInvariant())]),
        [var states, var account, ..] => new(type, account, ParseStates(states), []),
        _ => null,
    };

    private static GameState[] ParseStates(string states) => [.. Items(states).Select(GameStateParser.Parse)];

    private static string[] Items(string list) => list.Split(splitChars2, StringSplitOptions.TrimEntries);

    private void Init()
    {
        OnDestroyCall();
        foreach (var level in LevelsController.INSTANCE.Levels.Select(static level => level.LevelInAppName))
        {
            var services = new List<RemoteSocialTypeData>();
            for (var type = RemoteSocialType.APPLE_MUSIC; type < RemoteSocialType.LENGTH; type++)
                if (Parse(type, PluginManager.GetParameter($"VZ_{level.ToString().ToUpperInvariant()}_{type}")) is { } service) services.Add(service);
            if (services.Count > 0) remoteSocialData.Add(new(level, services));
        }
    }

    /// <summary>The services to which the settings link a level.</summary>
    public sealed record RemoteSocialData(LevelInAppName level, IReadOnlyList<RemoteSocialTypeData> socialData)
    {
        public RemoteSocialTypeData? GetSocialData(RemoteSocialType socialType) => socialData.FirstOrDefault(data => data.socialType == socialType);
    }

    /// <summary>The link from a level to an account on one service.</summary>
    public sealed record RemoteSocialTypeData(RemoteSocialType socialType, string socialUserID, GameState[] states, string[] excludedRegions)
    {
        public bool IsActive(GameState gameState) => !excludedRegions.Contains(GameUtils.GetDeviceCountryCode()) && states.Contains(gameState);
    }
}
