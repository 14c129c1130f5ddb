namespace Segno.Game;

/// <summary>Texts for medals.</summary>
internal static class MedalTexts
{
    /// <summary>Shows the picture of a medal brighter than it is.</summary>
    public static Material? Lit => Resources.Load<Material>("Materials/LightLogo");

    private static LevelAchievementController Medals => LevelAchievementController.Instance;

    public static string Name(MedalType medal) => Translator.GetString(Medals.GetBadgeName(medal));

    /// <summary>Its aim, and its songs; those that the game does not have are left out.</summary>
    public static string Describe(MedalType medal) =>
        $"{Translator.GetString(Medals.GetBadgeDescribe(medal))}\n"
        + $"{Translator.GetString("Achievement levelName")}{string.Join("\u00A0· ", Levels(medal).Select(TitleOf))}";

    /// <summary>The levels of a medal that the game has.</summary>
    public static IEnumerable<LevelBase> Levels(MedalType medal) =>
        (Medals.GetMedalLevels(medal) ?? []).Select(static id => LevelsController.INSTANCE.Level(id)).OfType<LevelBase>();

    /// <summary>The place for the picture of a medal, with the picture if it is known already.</summary>
    public static Image AddMedal(this SceneObject parent, float size, MedalType medal = MedalType.NONE)
    {
        var image = parent.AddBox("Medal", Color.White).Sized(size, size);
        image.TakesTouches = false;
        image.ShowMedal(medal);
        return image;
    }

    public static void ShowMedal(this Image image, MedalType medal)
    {
        if (Medals.GetMedalIconPath(medal) is { } path) image.Sprite = Resources.Load<Sprite>(path);
    }

    /// <summary>The picture of an achievement of a level.</summary>
    public static void ShowAchievement(this Image image, string icon) => image.Sprite = Resources.Load<Sprite>("Textures/Achievement/Icon/" + icon);

    public static void Report(string action, string scene, MedalType medal = MedalType.NONE) =>
        EventsSender.EventLevelAchievementReport(action, scene, Medals.CountCompletedMedals(), medal);

    private static string TitleOf(LevelBase level) => (level.Title.Length > 0 ? level.Title : level.getTitleKey()) + (level.isRemix ? "Remix" : "");
}
