namespace Segno.Game;

// Loads the images of a stage. The table of stages contains their names and paths.
public sealed partial class DropsWaterGameController
{
    internal const string IconPicture = "MainButtonIcon";
    internal const string SkinPicture = "SkinSprite";

    /// <summary>The paths of the current stage's images, by name.</summary>
    public IReadOnlyDictionary<string, string> ResourcesUrl { get; private set; } = new Dictionary<string, string>();

    internal string ViewPicture => $"Stage{ActivityId}_sprite_bg";

    /// <summary>Returns an image of the current stage, or null if the stage does not define it or the file is missing.</summary>
    internal Sprite? LoadPicture(string name) =>
        ResourcesUrl.GetValueOrDefault(name) is { Length: > 0 } path && Resources.Has(path) ? Resources.Load<Sprite>(path) : null;

    private static Dictionary<string, string> ReadPictures(string text)
    {
        if (text.Length == 0) return [];
        if (SaveRecord.Parse(text) is { } pictures) return pictures.ToDictionary(static picture => picture.Key, static picture => $"{picture.Value}");
        Log.Error("The pictures of a stage cannot be read: " + text);
        return [];
    }
}
