namespace Segno.Game;

// Pictures of a stage; its table names them.
public sealed partial class DropsWaterGameController
{
    internal const string IconPicture = "MainButtonIcon";
    internal const string SkinPicture = "SkinSprite";

    /// <summary>Paths of the pictures of this stage, by their names.</summary>
    public IReadOnlyDictionary<string, string> ResourcesUrl { get; private set; } = new Dictionary<string, string>();

    internal string ViewPicture => $"Stage{ActivityId}_sprite_bg";

    /// <summary>None where the stage has no such picture, or it is not there.</summary>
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
