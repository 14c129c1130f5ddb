namespace Segno.Game;

/// <summary>A floor that flashes by moving its texture up and down by half of the texture's height.</summary>
public sealed class DancingFloorSimple : FlashingFloor
{
    private Material? floorMat;

    public DancingFloorSimple() => animDuration = 30;

    protected override void Awake() => floorMat = SceneObject.Get<Renderer>()?.SharedMaterial;

    private protected override void Switch(bool lit)
    {
        if (floorMat is not null) floorMat.TextureOffset = floorMat.TextureOffset with { Y = lit ? 0.5f : 0 };
    }

    // Stops the flashing. The texture stays where it is.
    private protected override void LevelReseted(LevelBase level) => Routine.StopAll(this);
}
