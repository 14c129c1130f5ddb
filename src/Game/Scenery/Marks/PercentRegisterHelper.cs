namespace Segno.Game;

/// <summary>Dresses a mark of the course in the material of its percentage, which takes the colour of each phrase.</summary>
[ForLevels]
public sealed class PercentRegisterHelper : Component
{
    [Authored] public Percent PercentType;

    public enum Percent { Ten = 0, Twenty = 1, Thirty = 2, Forty = 3, Fifty = 4, Sixty = 5, Seventy = 6, Eighty = 7, Ninety = 8 }

    protected override void Start()
    {
        var materials = PercentMaterialsController.INSTANCE?.Materials ?? [];
        // Models and letters alike.
        if (SceneObject.Get<Renderer>() is { } mark && (int)PercentType < materials.Count) mark.SharedMaterial = materials[(int)PercentType];
    }
}
