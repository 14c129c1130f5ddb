namespace Segno.Game;

/// <summary>
/// The images and texts of a level's event. The images are in "pictures/events", in a folder with the level's name. A text whose key ends with the
/// level's name replaces the common text.
/// </summary>
public sealed record ActivityImageManager(LevelInAppName levelName)
{
    private readonly string folder = $"events/{levelName}/";

    /// <summary>The material for the event's images; null for the default.</summary>
    public Material? ActivityMaterial => Load<Material>("look");

    public StageSpriteController ActivityImage => new(
        LevelShow(1),
        LevelShow(2),
        LevelShow(3),
        Load<Sprite>("piece") ?? UiKit.Picture("piece"));

    /// <summary>Returns the image of the course for a stage. If it is missing, returns the image for the first stage, or null.</summary>
    public Sprite? LevelShow(int stage) => Load<Sprite>($"{stage}") ?? Load<Sprite>("1");

    public string Key(string common) => $"{common} {levelName}" is var own && Translator.HasKey(own) ? own : common;

    private T? Load<T>(string name) where T : class => $"pictures/{folder}{name}" is var path && Resources.Has(path) ? Resources.Load<T>(path) : null;
}

/// <summary>The images of an event for the screens of the game.</summary>
/// <param name="MainBanner">Not shown by the game.</param>
/// <param name="ShopBanner">The image in the skin shop.</param>
/// <param name="ThyBanner">The image in the popup that offers to try the event's level.</param>
/// <param name="DebrisSprite">The image of a piece, the reward of the event's tasks.</param>
public sealed record StageSpriteController(Sprite? MainBanner, Sprite? ShopBanner, Sprite? ThyBanner, Sprite? DebrisSprite);
