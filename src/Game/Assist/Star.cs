/*
 * Describes a crown by its authored mesh, sprite renderer, aura settings and index, and offers a
 * signal for its collection.
 */
namespace Segno.Game;

/// <summary>A crown on the course.</summary>
public sealed class Star : Component
{
    [Authored] public int predefinedIndex = -1;
    [Authored] public string CrownOutlineObjectName = "CrownOutline";
    [Authored] public SceneObject crownMesh = null!;
    [Authored] public SpriteRenderer crownRenderer = null!;
    /// <summary>
    /// May be null, unlike the mesh and the renderer, so check it before use.
    /// </summary>
    [Authored] public ParticleSystem? Aura;
    [Authored] public float AuraSpriteTweenDuration = 1.25f;
    [Authored] public Vector3 AuraUsedOffsetPos;

    /// <summary>
    /// Passes the star along, so one listener can serve several crowns.
    /// </summary>
    public Signal<Star> OnStarCollected = new();

    public int ID => throw new NotImplementedException();

    public void Init(int index, LevelBase level) => throw new NotImplementedException();
    public void ResetStar() => throw new NotImplementedException();
    public void ForceCollect() => throw new NotImplementedException();
    public void StarUsed() => throw new NotImplementedException();
}
