/*
 * Turns a reward and its amount into the texts and the asset path that a card displays. The long
 * constructor stores its arguments first and then picks a title, path and description by kind of
 * reward; levels and skins are looked up through their controllers. The three strings are computed
 * once, so a later change to the amount or kind leaves them as they were.
 */
using System.Globalization;
using static Segno.Game.LuckyBoxController;
using static Segno.Game.Rewards;

namespace Segno.Game;

/// <summary>A reward with its presentation: a title, a description, and the path of its image or model.</summary>
public sealed class RewardParams
{
    /// <summary>
    /// Leaves the three strings empty and the level and skin null, so whoever uses this constructor
    /// has to fill in the presentation too.
    /// </summary>
    public RewardParams() { }

    /// <param name="introduceText">A description that replaces the default one for coins and skins.</param>
    public RewardParams(Reward reward, int value, LineUnlockParams? lineParams,
        LevelInAppName? level, bool viaVideo, bool isSpecialReward, string introduceText)
    {
        // These properties must be set before the switch below, because Number, Hours, Minutes and
        // both Describe methods read them instead of the parameters.
        this.reward = reward;
        currentRewardValue = value;
        currentLineParams = lineParams;
        currentLevel = level;
        (this.viaVideo, this.isSpecialReward) = (viaVideo, isSpecialReward);
        (title, pathToAsset, introduce) = reward switch
        {
            Reward.NEW_LEVEL => DescribeLevel(),
            Reward.CUBES => (Amount(Translator.GetString("Cubes")), PictureOf(reward), Translator.GetString("LuckyBoxCubes")),
            Reward.HEART_CUBES => (Amount(Translator.GetString(value == 1 ? "Heart" : "Hearts")), PictureOf(reward), Translator.GetString("LuckyBoxHeart")),
            Reward.COINS => (Amount(Translator.GetString("Gems")), PictureOf(reward),
                introduceText.Length > 0 ? introduceText : Translator.GetString("LuckyBoxCoins")),
            Reward.LINE_SKIN => DescribeSkin(introduceText),
            Reward.SPECIAL_GEMS_FOR_EVENT => ("X" + Number, PictureOf(reward), ""),
            Reward.InfiniteCUBES => (Translator.GetValidatedString("INFINITE CUBES"), PictureOf(reward),
                IsGuided ? Translator.GetString("guide tips19") : $"{Translator.GetString("LuckyBoxCubes")}    + {Hours}"),
            Reward.ADRemoved => (Translator.GetValidatedString("Remove pop up ads"), PictureOf(reward), Minutes),
            Reward.Fragment => (Amount(Translator.GetValidatedString("puzzle")), PictureOf(reward), ""),
            Reward.InfiniteHeart =>
                (Translator.GetValidatedString("Infinite Hearts"), PictureOf(reward), IsGuided ? Translator.GetValidatedString("guide tips14") : Minutes),
            _ => ("", "", ""),
        };
    }

    public Reward reward { get; set; }

    /// <summary>The amount, or the duration in minutes.</summary>
    public int currentRewardValue { get; set; }
    /// <summary>
    /// RewardCard chooses its scale by what is set: 0.5 with a level, otherwise 1.7 with line
    /// parameters, otherwise 2.5.
    /// </summary>
    public LineUnlockParams? currentLineParams { get; set; }
    public LevelInAppName? currentLevel { get; set; }
    public bool viaVideo { get; set; }
    public bool isSpecialReward { get; set; }
    public string title { get; set; } = "";
    public string introduce { get; set; } = "";
    public string pathToAsset { get; set; } = "";

    /// <summary>Returns a text such as "+5 min".</summary>
    public static string MinutesOf(int count) => $"{Translator.Plus}{count}{Translator.GetCounted("minutes ", count)}";

    /// <summary>
    /// Replaces the duration with a guide text, but only for the two infinite rewards; ADRemoved
    /// shows its minutes regardless.
    /// </summary>
    private static bool IsGuided => NewbieGuideController.IsInGuideLevel;

    private string Number => currentRewardValue.ToString("N0", CultureInfo.CurrentCulture);

    /// <summary>
    /// Converts minutes to hours without trailing zeros: 120 gives "2", and 90 gives "1.5" or "1,5"
    /// depending on the culture.
    /// </summary>
    private string Hours => Translator.GetString("X h").Replace("X", (currentRewardValue / 60f).ToString("G7", CultureInfo.CurrentCulture));

    private string Minutes => MinutesOf(currentRewardValue);

    /// <summary>
    /// With the name "Gems" and the value 1500, an English culture gives "Gems X1,500".
    /// </summary>
    private string Amount(string name) => $"{name} X{Number}";

    /// <summary>
    /// Without a level, or if the controller does not find it, all three strings are empty.
    /// </summary>
    private (string Title, string Path, string Introduction) DescribeLevel() =>
        currentLevel is { } id && LevelsController.INSTANCE.Level(id).OrNull() is { } level
            ? (level.Title, $"LuckyBoxPrefabs/Levels/{level.Name}", Translator.GetString("LuckyBoxlevel0"))
            : ("", "", "");

    private (string Title, string Path, string Introduction) DescribeSkin(string introduceText)
    {
        if (currentLineParams is null
            || LineCustomizationController.Instance is not { } skins
            || skins.GetLineParams(currentLineParams.type).OrNull() is not { } skin)
            return ("", "", "");
        // The first arm ignores the unlock type, so a supplied text wins over both defaults. For a
        // temporary unlock, the amount is read as minutes.
        var introduction = currentLineParams.unlockLineType switch
        {
            _ when introduceText.Length > 0 => introduceText,
            UnlockLineType.Temporarily => $"{Translator.GetString("LuckyBoxskin0")}   {Translator.Plus}{Number}{Translator.GetCounted("minutes ", currentRewardValue)}",
            UnlockLineType.Permanently => Translator.GetString("LuckyBoxskin1"),
            _ => "",
        };
        return (skins.GetName(skin.Type, translated: true), skin.Head.OriginPrefabPath + "Thumb", introduction);
    }
}
