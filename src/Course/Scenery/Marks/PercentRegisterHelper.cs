namespace Segno.Game;

/// <summary>
/// Sets the material of a percentage mark on the course. All marks with the same percentage share this material, so a colour set can change their
/// colour during the song.
/// </summary>
[ForLevels]
public sealed class PercentRegisterHelper : Component
{
    [Authored] public Percent PercentType;

    public enum Percent { Ten = 0, Twenty = 1, Thirty = 2, Forty = 3, Fifty = 4, Sixty = 5, Seventy = 6, Eighty = 7, Ninety = 8 }

    protected override void Start()
    {
        var materials = PercentMaterialsController.INSTANCE?.Materials ?? [];
        // Use `Renderer`, because a mark can be a model or a text.
        if (SceneObject.Get<Renderer>() is { } mark && (int)PercentType < materials.Count) mark.SharedMaterial = materials[(int)PercentType];
    }
}
