namespace Segno.Game;

/// <summary>
/// The look of a level's event. Its pictures lie in the folder of the level's name below "pictures/events": views of the course, one for each
/// stage, and "piece" for what the tasks pay. A text of its own is the common one's key with the name of the level behind it.
/// </summary>
public sealed record ActivityImageManager(LevelInAppName levelName)
{
    private readonly string folder = $"events/{levelName}/";

    /// <summary>Over the pictures; none for their plain colours.</summary>
    public Material? ActivityMaterial => Load<Material>("look");

    public StageSpriteController ActivityImage => new(
        LevelShow(1),
        LevelShow(2),
        LevelShow(3),
        Load<Sprite>("piece") ?? UiKit.Picture("piece"));

    /// <summary>How far a stage opens the course; none for a level without pictures.</summary>
    public Sprite? LevelShow(int stage) => Load<Sprite>($"{stage}") ?? Load<Sprite>("1");

    public string Key(string common) => $"{common} {levelName}" is var own && Translator.HasKey(own) ? own : common;

    private T? Load<T>(string name) where T : class => $"pictures/{folder}{name}" is var path && Resources.Has(path) ? Resources.Load<T>(path) : null;
}

/// <summary>The pictures by which other screens lead to an event.</summary>
/// <param name="MainBanner">In the menu.</param>
/// <param name="ShopBanner">Among the skins.</param>
/// <param name="ThyBanner">Where the level can be tried.</param>
/// <param name="DebrisSprite">A piece, on the results.</param>
public sealed record StageSpriteController(Sprite? MainBanner, Sprite? ShopBanner, Sprite? ThyBanner, Sprite? DebrisSprite);
