/*
 * A component reached through INSTANCE, which can be null: the level's reset calls it with a
 * null-conditional, so a scene without one skips the call.
 */
namespace Segno.Game;

/// <summary>The cubes that burst from a head that hit something.</summary>
public sealed class HitEffect : Component
{
    [Authored] public bool alternativeDeathSeq;
    [Authored] public int CubesPerHit = 4;

    public static HitEffect? INSTANCE => SceneSingleton<HitEffect>.Instance;

    public void Reset() => throw new NotImplementedException();
    public void Show(Vector3 position, Material? material) => throw new NotImplementedException();
    public void Show(Contact contact, Material? material) => throw new NotImplementedException();
}
