/*
 * Fills prices, labels, lending minutes and the list of video skins from remote parameters. The
 * first read of `Settings` passes `RefreshRemoteValues` to `GameSettings.WhenReady`, after storing
 * the collected skins, because the refresh reads `Settings` itself. Until it runs, the initial
 * lending times apply.
 */
using System.Globalization;

namespace Segno.Game;

// Prices and lending times of skins, as the settings define them.
public sealed partial class LineCustomizationController
{
    public const string DefaultLinePrices =
        "Headphones:450;Light:900;PaintBrush:1200;Stalagmite:600;Particle2:600;Mountains:600;Chaos:600;Snowball:600;Arrow:600;" +
        "Witch:only_for_Special_activity;Mascot:only_for_special_gems;Robot:only_for_special_gems;Football:only_for_football_activity;" +
        "Domino:only_for_despacito_activity;Module:only_for_fantasy_activity;Mage:2000";

    private readonly List<LineCustomizationNames> linesAvailableViaVideo = [];

    private void RefreshRemoteValues()
    {
        // For a new player every skin is new, so no skin is marked as new.
        if (GameController.Instance.IsFirstLaunch)
            foreach (var skin in Settings) skin.IsNew = false;

        LineUnlockMinutesFromVideo = GameUtils.GetRemoteParameter(GameUtils.UnlockKeys.LineUnlockMinutesFromVideo, 10f);
        PremiumLineUnlockMinutesFromVideo = GameUtils.GetRemoteParameter(GameUtils.UnlockKeys.PremiumLineUnlockMinutesFromVideo, -1f);
        PremiumLineUnlockMinutesFromLuckyBox = GameUtils.GetRemoteParameter(GameUtils.UnlockKeys.PremiumLineUnlockMinutesFromLuckyBox, 10f);
        ReadPrices(GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.LinePrices, DefaultLinePrices));
        foreach (var name in GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.LinesAvailableViaVideo, "")
            .Split([',', ';'], StringSplitOptions.RemoveEmptyEntries))
            AddVideoLine(name);
    }

    // Reads "Chaos:600;Domino:only_for_an_event". A number sets the price in coins; any other text means that coins cannot buy the skin.
    private void ReadPrices(string list)
    {
        // The first entry for a name wins, whatever its case: "Chaos:600;chaos:900" leaves the
        // price at 600.
        var seen = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        foreach (var part in list.Split(';'))
        {
            // Entries without exactly one colon are skipped, including the empty one after a
            // trailing semicolon.
            if (part.Split(':', StringSplitOptions.TrimEntries) is not [var name, var value] || !seen.Add(name)) continue;
            var skin = Settings.FirstOrDefault(skin => skin.Type.ToString().Equals(name, StringComparison.OrdinalIgnoreCase));
            // `Mage:2000` gives price 2000 and an empty label; `Robot:only_for_special_gems` gives
            // -1 and the text as label. Numbers below -1 become -1, and one too large for an int
            // counts as text. Skins that the list omits keep their values.
            if (skin == null) continue;
            (skin.Price, skin.AvailabilityLabel) = int.TryParse(value, NumberStyles.Integer, CultureInfo.InvariantCulture, out var price)
                ? (Math.Max(price, -1), "")
                : (-1, value);
        }
    }

    private void AddVideoLine(string name)
    {
        // `TryParse` also accepts plain numbers, so `IsDefined` rejects those that belong to no
        // skin. A bad name is only logged, and the caller goes on with the next one.
        if (!Enum.TryParse<LineCustomizationNames>(name.Trim(), ignoreCase: true, out var type) || !Enum.IsDefined(type))
            Log.Error($"Exception : there is no skin {name.Trim()}");
        else if (type != LineCustomizationNames.Line && !linesAvailableViaVideo.Contains(type)) linesAvailableViaVideo.Add(type);
    }
}
