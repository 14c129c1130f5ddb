namespace Segno.Game;

/// <summary>A concert grand by night.</summary>
internal static class PianoThumb
{
    private const int Keys = 7;

    [Template("LevelThumbs/Piano")]
    private static SceneObject Make() => LevelThumb.Make("Piano", static thumb =>
    {
        thumb.Add("Cube", "#27345F", new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        thumb.Add("Cube", "#D9A54E", new(0, -0.68f, 0), new(5.2f, 0.14f, 5.2f));
        thumb.Add("Cube", "#1B2550", new(-0.2f, 1.25f, 2.35f), new(4.6f, 2.9f, 0.14f), new(-18, 0, 0));
        for (var key = 0; key < Keys; key++)
        {
            var x = -2.1f + key * 0.64f;
            thumb.Add("Cube", "#B9C4E0", new(x, 0.2f, 1.35f), new(0.58f, 0.4f, 1.3f));
            if (key is not (2 or 6)) thumb.Add("Cube", "#101632", new(x + 0.32f, 0.5f, 1.65f), new(0.34f, 0.34f, 0.7f));
        }

        thumb.AddWay("#D8434F", new(-2.1f, 0, -1.8f), new(-0.2f, 0, -1.8f), new(-0.2f, 0, 0), new(2.1f, 0, 0));
    });
}
