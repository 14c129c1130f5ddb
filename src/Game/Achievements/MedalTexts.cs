namespace Segno.Game;

/// <summary>Texts and images for medals.</summary>
internal static class MedalTexts
{
    /// <summary>The material that brightens the image of a medal.</summary>
    public static Material? Lit => Resources.Load<Material>("Materials/LightLogo");

    private static LevelAchievementController Medals => LevelAchievementController.Instance;

    public static string Name(MedalType medal) => Translator.GetString(Medals.GetBadgeName(medal));

    /// <summary>Returns the task of a medal and its songs. Songs that the game does not have are left out.</summary>
    public static string Describe(MedalType medal) =>
        $"{Translator.GetString(Medals.GetBadgeDescribe(medal))}\n"
        + $"{Translator.GetString("Achievement levelName")}{string.Join("\u00A0· ", Levels(medal).Select(TitleOf))}";

    /// <summary>Returns the levels of a medal that the game has.</summary>
    public static IEnumerable<LevelBase> Levels(MedalType medal) =>
        (Medals.GetMedalLevels(medal) ?? []).Select(static id => LevelsController.INSTANCE.Level(id)).OfType<LevelBase>();

    /// <summary>Adds the image of a medal. For `NONE`, adds a white square whose picture is set later.</summary>
    public static Image AddMedal(this SceneObject parent, float size, MedalType medal = MedalType.NONE)
    {
        var image = parent.AddBox("Medal", Color.White).Sized(size, size);
        image.TakesTouches = false;
        image.ShowMedal(medal);
        return image;
    }

    /// <summary>Loads the images of all medals in the background.</summary>
    public static BackgroundJob<Sprite?[]> LoadImages()
    {
        var paths = Medals.Medals.Select(Medals.GetMedalIconPath).OfType<string>().ToArray();
        return new(() => Array.ConvertAll(paths, Resources.Load<Sprite>));
    }

    public static void ShowMedal(this Image image, MedalType medal)
    {
        if (Medals.GetMedalIconPath(medal) is { } path) image.Sprite = Resources.Load<Sprite>(path);
    }

    /// <summary>Shows the icon of a level's achievement.</summary>
    public static void ShowAchievement(this Image image, string icon) => image.Sprite = Resources.Load<Sprite>("Textures/Achievement/Icon/" + icon);

    public static void Report(string action, string scene, MedalType medal = MedalType.NONE) =>
        EventsSender.EventLevelAchievementReport(action, scene, Medals.CountCompletedMedals(), medal);

    private static string TitleOf(LevelBase level) => (level.Title.Length > 0 ? level.Title : level.getTitleKey()) + (level.isRemix ? "Remix" : "");
}
