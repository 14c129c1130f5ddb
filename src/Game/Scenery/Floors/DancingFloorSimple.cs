namespace Segno.Game;

/// <summary>A floor that switches between the lower and the upper half of its texture.</summary>
public sealed class DancingFloorSimple : FlashingFloor
{
    private Material? floorMat;

    public DancingFloorSimple() => animDuration = 30;

    protected override void Awake() => floorMat = SceneObject.Get<Renderer>()?.SharedMaterial;

    private protected override void Switch(bool lit)
    {
        if (floorMat is not null) floorMat.TextureOffset = floorMat.TextureOffset with { Y = lit ? 0.5f : 0 };
    }

    // Stops the flashing. The floor keeps its current texture.
    private protected override void LevelReseted(LevelBase level) => Routine.StopAll(this);
}
